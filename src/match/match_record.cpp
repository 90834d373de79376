// The members of the bout's record, by name.

#include "match/match_record.h"

#include "engine/fields.h"
#include "match/broadcast/sequences.h"
#include "match/control.h"
#include "match/officials/referee.h"
#include "match/officials/scorecard.h"

// The string is the name that Fields receives, so renaming a member alone leaves the listed name
// as it was. `ref` can be empty, and callFoul tests it before use. distanceToOpponent is what the
// camera turns into its zoom.
void Ringside::fields(Fields& f) {
    f("ref", ref);
    f("scoreSystem", scoreSystem);
    f("cameraIcon", cameraIcon);
    f("distanceToOpponent", distanceToOpponent);
    f("roundReached", roundReached);
    f("fatigueIncrement", fatigueIncrement);
    f("beltsAtFightStart", beltsAtFightStart);
    f("keys", keys);
}

// Timers are listed together with their Init twins, which hold the starting value: a countdown can
// stand anywhere between the two when the members are listed, so one can't be had from the other.
void Opening::fields(Fields& f) {
    f("commercial", commercial);
    f("commercialStart", commercialStart);
    f("controllerTimer", controllerTimer);
    f("controllerTimerInit", controllerTimerInit);
    f("whiteNoise", whiteNoise);
    f("whiteNoiseTimer", whiteNoiseTimer);
    f("whiteNoiseTimerInit", whiteNoiseTimerInit);
    f("introState", introState);
    f("introStarted", introStarted);
    f("announcerStarted", announcerStarted);
    f("introTimer", introTimer);
    f("introTimerInit", introTimerInit);
    f("annoTimer", annoTimer);
    f("annoTimerInit", annoTimerInit);
    f("intVid", intVid);
    f("taleTape", taleTape);
    f("taleTapeTimer", taleTapeTimer);
    f("taleTapeTimerInit", taleTapeTimerInit);
    f("controlDiagramPan", controlDiagramPan);
}

// The camera reads outroState and outroStarted together: only when the outro has started and the
// state is no longer `result` does it leave the boxers and drop the zoom to 1. Neither member says
// enough alone.
void Outro::fields(Fields& f) {
    f("outroState", outroState);
    f("outroStarted", outroStarted);
    f("outroTimer", outroTimer);
    f("outroTimerInit", outroTimerInit);
    f("outroVid", outroVid);
    f("outro", outro);
}

void Banner::fields(Fields& f) {
    f("scrollX", scrollX);
    f("currentX", currentX);
    f("currentY", currentY);
    f("roundNumberX", roundNumberX);
}

// `terms` starts as a decision, and oFanman sets it to that again when he ends the bout. The two
// war counters have no Init twins, as they start from zero.
void BoutEnd::fields(Fields& f) {
    f("winner", winner);
    f("terms", terms);
    f("stoppageType", stoppageType);
    f("towelThrown", towelThrown);
    f("endComment", endComment);
    f("exitTimer", exitTimer);
    f("exitTimerInit", exitTimerInit);
    f("warFightFrames", warFightFrames);
    f("warBleedFrames", warBleedFrames);
    f("bloodRemarked", bloodRemarked);
}

// bellSound is the one member of this group that isn't listed, so whoever works through Fields
// doesn't meet it.
void RoundClock::fields(Fields& f) {
    f("roundOver", roundOver);
    f("showRoundNumberTimer", showRoundNumberTimer);
    f("showRoundNumberTimerInit", showRoundNumberTimerInit);
    f("sparCountdown", sparCountdown);
    f("roundCardY", roundCardY);
    f("targetYcard", targetYcard);
    f("maxYCard", maxYCard);
    f("initYCard", initYCard);
    f("tick", tick);
    f("tick2", tick2);
    f("injuryTutPhase", injuryTutPhase);
}

// callFoul fills this group in one go and restarts both timers from their Init twins. takePoint is
// set for a mere warning too, and foulCosts tells the two apart. warningID is 0 at the start as
// well as after a foul by side 0, so it means something only when warningName isn't empty.
// Reset_Points clears headbuttDeductions, after roundOf has had its chance to add them to the
// deductions.
void FoulCall::fields(Fields& f) {
    f("headbuttDeductions", headbuttDeductions);
    f("breakTimer", breakTimer);
    f("breakTimerInit", breakTimerInit);
    f("takePoint", takePoint);
    f("foulCosts", foulCosts);
    f("takePointTimer", takePointTimer);
    f("takePointTimerInit", takePointTimerInit);
    f("warningName", warningName);
    f("warningID", warningID);
}

// This type isn't a group of the controller itself: it is the element of compuRoundTotals, which
// is why its names can be shorter than those in FightTotals.
void CompuTotals::fields(Fields& f) {
    f("jabs", jabs);
    f("straights", straights);
    f("hooks", hooks);
    f("uppercuts", uppercuts);
    f("jabsThrown", jabsThrown);
    f("straightsThrown", straightsThrown);
    f("hooksThrown", hooksThrown);
    f("uppercutsThrown", uppercutsThrown);
    f("counters", counters);
    f("criticals", criticals);
    f("knockdowns", knockdowns);
    f("headLanded", headLanded);
    f("headThrown", headThrown);
    f("bodyLanded", bodyLanded);
    f("bodyThrown", bodyThrown);
}

void FightTotals::fields(Fields& f) {
    f("totalPunchesLanded", totalPunchesLanded);
    f("totalCounterPunchesLanded", totalCounterPunchesLanded);
    f("totalCriticalPunchesLanded", totalCriticalPunchesLanded);
    f("totalKnockdowns", totalKnockdowns);
    f("totalJabs", totalJabs);
    f("totalStraights", totalStraights);
    f("totalHooks", totalHooks);
    f("totalUppercuts", totalUppercuts);
    f("totalJabsThrown", totalJabsThrown);
    f("totalStraightsThrown", totalStraightsThrown);
    f("totalHooksThrown", totalHooksThrown);
    f("totalUppercutsThrown", totalUppercutsThrown);
    f("totalHeadLanded", totalHeadLanded);
    f("totalBodyLanded", totalBodyLanded);
    f("totalHeadThrown", totalHeadThrown);
    f("totalBodyThrown", totalBodyThrown);
    // Unlike the other totals this is a list that grows during the bout, each entry with members
    // of its own.
    f("compuRoundTotals", compuRoundTotals);
}

// knockdownInstance, the handle of a voice, is left out of the list.
void CountState::fields(Fields& f) {
    f("deathCheck", deathCheck);
    f("willDieOnCanvas", willDieOnCanvas);
    f("playGetupSound", playGetupSound);
    f("eightRemarked", eightRemarked);
    f("knockdownIndex", knockdownIndex);
    f("alphaTick", alphaTick);
    f("alphaTickInit", alphaTickInit);
    f("show", show);
}

// CornerState holds this as a member, so `finished` belongs to cornerGameTutorial and doesn't
// stand among the controller's own names.
void CornerGameTutorial::fields(Fields& f) { f("finished", finished); }

// The reference cornerGame is left out, while the index, time and delay of that game are listed. A
// used item becomes -1 and keeps its slot: with the second one used, 7, 4, 6, 5 reads 7, -1, 6, 5,
// so an index into the list still fits.
void CornerState::fields(Fields& f) {
    f("cornerTimeSeconds", cornerTimeSeconds);
    f("cornerTimeMinutes", cornerTimeMinutes);
    f("cornerOver", cornerOver);
    f("secondsOut", secondsOut);
    f("cornerState", cornerState);
    f("skipCorner", skipCorner);
    f("inventoryIndex", inventoryIndex);
    f("inventoryQPIndex", inventoryQPIndex);
    f("inventoryItemsQP", inventoryItemsQP);
    f("cpuCornerItemsDone", cpuCornerItemsDone);
    f("cpuKitPugRolled", cpuKitPugRolled);
    f("trainer", trainer);
    f("trainerMessage", trainerMessage);
    f("cornerGameIndex", cornerGameIndex);
    f("cornerGameTime", cornerGameTime);
    f("cornerGameTimeInit", cornerGameTimeInit);
    f("cornerGameDelay", cornerGameDelay);
    f("cornerGameDelayInit", cornerGameDelayInit);
    f("cornerGameTutorial", cornerGameTutorial);
}

// The four bleeding frames are fractions held for each side, while bloodFrame is a whole number
// and there is one for both.
void EyeBlood::fields(Fields& f) {
    f("bloodAlpha", bloodAlpha);
    f("bloodFrame", bloodFrame);
    f("bloodSecondaryAlpha", bloodSecondaryAlpha);
    f("bframeTimer", bframeTimer);
    f("bframeTimerInit", bframeTimerInit);
    f("wipePromptTimer", wipePromptTimer);
    f("wipePromptBounce", wipePromptBounce);
    f("wipePromptBounceTick", wipePromptBounceTick);
    f("bleedingFrame", bleedingFrame);
    f("bleedingFrameLE", bleedingFrameLE);
    f("bleedingFrameRE", bleedingFrameRE);
    f("bleedingFrameLips", bleedingFrameLips);
    f("bleedSpeed", bleedSpeed);
}

void PauseGags::fields(Fields& f) {
    f("pausedAmount", pausedAmount);
    f("pausedAmountTimer", pausedAmountTimer);
    f("pausedAmountTimerInit", pausedAmountTimerInit);
    f("pausedWarningAmount", pausedWarningAmount);
    f("pausedABunchGag", pausedABunchGag);
    f("pausedIdleGag", pausedIdleGag);
}

// Joins the groups into one list. Each call names its base, because a plain fields(f) would call
// this method again without end. A new group must be added here or its members stay unlisted, and
// its names must differ from those of the other groups, since all are reached straight through the
// controller.
void oControl::fields(Fields& f) {
    pControl::fields(f);
    ControlLabels::fields(f);
    Ringside::fields(f);
    f.all<Opening>(*this);
    f.all<Outro>(*this);
    f.all<Banner>(*this);
    f.all<BoutEnd>(*this);
    RoundClock::fields(f);
    FoulCall::fields(f);
    f.all<FightTotals>(*this);
    CountState::fields(f);
    CornerState::fields(f);
    f.all<EyeBlood>(*this);
    f.all<PauseGags>(*this);
}
