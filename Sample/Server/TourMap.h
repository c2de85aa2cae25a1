// The map of the territory tour, and who holds what on it.
#pragma once
#include "Sample/Server/Tour.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"

namespace Sample::Tour {
// ---- the land: the same for everybody
const LegionCell* CellAt(int x, int y);  // none outside the map; `RootCell` is set
const Row* ObjectAt(int x, int y);       // MstLegionObject

// ---- the venues, as rows of UserLegionMapStatus
Row VenueAt(Call& call, int x, int y);     // a vacant one has state 0
Row& EditVenue(Call& call, int x, int y);  // kept
std::vector<Row*> OwnVenues(Call& call);   // that the player occupies
bool CanAttack(Call& call, int x, int y);  // it touches the player's territory, in an open area
void Occupy(Call& call, int x, int y);
void SendVenues(Call& call);
}  // namespace Sample::Tour
