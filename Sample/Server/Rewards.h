// What players get, whichever feature gives it.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
inline constexpr int DRAWN_CAMPS = 4;  // the labels that an accessory may be drawn for

// `gift` is any row with gift_type, gift_id and amount, perhaps with details. The client is told. An idol
// whom the player has already comes as her crystal.
void Receive(Call& call, const Engine::Value& gift, int64_t times = 1);
// The gift as this player gets it: star pieces in place of a guest or a memory that she has already, since
// another one would be of no use.
Engine::Value AsReceived(Call& call, Engine::Value gift);
void ReceiveAll(Call& call, std::string_view table, std::string_view field, const Engine::Value& set);
Engine::Value ItemGift(int itemId, int64_t amount);
// Receives them, and lists them in the reply under "AddGift". Who sells an accessory of no label in
// particular has it drawn here. Nobody buys one to have it dismantled: here they all stay whole.
void Grant(Call& call, const Engine::Value::List& gifts);
void GainExp(Call& call, int64_t exp);  // of the player
// Gems for each level that the player has gained, however she did, and word of them. It belongs to the
// replies from which the client announces a new level: those of a live and of the idle rewards.
void RewardLevels(Call& call);
int CrystalOf(int unitId, int rank);  // its item
int FirstRankOf(int unitId);
int LastRankOf(int unitId);
int PieceOf(int memoryId);   // its item
int FragmentOf(int unitId);  // the item of which enough bring her
bool IsGuest(int unitId);    // her rank follows her bond: nobody needs a crystal of hers
// The player has the memory already, or a piece of it.
bool IsSparePiece(Call& call, int itemId);
// Gives what is of use for those things that older worlds hold in vain.
void ReplaceUseless(Call& call);
// Whether accessories are of those that the player has dismantled as they come; their materials are hers
// then.
bool DismantleAtOnce(Call& call, int equipmentId, int64_t amount);
}  // namespace Sample
