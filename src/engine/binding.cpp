/*
 * Keeps one source and a row of verbs for each player in a single table. readVerbs() rebuilds the
 * verbs from each player's pad, lets readTouches() add finger presses through feed(), and then
 * settles presses, releases and consumption in a last pass. verb() returns references into that
 * table, so a later readVerbs() or consume() changes what they show.
 */
#include "engine/binding.h"

#include <algorithm>
#include <array>

using namespace binding;

namespace {

struct Slot {
    Verb verb;
    bool consumed = false;
};

struct Player {
    int pad = -1;
    bool touch = false;
    bool active = true;
    // The table is built on the first call of everybody(), so padBindings must have its final size
    // by then.
    std::vector<Slot> slots = std::vector<Slot>(padBindings.size());
};

}  // namespace

static std::array<Player, players>& everybody() {
    static std::array<Player, players> all;
    return all;
}

const Verb& binding::verb(int verb, int player) { return everybody()[player].slots[verb].verb; }

void binding::consume(int player) {
    // The flag outlives the cleared verb. Without it, a button that is still down would read as a
    // new press in the next readVerbs().
    for (Slot& slot : everybody()[player].slots) slot = {.verb = {}, .consumed = true};
}

void binding::setActive(int player, bool active) { everybody()[player].active = active; }

// ---- Sources ----

void binding::clearSource(int player) {
    everybody()[player].pad = -1;
    everybody()[player].touch = false;
}

void binding::usePad(int player, int slot) {
    for (Player& other : everybody()) {
        // Takes the pad from its former user first, since two players on one slot would both act
        // on its buttons.
        if (other.pad == slot) other.pad = -1;
    }
    clearSource(player);
    everybody()[player].pad = slot;
}

void binding::useTouch(int player) {
    for (Player& other : everybody()) other.touch = false;
    clearSource(player);
    everybody()[player].touch = true;
}

int binding::padOf(int player) { return everybody()[player].pad; }
bool binding::usesTouch(int player) { return everybody()[player].touch; }

// ---- Reading ----

void binding::feed(int player, int verb, const Feed& how) {
    // Adds to what the pad gave, so the stronger value wins. It leaves `released` alone, which at
    // this point still holds last frame's `held`.
    Verb& fed = everybody()[player].slots[verb].verb;
    fed.held = true;
    fed.pressed |= how.pressed;
    fed.analogue = how.analogue;
    fed.value = std::max(fed.value, how.value);
    fed.raw = std::max(fed.raw, how.raw);
}

void devices::readVerbs() {
    int toucher = -1;
    for (int p = 0; p < players; ++p) {
        Player& player = everybody()[p];
        if (player.touch) toucher = p;
        const Pad& source = pad(player.pad);
        for (std::size_t i = 0; i < player.slots.size(); ++i) {
            const PadInput input = padBindings[i];
            const bool wasHeld = player.slots[i].verb.held;
            // `released` only stores the old `held` here, until the last loop has seen the touches
            // and can work out the real one.
            player.slots[i].verb = {.held = source.held(input),
                                    .pressed = source.pressed(input),
                                    .released = wasHeld,
                                    .analogue = int(input) >= padButtons,
                                    .value = source.value(input),
                                    .raw = source.raw(input)};
        }
    }
    readTouches(toucher);
    for (Player& player : everybody()) {
        for (auto& [verb, consumed] : player.slots) {
            const bool wasHeld = verb.released;
            // A consumed verb stays consumed while it is held without a fresh press. Its cleared
            // `held` also means that letting go later reports no release. A player made inactive
            // while holding a verb does get one release, because `wasHeld` was taken before the
            // clearing.
            consumed = !player.active || (consumed && verb.held && !verb.pressed);
            if (consumed) verb = {};
            verb.pressed |= verb.held && !wasHeld;
            verb.released = wasHeld && !verb.held;
        }
    }
}
