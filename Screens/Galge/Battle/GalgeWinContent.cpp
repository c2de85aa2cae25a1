/*
 * Completes the result panel for a won battle: it marks the outcome as a win, then lists the
 * rewards from the reply, unless the battle was a replay.
 */
#include "Screens/Galge/Battle/GalgeWinContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(GalgeWinContent)
FIELDS_IN(GalgeWinContent, GalgeResultContentBase, _rootReward, _rewardNotShowObj, _textEmptyOnReplay,
          _rewardTitleText)
REGISTER TemplateAddress(GalgeWinContent::Address, "GalgeWinContent");

void GalgeWinContent::Setup(const APIResult& apiResult, const GalgeBattleReadyData& battleReadyData) {
  // Comes before the lines below because it resets _outcome.
  GalgeResultContentBase::Setup(apiResult, battleReadyData);
  _outcome.IsWin = true;
  _outcome.PlayAdvId = battleReadyData.WinADVId;
  _outcome.IsShowRewardWindow = battleReadyData.CurrentProgress == GalgeConst::GALGE_FINAL_EVENT_PROGRESS;
  // A replay ends here with no rewards listed and RewardCatalystId still 0, but the win and its
  // scene are already noted.
  if (BattleSeries::IsReplay()) return _textEmptyOnReplay->SetActive(true);

  const auto rewards = apiResult["RewardList"].Rows();
  _rewardTitleText->text = "ライブ報酬";
  for (auto& reward : rewards) GiftIcon::Create(_rootReward)->Init(GiftData(reward.Map()), IconSize::GOODS);
  // An empty list shows the notice in place of icons.
  _rewardNotShowObj->SetActive(rewards.empty());
  _outcome.RewardCatalystId = apiResult["ResultData"]["RewardCatalyst"].Or(0);
}
