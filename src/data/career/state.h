#pragma once
// The members of all records that belong to the running career, side by side.

class Fields;

void careerState(Fields& f);
