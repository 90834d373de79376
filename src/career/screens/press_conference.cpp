// A boxer's statement to the press. No room holds it.

#include <string>

#include "engine/fields.h"
#include "engine/random.h"
#include "engine/world.h"
#include "text/dialog.h"
#include "text/terms.h"

// Joins an opening, a middle and an end, each with a number of its own. The number is added to a
// key that already ends in 0, so a 3 gives "D_Presser_Open_03". Nothing is put between the pieces.
static std::string GenerateIntroSpeech() {
    std::string speech;
    for (const char* piece : {"D_Presser_Open_0", "D_Presser_Mid_0", "D_Presser_End_0"})
        speech += Loc(piece + std::to_string(chance.between(1, 5)));
    return speech;
}

// Says its speech once and then waits in questions. The first update opens the dialog and goes to
// speaking in the same step, so that the next one cannot open it again.
class oPressConference : public Instance {
public:
    enum class State { opening = 0, questions = 1, speaking = 9 };
    State state = State::opening;
    std::string introSpeech;
    double tension = 50;
    std::array<double, 2> rattledLevel = {};  // of each side
    double rattledMax = 100;

    void onCreate() override { introSpeech = GenerateIntroSpeech(); }

    void onUpdate() override {
        if (state == State::opening) {
            CreateDialog(introSpeech);
            state = State::speaking;
        } else if (state == State::speaking && !exists<oDialogBox>()) {
            state = State::questions;
        }
    }

    void fields(Fields& f) override {
        f("state", state);
        f("tension", tension);
        f("rattledLevel", rattledLevel);
        f("rattledMax", rattledMax);
    }
};

static const Placeable<oPressConference> placeable;
