/*
 * Walks a table that pairs each field of Injuries with its body part, so that one loop can heal
 * the injury and write off the part.
 */
#include "fight/injuries.h"

#include "data/fighter.h"
#include "engine/num.h"
#include "fight/boxer/wounds.h"

static constexpr struct {
    double Injuries::*injury;
    BodyPart part;
} parts[] = {
    {&Injuries::leftHand, leftHandPart}, {&Injuries::rightHand, rightHandPart},
    {&Injuries::leftArm, leftArmPart},   {&Injuries::rightArm, rightArmPart},
    {&Injuries::head, headPart},         {&Injuries::jaw, jawPart},
    {&Injuries::body, bodyPart},
};

void InjuryUpdate(Fighter& fighter, Injuries& status, const Injuries* lowest) {
    // 0.55 for every 60 calls: an injury of 11 is gone after 1200 of them, unless its floor stops
    // it sooner.
    constexpr double healed = 0.55 / 60;
    for (const auto& [injury, part] : parts) {
        const double floor = lowest ? num::clamp(lowest->*injury, 0, 100) : 0;
        double& value = status.*injury;
        value = num::clamp(value, floor, 100);
        if (num::lt(value, 100)) {
            value = std::fmax(value - healed, floor);
        } else if (fighterVitals(fighter, part) != 0) {
            fighterVitalsSet(fighter, part, 0);
        }
    }
}
