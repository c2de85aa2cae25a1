/*
 * Works out from a pass's reward levels and the player's points which gifts can be claimed and
 * what state a level is in. Gifts are gathered level by level through Add and merged at the end,
 * so a reward that stands on several levels comes out once. Nothing is kept between calls; the
 * pass is read anew each time.
 */
#include "Screens/GiftPack/Reward/RewardPass.h"

using namespace Engine;

namespace RewardPass {

static void Add(Gifts& gifts, const std::vector<MstGiftPackGiftSet>& sets) {
  for (auto& set : sets) gifts.push_back(set.ToGiftData());
}

bool IsOpenPremium(const MstGiftPack& pass) { return pass.GetValue("is_open_premium", false); }

Tracks GetActiveGifts(const MstGiftPack& pass, bool inReceive) {
  auto& detail = pass.GetRewardDetailData();
  if (HasOpenChoice(detail)) return {};
  const bool isOpen = IsOpenPremium(pass), isOpen2 = pass.GetValue("is_open_premium2", false);
  Tracks tracks;
  for (auto& level : detail.LevelList) {
    // Skips the level instead of ending the loop, so the levels may come in any order of points.
    if (level.need_point > detail.point) continue;
    if (inReceive || level.is_normal_receive != 1) Add(tracks.normal, level.normalGift);
    // The two paid tracks need their opening flag as well as an unclaimed gift. `inReceive` passes
    // over both tests, so gifts of a closed track are listed too.
    if (inReceive || (isOpen && level.is_premium_receive != 1)) Add(tracks.premium, level.premiumGift);
    if (inReceive || (isOpen2 && level.is_premium2_receive != 1)) Add(tracks.premium2, level.premium2Gift);
  }
  return {GiftData::MergeSameGift(tracks.normal), GiftData::MergeSameGift(tracks.premium),
          GiftData::MergeSameGift(tracks.premium2)};
}

Gifts PremiumGifts(const MstGiftPack& pass, bool isReachedOnly) {
  auto& detail = pass.GetRewardDetailData();
  Gifts gifts;
  for (auto& level : detail.LevelList)
    if (!isReachedOnly || level.need_point <= detail.point) Add(gifts, level.premiumGift);
  // A story has no icon and would leave a gap.
  std::erase_if(gifts, [](auto& gift) { return gift.Type == GiftData::GiftType::SCENARIO; });
  return GiftData::MergeSameGift(gifts);
}

bool HasOpenChoice(const MstGiftPack::RewardDetailData& detail) {
  return detail.HasSelectReward() && !detail.IsSelectBoxFixed();
}

const MstGiftPackRewardSelect* ChosenReward(const MstGiftPack::RewardDetailData& detail) {
  const auto chosen =
      std::ranges::find(detail.selectData, detail.user_select_id, &MstGiftPackRewardSelect::select_id);
  // An id of 0 or less means that nothing is chosen. The pointer leads into detail.selectData and
  // is valid only as long as that list is unchanged.
  return detail.user_select_id > 0 && chosen != detail.selectData.end() ? &*chosen : nullptr;
}

LevelState StateOf(const MstGiftPack::RewardLevelData& level, int point, bool isOpenPremium) {
  const bool hasNormal = level.is_normal_receive == 1, hasPremium = level.is_premium_receive == 1;
  // Comes before the test of points, so a level with both gifts claimed stays RECEIVED whatever
  // the points are. The second premium track plays no part in the state.
  if (hasNormal && hasPremium) return LevelState::RECEIVED;
  if (point < level.need_point) return LevelState::NOT_REACHED;
  // With need_point 100, 120 points and the normal gift claimed, the level is PREMIUM_LOCKED while
  // premium is closed and RECEIVABLE once it is open.
  return hasNormal && !isOpenPremium ? LevelState::PREMIUM_LOCKED : LevelState::RECEIVABLE;
}

}  // namespace RewardPass
