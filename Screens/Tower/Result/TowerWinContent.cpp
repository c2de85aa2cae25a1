#include "Screens/Tower/Result/TowerWinContent.h"

#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UserData/UserTower.h"

using namespace Engine;

COMPONENT(TowerWinContent)
FIELDS_IN(TowerWinContent, TowerResultContentBase, _rootReward, _textEmptyOnReplay)

static std::optional<MstTowerStage> NextStageToChallenge(int campId, const APIResult& reply) {
  const auto next = reply["BattleResult"]["NextMstTowerStageData"];
  const auto roads = reply["UserTower"].Rows<UserTower>();
  auto road = std::ranges::find(roads, campId, &UserTower::camp_id);
  if (next.IsNil() || road == roads.end()) return {};
  MstTowerStage stage;
  next.Into(stage);
  return road->CanChallengeStage(stage.floor_id) ? std::optional(stage) : std::nullopt;
}

void TowerWinContent::Setup(int campId, int sceneID, const APIResult& apiResult) {
  using enum ButtonProcType;
  TowerResultContentBase::Setup(campId, sceneID, apiResult);
  _textEmptyOnReplay->SetActive(BattleSeries::IsReplay());
  if (BattleSeries::IsReplay()) return InitReplayButtons();

  ShowRewards(apiResult["BattleResult"]["RewardList"]);
  if (!BattleSeries::IsBackgroundLive()) {
    InitButton(BtnHome, HIDDEN);
    return InitButton(BtnNext, ON_TOP_WITH_NEXT);
  }
  const auto next = NextStageToChallenge(campId, apiResult);
  InitButton(BtnHome, CLOSE, "閉じる");
  InitButton(BtnNext, next ? ON_BATTLE : HIDDEN);
  // The saved teams only serve a stage of as many battles.
  ChkBoxSkipPartyEdit->object()->SetActive(next && next->GetEnemyGroupCount() == BattleCount);
}
void TowerWinContent::ShowRewards(const APIResult& rewardList) {
  const auto gifts = GrantedBy(rewardList);
  for (auto* list : {&gifts.added, &gifts.sent})
    for (auto& gift : *list) GiftIcon::Create(_rootReward)->Init(gift, IconSize::RESULT);
}
