#pragma once
// The fixed labels that many screens share. Those of a single screen are in text/labels/.

#include <string>
#include <vector>

#include "data/halls.h"
#include "text/labels/screen_labels.h"

struct MenuLabels;

struct Manual {
    struct Section {
        std::string title, body;
        void fields(Fields& f);
    };
    std::string title;
    std::vector<Section> sections;
    void fields(Fields& f);
};

struct Labels {
    Texts<7> daysOfWeek, daysOfWeekShort;  // 0 is Sunday
    Texts<hallCount> arenaName;
    Texts<4> refNameKey, refAttributeKey;  // keys: an e-mail that names a referee keeps his key
    Texts<4> refName, refAttributes;
    Texts<5> emailNames;  // who writes

    // By ItemId; a list has only the items of its shop.
    Texts<18> productName, productDescription, productDescriptionInventory;
    Texts<18> blackName, blackDescription;
    Texts<17> pedName, pedDescription;

    Texts<3> shop, blackMarket;  // the pages of both
    std::vector<Manual> manuals;

    void fields(Fields& f);
};
extern Labels labels;

void GameLocRefresh();  // `labels`, without the manuals
void ManualsLocRefresh();
// After the language has changed. The main menu, where players change it, gives itself.
void LocRefreshAfterLanguageChange(MenuLabels* menu = nullptr);
