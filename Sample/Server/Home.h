// What other features need of the home screen.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
Call::Map& HomeSetting(Call& call);
bool IsOpen(Call& call, const Engine::Value& contentId);  // one that the story opens
// Tells the client of the contents that the player's stage or level has released since it last asked.
void AnnounceContents(Call& call);
void SendFirstVisit(Call& call);  // after the time sales, which it tells of
}  // namespace Sample
