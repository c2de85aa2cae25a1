// What an idol of the player brings into a battle beyond her level.
#pragma once
#include "Sample/Server/Operation.h"
#include "Scripts/Common/UserData/Status.h"

namespace Sample {
// Of HP, attack and defence: an SSR idol is as strong whether she was born so or raised.
double RankGrowth(int rank);
constexpr int TOP_LEVEL = 651;  // the client knows the first and the last, and what lies between by them
// By all that raises an idol, from her rank to the interiors of the dorm. `idol` is her row of the player;
// one on trial shares only in what serves everybody.
Status GainsOf(const Call& call, const Call::Map& idol, int level, int rank);
// From the lessons of her job, her costume and her charm, as fields of her battle record.
Call::Map SkillsOf(const Call& call, const Call::Map& idol, int rank);
// By which accessories are compared for an idol of that label: those of her own count more.
double AccessoryPower(const Engine::Value& accessory, const Engine::Value& campId);
// Of HP, attack and defence, in ten-thousandths. `held` are rows with catalyst_id and amount.
int CatalystRate(const Call::List& held, int campId);
}  // namespace Sample
