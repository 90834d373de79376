#pragma once
// The one professional whom everybody avoids, and what the trainer writes about him.

void AvoidedWarnCheck();    // once, when he has come within reach
void AvoidedBookedEmail();  // if he is the one who was just booked
bool AvoidedResultEmail();  // after a bout; false: it was against somebody else
