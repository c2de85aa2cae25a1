// What players get, whichever feature gives it.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
inline constexpr int DRAWN_CAMPS = 4;  // the labels that an accessory may be drawn for

// `gift` is any row with gift_type, gift_id and amount, perhaps with details. The client is told. An idol
// whom the player has already comes as her crystal.
void Receive(Call& call, const Engine::Value& gift, int64_t times = 1);
void ReceiveAll(Call& call, std::string_view table, std::string_view field, const Engine::Value& set);
Engine::Value ItemGift(int itemId, int64_t amount);
// Receives them, and lists them in the reply under "AddGift". Who sells an accessory of no label in
// particular has it drawn here.
void Grant(Call& call, const Engine::Value::List& gifts);
void GainExp(Call& call, int64_t exp);  // of the player
// Gems for each of the player's levels above `before`, and word of them: the client announces a new level.
void RewardLevels(Call& call, int before);
int CrystalOf(int unitId, int rank);  // its item
int FirstRankOf(int unitId);
int LastRankOf(int unitId);
int PieceOf(int memoryId);   // its item
int FragmentOf(int unitId);  // the item of which enough bring her
}  // namespace Sample
