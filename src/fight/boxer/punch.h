#pragma once
// The punch that a boxer is throwing. Belongs to pBoxer.

#include <optional>

#include "fight/attack_type.h"

class Fields;

struct BoxerPunch {
    AttackType attackType = jab;
    int attackID = 0;  // counts his blows, so that a defender decides once for each
    int hitbox_base_id = 10;
    bool createdHitbox = false;   // no second volume for five frames,
    bool passMadeHitbox = false;  // nor in the same pass of a slow animation
    int hbTimer = 5, hbTimerInit = 5;
    int last_hit_id = 1000;  // the volume that struck this boxer last,
    int lastHitFrame = -1;   // and when

    double hookMod = 0, upperMod = 0;  // the stick's memory: turns punches into hooks, uppercuts

    bool haymaker = false;
    bool throwHaymaker = false;
    int haymakerTimer = 10, haymakerTimerInit = 10;

    bool overhandHitbox = false;
    int overhandTimer = 20, overhandTimerInit = 20;

    bool headbuttHitbox = false;
    bool landedHeadbutt = false;
    bool scoredWarning = false;
    std::optional<bool> headbuttLostHead;
    double headbuttCooldown = 0;

    double punchStaminaMult = 1;
    bool doThrownCheck = false;  // this punch has been counted as thrown, or never will be

    // The punch statistics' handshake.
    bool statPunchPending = false;
    bool statPunchOpen = false;
    AttackType statPunchType = jab;
    int statPunchTarget = 0;  // 0 head, 1 body

    void fields(Fields& f);
};
