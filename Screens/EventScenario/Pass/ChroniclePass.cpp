/*
 * Stateless rules that the pass windows share: taking the pass out of a reply, judging a level,
 * gathering gifts, and wording the time left. GiftsOf collects one track over the levels, and
 * Merged then shortens that list for display.
 */
#include "Screens/EventScenario/Pass/ChroniclePass.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

namespace ChroniclePass {
static constexpr int DAY_HOURS = 24;
static constexpr auto NO_TIME = "00:00:00";

// Takes the first row of the reply and gives nothing when there is none.
std::optional<MstGiftPack> Of(const APIResult& reply) {
  const auto packs = APIResult(reply)["GiftPackData"].Rows();
  return packs.empty() ? std::nullopt : std::optional(MstGiftPack(packs.front()));
}
DateTime CloseTimeOf(const MstGiftPack& pass) {
  return pass.close_time == DateTime() ? ServerTimeKeeper::Inst().Now() : pass.close_time;
}
// is_enough_point alone decides whether a level is reached; only then does the shared rule choose
// among the other states.
RewardPass::LevelState StateOf(const Level& level, bool isOpenPremium) {
  return level.is_enough_point == 1 ? RewardPass::StateOf(level, level.need_point, isOpenPremium)
                                    : RewardPass::LevelState::NOT_REACHED;
}

// The track is a pointer to member, so one loop serves all three tracks. Gifts claimed already are
// included too.
Gifts GiftsOf(const MstGiftPack& pass, Track track, bool isReachedOnly) {
  Gifts gifts;
  for (auto& level : pass.GetRewardDetailData().LevelList)
    if (!isReachedOnly || level.is_enough_point == 1)
      for (auto& gift : level.*track) gifts.push_back(gift.ToGiftData());
  return gifts;
}
// Ten of item 5, a gift of another type, then three of item 5 become thirteen of item 5 followed
// by the other gift.
Gifts Merged(const Gifts& gifts) {
  using enum GiftData::GiftType;
  Gifts merged, others;
  for (auto& gift : gifts) {
    const auto same = std::ranges::find_if(
        merged, [&](auto& kept) { return kept.Type == gift.Type && kept.ID == gift.ID; });
    if (gift.Type != ITEM && gift.Type != EQUIP)
      others.push_back(gift);
    else if (same != merged.end())
      same->Amount += gift.Amount;
    else
      merged.emplace_back(gift.Type, gift.ID, gift.Amount);
  }
  merged.insert(merged.end(), others.begin(), others.end());
  return merged;
}

// Exactly 24 hours still reads 24時間00分, as days start only above that; 30 hours read 01日06時間.
std::string TimeLeftText(TimeSpan left) {
  const int hours = int(left.TotalHours());
  if (left <= TimeSpan()) return NO_TIME;
  if (hours > DAY_HOURS) return Format("{0:D2}日{1:D2}時間", hours / DAY_HOURS, hours % DAY_HOURS);
  if (hours > 0) return Format("{0:D2}時間{1:D2}分", hours, left.Minutes());
  return Format("{0:D2}分{1:D2}秒", left.Minutes(), left.Seconds());
}
// The last minute counts in seconds alone. With 25 hours left the text is 01日01時間後に終了, without the
// あと that shorter times get.
std::string AppealTimeLeftText(TimeSpan left) {
  if (left <= TimeSpan()) return NO_TIME;
  if (left < TimeSpan::FromSeconds(60)) return Format("あと{0:D2}秒後に終了", left.Seconds());
  return Format(int(left.TotalHours()) > DAY_HOURS ? "{0}後に終了" : "あと{0}後に終了", TimeLeftText(left));
}
void TellOver() { Tell("通知", "更新時間になりました"); }
}  // namespace ChroniclePass
