/*
 * Decides which story scene is queued next, and keeps it in `story.cutsceneIndex`, the single
 * slot. queueDueScene() is called in each frame: it leaves a filled slot alone, and otherwise
 * tests the arcs that fit the licence. An arc's `activated` flag is set as it begins and keeps it
 * from beginning again.
 */
#include "career/world/story_triggers.h"

#include <utility>

#include "career/world/standing.h"
#include "data/career/booking.h"
#include "data/career/mob.h"
#include "data/career/story.h"
#include "engine/num.h"

bool sceneIsQueued() { return story.cutsceneIndex != StoryScene::none; }

// An arc has no scene for a choice that the player hasn't made.
static void queueScene(const CutsceneFlags& arc, int scene) {
    // An index out of range leaves the slot as it was.
    if (scene >= 0 && scene < std::ssize(arc.cutscenes)) story.cutsceneIndex = arc.cutscenes[scene];
}

void beginArc(CutsceneFlags& arc) {
    queueScene(arc, 0);
    arc.activated = true;
}

// An arc that tells what came of the player's choice in an earlier one.
static void beginOutcome(CutsceneFlags& arc, const CutsceneFlags& choice) {
    // Without a choice the -1 queues nothing, yet the arc counts as activated and isn't tried
    // again.
    queueScene(arc, choice.result.value_or(-1));
    arc.activated = true;
}

// The story doesn't count draws.
static int decidedBouts(ProfessionalStatus licence) {
    // Nine wins and three draws make 9, still short of a threshold of 10.
    const FightRecord bouts = playersRecord(licence);
    return bouts.wins + bouts.losses;
}

// Vadaze's bout is one for professionals. Whoever has changed his licence since the greeting is
// asked when he is back.
static void putOffVadaze() {
    if (story.cutsceneIndex != StoryScene::oCutsceneLetsGoProposition) return;
    story.cutsceneIndex = StoryScene::none;
    // The arc is already activated and wouldn't start anew; this flag is what brings the scene
    // back.
    story.vadazeWaits = true;
}

static void queueSceneBetweenBouts(int bouts) {
    // Reads and clears the flag in one step, so the scene returns once.
    if (std::exchange(story.vadazeWaits, false))
        story.cutsceneIndex = StoryScene::oCutsceneLetsGoProposition;

    if (bouts >= 10 && !story.cutsceneletsgo.activated) beginArc(story.cutsceneletsgo);

    // From here on each arc yields to a scene queued above it, so the order is the order of
    // precedence.
    if (!sceneIsQueued() && bouts >= 30 && story.cutsceneletsgo.completed &&
        !story.cutsceneVadazeResult.activated)
        beginOutcome(story.cutsceneVadazeResult, story.cutsceneletsgo);

    // -5 is the bottom of the range to which careerUpdate() clamps friendliness, just before it
    // calls queueDueScene().
    if (!sceneIsQueued() && num::le(mob.mobStats.friendliness, -5) &&
        !story.cutsceneMobTimeToKill.activated)
        beginArc(story.cutsceneMobTimeToKill);
}

static void queueAmateursFather(int bouts) {
    CutsceneFlags& arc = story.cutsceneDadFirst;
    if (story.tutorial.progress >= Tutorial::finished && bouts >= 10 && !arc.completed &&
        !arc.activated)
        beginArc(arc);
}

// Steps at 1, 15 and 20 decided professional bouts, and none of them before the first arc, the
// amateur's, is completed.
static void queueProfessionalsFather(int bouts) {
    constexpr int phoneCall = 2;
    CutsceneFlags& arc = story.cutsceneDadIntro;
    if (!story.cutsceneDadFirst.completed) return;
    if (bouts >= 1 && !arc.activated) beginArc(arc);
    if (bouts >= 15 && arc.activated && !arc.completed) {
        queueScene(arc, phoneCall);
        // Completed as soon as the call is queued, which opens the way to the outcome at 20 bouts.
        arc.completed = true;
    }
    if (bouts >= 20 && arc.completed && !story.cutsceneDadResult.activated)
        beginOutcome(story.cutsceneDadResult, arc);
}

void queueDueScene() {
    // Must come before the check for a queued scene, because it works on that very scene and would
    // otherwise never be reached.
    if (isBareKnuckle()) putOffVadaze();
    if (sceneIsQueued()) return;
    const int bouts = decidedBouts(record.professionalStatus);
    if (isAmateur()) queueAmateursFather(bouts);
    if (!isProfessional()) return;
    // With an opponent booked, only the father's scenes can be queued.
    if (!booking.hasOpponent) queueSceneBetweenBouts(bouts);
    if (!sceneIsQueued()) queueProfessionalsFather(bouts);
}
