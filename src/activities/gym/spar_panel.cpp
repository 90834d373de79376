// The panel over the gym's door on which a spar is ordered.

#include <algorithm>

#include "activities/gym/drill_specs.h"
#include "activities/gym/spar_prices.h"
#include "activities/gym_gate.h"
#include "career/hub/hub.h"
#include "career/hub_gate.h"
#include "career/screens/cash_particle.h"
#include "career/towel_boy_gate.h"
#include "data/career/body.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/sounds/interface.h"
#include "engine/num.h"
#include "engine/world.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/terms.h"

namespace {

enum Row { skillRow, partnerRow, roundsRow, beginRow };

struct Option {
    const char *label, *info;
};

}  // namespace

// Indexed by SparSkill, so the order must match that enum. The info text of the booked man's
// skills takes his name as an argument.
static constexpr Option skills[SparSkill::count] = {
    {"UI_Spar_SkillYours", "UI_Spar_InfoSkillYours"},
    {"UI_Spar_SkillOpponent", "UI_Spar_InfoSkillOpponent"},
    {"UI_Spar_SkillElite", "UI_Spar_InfoSkillElite"},
};
// Indexed by SparPartner, in its order. GymSparStyleLabel() swaps the tape's label for another
// once the tape is owned.
static constexpr Option partners[SparPartner::count] = {
    {"UI_Spar_PartnerOutboxer", "UI_Spar_InfoOutboxer"},
    {"UI_Spar_PartnerPressure", "UI_Spar_InfoPressure"},
    {"UI_Spar_PartnerBoxerPuncher", "UI_Spar_InfoBoxerPuncher"},
    {"UI_Spar_StyleTape", "UI_Spar_InfoStyleTape"},
};

static SparChoice choiceOf(const oCareer& hub) {
    return {hub.sparSkill, hub.sparStyle, hub.sparRounds};
}

// What is free is free for a man in debt, too.
static bool canPay(double price) { return price <= 0 || num::ge(economy.cash, price); }

// ---- Choosing ----

void GymSparSetupOpen(oCareer& hub) {
    // Only the cursor is reset. Skill, partner and rounds live in the hub and keep what was chosen
    // last.
    hub.sparSetupIndex = skillRow;
    hub.sparSetup = true;
    playUi(key1);
}

// Alters the option under the cursor. Skill and partner go round in a circle, while rounds stop at
// 1 and 3.
static void change(oCareer& hub, int step) {
    switch (hub.sparSetupIndex) {
        case skillRow: hub.sparSkill = num::wrap(hub.sparSkill + step, SparSkill::count - 1); break;
        case partnerRow:
            hub.sparStyle = num::wrap(hub.sparStyle + step, SparPartner::count - 1);
            break;
        case roundsRow: hub.sparRounds = std::clamp(hub.sparRounds + step, 1, 3); break;
        // Nothing can be changed on the begin row, and returning here skips the sound as well.
        default: return;
    }
    playUi(scroll2);
}

// Orders the spar. Both refusals come before the first change, so a refused order costs nothing
// and leaves the panel open.
static void begin(oCareer& hub) {
    const SparChoice choice = choiceOf(hub);
    // Worked out once, before the tape is noted as bought. Asked again after that, SparPrice()
    // would leave the tape out.
    const SparBill bill = SparPrice(choice);
    if (SparBlockedReason(choice)) return playUi(skillBlocked);
    if (!canPay(bill.total())) {
        TowelBoyTip(LocF("D_CareerTip_NotEnoughMoneyFor", LocThousands(bill.total())));
        return playUi(skillBlocked);
    }
    // Called while cash, tape and trainedToday are still as they were before the order.
    saveHome();
    economy.cash -= bill.total();
    if (bill.total() > 0) rainCash();
    // The bill has a tape price only if the tape was picked and not yet owned. Noting the man's
    // name makes SparTapeOwned() true, so further spars against his style cost no second tape.
    if (bill.tape > 0) training.sparTapeOpponent = people.fighterOpponent->nameID;
    playUi(snd_select);
    body.trainedToday = true;
    hub.sparSetup = false;
    SparStart(choice, fineForPartner());
}

// Moves the cursor first, so a sideways press in the same frame changes the row just reached.
void GymSparSetupStep(oCareer& hub, int step) {
    hub.sparSetupIndex = num::wrap(hub.sparSetupIndex + step, beginRow);
    if (step) playUi(scroll2);
    if (const int side = nav_repeat(hub.keyRightBoth, hub.keyLeftBoth, hub.navLR))
        change(hub, side);
    // While a transition runs the key does not count, so no second spar can be ordered and paid
    // for during the change of room.
    if (hub.keySelect && hub.sparSetupIndex == beginRow && !exists<oTransition>()) {
        begin(hub);
    } else if (hub.keyBack) {
        hub.sparSetup = false;
        playUi(back);
    }
}

// ---- Words ----

static std::string GymSparMoney(double amount) {
    // Zero has a word of its own. One round with the plain skill and an ordinary partner comes to
    // nothing, for instance.
    return amount > 0 ? LocF("UI_Spar_Money", LocThousands(amount)) : Loc("UI_Spar_Free");
}

static std::string GymSparStyleLabel(int style) {
    const bool owned = style == SparPartner::tape && SparTapeOwned();
    const std::string label = Loc(owned ? "UI_Spar_StyleTapeOwned" : partners[style].label);
    // The mark for an injury goes around whichever label was picked, the owned tape's included.
    return SparStyleInjured(style) ? LocF("UI_Spar_PartnerInjured", label) : label;
}

// Explains the row under the cursor. The begin row tells what is in the way or, if nothing is, the
// fine for hurting the partner.
static std::string GymSparInfo(int row, const SparChoice& choice) {
    const char* const blocked = SparBlockedReason(choice);
    // Used only for the opponent's skills and the tape. For these SparBlockedReason() gives a key
    // whenever no professional bout is booked, so `blocked` is not null when it is looked up here.
    const auto aboutBookedMan = [&](const char* key) {
        return SparCampOpponentBooked() ? LocF(key, people.fighterOpponent->nameID) : Loc(blocked);
    };
    switch (row) {
        case skillRow:
            if (choice.skill == SparSkill::opponents)
                return aboutBookedMan(skills[choice.skill].info);
            return Loc(skills[choice.skill].info);
        case partnerRow:
            if (choice.style == SparPartner::tape)
                return aboutBookedMan(partners[choice.style].info);
            return Loc(SparStyleInjured(choice.style) ? "UI_Spar_SetupInjured"
                                                      : partners[choice.style].info);
        case roundsRow: return Loc("UI_Spar_InfoRounds");
        default:
            // The fine comes from the same function whose result begin() hands to SparStart(), so
            // the player reads the sum he risks.
            return blocked ? Loc(blocked)
                           : LocF("UI_Spar_InfoBegin", LocThousands(fineForPartner()));
    }
}

// ---- Drawing ----

constexpr Rect panel{184, 100, 616, 320};

// Lines are 23 high and 25 apart, which leaves a gap of 2. They run from x 204 to 596, 20 inside
// the panel on either side.
static Rect lineAt(int line) {
    return area(panel.left + 20, panel.top + titleHeight + 6 + 25 * line, widthOf(panel) - 40, 23);
}

static void drawPrice(const Rect& line, const std::string& price, int colour) {
    drawFitted({line.right - 84, line.top, line.right - 8, line.bottom}, Align::right, Font::caps,
               colour, price);
}

// Works out the bill anew at each call, so prices and total follow a changed option at once.
void GymSparSetupDraw(oCareer& hub) {
    if (!hub.sparSetup) return;
    const SparChoice choice = choiceOf(hub);
    const SparBill bill = SparPrice(choice);
    const auto drawRow = [&](Row row, const char* label, const std::string& value, double price,
                             bool owned = false) {
        const Rect line = lineAt(row);
        const bool chosen = hub.sparSetupIndex == row;
        drawListRow(line, Loc(label), chosen);
        drawFitted({line.left + 88, line.top, line.right - 76, line.bottom}, Align::centre,
                   Font::caps, chosen ? ink::heading : ink::plain,
                   chosen ? "< " + value + " >" : value);
        // An owned tape costs 0 and would read as free without this flag.
        drawPrice(line, owned ? Loc("UI_Spar_Owned") : GymSparMoney(price),
                  price > 0 ? ink::plain : ink::off);
    };
    dimScreen(0.6);
    drawPanel(panel, hub.trainingTitle[sparringRow]);
    drawRow(skillRow, "UI_Spar_RowSkill", Loc(skills[choice.skill].label), bill.skill);
    drawRow(partnerRow, "UI_Spar_RowStyle", GymSparStyleLabel(choice.style), bill.tape,
            choice.style == SparPartner::tape && SparTapeOwned());
    drawRow(roundsRow, "UI_Score_Rounds", std::to_string(choice.rounds), bill.rounds);

    const Rect total = lineAt(3), start = lineAt(4);
    drawFitted({total.left + 12, total.top, centreOf(total), total.bottom}, Align::left, Font::caps,
               ink::label, Loc("UI_Spar_RowPrice"));
    drawPrice(total, GymSparMoney(bill.total()), canPay(bill.total()) ? ink::good : ink::bad);
    fillPlace({total.left, total.bottom, total.right, total.bottom + 1}, pal::slate);
    // Moved down by 3 to clear the rule under the total. The last argument repeats the two tests
    // on which begin() refuses.
    drawListRow({start.left, start.top + 3, start.right, start.bottom + 3}, Loc("UI_Spar_Begin"),
                hub.sparSetupIndex == beginRow, SparBlockedReason(choice) || !canPay(bill.total()));
    drawParagraph({start.left, start.bottom + 10, start.right, panel.bottom - 4},
                  GymSparInfo(hub.sparSetupIndex, choice), ink::label, Align::centre);
}
