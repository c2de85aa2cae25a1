/*
 * Turns the data of a battle that is ready into one PartyEditOrder and opens the party screen with
 * it. The order carries the later stages as callbacks: the scene before the battle, and the
 * content for a win or a loss. Each callback holds its own copy of what it needs, because it runs
 * long after ShowReadyBattle has filled the order. The idols on offer and their power, lowered by
 * tiredness, are worked out here too.
 */
#include "Screens/Galge/Battle/GalgeBattleProgress.h"

#include "Engine/Core/PerPlayer.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Galge/Battle/GalgeLoseContent.h"
#include "Screens/Galge/Battle/GalgePartyEditStatusIcon.h"
#include "Screens/Galge/Battle/GalgeWinContent.h"
#include "Screens/Galge/Data/UserGalgeUserUnit.h"
#include "Screens/Galge/GalgeAPIHandler.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using AppConstData::ContentRelease::ContentID::CONTENT_ID_GALGE_LIVE_SKIP;

namespace {
PerPlayer<bool> isLiveSkip;  // as the player has left the party screen's box

// The battle has been started, and the launch holds the touch guard: the scene needs taps.
Task<> PlayAdv(int playAdvId) {
  constexpr uint32_t LAUNCH_GUARD = FadeController::FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER;
  const auto hub = Common::Inst();
  hub->Fade->LetGoTouchGuard(LAUNCH_GUARD);
  // Without a script there is no scene, and the music plays on.
  if (const auto script = co_await GalgeAPIHandler(hub->token()).GetADVData(playAdvId)) {
    SoundManager::Inst()->StopBGM();
    co_await hub->AdvManager->PlayAdvAsync(*script);
  }
  // Reached with or without a script, so that the launch goes on with the guard held, as it was
  // before.
  hub->Fade->HoldTouchGuard(LAUNCH_GUARD);
}
// Content needs a static Address and a Setup that takes the reply and the ready data. The ready
// data is bound when the order is made; the reply and the parent follow with the result.
template <class Content>
Task<> SetUpBattleResult(GalgeBattleReadyData battleReadyData, APIResult reply, Ptr<SceneObject> parent) {
  if (!parent) co_return;
  const auto loaded = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(Content::Address,
                                                                                             parent->token());
  const Ptr<SceneObject> content = loaded->Clone(parent);
  content->SetActive(true);
  content->Get<Content>()->Setup(APIResult(reply), battleReadyData);
}

void DescribeParties(PartyEditOrder& order, const APIResult& reply) {
  order.SetEnemies(reply);
  order.parties = reply["UserPartyPlayer"].As<RecordList<UserPartyVantor>>();
  order.idols = GalgeBattleProgress::GetActivePlayerUserUnitList(reply);
}
void OfferLiveSkip(PartyEditOrder& order) {
  // The switch starts as it was last left, and its callback writes each change back for the next
  // order.
  order.skipsLive = isLiveSkip;
  order.onSkipLive = [](bool isOn) { isLiveSkip = isOn; };
  if (!ContentLock::IsOpen(CONTENT_ID_GALGE_LIVE_SKIP))
    order.onSkipLiveLocked = [] { ContentLock::Explain(CONTENT_ID_GALGE_LIVE_SKIP); };
}
void DescribeTiredness(PartyEditOrder& order, const GalgeBattleReadyData& data, Ptr<SceneObject> icon) {
  using enum PartyEditSceneManager::TotalPowerChangeStatus;
  const int stamina = data.CurrentStamina;
  // At exactly the limit the idols are not tired; only a stamina below it shows the arrow and
  // marks the power as down.
  const bool isTired = stamina < GalgeConst::EVENT_MAX_DEBUFF_STAMINA;
  icon->Get<GalgePartyEditStatusIcon>()->SetDownArrow(isTired);
  icon->Get<GalgePartyEditStatusIcon>()->SetImageIcon(data.StaminaRatio);
  order.powerIcon = icon;
  order.powerChange = isTired ? DOWN : NO_CHANGE;
  // Stamina is captured by value because the order, and this function with it, outlives the data
  // passed in here.
  order.totalPower = [stamina](const UserUnit& unit) {
    return GalgeBattleProgress::CalcTotalPower(unit, stamina);
  };
}
}  // namespace

Task<> GalgeBattleProgress::ShowReadyBattle(GalgeBattleReadyData data, Token token) {
  // Both result callbacks are bound to copies of the data, so neither depends on this coroutine's
  // frame.
  PartyEditOrder order{.battle = {.mode = BattleConst::StageMode::GALGE,
                                  .content = {{"galge_id", data.GalgeId},
                                              {"pos_id", data.SelectPosId},
                                              {"progress", data.CurrentProgress}},
                                  .onWin = std::bind_front(SetUpBattleResult<GalgeWinContent>, data),
                                  .onLose = std::bind_front(SetUpBattleResult<GalgeLoseContent>, data)},
                       .title = data.BattleTitleName};
  DescribeParties(order, data.BattleReadyResult);
  // Another kind of battle gets no switch and also clears the remembered choice, so the next
  // normal battle starts with it off.
  if (GalgeConst::IsNormalBattle(data.GalgeEventType))
    OfferLiveSkip(order);
  else
    isLiveSkip = false;
  // With an id of 0 beforeBattle stays unset.
  if (data.BeforeADVId > 0) order.beforeBattle = std::bind_front(PlayAdv, data.BeforeADVId);
  const auto icon = co_await AssetCatalogManager::Inst()
                        ->LoadAssetAsync<Ptr<SceneObject>>(GalgePartyEditStatusIcon::Address)
                        .With(token);
  DescribeTiredness(order, data, icon);
  co_await OpenPartyEdit(std::move(order));
}

std::vector<std::shared_ptr<UserUnit>> GalgeBattleProgress::GetActivePlayerUserUnitList(
    const APIResult& reply) {
  // The list is joined from three sources in this order: the player's sample units that the reply
  // names, the units that the reply holds itself, and the story's helpers. If the reply names no
  // samples, all of them are dropped.
  const auto lent = reply["GalgeUserSampleUnitRefIDList"].Rows<int64_t>();
  auto units = UserData::Inst().GetUserSampleUserUnitList();
  std::erase_if(units, [&](auto& unit) { return !std::ranges::count(lent, unit->UserUnitRefId()); });
  for (auto& unit : reply["GalgeUserUnitList"].As<RecordList<UserUnit>>()) units.push_back(unit);
  // UserUnit() would type a copy by its own or sample id first, so the type is set to helper
  // afterwards.
  for (auto& helper :
       UserGalgeUserUnit::WithHelperGroups(reply["UserGalgeUserUnitData"].Rows<UserGalgeUserUnit>(),
                                           reply["UserGalgeHelperGroupData"].Rows<UserGalgeHelperGroup>()))
    units.emplace_back(helper.UserUnit())->UserUnitRefType =
        int(AppConstData::Unit::UnitRefType::HELPER_GALGE_UNIT);
  return units;
}
int64_t GalgeBattleProgress::CalcTotalPower(const UserUnit& unit, int stamina) {
  const float rate = GalgeConst::CalcStatusDebuffByStaminaRate(stamina);
  Status status = unit.GetTotalStatusByRefType();
  // The loss is cut to a whole number before it is taken off. At a rate of 0.25 an hp of 1001
  // loses 250, not 250.25, and keeps 751. Only the local status changes, not the unit.
  for (int64_t* value : {&status.hp, &status.atk, &status.def}) *value -= int64_t(float(*value) * rate);
  return status.TotalPower();
}
