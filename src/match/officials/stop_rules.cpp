#include "match/officials/stop_rules.h"

#include <algorithm>

#include "engine/num.h"
#include "fight/boxer.h"

double FacialDamagePercent(const pBoxer& boxer) {
    FacialDamage face = boxer.facialDamage;
    double sum = 0;
    for (const double* const part : face.parts()) sum += num::clamp(*part, 0, boxer.damageThresh);
    return sum / (4 * boxer.damageThresh) * 100;
}

bool RefWillStopFlurry(const pRef&, const pBoxer&, const pBoxer& victim) {
    return victim.isVulnerable;
}

bool DoctorWillLook(const pRef&, const pBoxer& boxer) {
    return num::ge(FacialDamagePercent(boxer), 40);
}
