/*
 * Holds the numbers of each punch thrown with gloves, in four tables by range and target, and
 * hands out copies in which bare knuckles hurt more. A row's six entries follow AttackType, so the
 * first is the jab and each left hand stands before its right. Inside, two pictures a table serve
 * all six punches, left and right by turns. A boxer takes the result over as his own when he is
 * created.
 */
#include "fight/attack_tables.h"

#include "data/pictures/poses.h"

// clang-format off
static const AttackTables withGloves = {
    .attack = {
        .sprite = {sBoxerJab, sBoxerStraight, sBoxerLeftHook, sBoxerRightHook, sBoxerLeftUppercut,
                   sBoxerRightUppercut},
        .frame    = {  2,   2,   3,   3,   4,   4},
        .damage   = {0.1,   3,   3,   3,   4,   4},
        .hurtType = 0,
        .shift    = {1.4, 1.4, 1.4, 1.4, 1.8, 1.8},
        .height   = { 45,  43,  39,  43,  49,  49},
        .length   = { 26,  26,  23,  23,  24,  24},
        .xscale   = {  4,   4,   4,   4,   4,   4},
        .yscale   = {  4,   4,   3,   3,   8,   8},
    },
    .attackBody = {
        .sprite = {sBoxerJabBody, sBoxerStraightBody, sBoxerLeftHookBody, sBoxerRightHookBody,
                   sBoxerLeftCutBody, sBoxerRightCutBody},
        .frame    = {   2,   2,   3,   3,   4,   4},
        .damage   = {0.08, 2.8, 2.8, 2.8, 3.8, 3.8},
        .hurtType = 1,
        .shift    = { 1.2, 1.2, 1.4, 1.4, 1.8, 1.8},
        .height   = {  34,  32,  32,  32,  38,  38},
        .length   = {  24,  24,  22,  22,  23,  23},
        .xscale   = {   2,   2,   4,   4,   4,   4},
        .yscale   = {   2,   2,   1,   1,   1,   1},
    },
    .attackClose = {
        .sprite = {sBoxerCloseLeftHigh, sBoxerCloseRightHigh, sBoxerCloseLeftHigh,
                   sBoxerCloseRightHigh, sBoxerCloseLeftHigh, sBoxerCloseRightHigh},
        .frame    = { 5,  5,  5,  5,  5,  5},
        .damage   = { 2,  2,  2,  2,  2,  2},
        .hurtType = 0,
        .shift    = {},
        .height   = {44, 44, 44, 44, 44, 44},
        .length   = {24, 24, 24, 24, 24, 24},
        .xscale   = { 3,  3,  3,  3,  3,  3},
        .yscale   = { 3,  3,  3,  3,  3,  3},
    },
    .attackCloseBody = {
        .sprite = {sBoxerCloseLeftBody, sBoxerCloseRightBody, sBoxerCloseLeftBody,
                   sBoxerCloseRightBody, sBoxerCloseLeftBody, sBoxerCloseRightBody},
        .frame    = { 5,  5,  5,  5,  5,  5},
        .damage   = { 2,  2,  2,  2,  2,  2},
        .hurtType = 1,
        .shift    = {},
        .height   = {34, 34, 34, 34, 34, 34},
        .length   = {26, 26, 26, 26, 26, 26},
        .xscale   = { 2,  2,  2,  2,  2,  2},
        .yscale   = { 2,  2,  2,  2,  2,  2},
    },
};
// clang-format on

AttackTables standardAttacks(bool bareKnuckle) {
    // A copy, so that what is changed in one boxer's tables reaches neither withGloves nor the
    // other man.
    AttackTables tables = withGloves;
    if (bareKnuckle) {
        // Only damage changes; pictures, frames and reach stay those of the gloves. Left and right
        // hooks no longer match: to the head both do 3 with gloves, but here 4 and 5.
        tables.attack.damage = {0.2, 4, 4, 5, 6, 6};
        tables.attackBody.damage = {0.15, 3.8, 3.8, 4.8, 5.8, 5.8};
        // Head and body share one row. The left hand keeps its 2 and only the right rises, to 3.
        tables.attackClose.damage = tables.attackCloseBody.damage = {2, 3, 2, 3, 2, 3};
    }
    return tables;
}
