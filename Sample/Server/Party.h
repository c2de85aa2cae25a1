// The parties that players form, whichever mode keeps them.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
// Writes one layer of a request's deck into a stored party: its idols, their looks and whom they follow.
void StoreLayer(Call& call, const Engine::Value& layer, Call::Map& party);
// What a stored party tells of itself, with the power that its idols have now.
Call::Map SettingsOf(Call& call, const Call::Map& party);
Engine::Value UnwatchedPartyHint(Call& call, int area, int stage);  // nil without one
}  // namespace Sample
