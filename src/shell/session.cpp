/*
 * Holds the one session that the rooms share and the still for the newspaper, and names the
 * session's members for Fields.
 */
#include "shell/session.h"

#include "engine/fields.h"

Session session;
Surface screenshot;

void Session::fields(Fields& f) {
    f("careerMode", careerMode);
    f("loadIndex", loadIndex).in(0, 2);
    f("paused", paused);
    f("ropeAlpha", ropeAlpha);
    f("finishedMatch", finishedMatch);
    f("sundayEventDue", sundayEventDue);
    f("skipSundayEvent", skipSundayEvent);
    f("creditsAfterRetire", creditsAfterRetire);
    f("tapeViewerReturn", tapeViewerReturn);
}
