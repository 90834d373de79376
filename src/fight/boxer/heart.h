#pragma once
// The heart: `heartrate` is the number of frames between two beats, so a lower number is a faster,
// more tired heart. Belongs to pBoxer.

class Fields;

struct BoxerHeart {
    double heartrate = 60;
    double idealRestingHeart = 60;
    double thisMatchRestingHeartFactor = 1;
    double heartRecoverySpeed = 0.0005, heartRecoverySpeedInit = 0.0005;
    double heartrateTimer = 60;
    double pulse = 0.5;  // the icon's size: 1 on a beat

    void fields(Fields& f);
};
