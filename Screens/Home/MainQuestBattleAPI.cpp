/*
 * Runs the main quest as a loop between battle orders and result handlers. ToBattleAsync builds an
 * order for the player's current stage, adds what the server knows of its enemies, and starts the
 * battle directly or through the party screen. The order carries WinProc and LoseProc, which the
 * result screen calls; they in turn call ToBattleAsync for the next battle, a retry or the next
 * stage. The two button events travel in the same order and serve the party screen.
 */
#include "Screens/Home/MainQuestBattleAPI.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/BattleResult/MainQuest/MainQuestLoseContent.h"
#include "Screens/BattleResult/MainQuest/MainQuestWinContent.h"
#include "Screens/PartyEdit/Clear/ClearPartyWindow.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstPartyBonus.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"

using namespace Engine;
using BattleConst::StageMode;

// The battle's result screen asks for what the quest has to show there.
static Task<> WinProc(APIResult reply, Ptr<SceneObject> parent) {
  const auto battle = reply["user_battle"];
  const int next = battle["battle_index"].Or(0) + 1;
  // Indices start at zero. With a battle_count of 3, the wins at 0 and 1 go on to 1 and 2 without
  // result content; the win at 2 makes next 3, which equals the count, and the content below is
  // shown. The second function handed to GoOn leads back to the home screen.
  if (next != battle["battle_count"].Or(0))
    co_return BattleSeries::GoOn(MainQuestBattleAPI::ToBattleAsync(next, false, true), [] {
      ScreenFlows::Reopen(ScreenName::Home).Forget();
    }).Forget();
  if (!parent) co_return;
  auto content = MainQuestContentBase::Create<MainQuestWinContent>(parent);
  content->Setup(int(ScreenName::BattleResultWin), reply);
  // Index 0 belongs to the stage that the player's data names at the time of the click, since
  // StageOrder reads it afresh.
  content->OnBattle = [] { MainQuestBattleAPI::ToBattleAsync(0, false, true).Forget(); };
  content->OnBattleWithoutPartyEdit = [] { MainQuestBattleAPI::ToBattleAsync(0, false, false).Forget(); };
}
// The index is that of the lost battle, so a retry repeats this battle and not the whole stage.
// Passing true for isLost lets the party screen open even when the index is above zero.
static Task<> LoseProc(int battleIndex, APIResult reply, Ptr<SceneObject> parent) {
  if (!parent) co_return;
  auto content = MainQuestContentBase::Create<MainQuestLoseContent>(parent);
  content->Setup(int(ScreenName::BattleResultLose), reply);
  content->OnBattle = [battleIndex] { MainQuestBattleAPI::ToBattleAsync(battleIndex, true, true).Forget(); };
  content->OnBattleWithoutPartyEdit = [battleIndex] {
    MainQuestBattleAPI::ToBattleAsync(battleIndex, true, false).Forget();
  };
}

// Area and stage are read once and copied into the titles and both button events, so all of them
// speak of the same stage even if the player's data moves on while the order is in use.
static PartyEditOrder StageOrder(int battleIndex) {
  auto& user = UserData::Inst();
  const int area = user.USER_AREA_STAGE->area_id, stage = user.USER_AREA_STAGE->stage_id;
  PartyEditOrder order{.battle = BattleSeries::Describe(StageMode::AREA, area, stage, battleIndex),
                       .parties = user.USER_PARTY_MAIN,
                       .title = Format("<size=20>Chapter <size=32>{0}-{1}", area, stage),
                       .enemyName = Format("Chapter{0}-{1}", area, stage),
                       .onReward = MainQuestBattleAPI::ClickRewardButtonEvent(area, stage),
                       .onStats = MainQuestBattleAPI::ClickStatsButtonEvent(area, stage)};
  order.battle.onWin = WinProc;
  // Binds the index in front of the two arguments that the result screen supplies. WinProc needs
  // no such binding, as it reads the index from the reply.
  order.battle.onLose = std::bind_front(LoseProc, battleIndex);
  return order;
}
// Each entry of MstEnemyGroup becomes one enemy party, in the order of the reply, with one unit
// per row. Without a PartyEditTutorial row the order's tutorial stays as it was.
static void AddQuestData(PartyEditOrder& order, const APIResult& masterData) {
  for (auto& [group, units] : masterData["MstEnemyGroup"].Entries()) {
    auto& party = order.enemies.emplace_back();
    for (auto& unit : units.Rows()) party.emplace_back().Apply(unit);
  }
  if (const auto row = masterData["PartyEditTutorial"]; !row.IsNil()) row.Into(order.tutorial);
}

Task<bool> MainQuestBattleAPI::ToBattleAsync(int battleIndex, bool isLost, bool usePartyEdit) {
  const TouchGuardScope guard;  // until there is something to see
  // A quest battle already running in the background comes to the front instead, and then no order
  // is built and the server is not asked.
  if (co_await BattleSeries::TryForeground(StageMode::AREA)) co_return true;

  auto order = StageOrder(battleIndex);
  const auto reply = co_await Server::Ask("MainQuest", "getQuestData");
  AddQuestData(order, reply["MasterData"]);
  // With usePartyEdit, index 0 opens the party screen, index 2 after a win goes straight to
  // battle, and index 2 after a loss opens the party screen again. Without it, each of these goes
  // straight to battle.
  if (!usePartyEdit || (battleIndex > 0 && !isLost)) co_return co_await StartBattleAsync(order.battle);
  order.episodeBefore = reply["pre_episode_id"].Or(0);
  co_return co_await OpenPartyEdit(std::move(order));
}

// The stage is looked up at the click, not when the event is made. An unknown stage opens nothing.
MainQuestBattleAPI::ButtonEvent MainQuestBattleAPI::ClickRewardButtonEvent(int areaId, int stageId) {
  return [areaId, stageId]() -> Task<> {
    auto* stage = MasterData::Inst().MASTER_AREA_STAGE_LIST.Find(&MstAreaStage::area_id, areaId,
                                                                 &MstAreaStage::stage_id, stageId);
    if (!stage) co_return;
    using AppConstData::Item::ItemId;
    std::vector<GiftData> gifts;
    for (auto [item, amount] : {std::pair(ItemId::GOLD, stage->gold),
                                {ItemId::UNIT_EXPERIENCE, stage->unit_exp},
                                {ItemId::PARTY_EXP, stage->party_exp}})
      gifts.emplace_back(GiftData::GiftType::ITEM, item, amount);
    AcquirableRewardWindowSwitcher::Create(gifts, "クリア時に獲得する報酬", false);
  };
}
// After another player's clear there is no battle to go on to.
static Task<> ReplayProc(APIResult reply, Ptr<SceneObject> parent) {
  if (parent) MainQuestContentBase::Create<MainQuestWinContent>(parent)->Setup(int(ScreenName::Home), reply);
  co_return;
}
// The records are fetched anew at each click and turned into the form that the clear party window
// takes, with ReplayProc as the handler for a replay.
static Task<> OpenClearParties(int areaId, int stageId) {
  const auto reply =
      co_await Server::Ask("Home", "getBattleReadyData", {{"area_id", areaId}, {"stage_id", stageId}});
  std::vector<ClearRecord> records;
  for (auto& record : reply["UserAreaStageBattleRecordList"].Rows<UserAreaStageBattleRecord>())
    records.push_back(record.ToClearRecord());
  ShowWindow<ClearPartyWindow>(std::move(records), ReplayProc);
}
MainQuestBattleAPI::ButtonEvent MainQuestBattleAPI::ClickStatsButtonEvent(int areaId, int stageId) {
  // The ids are passed as parameters and so copied into the task, which can then outlive this
  // function object.
  return [areaId, stageId] { return OpenClearParties(areaId, stageId); };
}

Task<bool> MainQuestBattleAPI::StartBattleAsync(BattleOrder order) {
  return BattleSeries::StartWithoutPartyEdit(std::move(order));
}
