#pragma once
// For looking at a screen in every language. With Z held, 1 to 9 choose a language and 0 the next
// one; P saves a picture of the screen in each of them, in the save area's folder loc_review.

void LocDebugHotkeys();
void LocReviewStep();  // goes on to the next language once the picture is taken
