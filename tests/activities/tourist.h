#pragma once
// A new player on the guided tour, with a pad or on the screen. He turns the trainer's pages, opens
// what the last line names, and presses the buttons that it or a tip shows him; so a wrong word
// leaves him puzzled. Between the talks he ends day after day, and lets the computer box short
// bouts for him. From a new career's hub:
//
//     Tourist tourist;  // pad 0 is connected
//     while (!tourIsOver()) tourist.playFrame();

#include <deque>
#include <map>
#include <regex>
#include <span>

#include "activities/tour/review.h"
#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "career/screens/popups.h"
#include "data/career/story.h"
#include "data/room_names.h"
#include "match/control.h"
#include "pupil.h"
#include "shell/transition.h"
#include "steady_trainee.h"
#include "text/labels.h"

class Tourist {
public:
    explicit Tourist(bool byTouch = false) : byTouch(byTouch), hands(byTouch), pupil(byTouch) {}

    int puzzled = 0;  // how often he has stood for ten seconds without knowing what to do

    // In another language he needs it: what a line or a label says in English.
    std::map<std::string, std::string> dictionary;

    void playFrame() {
        listen();
        const Ref<pDrill> drill = first<pDrill>();
        if (drill && drill->isTraining() && !byTouch) return trainee.playFrame();
        if (inRoom(rm_gymTutorial)) {
            pupil.act();
        } else {
            const Input input = ++time % 4 == 0 ? next() : none;
            hands.hold(input == none ? Hands::Grip{} : Hands::Grip{input});
        }
        runFrame();
    }

    // Also while somebody else has the pad.
    void listen() {
        if (!inRoom(rm_career)) return;
        const Ref<oTowelBoy> tip = first<oTowelBoy>();
        if (const Ref<oDialogBox> box = first<oDialogBox>()) {
            hear(box->text);
        } else if (tip && tip->dir == 1 && tip->dismissalTimer == 0 && tip->textToShow != lastTip) {
            lastTip = tip->textToShow;
            if (lastTip.find("{icon:") != std::string::npos) hear(lastTip);
        }
        if (const Ref<oCareer> hub = first<oCareer>(); hub && hub->state != screen) {
            screen = hub->state;
            idle = 0;
            if (!exists<oDialogBox>()) orders.clear();
        }
    }

private:
    using Input = Hands::Input;
    using enum devices::PadInput;

    std::string inEnglish(const std::string& text) const {
        return dictionary.contains(text) ? dictionary.at(text) : text;
    }

    // A direction is pressed until it leads no further, or the trainer speaks up.
    void hear(const std::string& text) {
        static const std::regex picture(R"(\{icon:(\w+)\})");
        static const std::map<std::string, std::pair<Input, int>> presses = {
            {"accept", {south, 1}},  {"cancel", {east, 1}},   {"special", {north, 1}},
            {"buttonL1", {l1, 1}},   {"buttonR1", {r1, 1}},   {"updpad", {up, 7}},
            {"downdpad", {down, 7}}, {"leftdpad", {left, 7}}, {"rightdpad", {right, 7}}};
        words = inEnglish(text);
        orders.clear();
        idle = 0;
        goingBack = false;
        for (std::sregex_iterator at(words.begin(), words.end(), picture), end; at != end; ++at) {
            const auto [input, times] = presses.at((*at)[1]);
            orders.insert(orders.end(), times, input);
        }
    }

    Input next() {
        if (exists<oTransition>()) return none;
        if (const Ref<oControl> match = first<oControl>()) return box(*match);
        if (exists<pDrill>()) return start;
        const Ref<oCareer> hub = first<oCareer>();
        if (!hub || popupIsOpen() || exists<oDialogBox>()) return south;
        if (const auto review = first<oCutsceneTutorialShowChar>()) {
            if (review->showConfirmationPage) return review->conPGIndex ? south : down;
            if (review->confirmDisplay) return review->confirmIndex ? south : down;  // no encore
        }
        if (!hub->setupDone || hub->inputTimer > 0 || hub->transitioning || ++idle < 4) return none;
        if (hub->confirmDisplay)
            return screen == HubState::menu ? east : hub->confirmIndex ? up : south;
        return atHub(*hub);
    }

    static Input box(oControl& match) {
        match.countdown_seconds = std::min<double>(match.countdown_seconds, 3);
        if (match.p1 && match.p2) {
            match.p1->controller = Controller::computer;
            match.p2->hitpoints = std::min(match.p2->hitpoints, 5.0);
        }
        return match.state == MatchState::fighting ? none : start;
    }

    // Towards the entry of a list that he was told of; none if he wasn't.
    Input toNamed(std::span<const std::string> entries, int cursor) const {
        for (int entry = 0; entry < std::ssize(entries); ++entry) {
            if (words.find(inEnglish(entries[entry])) != std::string::npos)
                return towards(entry, cursor);
        }
        return none;
    }
    static Input towards(int entry, int cursor) {
        return cursor == entry ? south : cursor < entry ? down : up;
    }

    Input named(const oCareer& hub) const {
        if (screen == HubState::gym && exists<pTourScene>())
            return toNamed(hub.trainingTitle, hub.gymIndex);
        if (words.find("pen ") == std::string::npos) return none;
        if (screen == HubState::menu) return toNamed(hub.career, hub.careerIndex);
        if (screen == HubState::desktop) return toNamed(hub.computer, hub.computerIndex);
        return screen == HubState::shopHub ? toNamed(labels.shop, hub.shopIndex) : none;
    }

    Input atHub(const oCareer& hub) {
        const bool atMenu = screen == HubState::menu;
        const bool cardIsUp = screen == HubState::skills       ? hub.displayTutorial[0]
                              : screen == HubState::appearance ? hub.displayTutorial[1]
                                                               : false;
        if (cardIsUp) return south;
        if (const Input input = named(hub); input != none) return input;
        if (!orders.empty() && !atMenu) {
            const Input input = orders.front();
            orders.pop_front();
            goingBack = input == east && orders.empty();
            return input;
        }
        if (goingBack && !atMenu) return idle % 4 ? none : east;
        if (story.tutorial.progress > 0 && tourStep(TourScene::showVitals) == TourStep::none)
            return liveOn(hub);
        if (idle > 10 * second / 4) thinkAgain();
        return none;
    }

    Input liveOn(const oCareer& hub) const {
        switch (screen) {
            case HubState::menu: return towards(MenuEntry::schedule, hub.careerIndex);
            case HubState::schedule: return hub.preMatchInventory ? east : south;
            case HubState::weighIn: return start;
            case HubState::dayChange: return none;
            default: return east;
        }
    }

    // He takes back what he may have begun, and does as he was last told; or what the screen says.
    void thinkAgain() {
        ++puzzled;
        hear(words);
        if (screen == HubState::skills)
            orders = {r1, south};
        else if (screen == HubState::appearance)
            orders = {north, south};
        else if (!exists<pTourScene>())
            orders = {east};
        else if (screen == HubState::fridge)
            orders.insert(orders.begin(), {up, up, up, up, left, left, left});
        else
            orders.push_front(east);
    }

    const bool byTouch;
    Hands hands;
    Pupil pupil;
    SteadyTrainee trainee;
    int time = 0;
    int idle = 0;  // turns of his, four frames each, since the last news
    HubState screen = HubState::none;
    std::string words, lastTip;
    std::deque<Input> orders;
    bool goingBack = false;
};
