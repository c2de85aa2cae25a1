// What the files of the premium shop share.
#pragma once

#include "Sample/Server/Operation.h"

namespace Sample::Shop {

// What the player has done with a pack in its present period: "count" of purchases, "time" of the last one,
// and whatever its kind adds.
Engine::Value::Map& StateOf(Call& call, const Engine::Value& pack);
Engine::Value::List GiftsOf(const Engine::Value& giftSetId);
Engine::Value::List TimeSales(Call& call);
bool HasFreePack(Call& call);  // waiting on the shop's first pages

enum PassEffect { IDLE_COINS = 1, IDLE_NOTES, QUICK_LIVES, FREE_CHALLENGES };  // the rows of that table
int PassBonus(Call& call, PassEffect effect);  // 0 while the player has no pass for 7 or 30 days
bool HasPassReward(Call& call);
void SendCatalog(Call& call);                            // the part that the request asks for
Engine::Value Describe(Call& call, Engine::Value pack);  // as it is listed
// The period of a pass with levels is over: what was left is mailed, and it can be bought and climbed anew.
void EndPass(Call& call, const Engine::Value& pack);

// Each adds the keys of its kind to a listed pack.
void DescribeMonthlyPass(Call& call, Engine::Value& pack);
void DescribeContinuousPass(Call& call, Engine::Value& pack);
void DescribeRewardPass(Call& call, Engine::Value& pack);
void DescribeTourPass(Call& call, Engine::Value& pack);
void DescribeStagePack(Call& call, Engine::Value& pack);

void SendRoulette(Call& call);
void GiveDailyTicket(Call& call);

}  // namespace Sample::Shop
