// What the replies of home and field tell of the labyrinth.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendLabyrinthNews(Call& call);
}
