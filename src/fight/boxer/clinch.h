#pragma once
// Holding and shoving. Belongs to pBoxer.

class Fields;

struct BoxerClinch {
    bool wasClinching = false;  // the punch came out of a clinch,
    bool clinchMaster = false;  // and he was the holder
    double clinchTimer = 0, clinchTimerInit = 0;
    double clinchHoldTimer = 0;
    int clinchSlaveTimer = 30, clinchSlaveTimerInit = 30;
    bool canAttackInClinch = false;
    int clinchCPUAmount = 0;  // how readily the computer clinches

    bool canPush = true;
    int pushCooldown = 120, pushCooldownInit = 120;

    void fields(Fields& f);
};
