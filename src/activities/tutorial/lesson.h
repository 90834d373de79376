#pragma once
// The lesson in the ring, or control tutorial: the trainer takes a new boxer from drill to drill,
// up to a knockdown and a spar. Its controller is a match controller without referee, judges or
// rounds, so that boxers, displays and camera find what they find in any bout. `state` is the
// LessonStep; what happens in each stands behind drills.h.

#include "activities/tutorial/records.h"
#include "activities/tutorial_gate.h"
#include "fight/attack_type.h"
#include "match/control.h"
#include "text/confirm.h"

// A spot on the canvas to walk to. It turns green once the player has been there.
class oTutorialMarker : public Instance {
public:
    bool activated = false;
    bool silent = false;

    void onCreate() override { visible = false; }
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;
};

// How the partner throws the punch that he is told to.
struct ScriptedPunch {
    AttackType attackType = jab;
    bool ducking = false;  // to the body
    bool atOnce = false;   // on the third beep, not a moment later
    int delay = 15;        // that moment in frames, from the next punch on
};

class oControlTutorial : public oControl,
                         public lesson::Records,
                         public lesson::Latches,
                         public lesson::Waits,
                         public ConfirmState {
public:
    static constexpr PerSide<double> xStart = {304, 346};  // the marks, a jab's length apart
    static constexpr double yStart = 280;

    TrainerVoice voice;
    Ref<oTutorialMarker> footworkMarker;
    bool skipEnd = false;        // he has had a lesson before, and is asked about the tour
    bool skipInitiated = false;  // from the pause menu
    double yAnchor = 0;          // the cue's bob
    double transAlpha = 0;       // the fade after the spar
    double heartBefore = 0;      // its damage: what a bout does to it, the lesson doesn't

    void onCreate() override;
    void onUpdate() override;
    void onEndUpdate() override;
    void onDrawScreen() override;
    void onDestroy() override;
    void onCleanUp() override {}
    void fields(Fields& f) override;

    // A paused boxer stands inactive, and hears no keys.
    void PausePlayers();
    void PausePlayer2();
    void UnpausePlayer1();
    void UnpausePlayer2();
    void PauseAllSpeeds();

    void placePlayer();                  // on his mark
    void ResetBothPositions();           // both on theirs
    void ResetBothPositionsNoPlayer2();  // the partner out of reach
    void startOver();                    // paused, on their marks
    void ResetAfterKnockdown();          // if somebody is down who wasn't meant to be

    // One frame of the partner's round: three beeps, his punch, and back to the marks.
    void SetPlayer2ToAttack(const ScriptedPunch& punch);

    void CreateFootworkMarker(double markerX);
    void DestroyFootworkMarker();

    // One frame of the wait after the trainer's last word; then `canExit`.
    void ExitTimer();
    void closeExit();

    void PlayerRecoveryGame();
    void skip();  // to the end of the spar

private:
    void togglePause();
};
