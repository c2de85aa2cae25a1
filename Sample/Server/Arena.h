// What the stages and the grand prix tell the pages outside.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendArenaMarks(Call& call);
Call::Map BestOfStages(Call& call);
Call::Map LastChampion(Call& call);  // of the grand prix
}
