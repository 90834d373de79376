#pragma once
// The six punches.

// In the order in which all tables of punches stand: each left one before its right one.
enum AttackType : int { jab, straight, leftHook, rightHook, leftUppercut, rightUppercut };
constexpr int attackTypes = 6;

constexpr bool isLeft(AttackType punch) { return punch % 2 == 0; }

// A punch of the left hand, or its like of the right: `hand` 0 or 1.
constexpr AttackType withHand(AttackType leftPunch, int hand) {
    return AttackType(leftPunch + hand);
}
