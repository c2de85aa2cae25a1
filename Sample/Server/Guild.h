// What other features need of the player's group.
#pragma once
#include "Sample/Server/Rivals.h"

namespace Sample {
void SendGuild(Call& call);  // nothing for a player without one

namespace Guilds {
bool IsInGuild(Call& call);
bool Admit(Call& call);  // fails the request of a player without one
int64_t MyId(Call& call);
bool CanManage(Call& call);
std::string NameOfGroup(Call& call, int64_t userId);  // the player's or a rival's; empty without one

// The following are only for a player who has one.
Call::Map& Own(Call& call);
const Call::Map& LevelOf(const Call::Map& guild);
std::vector<Rival> Fellows(Call& call);             // the other members
Call::Map& Facility(Call& call, const char* name);  // what it keeps, also for who comes back
bool ChangeActivity(Call& call, int amount);        // false when there is not enough to spend
void GiveEmblem(Call& call, int emblemId);

// What each facility adds to the group's data: badges, and the news of the home screen.
void SendFundMarks(Call& call);
void SendHuntMarks(Call& call);
void SendRaidMarks(Call& call);
void SendFundBonus(Call& call);      // for the shop
void CountFundPurchase(Call& call);  // of the player, in the shop

// For who leaves: what she is owed, and what the raid keeps of the group and of its place.
void PayFund(Call& call);
void PayHunt(Call& call);
void LeaveRaid(Call& call);
}  // namespace Guilds
}  // namespace Sample
