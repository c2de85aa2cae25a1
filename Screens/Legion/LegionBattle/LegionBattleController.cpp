#include "Screens/Legion/LegionBattle/LegionBattleController.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Screens/Legion/LegionBattle/LegionBattleIdols.h"
#include "Screens/Legion/LegionBattle/LegionBattleResults.h"
#include "Screens/Legion/LegionCurseIcon.h"
#include "Screens/Legion/LegionUnitListIcon.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Const/UnitSortConst.h"

using namespace Engine;
using namespace LegionBattleResults;

namespace {
constexpr Vector2 SCROLL_SPACING{10, 4};

void DescribeParties(PartyEditOrder& order, const APIResult& reply, LegionBattleIdols rules) {
  const auto store = LegionAPI::Inst();
  auto& enemies = order.enemies.emplace_back();
  for (auto& enemy : reply["EnemyInfoList"].Rows()) enemies.emplace_back().Apply(enemy);
  order.parties = reply["UserPartyPlayer"].As<RecordList<UserPartyVantor>>();
  order.idols =
      rules.GetActivePlayerUserUnitList(*store, reply["UserUnit"].As<RecordList<UserUnit>>().Records());
  order.sort = UnitSortConst::SortType::ALL;
  order.sortOrder = UnitSortConst::OrderType::ASCENDING;
  order.mayLoadParties = false;

  const auto icon = Templates::Get("LegionUnitListIcon");
  order.rows = {.item = icon,
                .size = icon->Get<Element>()->size,
                .spacing = SCROLL_SPACING,
                .onShow = [store, rules](Ptr<Element> item, const PartyEditSceneManager::Unit& idol) {
                  if (store) rules.SetLegionStatus(*store, item, *idol);
                }};
  order.mayAutoEdit = [store, rules](const UserUnit& idol) { return store && rules.CanFight(*store, idol); };
}
Task<> ShowCurse(MstLegionCurse curse, Ptr<SceneObject> parent) {
  const auto origin = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(
      LegionCurseIcon::Address, parent->token());
  origin->Clone(parent)->Get<LegionCurseIcon>()->SetCurse(&curse);
}
// An aborted battle, and one that the tour's state overtakes, lead to `screen`.
void DescribeEndings(BattleOrder& order, const LegionBattle& battle, ScreenName screen) {
  order.onWin = std::bind_front(SetUpBattleResult, battle, true);
  order.onLose = std::bind_front(SetUpBattleResult, battle, false);
  order.onStartError =
      order.onFinishError = [screen](auto& info) { return LegionAPI::OnApiError(info, screen); };
  order.onAbort = [screen] { return ReturnTo(screen); };
  order.abortWarning = ConstLegion::TEXT_BATTLE_ABORT_ADDITIONAL_MESSAGE;
  order.retryWarning = ConstLegion::TEXT_BATTLE_RETRY_ADDITIONAL_MESSAGE;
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
void DescribeVenueBattle(PartyEditOrder& order, const LegionBattle& battle) {
  if (LegionAPI::Inst()->TutorialData.IsInTutorialProgress())
    order.battle.mode = BattleConst::StageMode::LEGION_TUTORIAL;
  order.skipsLive = LegionBattleController::IsPlaySilentBattle;
  order.onSkipLive = [](bool isOn) { LegionBattleController::IsPlaySilentBattle = isOn; };
  order.onLeave = [controller = battle.controller] { BackToMap(controller).Forget(); };
}

Task<> Launch(std::shared_ptr<LegionBattleController> controller, LegionCell* venue, LegionEnemyStatus enemy,
              bool isAtBossVenue, Token cancel) {
  const auto store = LegionAPI::Inst();
  auto* object = store->FindObject(*venue);
  if (!object) co_return;
  const LegionBattle battle{controller, {venue->x, venue->y}, *object, enemy, isAtBossVenue};
  const LegionBattleIdols rules{venue->GetHashCode(), object->GetUseStamina(enemy.battle_type)};

  const Picture energy =
      co_await OrWithout(LegionSpriteLoader::GetLegionStaminaSprite(store->token())).With(cancel);
  const APIResult reply =
      co_await store->GetLegionBattleDataAsync(enemy.enemy_index, venue->x, venue->y).With(cancel);
  store->SetCurrentCell(venue);

  PartyEditOrder order{
      .battle = {.mode = BattleConst::StageMode::LEGION, .content = ContentParamsOf(battle)},
      .title = battle.venue.name,
      .startCost = PartyEditSceneManager::StartCostButtonParams{rules.cost, "ライブ開始", energy}};
  if (auto* curse = store->MstLegionCurseList.Find(venue->di))
    order.createStatus = std::bind_front(ShowCurse, *curse);
  DescribeParties(order, reply, rules);
  DescribeEndings(order.battle, battle, isAtBossVenue ? ScreenName::LegionBoss : ScreenName::Legion);
  if (!isAtBossVenue) DescribeVenueBattle(order, battle);
  if (!IsAlive(ScreenName::PartyEdit)) co_await OpenPartyEdit(std::move(order));
}
}  // namespace

Task<> LegionBattleController::ToNormalBattle(LegionCell* venue, LegionEnemyStatus enemy, Token cancel) {
  LegionAPI::Inst()->CurrentBattleCellPos = {venue->x, venue->y};
  return Launch(shared_from_this(), venue, enemy, false, std::move(cancel));
}
Task<> LegionBattleController::ToBossOrGuardBattle(LegionCell* venue, LegionEnemyStatus enemy, Token cancel) {
  return Launch(shared_from_this(), venue, enemy, true, std::move(cancel));
}
