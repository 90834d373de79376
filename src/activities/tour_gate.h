#pragma once
// What the career asks of the guided tour.

// A scene of the tour that a save had cut off plays again.
void TutorialRepairInterrupted();

// The player has drunk the soda that the tour gave him.
void TourSodaUsed();
