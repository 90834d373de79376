/*
 * Two flags lead a punch from start to landing: statPunchPending lets only its first throw count
 * and statPunchOpen only its first landing, so the calls must come in the order started, thrown,
 * landed.
 */
#include "fight/punch_count.h"

#include "fight/boxer.h"

void CompuPunchStarted(pBoxer& boxer) {
    boxer.statPunchPending = true;
    // Closes the punch before, so a late contact of its volume can't count any more.
    boxer.statPunchOpen = false;
}

void CompuPunchThrown(pBoxer& boxer, AttackType attackType, int hurtType) {
    if (!boxer.statPunchPending) return;
    boxer.statPunchPending = false;
    boxer.statPunchOpen = true;
    // Type and target are kept from the throw, so the landing is booked under the same heading.
    boxer.statPunchType = attackType;
    boxer.statPunchTarget = hurtType;
    switch (attackType) {
        case jab: ++boxer.jabsThrown; break;
        case straight: ++boxer.straightsThrown; break;
        case leftHook:
        case rightHook: ++boxer.hooksThrown; break;
        default: ++boxer.uppercutsThrown;
    }
    ++(hurtType == 1 ? boxer.bodyThrown : boxer.headThrown);
}

bool CompuPunchLanded(pBoxer& boxer) {
    if (!boxer.statPunchOpen) return false;
    boxer.statPunchOpen = false;
    switch (boxer.statPunchType) {
        case jab: boxer.jabsLanded += 0.5; break;
        case straight: ++boxer.straightsLanded; break;
        case leftHook:
        case rightHook: ++boxer.hooksLanded; break;
        default: ++boxer.uppercutsLanded;
    }
    ++(boxer.statPunchTarget == 1 ? boxer.bodyLanded : boxer.headLanded);
    return true;
}
