// The idols whom the player has taken on the tour.
#pragma once
#include "Sample/Server/Tour.h"

namespace Sample::Tour {
Call::List& Slots(Call& call);  // UserLegionUnitSlot, with the energy that has come back by now; kept
Row* SlotOf(Call& call, const Engine::Value& userUnitId);
void AddStamina(Row& slot, int amount);  // or takes it
Call::List Roster(Call& call);           // the idols in the slots, at the level of the tour
void SendSlots(Call& call);
}  // namespace Sample::Tour
