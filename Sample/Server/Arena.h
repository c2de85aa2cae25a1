// What the stages tell the pages outside.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendArenaMarks(Call& call);
Call::Map BestOfStages(Call& call);
}  // namespace Sample
