#pragma once
// The heavy bag at which the player's own boxer stands (bag_boxer.h). It serves two drills: called
// combinations (combo_calls.h) and freestyle (free_bag.h).

#include "activities/gym/combo_calls.h"
#include "activities/gym/drill.h"
#include "activities/gym/free_bag.h"
#include "activities/gym/swinging_bag.h"

class oComboBoxer;

class oHeavyBagCombo : public pDrill, public SwingingBag, public ComboCalls, public FreeBag {
public:
    bool freestyle = training.heavyBagFreestyle;
    Ref<oComboBoxer> player;

    // His fist is out. False: it has fallen short, and nothing happens.
    bool ComboBagPunch(const oComboBoxer& boxer, AttackType type, int kind);
    // The side of the bag that faces him, at a height of the room.
    double ComboBagNearX(double height) const { return ComboBagNearX(height, sprite->width / 2.0); }
    double ComboBagNearX(double height, double halfWidth) const;

    oHeavyBagCombo()
        : pDrill(training.heavyBagFreestyle ? DrillId::freestyle : DrillId::combinations) {}
    std::array<DrillFigure, 3> panelFigures() const override;
    std::vector<DrillFigure> resultCounters() const override;
    void drawGauges() const override;
    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    void train() override;
    void trainingEnds() override;
    void scoreCalled(AttackType type);
    void swing();
};
