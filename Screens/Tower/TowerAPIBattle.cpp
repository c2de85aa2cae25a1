// The series of battles of a tower stage. Each battle has a copy of the store, so that the player may look at
// other roads and areas while it runs in the background.
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Screens/Tower/Result/TowerLoseContent.h"
#include "Screens/Tower/Result/TowerWinContent.h"
#include "Screens/Tower/TowerAPI.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

namespace {
using Store = TowerAPI::Shared;

bool IsOutOfChallenges(const UserTower& road) {
  return road.has_challenge_count_limit && road.left_stage_count <= 0;
}
std::function<void()> BattleStarter(Store store, int campId, int battleIndex, bool isLost,
                                    bool usePartyEdit) {
  return [=] { store->ToBattleAsync(campId, battleIndex, isLost, usePartyEdit).Forget(); };
}

Task<> TellWhyItEnds(Store store, int campId) {
  auto* road = store->FindRoad(campId);
  const bool isAllClear = store->IsStageAllClear(campId);
  if (!isAllClear && !(road && IsOutOfChallenges(*road))) co_return;
  co_await Tell(isAllClear ? "すべてのステージをクリアしました\n今後のアップデートをお待ちください"
                           : "1日の挑戦回数の上限に達しました");
}
SceneParameters ClearPresentation(const TowerAPI& store, int campId, const APIResult& reply) {
  SceneParameters parameters{{"camp_id", campId}};
  if (const auto cleared = reply["ClearedStage"]; !cleared.IsNil()) {
    MstTowerStage stage;
    cleared.Into(stage);
    parameters.SetValue("ClearedStage", stage);
  }
  if (store.IsRankedIn()) parameters.SetValue("CongratulationRank", store.UserTowerRanking.myRanking);
  return parameters;
}

Task<> WinProc(Store store, int campId, APIResult reply, Ptr<SceneObject> parent) {
  store->LoadBattleResult(APIResult(reply));
  const int nextIndex = reply["user_battle"]["battle_index"].Or(0) + 1;
  if (nextIndex != reply["user_battle"]["battle_count"].Or(0))
    co_return BattleSeries::GoOn(store->ToBattleAsync(campId, nextIndex, false, true), [campId] {
      TowerAPI::ReloadScene({{"camp_id", campId}});
    }).Forget();
  if (!parent) co_return;
  auto content = Templates::Create<TowerWinContent>("TowerWinContent", parent);
  if (BattleSeries::IsBackgroundLive()) {
    content->OnBattle = BattleStarter(store, campId, 0, false, true);
    content->OnBattleWithoutPartyEdit = BattleStarter(store, campId, 0, false, false);
    content->OnClose = [store, campId] { return TellWhyItEnds(store, campId); };
  } else {
    content->OnTopWithNext = [parameters = ClearPresentation(*store, campId, reply)] {
      TowerAPI::ReloadScene(parameters);
    };
  }
  content->Setup(campId, int(ScreenName::BattleResultWin), reply);
}
Task<> LoseProc(Store store, int campId, int battleIndex, APIResult reply, Ptr<SceneObject> parent) {
  if (!parent) co_return;
  auto content = Templates::Create<TowerLoseContent>("TowerLoseContent", parent);
  content->OnBattle = BattleStarter(store, campId, battleIndex, true, true);
  if (BattleSeries::IsBackgroundLive())
    content->OnBattleWithoutPartyEdit = BattleStarter(store, campId, battleIndex, true, false);
  content->Setup(campId, int(ScreenName::BattleResultLose), reply);
}

std::vector<std::shared_ptr<UserUnit>> UnitsAllowed(const TowerAPI& store) {
  auto units = UserData::Inst().GetUserSampleUserUnitList();
  std::erase_if(
      units, [&](auto& unit) { return !store.UserTowerSampleUnitRefIDSet.contains(unit->UserUnitRefId()); });
  units.insert(units.end(), store.UserTowerUnitList.begin(), store.UserTowerUnitList.end());
  return units;
}
// The server tells the power of each party as a whole.
TowerAPI::EnemyParties EnemiesWithPower(const TowerAPI& store, int campId, int stageId) {
  auto parties = store.GetEnemyParamsList(campId, stageId);
  for (size_t i = 0; i < std::min(parties.size(), store.EnemyTotalPowerList.size()); ++i)
    for (auto& enemy : parties[i])
      enemy.TotalPower = &enemy == &parties[i].front() ? store.EnemyTotalPowerList[i] : 0;
  return parties;
}
PartyEditOrder Describe(Store store, const UserTower& road, int battleIndex) {
  const int campId = road.camp_id, stageId = road.next_floor_id, sectionId = store->MstTowerArea.section_id;
  const char* kind = campId == TowerAPI::MAIN_ROAD ? "アイドル" : "レーベル";
  const std::string battle = store->GetBattleCount(campId, stageId) > 1
                                 ? Format("{0}-{1}", stageId, battleIndex + 1)
                                 : Format("{0}", stageId);
  PartyEditOrder order{
      .battle = BattleSeries::Describe(BattleConst::StageMode::TOWER, campId, stageId, battleIndex),
      .parties = store->UserTowerPartyList,
      .idols = UnitsAllowed(*store),
      .enemies = EnemiesWithPower(*store, campId, stageId),
      .title = Format("<size=20>{0}ロード <size=32>{1}-{2}", kind, sectionId, stageId),
      .enemyName = Format("{0}ロード{1}-{2}", kind, sectionId, battle)};
  order.battle.onWin = std::bind_front(WinProc, store, campId);
  order.battle.onLose = std::bind_front(LoseProc, store, campId, battleIndex);
  order.battle.onStartError = TowerAPI::OnApiErrorCode;
  return order;
}

Task<bool> ToBattle(Store store, int campId, int battleIndex, bool mayEditParty) {
  auto* road = store->FindRoad(campId);
  if (!road) co_return false;
  if (IsOutOfChallenges(*road)) {
    Tell(Format("1日に{0}ステージまでしか進めません", road->max_challenge_count));
    co_return false;
  }
  if (!store->FindStage(campId, road->next_floor_id))
    co_await store->LoadTop(campId, TowerAPI::CURRENT_SECTION, false);
  co_await store->LoadPartyEditData(campId);
  road = store->FindRoad(campId);
  if (!ScreenChanger::Current() || !road || !store->FindStage(campId, road->next_floor_id)) co_return false;

  auto order = Describe(store, *road, battleIndex);
  if (!mayEditParty) co_return co_await TowerAPI::StartBattleAsync(order.battle);
  co_await OpenPartyEdit(std::move(order));
  co_return true;
}
}  // namespace

Task<bool> TowerAPI::ToBattleAsync(int campId, int battleIndex, bool isLost, bool usePartyEdit) const {
  return ToBattle(std::make_shared<TowerAPI>(*this), campId, battleIndex,
                  usePartyEdit && (isLost || battleIndex == 0));
}
Task<bool> TowerAPI::StartBattleAsync(BattleOrder order) {
  return BattleSeries::StartWithoutPartyEdit(std::move(order));
}
