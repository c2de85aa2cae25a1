#include "Screens/Tower/TowerAPI.h"

#include "Engine/Data/Find.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

// ---------------------------------------------------------------- requests
static Task<> RequestTowerLoadAsync(TowerAPI::Shared store, std::string op, Server::Parameters post) {
  store->UpdateData(co_await Server::Change("Tower", op, post, {.onError = TowerAPI::OnApiErrorCode}));
}
Task<> TowerAPI::LoadTop(int campId, int sectionId, bool checkOpenTower) {
  return RequestTowerLoadAsync(
      shared_from_this(), "index",
      {{"camp_id", campId}, {"section_id", sectionId}, {"check_open_tower", checkOpenTower}});
}
Task<> TowerAPI::LoadPartyEditData(int campId) {
  return RequestTowerLoadAsync(shared_from_this(), "getPartyEditData", {{"camp_id", campId}});
}
Task<> TowerAPI::LoadClearRecord(int campId, int stageId) {
  return RequestTowerLoadAsync(shared_from_this(), "openClearRanking",
                               {{"camp_id", campId}, {"floor_id", stageId}});
}

void TowerAPI::UpdateData(const APIResult& apiResult) {
  ReadReply(apiResult, {{"MstTowerStage", MstTowerStageList},
                        {"MstTowerClearReward", MstTowerClearReward},
                        {"MstTowerEnemyGroup", MstTowerEnemyGroup},
                        {"MstTowerArea", MstTowerArea},
                        {"UserTower",
                         [this](const APIResult& value) {
                           UserTowerList = value.Rows<UserTower>();
                           CampCount = int(UserTowerList.size());
                         }},
                        {"NeighborUserList",
                         [this](const APIResult& value) {
                           UserTowerNeighborDict =
                               GroupBy(value.As<Challengers>(), &UserTowerChallenger::next_floor_id);
                         }},
                        {"ClearedUserList", UserTowerClearRankingList},
                        {"UserPartyPlayer", UserTowerPartyList},
                        {"UserTowerUnitList", UserTowerUnitList},
                        {"UserTowerSampleUnitRefIDList",
                         [this](const APIResult& value) {
                           const auto ids = value.Rows<int64_t>();
                           UserTowerSampleUnitRefIDSet = {ids.begin(), ids.end()};
                         }},
                        {"EnemyTotalPowerList", EnemyTotalPowerList},
                        {"BattleResult", [this](const APIResult& value) {
                           UserTowerRanking = value["FloorRankingData"].As<UserTower>();
                           IsDisplayCongratulationWindow = value["IsDisplayCongratulation"].Or(0);
                         }}});
}

bool TowerAPI::OnApiErrorCode(const NetManager::ResultInfo& info) {
  const bool isInBackground = BattleSeries::IsBackgroundLive(BattleConst::StageMode::TOWER);
  if (auto changer = ScreenChanger::Current(); changer && isInBackground)
    for (auto screen : {ScreenName::BattleResultWin, ScreenName::BattleResultLose, ScreenName::PartyEdit})
      changer->Remove(screen);
  if (info.Code != ResultCode::TOWER_OVER_TIME) return false;
  if (isInBackground)
    Tell("日付更新", "日付が変わったため、ライブを開始できませんでした");
  else
    Tell("日付更新", "日付が変わりました\nridezarを更新します").Then([] { ReloadScene(); });
  return true;
}

void TowerAPI::ReloadScene(SceneParameters parameters) {
  ScreenFlows::Reopen(ScreenName::Tower, std::move(parameters)).Forget();
}

// ---------------------------------------------------------------- what is known
const UserTower* TowerAPI::FindRoad(int campId) const {
  return FindBy(UserTowerList, &UserTower::camp_id, campId);
}
const MstTowerStage* TowerAPI::FindStage(int campId, int stageId) const {
  for (auto& stage : MstTowerStageList)
    if (stage.camp_id == campId && stage.floor_id == stageId) return &stage;
  return nullptr;
}
bool TowerAPI::IsStageAllClear(int campId) const {
  auto* road = FindRoad(campId);
  return road && road->floor_id >= road->max_floor_id;
}
std::vector<UnitParams::Record> TowerAPI::GetEnemyParty(int enemyGroupId) const {
  constexpr int SHOWN_POWER = 10;  // the server tells that of the whole party
  std::vector<UnitParams::Record> party;
  for (auto& enemy : MstTowerEnemyGroup)
    if (enemy.enemy_group_id == enemyGroupId)
      party.push_back({.SlotId = enemy.position,
                       .TotalPower = SHOWN_POWER,
                       .UnitId = enemy.unit_id,
                       .Rank = enemy.rank,
                       .Level = enemy.level});
  return party;
}
TowerAPI::EnemyParties TowerAPI::GetEnemyParamsList(int campId, int stageId) const {
  EnemyParties parties;
  if (auto* stage = FindStage(campId, stageId))
    for (int groupId : stage->GetEnemyGroupIdList()) parties.push_back(GetEnemyParty(groupId));
  return parties;
}
int TowerAPI::GetBattleCount(int campId, int stageId) const {
  auto* stage = FindStage(campId, stageId);
  return stage ? stage->GetEnemyGroupCount() : 0;
}
