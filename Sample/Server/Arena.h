// What the arena tells the frame around the home screen.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendArenaMarks(Call& call);
}
