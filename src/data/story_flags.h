#pragma once
// The story's scenes and how far each arc of it has come.

#include <optional>
#include <vector>

class Fields;

// The numbers are saved with careers: add new scenes at the end.
enum class StoryScene {
    none = -4,
    oCutsceneLetsGoIntro = 0,
    oCutsceneLetsGoProposition,
    oCutsceneVadazePositiveOutcome,
    oCutsceneVadazeNegativeOutcome,
    oCutsceneMobMoneyVisit,
    oCutsceneMobShootout,
    oCutsceneMobShootingPositiveOutcome,
    oCutsceneHospitalBed,
    oCutsceneDeathInRing,
    oCutsceneDadDissappointed,
    oCutsceneDadIntro,
    oCutsceneDadProposition,
    oCutsceneDadHospitalPhoneCall,
    oCutsceneDadPulledThrough,
    oCutsceneDadDied,
};
inline constexpr StoryScene lastScene = StoryScene::oCutsceneDadDied;

struct CutsceneFlags {
    bool activated = false;
    std::vector<StoryScene> cutscenes;  // in the order in which the arc plays or chooses them
    std::optional<int> result = {};     // the player's choice, -1 before it; not all arcs have one
    bool completed = false;

    void fields(Fields& f);
};
