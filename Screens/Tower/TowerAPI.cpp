#include "Screens/Tower/TowerAPI.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

// ---------------------------------------------------------------- requests
static Task<APIResult> Request(TowerAPI::Shared store, std::string op, NetManager::Parameters post,
                               Token token) {
  auto reply =
      co_await Common::Inst()->NetManager->LoadAsync("Tower", op, post, {}, TowerAPI::OnApiErrorCode);
  store->UpdateData(reply);
  UserData::Inst().UpdateData(reply);
  token.Check();
  co_return reply;
}
Task<APIResult> TowerAPI::RequestTowerLoadAsync(std::string op, NetManager::Parameters post, Token token) {
  return Request(shared_from_this(), std::move(op), std::move(post), token);
}
Task<> TowerAPI::LoadTop(int campId, int sectionId, Token token, bool checkOpenTower) {
  return RequestTowerLoadAsync(
      "index", {{"camp_id", campId}, {"section_id", sectionId}, {"check_open_tower", checkOpenTower}}, token);
}
Task<> TowerAPI::LoadPartyEditData(int campId, Token token) {
  return RequestTowerLoadAsync("getPartyEditData", {{"camp_id", campId}}, token);
}
Task<> TowerAPI::LoadClearRecord(int campId, int stageId, Token token) {
  return RequestTowerLoadAsync("openClearRanking", {{"camp_id", campId}, {"floor_id", stageId}}, token);
}

void TowerAPI::UpdateData(const APIResult& apiResult) {
  for (auto& [key, value] : apiResult) {
    if (key == "MstTowerStage") {
      MstTowerStageList = ReadRecords<MstTowerStage>(value);
    } else if (key == "MstTowerClearReward") {
      MstTowerClearReward = ReadRecords<::MstTowerClearReward>(value);
    } else if (key == "MstTowerEnemyGroup") {
      MstTowerEnemyGroup = ReadRecords<::MstTowerEnemyGroup>(value);
    } else if (key == "MstTowerArea") {
      MstTowerArea = ::MstTowerArea(value);
    } else if (key == "UserTower") {
      UserTowerList = ReadRecords<UserTower>(value);
      CampCount = int(UserTowerList.size());
    } else if (key == "NeighborUserList") {
      UserTowerNeighborDict.clear();
      for (auto& challenger : ReadRecords<UserTowerChallenger>(value))
        UserTowerNeighborDict[challenger.next_floor_id].push_back(challenger);
    } else if (key == "ClearedUserList") {
      UserTowerClearRankingList = ReadRecords<UserTowerClearRanking>(value);
    } else if (key == "UserPartyPlayer") {
      UserTowerPartyList = RecordList<UserPartyVantor>(value);
    } else if (key == "UserTowerUnitList") {
      UserTowerUnitList = RecordList<UserUnit>(value);
    } else if (key == "UserTowerSampleUnitRefIDList") {
      auto ids = apiResult.GetArrayValue<int64_t>(key);
      UserTowerSampleUnitRefIDSet = {ids.begin(), ids.end()};
    } else if (key == "EnemyTotalPowerList") {
      EnemyTotalPowerList = apiResult.GetArrayValue<int64_t>(key);
    } else if (key == "BattleResult") {
      UserTowerRanking = {};
      if (auto& ranking = value["FloorRankingData"]; !ranking.IsNil()) Fill(UserTowerRanking, ranking);
      IsDisplayCongratulationWindow = value["IsDisplayCongratulation"].Or(0);
    }
  }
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

static Task<> Reload(SceneParameters parameters) {
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Tower);
  if (auto changer = ScreenChanger::Current())
    changer->Execute(ScreenName::Tower, std::move(parameters), LoadSceneMode::Single);
}
void TowerAPI::ReloadScene(SceneParameters parameters) { Reload(std::move(parameters)).Forget(); }

// ---------------------------------------------------------------- what is known
const UserTower* TowerAPI::FindRoad(int campId) const {
  auto road = std::ranges::find(UserTowerList, campId, &UserTower::camp_id);
  return road == UserTowerList.end() ? nullptr : &*road;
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
