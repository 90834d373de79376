#pragma once
// The fixed labels of a screen, kept ready so that nobody looks them up while drawing. Each kind of
// screen has a header in this folder, and a line in LocRefreshAfterLanguageChange (text/labels.h).
//
// A screen has its labels among its bases, and fills them when it is created:
//
//     class oMenu : public Instance, public MenuLabels { ... };
//     void oMenu::onCreate() { LocRefreshAfterLanguageChange(this); }
//
//     class oRoster : public Instance, public RosterLabels { ... };
//     void oRoster::onCreate() { RosterLocRefresh(this); }
//
// A refresher that gets no screen fills the labels of every screen of its kind that is there.

#include <array>
#include <string>
#include <vector>

class Fields;

template <int count>
using Texts = std::array<std::string, count>;

// Knows all that are there, so that a change of language reaches them.
template <class Kind>
class ScreenLabels {
public:
    ScreenLabels(const ScreenLabels&) = delete;
    ScreenLabels& operator=(const ScreenLabels&) = delete;

    static inline std::vector<ScreenLabels*> living;

protected:
    ScreenLabels() { living.push_back(this); }
    ~ScreenLabels() { std::erase(living, this); }
};
