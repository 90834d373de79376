/*
 * Runs the jobs board on the career computer, where the player moves through a list of shifts,
 * asks for one and confirms it. updateJobs deals with one thing at a time: an energy notice first,
 * then an open question, then the list itself. applyFor tests whether the chosen job can be taken
 * now and opens the question; a yes leads to start, which saves and leaves for the job's room. The
 * drawing half reads the same jobIndex for the marked row, the picture, the description and the
 * line of effects.
 */
#include "career/computer/jobs.h"

#include <algorithm>
#include <vector>

#include "activities/gym_gate.h"
#include "career/computer/browser.h"
#include "career/hub/hub.h"
#include "career/hub_gate.h"
#include "career/towel_boy_gate.h"
#include "career/world/meals.h"
#include "data/career/economy.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/room_names.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "shell/music.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"

// What the board promises. The job's room does it, when the shift is over.
static constexpr struct Job {
    RoomId room;
    // Signed changes to the player: a cost is stored as a negative number, so fishing's -5 energy
    // means five points spent.
    int jobEffectWeight, jobEffectEnergy, jobEffectHeart;
} jobs[] = {
    {rm_woodcutJob, -woodcuttingCost.pounds, -woodcuttingCost.energy, 0},
    {rm_assemblylineJob, -bottlingCost.pounds, -bottlingCost.energy, 0},
    {rm_fishing, 2, -5, -1},
};
constexpr int jobCount = int(std::size(jobs));
// Titles and jobs are matched by position, so a job added to the table needs a title in the labels
// as well, or the build stops here.
static_assert(jobCount == std::tuple_size_v<decltype(CareerLabels::jobTitle)>);

static void applyFor(oCareer& hub, const Job& job) {
    // The stored cost is negated back before the comparison. For fishing, 4 energy opens the
    // notice while exactly 5 gets past it. Energy is tested before fridge room, so a tired player
    // with a full fridge sees the notice and not the tip.
    if (num::lt(economy.energyBetweenMatch, -job.jobEffectEnergy))
        openEnergyNotice(hub);
    else if (job.room == rm_fishing && FridgeRoomForFish() <= 0)
        TowelBoyTip(Loc("D_CareerTip_FridgeFullFishing"));
    else
        ConfirmMenuEnable(hub, true);
}

static void start(const Job& job) {
    playUi(key1);
    playUi(snd_select);
    saveHome();
    body.trainedToday = true;
    if (job.room == rm_fishing) music.musicActive = false;
    Transition(job.room);
}

void updateJobs(oCareer& hub) {
    if (hub.energyNotice) return updateEnergyNotice(hub);
    if (hub.confirmDisplay) {
        const oCareer::Answer answer = hub.answer();
        // Either answer closes the question, and it is closed before start leaves for another
        // room. The list cannot move while the question is open, so jobIndex still names the job
        // that was asked about.
        if (answer != oCareer::Answer::none) ConfirmMenuEnable(hub, false);
        if (answer == oCareer::Answer::yes) start(jobs[hub.jobIndex]);
        return;
    }
    // Down and up pressed together cancel out. The cursor stops at the ends instead of wrapping:
    // down on the last of the three jobs leaves it at 2.
    hub.jobIndex = std::clamp(hub.jobIndex + hub.keyDownPress - hub.keyUpPress, 0, jobCount - 1);
    if (hub.keyDownPress || hub.keyUpPress) playUi(key1);
    if (hub.keySelect) {
        applyFor(hub, jobs[hub.jobIndex]);
    } else if (hub.keyBack) {
        playUi(key2);
        hub.show(HubState::desktop);
    }
}

// ---- Drawing ----

constexpr WebSite jobSite{
    "UI_Jobs_Header", "john.example/jobs/", sJobSiteIdent, {.accent = pal::amber}, false};
constexpr Rect listPlace{webPage.left, webPage.top, 313, webPage.bottom};
constexpr Rect aboutPlace{317, webPage.top, webPage.right, webPage.bottom};

static void drawListing(const oCareer& hub) {
    const Rect inside = drawSection(listPlace, Loc("UI_Jobs_Listing"), jobSite.livery);
    for (int job = 0; job < jobCount; ++job) {
        const Rect row = area(inside.left + 3, inside.top + 4 + 30 * job, widthOf(inside) - 6, 28);
        const Rect words = margins(row, 8, 4);
        if (job == hub.jobIndex) {
            drawChosenBar(row);
            drawFitted(words, Align::left, Font::caps, white, hub.jobTitle[job] + " <");
        } else {
            printLine(words, Align::left, Font::caps, black, hub.jobTitle[job]);
        }
    }
    draw::sprite(sJobSiteEmblem, 0, centreOf(inside), inside.bottom - 46);
}

static void drawEffects(const Job& job, const Rect& place) {
    constexpr double gap = 16;
    // std::to_string brings its own minus, so a sign is added just for gains: 2 becomes "+2" and
    // -5 stays "-5".
    const auto withSign = [](int amount) {
        return (amount > 0 ? "+" : "") + std::to_string(amount);
    };
    const auto colour = [](bool gain) { return gain ? gainOnPaper : lossOnPaper; };
    // The names bind by position, so they must follow the order of the fields in Job; swapping two
    // of the numbers there would still compile and mislabel the effects.
    const auto [room, weight, energy, heart] = job;
    std::vector<std::pair<std::string, int>> words = {{Loc("UI_Jobs_Effects"), rgb(64, 64, 64)}};
    if (weight)
        words.push_back(
            {Loc("UI_Common_Weight") + " " + withSign(weight) + " " + Loc("UI_Common_LbsSuffix"),
             colour(weight > 0)});
    if (energy)
        words.push_back({Loc("UI_Common_Energy") + " " + withSign(energy), colour(energy > 0)});
    // A lower heart rate counts as the gain, so the test is the reverse of the two above:
    // fishing's -1 is printed in the gain ink.
    if (heart)
        words.push_back({LocF("UI_Jobs_EffectHeartRate", withSign(heart)), colour(heart < 0)});

    fillPlace(area(place.left, place.top - 4, widthOf(place), 1), pal::fog);
    const double underFirst = place.left + LocStringWidth(words[0].first, Font::body) + gap;
    double x = place.left, top = place.top;
    for (const auto& [text, ink] : words) {
        const double width = LocStringWidth(text, Font::body);
        if (x + width > place.right) {
            // A phrase that would overrun starts a new line, indented under the first effect if it
            // fits there. With left 0, right 200 and a heading 60 wide, underFirst is 76: a phrase
            // 100 wide starts at 76, but one 130 wide would reach 206 and goes back to 0.
            x = underFirst + width > place.right ? place.left : underFirst;
            top += 16;
        }
        printLine({x, top, place.right, top + 16}, Align::left, Font::body, ink, text);
        x += width + gap;
    }
}

static void drawAbout(const oCareer& hub) {
    const Rect inside = drawSection(aboutPlace, Loc("UI_Jobs_Description"), jobSite.livery);
    const Rect words = margins(inside, 10, 10);
    draw::sprite(sJobPictures, hub.jobIndex, centreOf(inside) - sJobPictures->width / 2,
                 inside.top + 4);
    drawParagraph(
        {words.left, inside.top + 4 + sJobPictures->height + 6, words.right, words.bottom - 42},
        hub.jobDescription[hub.jobIndex], jobSite.livery.words);
    drawEffects(jobs[hub.jobIndex],
                {words.left, words.bottom - 34, room::centre.right, words.bottom});
}

void drawJobs(oCareer& hub) {
    drawBrowser(jobSite);
    drawListing(hub);
    drawAbout(hub);
    drawHeaderAndTaskbar(hub, sBannerJobs);
    drawWorkPrompt(hub, "UI_Confirm_GoToWork");
}

// jobIndex is used unchecked to index the jobs, titles and descriptions, so it has to stay below
// jobCount.
void JobsBoard::fields(Fields& f) { f("jobIndex", jobIndex).index(jobCount); }
