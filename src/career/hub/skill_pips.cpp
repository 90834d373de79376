/*
 * Draws a skill as a row of small blocks, coloured by its value, the weight edge and the points
 * still pending. The edge decides a pip's colour first, then the value, and pending points fill in
 * only what both leave empty. A labelled row puts the skill's name to the left of the same pips,
 * and the player's own row is built from his skills, cap and edge.
 */
#include "career/hub/skill_pips.h"

#include <cmath>

#include "career/world/skills.h"
#include "career/world/weight_edge.h"
#include "data/career/people.h"
#include "text/kit.h"
#include "text/letters.h"

int WeightEdgePipColour(int value, double edge, int pip) {
    if (pip >= value && pip < value + edge) return rgb(49, 188, 65);
    if (pip < value && pip >= value + edge) return rgb(222, 9, 9);
    return -1;
}

static void drawLitPip(const Rect& pip, int colour, double alpha = 1) {
    fillPlace(pip, colour, alpha);
    fillPlace({pip.left, pip.top, pip.right, pip.top + 1}, white, 0.5 * alpha);
    fillPlace({pip.left, pip.bottom - 2, pip.right, pip.bottom}, black, 0.25 * alpha);
}

void drawSkillPips(const Rect& place, const SkillPips& row) {
    // The pitch comes from the full 24, not from row.pips, so a capped row ends early instead of
    // stretching.
    const double pitch = std::floor(widthOf(place) / mostPips);
    fillPlace({place.left - 1, place.top - 1, place.left + pitch * row.pips, place.bottom + 1},
              pal::ink);
    for (int i = 0; i < row.pips; ++i) {
        const Rect pip = area(place.left + i * pitch, place.top, pitch - 1, heightOf(place));
        const int edge = WeightEdgePipColour(row.value, row.edge, i);
        if (edge >= 0 || i < row.value) {
            drawLitPip(pip, edge >= 0 ? edge : pal::gold);
            continue;
        }
        fillPlace(pip, pal::slate);
        if (i < row.value + row.pending) drawLitPip(pip, pal::chalk, row.pendingAlpha);
    }
}

void drawSkillRow(const Rect& place, int skill, double pipsWidth, const SkillPips& row) {
    const double split = place.right - pipsWidth, middle = middleOf(place);
    drawFitted({place.left, place.top, split - 3, place.bottom}, Align::left, Font::small,
               ink::label, LocUpper(LocSkillShort(skill)));
    drawSkillPips({split, middle - 4, place.right, middle + 4}, row);
}

SkillPips playersPips(int skill) {
    const Skills& skills = people.fighterPlayer->skill;
    return {skills[skill], SkillBarPips(skill), WeightEdgeSkillMods(skills)[skill]};
}
