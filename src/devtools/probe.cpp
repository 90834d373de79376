/*
 * Leads a tester through a fixed list of gamepad controls and records what the system and the game
 * report for each. GamepadProbeInit starts a fresh report and must come first. Then each tick
 * makes sure that exactly one pad, the same one throughout, is ready, and runs one phase: rest,
 * ready, holding, captured, and back to rest for the next step. All of it shares the global probe,
 * whose PendingSample part is thrown away whenever a step ends or is interrupted, while the
 * confirmed lines stay. Drawing only reads that state.
 */
#include "devtools/probe.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <sstream>

#include "engine/clock.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "engine/log.h"
#include "engine/raw_pad.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "input/players.h"
#include "shell/session.h"
#include "text/fonts.h"
#include "text/terms.h"

using devices::keyPressed;
using devices::PadInput;
using devices::RawPad;
using std::to_string;
namespace key = devices::key;

Probe probe;

constexpr const char* reportFile = "stick_probe.txt";
constexpr int restFrames = 12, holdMilliseconds = 250, settleMilliseconds = 500;
constexpr std::size_t rawButtons = 64;

// The order is the order of capture, and probeStage is an index into it. A plus or minus after a
// stick's name is the direction along that axis, where down is positive. The number of steps
// follows from the table.
std::span<const ProbeStep> GamepadProbeSteps() {
    static constexpr ProbeStep steps[] = {
        {"a", "HOLD A - bottom face button"},
        {"b", "HOLD B - right face button"},
        {"x", "HOLD X - left face button"},
        {"y", "HOLD Y - top face button"},
        {"leftshoulder", "HOLD LB - top-left shoulder"},
        {"rightshoulder", "HOLD RB - top-right shoulder"},
        {"lefttrigger", "HOLD LT fully - lower-left trigger"},
        {"righttrigger", "HOLD RT fully - lower-right trigger"},
        {"back", "HOLD View / Select - two rectangles"},
        {"start", "HOLD Menu / Start - three lines"},
        {"guide", "HOLD Xbox / Guide (SPACE if intercepted by macOS)"},
        {"misc1", "HOLD Share / Capture (SPACE if absent)"},
        {"leftstick", "CLICK and HOLD the LEFT stick (L3)"},
        {"rightstick", "CLICK and HOLD the RIGHT stick (R3)"},
        {"dpup", "HOLD d-pad UP"},
        {"dpright", "HOLD d-pad RIGHT"},
        {"dpdown", "HOLD d-pad DOWN"},
        {"dpleft", "HOLD d-pad LEFT"},
        {"leftx+", "HOLD the LEFT stick fully RIGHT"},
        {"leftx-", "HOLD the LEFT stick fully LEFT"},
        {"lefty+", "HOLD the LEFT stick fully DOWN"},
        {"lefty-", "HOLD the LEFT stick fully UP"},
        {"rightx+", "HOLD the RIGHT stick fully RIGHT"},
        {"rightx-", "HOLD the RIGHT stick fully LEFT"},
        {"righty+", "HOLD the RIGHT stick fully DOWN"},
        {"righty-", "HOLD the RIGHT stick fully UP"},
    };
    return steps;
}

static int stepCount() { return int(GamepadProbeSteps().size()); }
// Assigns through the base class, so only the unfinished sample is emptied and the phase goes back
// to its start. The stage, the confirmed lines and the pad's identity are kept.
static void GamepadProbeResetPending() { static_cast<PendingSample&>(probe) = {}; }

// ---- The report ----

static void GamepadProbeWrite() {
    // The text is built whole on each call, from the header and all confirmed steps, so the file
    // is complete after every accepted step and ends in END.
    std::string text = "=== gamepad mapping capture (QA, gated) ===\n" + probe.probeInfo +
                       "\nsteps done: " + to_string(probe.probeStage) + " of " +
                       to_string(stepCount()) + "\n\n";
    for (const std::string& step : probe.probeLines) text += step + "\n\n";
    files::write(reportFile, text + "END\n");
}

static std::string supplied(const char* variable) {
    // getenv gives null for a variable that isn't set; one that is set but empty counts as not
    // supplied too.
    const char* const value = std::getenv(variable);
    return value && *value ? value : "not supplied";
}

static std::string buildBlock() {
#ifdef NDEBUG
    const std::string kind = "release";
#else
    const std::string kind = "checked";
#endif
    return "engine: built with " __VERSION__ "\nbuild type: " + kind +
           "\ngame version: " + Loc("UI_Menu_Version") + "\nbuild date: " __DATE__ +
           "\nbuild revision (launcher): " + supplied("THUDDERS_PROBE_BUILD_REVISION") +
           "\ndevice and firmware (supplied by the launcher, not measured by the game): " +
           supplied("THUDDERS_PROBE_DEVICE_INFO") +
           "\nThe input layer's start-up messages on mappings stand in the launcher's file of "
           "stdout "
           "and stderr.\nHold sampling: " +
           to_string(holdMilliseconds) + " ms before confirmation.";
}

static std::string controllerBlock(const RawPad& pad) {
    // The text names b0..63 by hand, so it has to change together with rawButtons.
    return "description: " + probe.probeDescription + "\nguid: " + probe.probeGuid +
           "\ninitial slot: " + to_string(probe.probePad) +
           "\nreported counts: buttons=" + to_string(pad.buttons.size()) +
           " axes=" + to_string(pad.axes.size()) + " hats=" + to_string(pad.hats.size()) +
           "\nraw scan spans: buttons b0..63 (includes potential Mac +17 offset); axes a0..a" +
           to_string(int(pad.axes.size()) - 1) + " (max(reported count + 6, 16) on Mac)" +
           "\nnative mapping (taken after discovery, so not the pad's first): " + pad.mapping +
           "\nAll values are sampled after discovery. The raw span is not the reported count.";
}

void GamepadProbeInit() {
    if (const auto input = first<oInput>()) input->depth = -1e6;  // the game runs on unseen
    probe = {};
    // Kept apart from probeInfo, because that is put together again from this block once the
    // controller is known.
    probe.probeBuildInfo = buildBlock();
    probe.probeInfo =
        probe.probeBuildInfo + "\ncontroller: waiting for exactly one connected device";
    GamepadProbeWrite();
    logLine("PROBE OUTPUT FILE: " + files::inSaveArea(reportFile));
}

// ---- Samples ----

namespace {

// The text is the full listing for the report; the summary is the short form for the screen.
struct Sample {
    bool active = false;  // something is away from its rest
    std::string text, summary;
};

// The controls that the mapping names, as the system gives them and as the game takes them.
struct NamedValues {
    std::string native, normalised, moved;

    void add(const std::string& label, double fromSystem, double inGame);
};

}  // namespace

static std::string decimals(double value, int places = 4) {
    std::ostringstream text;
    text.precision(places);
    text << std::fixed << value;
    return text.str();
}

static std::string orNone(const std::string& list) { return list.empty() ? "none" : list; }

void NamedValues::add(const std::string& label, double fromSystem, double inGame) {
    native += label + "=" + decimals(fromSystem) + " ";
    normalised += label + "=" + decimals(inGame) + " ";
    // The two full lists take every value, but only a control beyond 0.1 in the game counts as
    // moved: 0.08 is listed and left out of the summary.
    if (std::abs(inGame) > 0.1) moved += label + "=" + decimals(inGame, 2) + " ";
}

static NamedValues namedValues(const RawPad& raw, const devices::Pad& pad) {
    using enum PadInput;
    NamedValues values;
    for (const PadInput button :
         {south, east, west, north, l1, r1, l2, r2, select, start, l3, r3, up, down, left, right})
        values.add(devices::padButtonNames[int(button)], raw.mapped[int(button)],
                   pad.value(button));
    // The game keeps the two directions of a stick's axis as separate values, so their difference
    // gives one signed number to set beside the system's: right 0 and left 0.8 make -0.8.
    values.add("leftx", raw.sticks[0], pad.value(leftRight) - pad.value(leftLeft));
    values.add("lefty", raw.sticks[1], pad.value(leftDown) - pad.value(leftUp));
    values.add("rightx", raw.sticks[2], pad.value(rightRight) - pad.value(rightLeft));
    values.add("righty", raw.sticks[3], pad.value(rightDown) - pad.value(rightUp));
    values.normalised += "guide=" + to_string(raw.guide) + " misc1=" + to_string(raw.misc1);
    return values;
}

// Looks at mapped controls beyond half way and at raw buttons, so a button that the mapping
// doesn't know counts as well. Sticks and hats are compared by the callers, which know where they
// rest.
static bool GamepadProbeAnyHeld(const RawPad& pad) {
    const auto scanned = std::span(pad.buttons).first(std::min(pad.buttons.size(), rawButtons));
    return std::ranges::any_of(pad.mapped, [](double value) { return value > 0.5; }) ||
           std::ranges::count(scanned, 1) > 0;
}

// Turns the pad's present state into report text and decides whether something is being held. It
// reads a rest value for each axis and hat, so awaitRest has to store those first.
static Sample GamepadProbeSnapshot(const RawPad& pad) {
    bool active = GamepadProbeAnyHeld(pad);

    std::string buttons, held;
    for (std::size_t i = 0; i < rawButtons; ++i) {
        const std::string name = "b" + to_string(i);
        const bool exists = i < pad.buttons.size();
        buttons += name + "=" + (exists ? to_string(pad.buttons[i]) : "unsupported") + " ";
        if (exists && pad.buttons[i]) held += name + " ";
    }

    std::string axes, farthest;
    double farthestDelta = 0;
    for (std::size_t i = 0; i < pad.axes.size(); ++i) {
        const std::string name = "a" + to_string(i);
        const double rest = probe.probeBase[i], delta = pad.axes[i] - rest;
        axes += name + "=" + decimals(pad.axes[i]) + " (rest=" + decimals(rest) +
                ", delta=" + decimals(delta) + ") ";
        // Measured from rest and not from zero, since an axis may rest elsewhere: from -1 to 1 is
        // a delta of 2. It takes 0.6 to count as held, and of several such axes the farthest is
        // named: with 0.7 and -0.9 it is the second.
        if (std::abs(delta) < 0.6 || std::abs(delta) <= farthestDelta) continue;
        active = true;
        farthestDelta = std::abs(delta);
        farthest = name + " delta=" + decimals(delta, 2);
    }

    std::string hats;
    for (std::size_t i = 0; i < pad.hats.size(); ++i) {
        const int rest = probe.probeHatBase[i];
        hats += "hat" + to_string(i) + "=" + to_string(pad.hats[i]) + " (rest=" + to_string(rest) +
                ") ";
        active |= pad.hats[i] != rest;
    }

    const NamedValues named = namedValues(pad, devices::pad(probe.probePad));
    return {active,
            "native (after the mapping): " + named.native +
                "\nnormalised by the game: " + named.normalised + "\nraw buttons: " + buttons +
                "\nraw axes: " + axes + "\nhats: " + hats,
            "Raw held: " + orNone(held) + " | largest axis: " + orNone(farthest) +
                "\nThe game sees: " + orNone(named.moved)};
}

// ---- One step: rest, ready, holding, captured ----

static bool staysNear(const std::vector<double>& axes, const std::vector<double>& earlier) {
    // Compares only as many axes as both lists have, so an empty earlier list always passes. That
    // lets the first rest begin before there is anything to compare with.
    for (std::size_t i = 0; i < std::min(axes.size(), earlier.size()); ++i) {
        if (std::abs(axes[i] - earlier[i]) > 0.15) return false;
    }
    return true;
}

// Wants 12 ticks in a row with nothing held, hats centred and the axes still; one unsteady tick
// starts the count again. Comparing with the first neutral position as well keeps a stick that is
// held steadily off centre from passing as rest in a later step.
static void awaitRest(const RawPad& pad) {
    const bool still = !GamepadProbeAnyHeld(pad) &&
                       std::ranges::all_of(pad.hats, [](int hat) { return hat == 0; }) &&
                       staysNear(pad.axes, probe.probePrev) &&
                       staysNear(pad.axes, probe.probeNeutral);
    // Stored after the comparison, or the axes would be compared with themselves.
    probe.probePrev = pad.axes;
    probe.probeRest = still ? probe.probeRest + 1 : 0;
    probe.probeLive =
        "Waiting for release / rest: " + to_string(probe.probeRest) + "/" + to_string(restFrames);
    if (probe.probeRest < restFrames) return;

    probe.probeBase = pad.axes;
    probe.probeHatBase = pad.hats;
    // The neutral position is taken once for a connection, while the base above is taken anew for
    // each step.
    if (probe.probeNeutral.empty()) probe.probeNeutral = pad.axes;
    // Needs the new base, because the snapshot reads it; the deltas in this text are therefore 0.
    probe.probeBaselineText = GamepadProbeSnapshot(pad).text;
    probe.probePhase = ProbePhase::ready;
}

// Both a skip and a finished hold end here, and wait for the tester to accept or retry.
static void offer(const std::string& candidate, const std::string& summary) {
    probe.probeCandidate = candidate;
    probe.probeCandidateSummary = summary;
    probe.probePhase = ProbePhase::captured;
}

// Any control away from its rest starts the hold; whether it is the one asked for is left to the
// tester, who sees the summary before accepting.
static void awaitHold(const RawPad& pad) {
    const Sample sample = GamepadProbeSnapshot(pad);
    probe.probeLive = sample.summary;
    if (keyPressed(key::space)) {
        offer("SKIPPED (no usable physical input captured)\nBASELINE\n" + probe.probeBaselineText,
              "Skipped. ENTER saves the skip; BACKSPACE retries.");
    } else if (sample.active) {
        probe.probeSampleStarted = gameClock.milliseconds();
        probe.probePhase = ProbePhase::holding;
    }
}

static void watchHold(const RawPad& pad) {
    const Sample sample = GamepadProbeSnapshot(pad);
    probe.probeLive = sample.summary;
    const int heldFor = int(std::lround(gameClock.milliseconds() - probe.probeSampleStarted));
    // Release is tested before the time, so letting go on the very tick that would complete the
    // hold still fails it.
    if (!sample.active || keyPressed(key::backspace)) {
        GamepadProbeResetPending();
        probe.probeLive = "Released too early. Return to rest, then hold the requested control.";
    } else if (heldFor >= holdMilliseconds) {
        // Reports the sample of this tick and not the one that started the hold, so a stick or
        // trigger has had 250 ms to reach its end.
        offer("slot=" + to_string(probe.probePad) + " guid=" + probe.probeGuid +
                  " held_ms=" + to_string(heldFor) + "\nBASELINE\n" + probe.probeBaselineText +
                  "\nHELD\n" + sample.text,
              sample.summary);
    }
}

static void awaitVerdict() {
    if (keyPressed(key::enter)) {
        // The stage moves on as the step is read, so the number printed below counts from 1: stage
        // 0 gives "1. a".
        const auto [name, prompt] = GamepadProbeSteps()[probe.probeStage++];
        probe.probeLines.push_back(to_string(probe.probeStage) + ". " + name + " (" + prompt +
                                   ")\n" + probe.probeCandidate);
        logLine(std::string("PROBE ") + name + " -> " + probe.probeCandidate);
        // The order matters: the candidate is already in the report's lines when the pending
        // sample is emptied, and the file is written with the new stage and line.
        GamepadProbeResetPending();
        GamepadProbeWrite();
    } else if (keyPressed(key::backspace)) {
        GamepadProbeResetPending();
    }
}

// ---- The pad that is measured ----

static std::nullopt_t block(const char* message) {
    // Drops the unfinished sample, so the step begins again from rest once the obstacle is gone.
    // Its result lets a caller show the message and return none in one statement.
    probe.probeBlocked = message;
    GamepadProbeResetPending();
    return std::nullopt;
}

// Forgets the slot and the neutral position but keeps the recorded identity, so the same
// controller can come back and go on with the report after settling again.
static std::nullopt_t losePad(const char* message) {
    probe.probePad = -1;
    probe.probeNeutral.clear();
    return block(message);
}

// None while something is in the way.
static std::optional<RawPad> measuredPad() {
    std::vector<int> slots;
    for (int slot = 0; slot < devices::padSlots; ++slot) {
        if (devices::pad(slot).connected) slots.push_back(slot);
    }
    if (slots.empty())
        return losePad("No controller connected. Reconnect the measured controller.");
    if (slots.size() > 1)
        return losePad(
            "More than one controller connected. Disconnect all but the measured "
            "controller.");

    const int slot = slots[0];
    const std::optional<RawPad> pad = devices::rawPad(slot);
    if (!pad) {
        // Without a slot, the pad goes through the settling time again when it is found.
        probe.probePad = -1;
        return block("The game is still discovering the controller.");
    }
    const std::string& description = devices::pad(slot).nature.description;
    // An empty guid means that no controller has been recorded yet. From then on, both guid and
    // description must match.
    const bool recorded = !probe.probeGuid.empty();
    if (recorded && (pad->guid != probe.probeGuid || description != probe.probeDescription))
        return losePad(
            "Different controller detected. Reconnect the original controller, or quit "
            "and restart for a new report.");

    // A new connection counts even in the same slot. It starts 500 ms of settling, and the old
    // neutral position no longer holds.
    if (slot != probe.probePad || pad->connection != probe.connection) {
        probe.probePad = slot;
        probe.connection = pad->connection;
        probe.probeReadyAt = gameClock.milliseconds() + settleMilliseconds;
        probe.probeNeutral.clear();
    }
    if (gameClock.milliseconds() < probe.probeReadyAt)
        return block("Release all controls while the controller settles.");

    // Waits for the settling to end, and happens once for a report: the guid set here makes
    // recorded true on later ticks.
    if (!recorded) {
        probe.probeGuid = pad->guid;
        probe.probeDescription = description;
        probe.probeInfo = probe.probeBuildInfo + "\n" + controllerBlock(*pad);
        GamepadProbeWrite();
    }
    // Tested last, so the controller's block is written even while another window has the focus.
    if (!screen::hasFocus())
        return block("Click the game window, then release the controller to resume.");
    return pad;
}

void GamepadProbeTick() {
    // Comes before the returns below, so that Escape works when the capture is complete or blocked
    // as well.
    if (keyPressed(key::escape)) devices::quitAsked = true;
    // After the last step the stage equals the count and is no longer a valid index into the
    // steps.
    if (probe.probeStage == stepCount()) return;
    // Cleared on each tick; measuredPad sets it again for as long as the obstacle lasts.
    probe.probeBlocked.clear();
    const std::optional<RawPad> pad = measuredPad();
    if (!pad) return;
    switch (probe.probePhase) {
        case ProbePhase::rest: return awaitRest(*pad);
        case ProbePhase::ready: return awaitHold(*pad);
        case ProbePhase::holding: return watchHold(*pad);
        case ProbePhase::captured: return awaitVerdict();
    }
}

// ---- The screen ----

static void write(double y, const std::string& text) {
    draw::text(24, y, text, {.width = GUIWidth - 48, .separation = 20});
}

void GamepadProbeDraw() {
    const KeepPen kept;
    pen = {.colour = black};
    draw::fill(rectangle(0, 0, GUIWidth, GUIHeight));
    pen.colour = white;
    LocSetFont(Font::caps);

    const std::string steps = to_string(stepCount());
    // Has to return here, because the prompt below is looked up by stage and there is none after
    // the last step.
    if (probe.probeStage == stepCount()) {
        return write(24, "CAPTURE COMPLETE - " + steps + " steps\n\nSaved report:\n" +
                             files::inSaveArea(reportFile) +
                             "\n\nSend this report with the launcher's startup log.\n"
                             "ESC quits this diagnostic build.");
    }
    write(24, "QA GAMEPAD CAPTURE - step " + to_string(probe.probeStage + 1) + " / " + steps);
    if (!probe.probeBlocked.empty()) {
        return write(64, probe.probeBlocked +
                             "\n\nOnly the original controller may continue this report.\n"
                             "ESC quits.");
    }
    // In the order of ProbePhase, which is the index. The 250 ms is written out by hand and
    // belongs to holdMilliseconds.
    constexpr const char* hints[] = {
        "Release everything, centre both sticks, and wait.",
        "Ready - hold the requested control. SPACE skips an unavailable control.",
        "Keep holding fully while the sample settles (250 ms).",
        "Captured. ENTER accepts; BACKSPACE redoes this step.",
    };
    write(58, GamepadProbeSteps()[probe.probeStage].prompt);
    write(106, hints[int(probe.probePhase)]);
    // Once captured, the summary of the sample on offer stays up, so the tester judges what will
    // be saved and not what the pad does now.
    write(166,
          probe.probePhase == ProbePhase::captured ? probe.probeCandidateSummary : probe.probeLive);
    write(GUIHeight - 92, "Confirmed: " + to_string(probe.probeStage) + " / " + steps +
                              " | Details saved after each accepted step.\n"
                              "ESC quits. The completed screen shows the full report path.");
}
