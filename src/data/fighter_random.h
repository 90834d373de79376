#pragma once
// Made-up fighters. A random opponent is put together from these, in this order: name, colours,
// looks, body, purse, prowess, record.

#include "data/fighter.h"

// Name: see data/names.h.
void fighterRandomiseName(Fighter& fighter);
void fighterRandomiseColours(Fighter& fighter);
void fighterRandomiseStyle(Fighter& fighter);  // face, hair and the pattern of his shorts

// Age, belly, scars and height.
void fighterSetStats(Fighter& fighter, int age = 18, bool fat = false, int scarTissue = 0,
                     double height = 0);
void fighterRandomiseStats(Fighter& fighter);
int FighterFatRoll();  // 1 for one in five

// A level of 0 or 3 earns some 400 or 850.
void fighterRandomisePurse(Fighter& fighter, double base = 200, int level = 1);

// How good he is: 0 a beginner, 3 a champion. Skills, boxing IQ and style.
void fighterInitialiseProwess(Fighter& fighter, int level = 1);
void fighterRandomiseSkills(Fighter& fighter, int lowest = 1, int highest = 24);
// For a place on a new ladder, 0 the top.
Skills skillsOfPlace(int place);
// Shifted by the difficulty: easy opponents are duller.
void fighterRandomiseIQ(Fighter& fighter, double lowest, double highest);

void fighterSetFightRecord(Fighter& fighter, int wins, int losses, int draws);
// A record that fits his place on the ladder and his skills.
void fighterInitialiseFightRecord(Fighter& fighter);

// Contraband and drugs, for men of the mob only.
void fighterRandomiseDirtiness(Fighter& fighter);
