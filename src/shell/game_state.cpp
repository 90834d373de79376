#include "shell/game_state.h"

#include "data/bout.h"
#include "data/career_body.h"
#include "data/career_booking.h"
#include "data/career_calendar.h"
#include "data/career_economy.h"
#include "data/career_inbox.h"
#include "data/career_mob.h"
#include "data/career_people.h"
#include "data/career_progress.h"
#include "data/career_record.h"
#include "data/career_story.h"
#include "data/career_training.h"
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
