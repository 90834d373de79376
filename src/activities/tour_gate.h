#pragma once
// What a loaded career asks of the guided tour.

// A scene of the tour that a save had cut off plays again.
void TutorialRepairInterrupted();
