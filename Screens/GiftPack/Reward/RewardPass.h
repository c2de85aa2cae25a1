// The rules of a reward pass: levels that are reached by points, each with a free track and two that must be
// opened.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

namespace RewardPass {

using Gifts = std::vector<GiftData>;
struct Tracks {
  Gifts normal, premium, premium2;  // equal rewards are one
};

bool IsOpenPremium(const MstGiftPack& pass);
// What can be claimed now; with `inReceive` all that is within reach, claimed or not. Nothing while a choice
// is open.
Tracks GetActiveGifts(const MstGiftPack& pass, bool inReceive);
Gifts PremiumGifts(const MstGiftPack& pass, bool isReachedOnly);

bool HasOpenChoice(const MstGiftPack::RewardDetailData& detail);
const MstGiftPackRewardSelect* ChosenReward(const MstGiftPack::RewardDetailData& detail);

enum class LevelState { NOT_REACHED, RECEIVABLE, PREMIUM_LOCKED, RECEIVED };
LevelState StateOf(const MstGiftPack::RewardLevelData& level, int point, bool isOpenPremium);

}  // namespace RewardPass
