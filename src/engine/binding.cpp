#include "engine/binding.h"

#include <array>

using namespace binding;

void (*binding::touchFeed)(int) = nullptr;

namespace {

struct Player {
    int pad = -1;
    bool touch = false;
    std::vector<Verb> verbs = std::vector<Verb>(padBindings.size());
    std::vector<char> consumed = std::vector<char>(padBindings.size());
};

}  // namespace

static std::array<Player, players>& everybody() {
    static std::array<Player, players> all{Player{.pad = 0}};
    return all;
}

const Verb& binding::verb(int verb, int player) { return everybody()[player].verbs[verb]; }

void binding::usePad(int player, int slot) {
    for (Player& other : everybody()) {
        if (other.pad == slot) other.pad = -1;
    }
    everybody()[player].pad = slot;
    everybody()[player].touch = false;
}

void binding::useTouch(int player) {
    for (Player& other : everybody()) other.touch = false;
    everybody()[player].pad = -1;
    everybody()[player].touch = true;
}

void binding::clearSource(int player) {
    everybody()[player].pad = -1;
    everybody()[player].touch = false;
}

int binding::padOf(int player) { return everybody()[player].pad; }
bool binding::usesTouch(int player) { return everybody()[player].touch; }

void binding::consume(int player) {
    Player& one = everybody()[player];
    for (std::size_t i = 0; i < one.verbs.size(); ++i) {
        one.consumed[i] = true;
        one.verbs[i] = {};
    }
}

void binding::feed(int player, int verb, double value, double raw, bool analogue) {
    Verb& fed = everybody()[player].verbs[verb];
    fed.held = true;
    fed.analogue = analogue;
    fed.value = std::max(fed.value, value);
    fed.raw = std::max(fed.raw, raw);
}

static bool isStick(devices::PadInput input) { return int(input) >= devices::padButtons; }

void devices::readVerbs() {
    int toucher = -1;
    std::array<std::vector<Verb>, players> before;
    for (int p = 0; p < players; ++p) {
        Player& player = everybody()[p];
        before[p] = player.verbs;
        if (player.touch) toucher = p;
        const Pad& source = pad(player.pad);
        for (std::size_t i = 0; i < player.verbs.size(); ++i) {
            const PadInput input = padBindings[i];
            player.verbs[i] = {.held = source.held(input),
                               .pressed = source.pressed(input),
                               .analogue = isStick(input),
                               .value = source.value(input),
                               .raw = source.value(input)};
        }
    }
    if (touchFeed) touchFeed(toucher);
    for (int p = 0; p < players; ++p) {
        Player& player = everybody()[p];
        for (std::size_t i = 0; i < player.verbs.size(); ++i) {
            Verb& verb = player.verbs[i];
            const bool heldBefore = before[p][i].held;
            player.consumed[i] &= verb.held && !verb.pressed;
            if (player.consumed[i]) verb = {};
            verb.pressed |= verb.held && !heldBefore;
            verb.released = !verb.held && heldBefore;
        }
    }
}
