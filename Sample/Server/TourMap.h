// Who holds what on the map of the territory tour.
#pragma once
#include "Sample/Server/Tour.h"
#include "Sample/Server/TourLand.h"

namespace Sample::Tour {
const LegionCell* CellAt(int x, int y);  // none outside the map
const Row* ObjectAt(int x, int y);       // MstLegionObject
const Row* BossAt(int x, int y);         // TourBoss

// The venues are rows of UserLegionMapStatus.
Row VenueAt(Call& call, int x, int y);     // a vacant one has state 0
Row& EditVenue(Call& call, int x, int y);  // kept
std::vector<Row*> OwnVenues(Call& call);   // that the player occupies
bool CanAttack(Call& call, int x, int y);  // it is vacant and touches the player's territory, in an open area
const LegionCell* FirstStage(Call& call);  // a venue to win at which the tour bus can stop; none without one
int GatesPassed(Call& call, int startPoint);  // on the way from there to the final boss
void Occupy(Call& call, int x, int y);
void Settle(Call& call, int orderId);  // the player gets this start position
void SendVenues(Call& call);
}  // namespace Sample::Tour
