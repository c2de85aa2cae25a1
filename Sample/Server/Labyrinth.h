// What the replies of home and field tell of the labyrinth.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendLabyrinthMark(Call& call);  // whether a recording has begun without the player
void SendLabyrinthNews(Call& call);
}  // namespace Sample
