// How far the player has come on the tour: what the files of its classes, weapons and trade shop share.
#pragma once
#include "Sample/Server/Tour.h"

namespace Sample::Tour {
Row& Progress(Call& call);                       // kept
int Count(Call& call, std::string_view deed);    // "occupied", "collected" or "exchanged"
void Note(Call& call, const std::string& deed);  // one more

void SendPassPreviews(Call& call);    // what each kind of entry earns
Call::List Cores(Call& call);         // UserLegionWeaponCore
Row CoreStatus(Call& call, int job);  // what its materials add up to
int CoreSkills(Call& call, int job);  // how many it has

// The lot is open for so many hours from now; for one that has ended they are negative.
Row& AddLot(Call& call, int shopTradeId, int hours);
void SettleMissions(Call& call);  // those that have been reached add their lots
}  // namespace Sample::Tour
