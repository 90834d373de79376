/*
 * Decides which track belongs to a room and keeps it sounding at the right volume. On entering a
 * room, chooseRoomMusic stops the old track and notes the new one in the shared `music`, without
 * starting it. The frame-by-frame playMusic then reads those notes, starts the track if
 * musicActive is set, moves on when it has ended and works out the gain. Scenes and drills
 * therefore need only change the notes.
 */
#include "shell/music.h"

#include <algorithm>

#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/mob.h"
#include "data/room_names.h"
#include "data/sounds/music.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "shell/settings.h"

Music music;

// clang-format off
const Sound musicTracks[35] = {
    Menu_1,                        // 0   a new champion
    Menu_2, menu_3,
    Training_1, training_2,        // 3   speed bag, heavy bag
    Work_Training_1,               // 5   chopping wood
    Quick_Fight_Screen,
    Lose_Screen, Win_Screen,       // 7
    Training_3,                    // 9   treadmill
    Thudders_Theme,                // 10
    Boss_Fight,                    // 11  title shots
    Training_4,                    // 12  skipping
    Draw_test,                     // 13
    Career_Menu_3, Career_Menu_4,  // 14  from here to 23 the career's hub, one after the other
    Menu_2, menu_3,
    Career_Menu_5, Career_Menu_6, Career_Menu_7, Career_Menu_8, Career_Menu_9, Career_Menu_10,
    Health_Check,                  // 24
    Mob_Happy, Mob_Throw_The_Fight,
    Vadaze_Negative_Response, Vadaze_Negative_Reveal,  // 27
    Vadaze_Positive_Response, Vadaze_Positive_Reveal, Vadaze_Theme,
    Work_Training_2, Work_Training_3,                  // 32  33: the assembly line
    Fishing_2,                     // 34
};
// clang-format on
const Sound musicGambling[3] = {Gamblng_1, Gamblng_2, Gamblng_3};

// Places in musicTracks, both included. A track put in before them shifts these two and
// Music::theme as well.
constexpr int firstOfHub = 14, lastOfHub = 23;

static Sound track() { return musicTracks[music.currentTrack]; }

// ---- Each frame ----

static bool somethingTalksOverIt() {
    const Sound loud[] = {Boxing_License_Fanfare, Bare_knuckle_Fanfare,
                          News_annoucement_short, Vadaze_Negative_Response,
                          Vadaze_Negative_Reveal, Vadaze_Positive_Response,
                          Vadaze_Positive_Reveal, Vadaze_Theme};
    return std::any_of(std::begin(loud), std::end(loud),
                       [](Sound one) { return sound::isPlaying(one); });
}

// What was switched off stops before its last notes, so that it doesn't begin again.
static void endInTime(Sound one) {
    // A track of 90 seconds is stopped from second 88 on.
    if (sound::isPlaying(one) && num::ge(sound::position(one), one->seconds - 2)) sound::stop(one);
}

// Switching musicActive off doesn't cut the track here: it plays on to two seconds before its end.
void playMusic() {
    if (!music.musicActive) {
        endInTime(track());
    } else if (!sound::isPlaying(track())) {
        // In the hub a silent track means the next one's turn, with 23 followed by 14; elsewhere
        // the same track starts again. This also happens on entering the hub, where change() has
        // just stopped the music: if 18 was drawn, 19 is heard first.
        if (inRoom(rm_career))
            music.currentTrack =
                music.currentTrack >= lastOfHub ? firstOfHub : music.currentTrack + 1;
        sound::play(track());
    } else if (somethingTalksOverIt()) {
        // A tenth of the remaining way per frame: 1, 0.92, 0.856 and so on.
        music.volAlt = num::lerp(music.volAlt, 0.2, 0.1);
    } else {
        // The way back is twice as quick: 0.2, 0.36, 0.488. It also lifts a room that began at 0.5
        // to full volume.
        music.volAlt = num::lerp(music.volAlt, inRoom(rm_gymTutorial) ? 0.2 : 1, 0.2);
    }
    endInTime(musicGambling[music.currentTrackGambling]);
    // The ceiling caps the player's volume and doesn't scale it: with a ceiling of 0.3 and volAlt
    // 0.5, a volume of 0.8 gives 0.15 and one of 0.2 gives 0.1. Muting leaves the track running.
    const double gain =
        music.muted ? 0 : std::min(settings.currentVol, music.ceiling) * music.volAlt;
    sound::setGain(track(), gain);
    // Of all three, since the casino starts the next one between two frames of this.
    for (const Sound casino : musicGambling) sound::setGain(casino, gain);
}

// ---- Each room ----

static void change(int next, bool active, double volAlt) {
    // Has to come before the new number is set, since track() would then name the new track and
    // the old one would play on.
    sound::stop(track());
    music.currentTrack = next;
    music.musicActive = active;
    music.volAlt = volAlt;
}

// Finds the first place of a track: Menu_2 gives 1, not 16. The track must be in the table, or the
// index would be 35, one past its end.
static void change(Sound next, bool active, double volAlt) {
    const auto place = std::ranges::find(musicTracks, next) - std::begin(musicTracks);
    change(int(place), active, volAlt);
}

// While the mob has a stake the meaning turns round: a loss pleases it, a win doesn't. A draw
// sounds the same either way.
static Sound trackAfterMatch() {
    const bool mobCares = (mob.mobTitleShotFight && !mob.mobLoseChamp) ||
                          std::ranges::count(mob.mobQuest, MobQuest::open) > 0;
    switch (lastBout.didIWin) {
        case BoutResult::loss: return mobCares ? Mob_Happy : Lose_Screen;
        case BoutResult::win: return mobCares ? Mob_Throw_The_Fight : Win_Screen;
        default: return Draw_test;
    }
}

// A room that matches nothing here keeps the track and the notes of the room before.
void chooseRoomMusic() {
    struct RoomMusic {
        RoomId room;
        Sound track;
        bool active;  // false: a drill starts it when the player is ready
        double volAlt;
    };
    constexpr RoomMusic fixed[] = {
        {rm_treadmillTraining, Training_3, false, 0.5},
        {rm_heavybagTraining, training_2, false, 0.5},
        {rm_heavybagCombo, training_2, false, 0.5},
        {rm_skipropeTraining, Training_4, false, 0.5},
        {rm_speedbagTraining, Training_1, false, 0.5},
        {rm_speedbagMash, Training_1, false, 0.5},
        {rm_woodcutJob, Work_Training_1, false, 0.5},
        {rm_assemblylineJob, Work_Training_3, false, 0.5},
        {rm_champion, Menu_1, true, 0.5},
        {rm_fishing, Fishing_2, true, 0.5},
        {rm_gymTutorial, Boss_Fight, true, 0.15},
    };
    for (const RoomMusic& one : fixed) {
        if (inRoom(one.room)) change(one.track, one.active, one.volAlt);
    }
    const bool inRing = std::ranges::count(tables.arena, currentRoom().id) > 0;
    if (inRing && booking.nextGame == BoutKind::titleShot) change(Boss_Fight, true, 1);
    if (inRoom(rm_career)) change(fancy.between(firstOfHub, lastOfHub), true, 0.5);
    if (inRoom(rm_aftermatch)) change(trackAfterMatch(), true, 1);
    // Without the second condition the theme would be stopped and begun again on each return to
    // the menu.
    if (inRoom(rm_menu) && track() != Thudders_Theme) change(Thudders_Theme, true, 1);
    if (inRoom(rm_quick) && track() != Quick_Fight_Screen) change(Quick_Fight_Screen, true, 0.5);
    // The line above does nothing if the track is already chosen, so the music is switched on
    // separately.
    if (inRoom(rm_quick)) music.musicActive = true;
    if (inRoom(rm_intro)) music.volAlt = 1;
}

void Music::fields(Fields& f) {
    f("currentTrack", currentTrack).index(std::size(musicTracks));
    f("currentTrackGambling", currentTrackGambling).index(std::size(musicGambling));
    f("musicActive", musicActive);
    f("volAlt", volAlt);
    f("ceiling", ceiling);
    f("muted", muted);
}
