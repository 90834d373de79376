// What the rules of a fight ask of the lesson.

#include "activities/tutorial/drills.h"
#include "engine/world.h"

using namespace lesson;

bool controlTutorial() { return exists<oControlTutorial>(); }

bool lessonLetsPunch(bool ducking) {
    const Ref<oControlTutorial> control = first<oControlTutorial>();
    // Without a lesson there is nothing to forbid.
    if (!control) return true;
    switch (control->state) {
        case LessonStep::duckAndBody:
            // In the air he may punch from any stance, but on the partner only while ducking.
            return control->tutBody.progress == BodyWork::inTheAir ||
                   (control->tutBody.progress == BodyWork::onThePartner && ducking);
        case LessonStep::inside: return control->tutInside.progress == InsideWork::punches;
        case LessonStep::pushAndClinch:
            return control->tutClinch.progress == Holding::clinch && control->tutClinch.clinched;
        case LessonStep::spar: return true;
        default:
            // Compares by the order of LessonStep, so a step added between displays and haymaker
            // lets him punch unless it has a case above.
            return control->state >= LessonStep::displays && control->state <= LessonStep::haymaker;
    }
}

bool lessonLetsHold() {
    const Ref<oControlTutorial> control = first<oControlTutorial>();
    // In the steps before the spar, onEndUpdate breaks up a clinch that this doesn't allow.
    return !control || control->state == LessonStep::pushAndClinch ||
           control->state == LessonStep::rocked || control->state == LessonStep::spar;
}

bool TutorialAttacksLocked() {
    const Ref<oControlTutorial> control = first<oControlTutorial>();
    return control && control->attacksLocked;
}

void lessonCountsBlock(bool low) {
    const Ref<oControlTutorial> control = first<oControlTutorial>();
    if (!control || control->state != LessonStep::block) return;
    Blocks& drill = control->tutBlock;
    int& count = low ? drill.blockAttacksCount2 : drill.blockAttacksCount;
    // A block counts only in the phase for its height, and not beyond fewReps, so the tip never
    // shows more than the set asks for.
    if (drill.progress != (low ? Blocks::bodyShots : Blocks::headShots) || count >= fewReps) return;
    ++count;
    changeTowelBoyTip(blockedShotsTip(low, count));
    AudioSuccess(true);
}

TrainerVoice* trainerVoice() {
    const Ref<oControlTutorial> control = first<oControlTutorial>();
    // Points into the lesson itself, so it mustn't be kept after the lesson is destroyed.
    return control ? &control->voice : nullptr;
}
