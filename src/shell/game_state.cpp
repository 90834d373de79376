/*
 * Passes the shared records to one Fields visitor, which thereby reaches their members by name.
 * careerState() covers the eleven records of a career, and gameState() puts the settings, the
 * running session, the presentation, the bouts and the fixed tables around them.
 */
#include "shell/game_state.h"

#include "data/bout.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/inbox.h"
#include "data/career/mob.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/career/story.h"
#include "data/career/training.h"
#include "data/world.h"
#include "engine/fields.h"
#include "input/players.h"
#include "shell/film.h"
#include "shell/flash.h"
#include "shell/gfx.h"
#include "shell/music.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/labels.h"

void careerState(Fields& f) {
    f.all(people);
    f.all(calendar);
    f.all(progress);
    f.all(record);
    f.all(booking);
    f.all(economy);
    f.all(mob);
    f.all(inbox);
    f.all(body);
    f.all(training);
    f.all(story);
}

void gameState(Fields& f) {
    f.all(settings);
    // Called rather than repeated, so a record that is added to the career is found in the whole
    // state too.
    careerState(f);

    f.all(session);
    f.all(flash);
    f.all(film);
    f.all(gfx);
    f.all(music);
    f.all(sfx);
    f.all(bout);
    f.all(lastBout);

    f.all(tuning);
    f.all(world);
    f.all(labels);
    f.all(inputs);
    f.all(const_cast<Tables&>(tables));  // by name only; the game never changes them
}
