#pragma once
// Who speaks in the commercials. The sequence tells him: "on" and "off" round his speech, "kill"
// at its end.

#include "match/broadcast/sequences.h"

class oCommercialGuy : public SequenceActor {
public:
    void onMessage(std::string_view text) override;
    void onDraw() override;
};
class oCommercialGuy1 : public oCommercialGuy {
public:
    void onCreate() override;
};
class oCommercialGuy2 : public oCommercialGuy {
public:
    void onCreate() override;
};
class oCommercialGuy3 : public oCommercialGuy {
public:
    void onCreate() override;
};
class oCommercialGuy4 : public oCommercialGuy {
public:
    void onCreate() override;
};
