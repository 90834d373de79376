#pragma once
// The career's story: its arcs, the scene that waits to be played, and the guided tour of the
// first weeks.

#include "data/story_flags.h"

// A step's flag is true once its scene has begun.
struct Tutorial {
    static constexpr int finished = 7;

    int progress = 0;  // 0 the hub's tour, 1 the first Friday, 2 to 5 the first bouts, 7 finished
    bool showIntro = false;
    bool showSkills = false;
    bool showChar = false;
    bool showSchedule = false;
    bool showOpp = false;
    bool showWeight = false;
    bool showComp = false;
    bool showInbox = false;
    bool showComp2 = false;
    bool showShop = false;
    bool showMeal = false;
    bool selectMeal = false;
    bool showGym = false;
    bool insideGym = false;
    bool showEnergy = false;
    bool buySoda = false;
    bool showInventory = false;
    bool showAdvance = false;
    bool approachFight = false;
    bool showVitals = false;
    bool newSkillpoint = false;
    bool showChamp = false;
    bool showLicense = false;

    void fields(Fields& f);
};

struct Story {
    CutsceneFlags cutsceneletsgo;
    CutsceneFlags cutsceneVadazeResult;
    CutsceneFlags cutsceneMobMoney;
    CutsceneFlags cutsceneMobTimeToKill;
    CutsceneFlags cutsceneMobWipedOut;
    CutsceneFlags cutsceneMobHospital;
    CutsceneFlags cutsceneDeathInRing;
    CutsceneFlags cutsceneParachuteGuyNews;
    CutsceneFlags cutsceneDadFirst;
    CutsceneFlags cutsceneDadIntro;
    CutsceneFlags cutsceneDadResult;
    StoryScene cutsceneIndex = StoryScene::none;  // waits to be played in the hub
    bool vadazeWaits = false;                     // with his question, for a professional
    int lastSceneWeek = -1;                       // weekKey() when one was played. Not saved
    int eventIndex = 0;                           // the next of the Sundays' events
    Tutorial tutorial;

    Story();
    // After loading: a file says how far each arc has come, but not what scenes there are.
    void repair();
    void fields(Fields& f);
};

extern Story story;
