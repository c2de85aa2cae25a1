#include "Screens/Legion/LegionBattle/LegionBattleController.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Screens/Legion/LegionBattle/LegionBattleIdols.h"
#include "Screens/Legion/LegionBattle/LegionBattleResults.h"
#include "Screens/Legion/LegionCurseIcon.h"
#include "Screens/Legion/LegionUnitListIcon.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Screens/PartyEdit/PartyEditUnitList.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Const/UnitSortConst.h"

using namespace Engine;
using namespace LegionBattleResults;
using Party = PartyEditSceneManager;

namespace {
constexpr Vector2 SCROLL_SPACING{10, 4};

void DescribeParties(SceneParameters& bag, const APIResult& reply, LegionBattleIdols rules) {
  const auto store = LegionAPI::Inst();
  Party::EnemyParties enemies(1);
  for (auto& enemy : reply.GetNestResultList("EnemyInfoList")) enemies[0].emplace_back().Apply(enemy);
  bag.SetValue("user_party_list", RecordList<UserPartyVantor>(reply["UserPartyPlayer"]));
  bag.SetValue("enemy_party_list", std::move(enemies));
  bag.SetValue("contentByUserUnitList",
               rules.GetActivePlayerUserUnitList(*store, RecordList<UserUnit>(reply["UserUnit"]).Records()));
  bag.SetValue("unit_sort_type", int(UnitSortConst::SortType::ALL));
  bag.SetValue("unit_order_type", int(UnitSortConst::OrderType::ASCENDING));
  bag.SetValue("canUsePartyLoad", false);

  const auto icon = Templates::Get("LegionUnitListIcon");
  bag.SetValue("scrollItem", icon);
  bag.SetValue("scrollCellSize", icon->Get<Element>()->size);
  bag.SetValue("scrollPadding", SCROLL_SPACING);
  bag.SetValue("onUpdateScrollItem", PartyEditUnitList::OnUpdateScrollItem(
                                         [store, rules](Ptr<Element> item, const Party::Unit& idol) {
                                           if (store) rules.SetLegionStatus(*store, item, *idol);
                                         }));
  bag.SetValue("isAutoEditUnitFunc", Party::UnitPredicate([store, rules](const UserUnit& idol) {
                 return store && rules.CanFight(*store, idol);
               }));
}
Task<> ShowCurse(MstLegionCurse curse, Ptr<SceneObject> parent) {
  const auto origin = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(
      LegionCurseIcon::Address, parent->token());
  origin->Clone(parent)->Get<LegionCurseIcon>()->SetCurse(&curse);
}
// An aborted battle, and one that the tour's state overtakes, lead to `screen`.
void DescribeEndings(SceneParameters& bag, const LegionBattle& battle, ScreenName screen) {
  using ResultProc = BattleStartParams::ResultProc;
  const BattleRequest::OnError onError = [screen](auto& info) { return LegionAPI::OnApiError(info, screen); };
  bag.SetValue("winProc", ResultProc(std::bind_front(SetUpBattleResult, battle, true)));
  bag.SetValue("loseProc", ResultProc(std::bind_front(SetUpBattleResult, battle, false)));
  bag.SetValue("onApiError", onError);
  bag.SetValue("finishErrorProc", onError);
  bag.SetValue("abortProc", Party::AsyncEvent([screen] { return ReturnTo(screen); }));
  bag.SetValue("abortAdditionalMessage", std::string(ConstLegion::TEXT_BATTLE_ABORT_ADDITIONAL_MESSAGE));
  bag.SetValue("retryAdditionalMessage", std::string(ConstLegion::TEXT_BATTLE_RETRY_ADDITIONAL_MESSAGE));
}
Value::Map ContentParamsOf(const LegionBattle& battle) {
  const auto store = LegionAPI::Inst();
  Value::Map post{{"legion_id", store->LegionData ? store->LegionData->legion_id : 0},
                  {"x", battle.place.x},
                  {"y", battle.place.y},
                  {"enemy_index", battle.enemy.enemy_index},
                  {"schedule_state", int(store->CurrentScheduleState)}};
  if (!battle.isAtBossVenue) post.Add("last_map_get_unix_time", store->LastMapGetUnixTime);
  return post;
}
void DescribeVenueBattle(SceneParameters& bag, const LegionBattle& battle) {
  const bool isTutorial = LegionAPI::Inst()->TutorialData.IsInTutorialProgress();
  bag.SetValue("stage_mode", int(isTutorial ? Party::StageMode::LEGION_TUTORIAL : Party::StageMode::LEGION));
  bag.SetValue("isSilentBattle", LegionBattleController::IsPlaySilentBattle);
  bag.SetValue("liveSkipButtonEvent",
               Party::OnSwitch([](bool isOn) { LegionBattleController::IsPlaySilentBattle = isOn; }));
  bag.SetValue("backCloseSceneEvent",
               Party::Callback([controller = battle.controller] { BackToMap(controller).Forget(); }));
  DescribeEndings(bag, battle, ScreenName::Legion);
}
void DescribeBossVenueBattle(SceneParameters& bag, const LegionBattle& battle) {
  bag.SetValue("stage_mode", int(Party::StageMode::LEGION));
  bag.SetValue("backCloseSceneEvent",
               Party::Callback([controller = battle.controller] { controller->OnBackCloseSceneEvent(); }));
  DescribeEndings(bag, battle, ScreenName::LegionBoss);
}

Task<> Launch(std::shared_ptr<LegionBattleController> controller, LegionCell* venue, LegionEnemyStatus enemy,
              bool isAtBossVenue, Token cancel) {
  const auto store = LegionAPI::Inst();
  auto* object = store->FindObject(*venue);
  if (!object) co_return;
  const LegionBattle battle{controller, {venue->x, venue->y}, *object, enemy, isAtBossVenue};
  const LegionBattleIdols rules{venue->GetHashCode(), object->GetUseStamina(enemy.battle_type)};

  const Picture energy = co_await LegionSpriteLoader::GetLegionStaminaSprite(store->token()).With(cancel);
  const APIResult reply =
      co_await store->GetLegionBattleDataAsync(enemy.enemy_index, venue->x, venue->y, cancel);
  store->SetCurrentCell(venue);

  SceneParameters bag{{"partyTitleName", battle.venue.name},
                      {"battle_content_params", ContentParamsOf(battle)}};
  bag.SetValue("startCostButtonParams", Party::StartCostButtonParams{rules.cost, "ライブ開始", energy});
  if (auto* curse = store->MstLegionCurseList.Find(venue->di))
    bag.SetValue("createPlayerStatusViewProc", Party::CreateView(std::bind_front(ShowCurse, *curse)));
  DescribeParties(bag, reply, rules);
  (isAtBossVenue ? DescribeBossVenueBattle : DescribeVenueBattle)(bag, battle);
  if (auto changer = ScreenChanger::Current(); changer && !IsAlive(ScreenName::PartyEdit))
    changer->Add(ScreenName::PartyEdit, std::move(bag));
}
}  // namespace

Task<> LegionBattleController::ToNormalBattle(LegionCell* venue, LegionEnemyStatus enemy, Token cancel) {
  LegionAPI::Inst()->CurrentBattleCellPos = {venue->x, venue->y};
  return Launch(shared_from_this(), venue, enemy, false, std::move(cancel));
}
Task<> LegionBattleController::ToBossOrGuardBattle(LegionCell* venue, LegionEnemyStatus enemy, Token cancel) {
  return Launch(shared_from_this(), venue, enemy, true, std::move(cancel));
}
