/*
 * Chooses the combinations and keeps count of how they are answered. ComboBagNextCombo sets a
 * call, answerCall checks it punch by punch, and paceCalls runs the clock, both for waiting too
 * long and for the pause after a verdict. A clean or broken call changes length, ladder and streak
 * at once, but the old combo stays in place until the pause ends, so it can still be shown.
 */
#include "activities/gym/combo_calls.h"

#include <algorithm>
#include <string_view>

#include "engine/fields.h"
#include "engine/random.h"

constexpr int pauseFrames = 45, longestGap = 30;

// ---- What can be called ----

// clang-format off
constexpr std::string_view ladders[] = {"123232", "112123", "163252", "323632", "132523", "523212"};
// These join the pool of their own length. Only the two with a 4 in them are rare.
constexpr std::string_view extras[] = {
    "23", "63", "33",
    "121", "232", "125", "632",
    "1212", "1252", "1163", "2363", "6323", "5632", "1234",
    "12363", "12163", "11263", "65232", "23252",
    "123632", "112363", "325232", "656323", "123212", "123456",
};
// clang-format on
constexpr int ladderCount = int(std::size(ladders));

static ComboEntry entryOf(std::string_view numbers) {
    ComboEntry entry;
    for (const char digit : numbers) {
        entry.punches.push_back(digit - '0');
        entry.rare |= punchType(digit - '0') == rightHook;
    }
    return entry;
}

std::vector<ComboEntry> comboPool(int length) {
    std::vector<ComboEntry> pool;
    // The rungs go in first and in order, because ComboBagNextCombo uses the ladder number as an
    // index. Ladder 0 gives 123 at length 3 and 1232 at length 4.
    for (const std::string_view ladder : ladders) pool.push_back(entryOf(ladder.substr(0, length)));
    for (const std::string_view extra : extras) {
        if (int(extra.size()) == length) pool.push_back(entryOf(extra));
    }
    return pool;
}

static ComboEntry drawAnother(std::vector<ComboEntry> pool, const ComboEntry& last) {
    const auto weight = [](const ComboEntry& entry) { return entry.rare ? 1 : 4; };
    // Without this the same call could come twice running. The pool must hold at least one other
    // entry.
    std::erase_if(pool, [&](const ComboEntry& entry) { return entry.punches == last.punches; });
    double total = 0;
    for (const ComboEntry& entry : pool) total += weight(entry);
    // Ordinary entries weigh 4, rare ones 1. At length 4, after an ordinary call, 11 ordinary and
    // 1 rare remain: 45 in all, so the rare one comes once in 45.
    double draw = chance.real(0, total);
    for (const ComboEntry& entry : pool) {
        draw -= weight(entry);
        if (draw < 0) return entry;
    }
    // Reached if the draw equals the total.
    return pool.back();
}

void ComboCalls::ComboBagNewLadder() {
    const int drawn = chance.upTo(ladderCount - 1);
    // A repeat is moved on by 1 to 5 places, which can't lead back to it: 2 with 4 more gives 7 %
    // 6 = 1.
    ladder = drawn != ladder ? drawn : (drawn + 1 + chance.upTo(ladderCount - 2)) % ladderCount;
}

void ComboCalls::ComboBagNextCombo() {
    const std::vector<ComboEntry> pool = comboPool(comboLength);
    // A count of 0 means a new length or a new ladder, and both begin with the rung.
    combo = cleanAtLength == 0 ? pool[ladder] : drawAnother(pool, combo);
    comboStep = gapTimer = 0;
    callResult = open;
    levelledUp = false;
    cardFlash = {};
}

// ---- What comes of a call ----

double ComboCalls::ComboBagStreakMult() const { return std::min(1 + 0.1 * streak, 2.0); }

double ComboCalls::ComboBagClean() {
    // Worked out before the streak and length change: 4 punches after 3 clean calls give 10 * 4 *
    // 1.3 = 52, or 104 if rare.
    const double points = 10 * comboLength * (combo.rare ? 2 : 1) * ComboBagStreakMult();
    ++cleanCombos;
    bestStreak = std::max(bestStreak, ++streak);
    longestClean = std::max(longestClean, comboLength);
    if (++cleanAtLength == cleanForNextLength) {
        cleanAtLength = 0;
        // At six punches there is no longer call, so the third clean one brings a new ladder
        // instead.
        levelledUp = comboLength < longestCombo;
        if (levelledUp)
            ++comboLength;
        else
            ComboBagNewLadder();
    }
    callResult = clean;
    pauseTimer = pauseFrames;
    return points;
}

void ComboCalls::ComboBagBreak() {
    // comboStep is kept, so the cards can mark the punch that failed.
    streak = cleanAtLength = 0;
    comboLength = shortestCombo;
    ComboBagNewLadder();
    callResult = broken;
    pauseTimer = pauseFrames;
}

double ComboCalls::answerCall(AttackType punch) {
    // The call must still be open; after the last punch comboStep lies past the end.
    if (punch != punchType(combo.punches[comboStep])) {
        cardFlash[comboStep] = -1;
        ComboBagBreak();
        return 0;
    }
    cardFlash[comboStep++] = 1;
    gapTimer = 0;
    return comboStep == int(combo.punches.size()) ? ComboBagClean() : 0;
}

bool ComboCalls::paceCalls(bool boxerIdles) {
    if (pauseTimer > 0) {
        if (--pauseTimer == 0) ComboBagNextCombo();
    } else if (comboStep > 0 && boxerIdles && ++gapTimer > longestGap) {
        // The 31st idle frame breaks it. Before the first punch no time is counted.
        ComboBagBreak();
        return false;
    }
    return true;
}

void ComboEntry::fields(Fields& f) {
    f("punches", punches).in(1, attackTypes).upTo(ComboCalls::longestCombo);
    f("rare", rare);
}

void ComboCalls::fields(Fields& f) {
    f("comboLength", comboLength).in(shortestCombo, longestCombo);
    // It stays below 3, as the third clean call sets it back to 0.
    f("cleanAtLength", cleanAtLength).index(cleanForNextLength);
    f("ladder", ladder).index(ladderCount);
    f("combo", combo);
    f("comboStep", comboStep);
    f("gapTimer", gapTimer);
    f("pauseTimer", pauseTimer);
    f("callResult", callResult).in(broken, clean);
    f("levelledUp", levelledUp);
    f("cardFlash", cardFlash);
    f("streak", streak);
    f("bestStreak", bestStreak);
    f("cleanCombos", cleanCombos);
    f("longestClean", longestClean);
}
