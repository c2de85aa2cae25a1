// What the stages tell the pages outside.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendArenaMarks(Call& call);
void SendBlessingMark(Call& call);  // whether the stars' blessing can be raised
Call::Map BestOfStages(Call& call);
}  // namespace Sample
