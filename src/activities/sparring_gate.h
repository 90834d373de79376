#pragma once
// What a fight asks of the gym: is it a spar, and how hard do they hit?

enum class BoxingStyle;
class oControl;
class pBoxer;

bool SparActive();
BoxingStyle sparPartnerStyle();  // the partner's, while a spar is on
double SparSmartsFloor();        // the least smartness he fights with
double SparDamageMult();         // 0.5 in a spar, else 1
// In a spar only a rocked boxer goes down. Notes whether it was a punch to the body.
bool SparRockedDown(pBoxer& struck, bool body);
double fineOfThisSpar();  // what a broken partner costs
// The room ends: notes how the spar went, and gives the career its own notes back.
void SparRestore(oControl& control);
