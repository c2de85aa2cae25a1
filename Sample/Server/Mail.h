// For features that put something into the player's mail box.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendMail(Call& call, const char* title, const char* message, Call::List gifts);
}  // namespace Sample
