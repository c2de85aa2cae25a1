// What other features need of the player's group.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendGuild(Call& call);  // nothing for a player without one
}
