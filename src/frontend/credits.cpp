/*
 * Rolls the credits up the screen to their own song and gives the menu back when the player
 * leaves. CreditsOpen starts song and scroll, updateCredits moves the scroll each frame, and
 * drawCredits lays the lines out from it. Text can be measured only while drawing, so drawCredits
 * also works out creditsScrollMax, and updateCredits takes its speed from the limit the last
 * drawing left. Before a first drawing that limit is 0 and the roll stands still.
 */
#include "frontend/credits.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "data/palette.h"
#include "data/sounds/interface.h"
#include "data/sounds/music.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "frontend/menu.h"
#include "shell/music.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/draw_text.h"

// ---- Who ----

namespace {
// The heading is a key that Loc looks up, while names are drawn as written. There must be at least
// one column, since the layout divides by it.
struct CreditsSection {
    const char* heading;
    int columns;
    std::vector<const char*> names;
};
}  // namespace

// clang-format off
static const CreditsSection creditsSections[] = {
    {"UI_Credits_DevelopedBy", 1, {"Odile Varrick & Bram Tessaly"}},
    {"UI_Credits_MusicBy", 1, {"Jorun Espelid"}},
    {"UI_Credits_SoundDesignBy", 1, {"Tamsin Okwuosa"}},
    {"UI_Credits_AdditionalDevBy", 1, {"Ferris Quandt", "Ilse Marchetti"}},
    {"UI_Credits_AdditionalArtBy", 1, {"Nadia Birkholt", "Wendell Oyarzo"}},
    {"UI_Credits_VoiceActingBy", 1, {"Corwin Hale", "Mirela Stanescu", "Tobias Underhay"}},
    {"UI_Credits_SpecialThanks", 1, {"Greta Varrick & Otto Tessaly"}},
    {"UI_Credits_QuillmereIs", 2, {
        "Yusuf Abernathy", "Carla Agnesi", "Piet Alderweld", "Rosalind Amsel", "Kofi Anterwhite",
        "Greta Ballard", "Lucien Barbosa", "Hanne Beckwith", "Dario Bellweather", "Ivy Birnbaum",
        "Oskar Brandvold", "Selma Calloway", "Rafi Carradine", "Edith Chevalier", "Jonas Cobbold",
        "Mei Corrigan", "Anton Dalgaard", "Priya Delacourt", "Walter Drummond", "Noor Ebersole",
        "Agnes Falkner", "Tomas Ferreira", "Bettina Frost", "Samir Galbraith", "Dora Gerlach",
        "Felix Grantham", "Luz Hartigan", "Milo Haversham", "Ingrid Holloway", "Casper Ibsley",
        "Ruth Jankowitz", "Emeka Joubert", "Klara Kettering", "Sven Kilbride", "Ada Kirchner",
        "Hugo Lanthier", "Mona Leclair", "Pavel Lindqvist", "Thea Lockwood", "Omar Mandeville",
        "Vera Mettler", "Silas Montrose", "Aiko Nakahara", "Gideon Norwood", "Lena Oberholt",
        "Basil Ormsby", "Chiara Pellegrin", "Magnus Petridge", "Fiona Quill", "Jasper Rademaker",
        "Nell Ravenscroft", "Tariq Rosewall", "Birgit Saltmarsh", "Enzo Santarelli", "Maud Selwyn",
        "Ravi Sorensby", "Ottilie Stroud", "Dmitri Talbot", "Hazel Thornquist", "Elias Ullman",
        "Sofia Vandermeer", "Clive Wainwright", "Uma Westerberg", "Leopold Winslow", "Zora Yardley",
        "Emil Zollinger",
    }},
    {"UI_Credits_ThirdPartyTools", 1, {
        "SDL - Sam Lantinga and others", "OpenAL Soft - Chris Robinson and others",
        "FreeType - David Turner, Robert Wilhelm and Werner Lemberg",
        "HarfBuzz - Behdad Esfahbod and others", "FFmpeg - the FFmpeg developers",
    }},
    {"UI_Credits_DiscordPlaytesters", 1, {
        "glassjawgreg", "MopBucket", "southpaw_sue", "ten_count", "uppercat", "xXTowelXx",
    }},
};
// clang-format on

// ---- The roll ----

void oMenu::CreditsOpen() {
    displayCredits = true;
    creditsScroll = 0;
    // Stopped before currentTrack changes, because that index tells which track is playing.
    sound::stop(musicTracks[music.currentTrack]);
    music.currentTrack = Music::theme;
    // Stays off until updateCredits leaves the roll and switches it back on.
    music.musicActive = false;
    constexpr double gain = 1.4;  // against other music
    creditsSongInst = sound::play(Retirement_, {.gain = gain * settings.currentVol});
}

// It arrives shortly before the song ends; who is in a hurry holds Select.
void oMenu::updateCredits() {
    constexpr double arrival = 0.9, fastForward = 4;
    // For a song of 100 seconds at 60 frames a second this is 5400 frames; a limit of 2700 then
    // means 0.5 per frame, or 2 with Select held.
    const double frames = arrival * Retirement_->seconds * second;
    const double speed = creditsScrollMax / frames * (keySelectHeld ? fastForward : 1);
    // The limit holds the closing lines in place until the player goes back.
    creditsScroll = std::min(creditsScroll + speed, creditsScrollMax);
    if (!keyBack) return;
    displayCredits = false;
    sound::stop(creditsSongInst);
    creditsSongInst = {};
    music.musicActive = true;
    playUi(back);
    // Over the options, hiding the roll is enough. After a retirement the menu's state must change
    // as well, and the flag is cleared so that a later visit does not do the same.
    if (!creditsReturnToMain) return;
    creditsReturnToMain = false;
    // If somebody still waits for the hall of fame, the player has to settle that before he sees
    // the main menu.
    if (settings.hallOfFamePending.empty())
        state = "menu";
    else
        HallOfFameFullOpen();
}

// ---- Its picture ----

// Lines come and go at the edges.
static void CreditsLine(double x, double y, std::string_view text, int colour, double height,
                        double size = 1) {
    if (y > canvasHeight || y + height < 0) return;
    pen.colour = colour;
    // Fades over 48 at either edge: a line of height 28 at y = -10 shows 18 of it and gets an
    // alpha of 0.375.
    pen.alpha = num::clamp(std::min(y + height, canvasHeight - y) / 48, 0, 1);
    draw::markup(x, std::floor(y), text, {.xscale = size, .yscale = size});
}

static double letterHeight(Font font) {
    // The font stays set afterwards, and drawCredits relies on that for the title and the headings
    // it draws next.
    LocSetFont(font);
    return textSize("M").height;
}

void oMenu::drawCredits() {
    constexpr int silver = rgb(192, 192, 192);
    constexpr double middle = canvasWidth / 2, lineHeight = 28;
    pen.colour = black;
    draw::fill(rectangle(0, 0, canvasWidth, canvasHeight));
    pen.halign = Align::centre;
    pen.valign = Align::top;

    double y = canvasHeight - creditsScroll;
    const double titleHeight = 2 * letterHeight(Font::creditsName);
    CreditsLine(middle, y, Loc("UI_Credits_Title"), white, titleHeight, 2);
    y += titleHeight + 96;
    for (const CreditsSection& section : creditsSections) {
        const double headingHeight = letterHeight(Font::creditsHeading);
        CreditsLine(middle, y, Loc(section.heading), silver, headingHeight);
        y += 24;
        LocSetFont(Font::creditsName);
        const int columns = section.columns, names = int(section.names.size());
        // Rounded up, so 7 names in 2 columns take 4 rows.
        const int rows = (names + columns - 1) / columns;
        double step = 0;
        // Columns stand as far apart as the widest name plus 40, measured in the names' font,
        // which therefore has to be set first.
        for (const char* name : section.names) step = std::max(step, textSize(name).width + 40);
        for (int i = 0; i < names; ++i) {
            // Names run down one column before the next begins: of 7 in 2 columns, number 5
            // counted from 0 lands in the second column, second row. Two columns stand half a step
            // to either side of the middle.
            const double x = middle + (i / rows - (columns - 1) / 2.0) * step;
            CreditsLine(x, y + i % rows * lineHeight, section.names[std::size_t(i)], white,
                        lineHeight);
        }
        y += rows * lineHeight + 56;
    }
    // Takes back the gap after the last section and leaves half a screen before the thanks.
    y += canvasHeight / 2 + 16 - 56;
    // Adding creditsScroll cancels the scroll inside y, so the limit is the same wherever the roll
    // stands. Once it is reached, the thanks rest 36 above the middle of the screen.
    creditsScrollMax = y + creditsScroll + (40 + 32) / 2 - canvasHeight / 2;
    const std::string thanks = Loc("UI_Credits_ThanksForPlaying");
    if (textSize(thanks).width > 500) LocSetFont(Font::caps);  // it rests between the thumbs
    CreditsLine(middle, y, thanks, white, lineHeight);
    LocSetFont(Font::creditsHeading);
    pen.valign = Align::middle;
    CreditsLine(middle, y + 40 + 16, Loc("UI_Credits_PressToExit"), silver, 16);
}

void CreditsRoll::fields(Fields& f) {
    f("displayCredits", displayCredits);
    f("creditsReturnToMain", creditsReturnToMain);
    f("creditsScroll", creditsScroll);
    f("creditsScrollMax", creditsScrollMax);
}
