/*
 * Shows one prize threshold with the player who reached it first, and lets the prize be claimed.
 * Init derives the whole state of the row from the store, so it can run again on a reused row or
 * after a claim. OnReward sends the claim, shows the gems and then calls Init to redraw.
 */
#include "Screens/UserRanking/UserRankingLogScrollContent.h"

#include "Screens/UserRanking/UserRankingAPI.h"
#include "Screens/UserRanking/UserRankingTop5Window.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

COMPONENT(UserRankingLogScrollContent)
FIELDS_IN(UserRankingLogScrollContent, UserRankingPlayerView, _textAchievement, _emptyIcon, _notAchievedText,
          _claimGroup, _claimBadge, _receivedMark, _claimButton, _top5Button)

static std::vector<TopLogUser> AchieversOf(UserRankingConst::MenuEnum menu, int rewardId) {
  auto& logs = UserRankingAPI::Inst().Board(menu).RankingLog;
  auto log = std::ranges::find(logs, rewardId, &RankingLog::reward_id);
  // No log for the reward means nobody has reached it yet, and the empty list carries that to
  // Init.
  return log == logs.end() ? std::vector<TopLogUser>() : log->TopLogUserList();
}
static std::vector<GiftData> Gems(int64_t amount) {
  // An amount of 0 gives an empty list instead of a gift of no gems.
  if (amount <= 0) return {};
  return {GiftData(GiftData::GiftType::ITEM, AppConstData::Item::ItemId::FREE_GEM, amount)};
}

void UserRankingLogScrollContent::Init(MenuEnum menu, RewardWinningData condition, bool isOwnServer) {
  const auto achievers = AchieversOf(menu, condition.reward_id);
  const auto first = std::ranges::find(achievers, 1, &TopLogUser::ranking);
  const bool isAchieved = first != achievers.end();
  // Tied to the board on display: a prize without a first achiever there isn't shown as received,
  // whatever the claim status says.
  const bool isObtained = isAchieved && UserRankingAPI::Inst().IsObtained(menu, condition.reward_id);
  object()->name = Format("Prize{0}", condition.reward_id);
  _textAchievement->text = condition.Describe(menu);
  isAchieved ? ShowPlayer(menu, first->user_id) : ShowNobody(menu);
  _emptyIcon->SetActive(!isAchieved);
  _notAchievedText->SetActive(!isAchieved);

  // On the own server, either the claim group or the received mark is shown. An unreached prize
  // keeps the group, but with its button disabled and no badge.
  _claimGroup->SetActive(isOwnServer && !isObtained);
  _receivedMark->SetActive(isOwnServer && isObtained);
  _claimBadge->SetActive(isAchieved && !isObtained);
  _claimButton->interactable = isAchieved && !isObtained;
  // The condition is captured by value, as the tap comes long after Init has returned.
  _claimButton->OnlyOnClick(this, [=, this] { return OnReward(menu, condition); });
  _top5Button->interactable = isAchieved;
  // The window gets its own copy of the achievers, so it matches the row even if the store has
  // changed since.
  _top5Button->OnlyOnClick(this, [=] { ShowWindow<UserRankingTop5Window>(menu, achievers); });
}
Task<> UserRankingLogScrollContent::OnReward(MenuEnum menu, RewardWinningData condition) {
  co_await UserRankingAPI::GetReward(menu, condition.reward_id).With(token());
  auto& rankings = UserRankingAPI::Inst();
  // The amounts belong to the last reply only, so they are read right after the wait, before
  // another reply can overwrite them.
  ShowRewards({.added = Gems(rankings.AcquireAmount), .sent = Gems(rankings.SendMailAmount)});
  // The claim group is shown only for the own server, hence true. The store now holds the new
  // claim status, which moves the row to its received state.
  Init(menu, condition, true);
}
