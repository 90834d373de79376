#pragma once
// Nobody locks the computer's boxer up with a stream of jabs and straights: after a few of them he
// shrugs them off, then he parries.

#include "fight/attack_type.h"

class pBoxer;

enum class SpamAnswer { none, shrugsOff, parries };

// Asked for each punch that reaches him. When it answers `parries`, his guard is up already.
SpamAnswer SpamGuardHit(pBoxer& defender, pBoxer& attacker, AttackType attackType, bool haymaker);
