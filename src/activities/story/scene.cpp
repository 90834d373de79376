/*
 * Holds what the story scenes have in common: speech, captions, the theme music and three kinds of
 * step machine. A scene moves on by watching whether a dialog box still exists, so talk is started
 * in one step and waited for in the next. Its last step calls finish(), which gives the music back
 * and then lets the derived class apply the consequences in conclude(). Choice scenes add a prompt
 * with guarded input, and news scenes add a picture filter that they must take off again.
 */
#include "activities/story/scene.h"

#include <algorithm>
#include <utility>

#include "data/career/people.h"
#include "data/career/story.h"
#include "data/pictures/interface.h"
#include "data/pictures/story.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "input/tap_areas.h"
#include "shell/film.h"
#include "shell/flash.h"
#include "shell/music.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/kit.h"

void say(std::initializer_list<SpokenLine> lines, Speaker who) {
    for (const SpokenLine& line : lines) {
        // The speaker was passed by value, so the pose can be changed for each line without
        // touching the caller's. The player's name is offered to each text as its argument.
        who.frame = line.pose;
        CreateDialog(LocF(line.key, people.fighterPlayer->nameID), who);
    }
}

bool somebodyTalks() { return exists<pDialogBox>(); }

void playSting(Sound sting) { sound::play(sting, {.gain = settings.currentVol}); }

void drawBackdrop(Sprite picture, double frame, int tint) {
    draw::stretched(picture, frame, 0, 0, canvasWidth, canvasHeight, {.tint = tint});
}

Rect drawSceneLines(std::initializer_list<const char*> keys, double y) {
    constexpr double x = 392, pitch = 28;
    const KeepPen kept;
    LocSetFont(Font::caps);
    int half = 0;
    for (const char* key : keys) half = std::max(half, int(markupSize(Loc(key)).width / 2) + 12);
    const Rect plate = area(x - half, y - 16, 2 * half, pitch * keys.size() + 4);
    drawBox(sBoxBlack, plate);
    for (const char* key : keys) {
        TextShadowMarkup(x, y, Align::centre, Align::middle, white, black, Loc(key));
        y += pitch;
    }
    return plate;
}

// The plate that was just drawn is also the tap area, so the two match for a text of any length.
void drawSceneHint(const char* key, Verb verb) { tapButton(verb, drawSceneLines({key}, 414)); }

// ---- Any scene ----

void CUTSCENE::onCreate() {
    // Without a theme the current track simply plays on, and endTheme() leaves it alone by the
    // same test.
    if (!theme.sound) return;
    sound::pause(musicTracks[music.currentTrack]);
    sound::play(theme.sound, {.loop = theme.loop, .gain = theme.gain * settings.currentVol});
}

void CUTSCENE::endTheme() {
    if (!theme.sound) return;
    sound::stop(theme.sound);
    sound::resume(musicTracks[music.currentTrack]);
}

void CUTSCENE::finish() {
    // The last step calls this on each update until the scene is gone, but the consequences must
    // come only once. The story's index is cleared before conclude(), which may therefore name a
    // following scene.
    if (finished) return;
    finished = true;
    endTheme();
    story.cutsceneIndex = StoryScene::none;
    conclude();
}

void CUTSCENE::onCleanUp() {
    // A scene removed early never reached finish(), and its track would stay paused.
    if (!finished) endTheme();
}

void CUTSCENE::fields(Fields& f) {
    f("scene", scene);
    f("finished", finished);
}

// ---- With a choice ----

void pChoiceScene::ask(const Question& question) {
    choice = {question.agree, question.refuse};
    title = question.title;
    terms = question.terms;
    aside = question.aside;
    waiting = question.waiting;
    ConfirmMenuInit(*this, choice[0], choice[1]);
}

// An answer can cost thousands or ten weeks. So it isn't given by who was tapping through the talk,
// and a finger has to come down on it twice.
bool pChoiceScene::answers() {
    // The key is read before the menu handles input. If it is down only afterwards, the menu set
    // it, which means a tap. Moving between the answers works even while the lock runs.
    const bool pressed = keySelect;
    ConfirmMenuNavigate(*this, *this);
    if (hurry > 0) {
        --hurry;
        return false;
    }
    if (pressed || !keySelect) return pressed;
    // The first tap on an answer only remembers it and makes a sound; the second on the same one
    // decides. A tap on the other answer in between starts this over.
    if (std::exchange(tappedAnswer, confirmIndex) == confirmIndex) return true;
    playUi(scroll2);
    return false;
}

void pChoiceScene::onUpdate() {
    get_input(*this);
    switch (scene) {
        case opening:
            open();
            scene = listening;
            break;
        case listening:
            // The figure is copied while a box exists, so that the last one is still at hand when
            // the box has closed.
            if (const Ref<oDialogBox> box = first<oDialogBox>()) asker = box->figure();
            if (somebodyTalks()) break;
            ConfirmMenuEnable(*this, true);
            // Only a question with terms is locked, for 30 updates.
            if (!terms.empty()) hurry = 30;
            scene = choosing;
            break;
        case choosing:
            if (!answers()) break;
            // chosen() runs once, before the reply, so a derived class can act on the bare answer
            // there.
            chosen(confirmIndex);
            scene = confirmIndex == 0 ? agreeing : refusing;
            ConfirmMenuEnable(*this, false);
            break;
        case agreeing:
            agree();
            scene = hearingReply;
            break;
        case refusing:
            refuse();
            scene = hearingReply;
            break;
        case hearingReply:
            if (!somebodyTalks()) scene = afterwards;
            break;
        default: linger();
    }
}

void pChoiceScene::drawAsker() const {
    if (scene >= hearingReply || somebodyTalks()) return;
    constexpr double nearer = -36;  // his chin stays clear of the pad on the screen
    // The shifts are made on a copy; on asker itself they would add up frame by frame.
    SpeakerFigure figure = asker;
    figure.x += aside;
    figure.y += nearer;
    if (waiting >= 0) figure.pose = waiting;
    figure.draw();
}

void pChoiceScene::onDrawScreen() {
    const KeepPen kept;
    LocSetFont(Font::caps);
    ConfirmMenuDraw(*this,
                    {.title = title, .description = terms, .shade = 0.25, .locked = hurry > 0});
}

void pChoiceScene::fields(Fields& f) {
    CUTSCENE::fields(f);
    ConfirmState::fields(f);
    f("choice", choice);
}

// ---- The news ----

const Speaker pNewsScene::newsreader{.displayChar = true, .sprite = sNewsreader, .moveChar = false};

void pNewsScene::onUpdate() {
    // The bloom flickers between 0.33 and 0.37, with a new value on each update.
    flash.bloom = 0.35 + fancy.real(-0.02, 0.02);
    film = {.noise = 0.09, .scanlines = 0.28, .vhs = 0.3};
    switch (scene) {
        case opening:
            report();
            scene = listening;
            break;
        case listening:
            if (!somebodyTalks()) scene = over;
            break;
        default: finish();
    }
}

void pNewsScene::onDraw() {
    drawBackdrop(sNewsBG);
    // The insert is drawn between the studio and the scroller, so the scroller stays on top.
    drawInsert();
    draw::sprite(sNewsScroller, 0, 0, canvasHeight - sNewsScroller->height);
}

void pNewsScene::onCleanUp() {
    CUTSCENE::onCleanUp();
    // The filter is shared state and would otherwise lie over whatever is shown next.
    film = {};
}
