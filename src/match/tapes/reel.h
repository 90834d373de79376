#pragma once
// What a bout asks of its tapes: knockdowns are shown again at once, and all of them after the
// last bell.

// ---- The instant replay ----

void ReplayStart();       // a knockdown: show it again, if the player wants that
void ReplaySkip();        // Start ends it
bool ReplayHoldsFight();  // nobody boxes on before it has ended
// A replay has a spoken line of its own. Until that line is over, the commentator drops every cue
// but Cue::scorecard.
bool ReplayCommentaryHeld();
// The referee's count; it goes along when the ring makes room for the replay.
void ReplayCountDraw(int number);

// ---- The highlight reel ----

void TapeKnockdown(int side);  // who went down
bool TapeReelStart();          // false: nothing to show, or it was shown already
bool TapeReelPlaying();

// ---- A tape from the library ----

// The room was opened to watch one: it plays, and no bout begins.
bool tapeViewerOpens();
