// What the home screen wants to know of the gachas.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
bool HasFreeDraw(Call& call);
void SendKeepGachaEntry(Call& call);
}  // namespace Sample
