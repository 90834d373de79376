#pragma once
// The player's boxer at the heavy bag. He looks like the one in the ring and has his controls, but
// nobody hits back, so his frame is a short one of his own. He always faces right.
//
// For called combinations he only punches to the head and shuffles on the spot. In freestyle he has
// all his moves, and they cost him stamina.

#include "fight/boxer.h"

class oHeavyBagCombo;

class oComboBoxer : public pBoxer {
public:
    double homeX = 0, homeY = 0;
    double bodyFront = 0;       // px from his feet to his chest
    bool punchContact = false;  // this punch has had its moment
    bool bodyPunch = false;

    double punchReach(AttackType type) const { return of(false, bodyPunch).length[type] + 6; }
    double punchHeight(AttackType type) const { return of(false, bodyPunch).height[type]; }
    bool mayPunch() const;  // he stands, or is far enough through a punch for the next
    double chestLine() const { return y - attack.height[jab]; }  // where the bag meets him

    void onCreate() override;
    void onUpdate() override;
    void fields(Fields& f) override;

private:
    bool canPowerShots() const;  // it is freestyle
    void start(BoxerState move, Sprite picture);
    void rest();

    void stand();
    void walk();
    void freeMoves();
    void plant();
    void slipOrDash();

    void freeReadDuck();
    void startPunch(AttackType type);
    void startOverhand();
    bool freePunchOut();  // true: a key has begun one of the two
    void land(AttackType type, int kind);
    void punch();
    void overhand();

    void startSlip(int side);  // -1 up, 1 down
    void startSideStep(double speed);
    void slip();
    void dashIn();
    void backDash();
    void sideStep();

    void freeStaminaPunch(bool reached, bool overhand);
    void freeStaminaMove();
    void breathe();
    void keepPlace();

    Ref<oHeavyBagCombo> bag;
};
