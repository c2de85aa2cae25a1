#include "Screens/Tower/Road/TowerStageInfoView.h"

#include "Screens/PartyEdit/Clear/ClearPartyWindow.h"
#include "Screens/Tower/Result/TowerWinContent.h"
#include "Screens/Tower/Road/TowerStagePartyTab.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Reward/RewardListView.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

FIELDS_IN(TowerStageInfoView, Component, _stageNameText, _rewardListView, _buttonStartBattle,
          _textDisableBattle, _itemIconScale, _unitListIcons, _textLeftChallengeCount, _textMaxChallengeCount,
          _objChallengeCount, _tabTemplate, _grayoutObject, _clearObject, _floorAllClearObject,
          _clearRecordButton)

void TowerStageInfoView::Init(TowerAPI::Shared towerAPI, int campId, int stageId, Action<> onStartBattle) {
  _towerAPI = std::move(towerAPI);
  _campId = campId;
  _stageId = stageId;
  _stageNameText->text = Format("第{0}ステージ", stageId);
  auto* stage = _towerAPI->FindStage(campId, stageId);
  auto* road = _towerAPI->FindRoad(campId);
  if (!stage || !road) return;

  const bool isSummit = road->IsMaxStage(stageId) && _towerAPI->IsStageAllClear(campId);
  const bool isCleared = stageId < road->next_floor_id || isSummit;
  _grayoutObject->SetActive(isCleared);
  _clearObject->SetActive(isCleared);
  _floorAllClearObject->SetActive(isSummit);
  _clearRecordButton->object()->SetActive(!isCleared);
  _clearRecordButton->OnlyOnClick(this, [this] { return OpenStageClearLogWindowAsync(); });
  _buttonStartBattle->Button()->OnlyOnClick(this, [onStartBattle] { onStartBattle(); });

  _enemyGroupIdList = stage->GetEnemyGroupIdList();
  UpdateTabList(int(_enemyGroupIdList.size()));
  ShowEnemyParty(0);
  SetRewardView(*stage);
  SetBattleView(*road, isCleared);
}

void TowerStageInfoView::UpdateTabList(int battleCount) {
  const int shown = battleCount < 2 ? 0 : battleCount;
  for (int index = int(_tabList.size()); index < shown; ++index) {
    auto tab = _tabTemplate->object()->Clone(_tabTemplate->object()->parent())->Get<TowerStagePartyTab>();
    tab->SetTabText(std::to_string(index + 1));
    tab->OnValueChanged().Add(this, [this, index](bool isOn) {
      if (isOn) ShowEnemyParty(index);
    });
    _tabList.push_back(tab);
  }
  for (int index = 0; auto& tab : _tabList) tab->object()->SetActive(index++ < shown);
  if (shown) _tabList[0]->SetIsOn(true);
}
void TowerStageInfoView::ShowEnemyParty(int battleIndex) {
  for (auto& icon : _unitListIcons) icon->object()->SetActive(false);
  if (battleIndex >= std::ssize(_enemyGroupIdList)) return;
  for (auto& enemy : _towerAPI->GetEnemyParty(_enemyGroupIdList[battleIndex])) {
    if (enemy.SlotId < 1 || enemy.SlotId > std::ssize(_unitListIcons)) continue;
    auto& icon = _unitListIcons[enemy.SlotId - 1];
    icon->object()->SetActive(true);
    icon->Set(enemy.UnitId, enemy.Rank, enemy.Level);
    icon->RegisterOnClickAction([] {});
  }
}
void TowerStageInfoView::SetRewardView(const MstTowerStage& mstTowerStage) {
  std::vector<GiftData> rewards;
  for (auto& reward : _towerAPI->MstTowerClearReward)
    if (reward.reward_set_id == mstTowerStage.reward_set_id) rewards.push_back(reward.ToGiftData());
  constexpr size_t OF_FULL_SIZE = 3;  // have room beside the button; more of them are smaller
  const float share = float(OF_FULL_SIZE) / float(std::max(rewards.size(), OF_FULL_SIZE));
  _rewardListView->Init(rewards, _itemIconScale * share);
}
void TowerStageInfoView::SetBattleView(const UserTower& userTower, bool isCleared) {
  _objChallengeCount->SetActive(!isCleared && _stageId == userTower.next_floor_id &&
                                userTower.has_challenge_count_limit);
  _textLeftChallengeCount->text = std::to_string(userTower.left_stage_count);
  _textMaxChallengeCount->text = std::to_string(userTower.max_challenge_count);
  _buttonStartBattle->object()->SetActive(!isCleared);
  _buttonStartBattle->SetInteractable(userTower.CanChallengeStage(_stageId));
  _textDisableBattle->object()->SetActive(userTower.next_floor_id < _stageId);
  _textDisableBattle->text = Format("第{0}ステージ\nクリアで開放", _stageId - 1);
}

static Task<> ShowReplayResult(int campId, APIResult reply, Ptr<SceneObject> parent) {
  if (parent)
    Templates::Create<TowerWinContent>("TowerWinContent", parent)
        ->Setup(campId, int(ScreenName::Tower), reply);
  co_return;
}
Task<> TowerStageInfoView::OpenStageClearLogWindowAsync() {
  const int campId = _campId;
  co_await _towerAPI->LoadClearRecord(campId, _stageId).With(token());
  std::vector<ClearRecord> records;
  for (auto& clear : _towerAPI->UserTowerClearRankingList) records.push_back(clear.ToClearRecord());
  ShowWindow<ClearPartyWindow>(std::move(records), std::bind_front(ShowReplayResult, campId));
}
