#include "Screens/Home/MainQuestBattleAPI.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/BattleResult/MainQuest/MainQuestLoseContent.h"
#include "Screens/BattleResult/MainQuest/MainQuestWinContent.h"
#include "Screens/PartyEdit/Clear/ClearPartyWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstPartyBonus.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"

using namespace Engine;
using BattleConst::StageMode;

// The battle's result screen asks for what the quest has to show there.
static Task<> WinProc(Value reply, Ptr<SceneObject> parent) {
  auto& battle = reply["user_battle"];
  const int next = battle["battle_index"].Or(0) + 1;
  if (next != battle["battle_count"].Or(0)) {
    MainQuestBattleAPI::ToBattleAsync(next, false, true).Forget();
    co_return;
  }
  if (!parent) co_return;
  auto content = MainQuestContentBase::Create<MainQuestWinContent>(parent);
  content->Setup(int(ScreenName::BattleResultWin), reply);
  content->OnBattle = [] { MainQuestBattleAPI::ToBattleAsync(0, false, true).Forget(); };
  content->OnBattleWithoutPartyEdit = [] { MainQuestBattleAPI::ToBattleAsync(0, false, false).Forget(); };
}
static Task<> LoseProc(int battleIndex, Value reply, Ptr<SceneObject> parent) {
  if (!parent) co_return;
  auto content = MainQuestContentBase::Create<MainQuestLoseContent>(parent);
  content->Setup(int(ScreenName::BattleResultLose), reply);
  content->OnBattle = [=] { MainQuestBattleAPI::ToBattleAsync(battleIndex, true, true).Forget(); };
  content->OnBattleWithoutPartyEdit = [=] {
    MainQuestBattleAPI::ToBattleAsync(battleIndex, true, false).Forget();
  };
}

static SceneParameters StageParameters(int battleIndex) {
  auto& user = UserData::Inst();
  const int area = user.USER_AREA_STAGE->area_id, stage = user.USER_AREA_STAGE->stage_id;
  auto bag = BattleSeries::Describe(StageMode::AREA, area, stage, battleIndex);
  bag.SetValue("partyTitleName", Format("<size=20>Chapter <size=32>{0}-{1}", area, stage));
  bag.SetValue("enemyPartyName", Format("Chapter{0}-{1}", area, stage));
  bag.SetValue("user_party_list", user.USER_PARTY_MAIN);
  bag.SetValue("rewardButtonEvent", MainQuestBattleAPI::ClickRewardButtonEvent(area, stage));
  bag.SetValue("statsButtonEvent", MainQuestBattleAPI::ClickStatsButtonEvent(area, stage));
  bag.SetValue("winProc", BattleStartParams::ResultProc(WinProc));
  bag.SetValue("loseProc", BattleStartParams::ResultProc(std::bind_front(LoseProc, battleIndex)));
  return bag;
}
static void AddQuestData(SceneParameters& bag, const Value& masterData) {
  std::vector<std::vector<UnitParams::Record>> enemies;
  for (auto& [group, units] : masterData["MstEnemyGroup"].AsMap()) {
    auto& party = enemies.emplace_back();
    for (auto& unit : units.AsList()) party.emplace_back().Apply(unit);
  }
  bag.SetValue("enemy_party_list", std::move(enemies));
  MstPartyEditTutorial tutorial;
  if (auto& row = masterData["PartyEditTutorial"]; !row.IsNil()) Fill(tutorial, row);
  if (tutorial.area_id != 0) bag.SetValue("tutorial", tutorial);
}

Task<> MainQuestBattleAPI::ToBattleAsync(int battleIndex, bool isLost, bool usePartyEdit) {
  auto hub = Common::Inst();
  // The home screen's button covers everything until there is something to see.
  Finally uncover([fade = hub->Fade] {
    if (fade) fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF);
  });
  if (co_await BattleSeries::TryForeground(StageMode::AREA)) co_return;

  auto bag = StageParameters(battleIndex);
  const auto reply = co_await Server::Ask("MainQuest", "getQuestData");
  AddQuestData(bag, reply["MasterData"]);
  if (!usePartyEdit || (battleIndex > 0 && !isLost)) co_return co_await StartBattleAsync(std::move(bag));
  if (const int episodeId = reply.GetValue("pre_episode_id", 0); episodeId >= 1)
    bag.SetValue("pre_episode_id", episodeId);
  if (auto changer = ScreenChanger::Current()) changer->Add(ScreenName::PartyEdit, std::move(bag));
}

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
      gifts.emplace_back(GiftData::GiftType::ITEM, int(item), amount);
    AcquirableRewardWindowSwitcher::Create(gifts, "クリア時に獲得する報酬", false);
  };
}
// After another player's clear there is no battle to go on to.
static Task<> ReplayProc(Value reply, Ptr<SceneObject> parent) {
  if (parent) MainQuestContentBase::Create<MainQuestWinContent>(parent)->Setup(int(ScreenName::Home), reply);
  co_return;
}
static Task<> OpenClearParties(int areaId, int stageId) {
  const auto reply =
      co_await Server::Ask("Home", "getBattleReadyData", {{"area_id", areaId}, {"stage_id", stageId}});
  std::vector<ClearRecord> records;
  for (auto& record : Table<UserAreaStageBattleRecord>(reply["UserAreaStageBattleRecordList"]))
    records.push_back(record.ToClearRecord());
  ClearPartyWindow::Create(std::move(records), ReplayProc);
}
MainQuestBattleAPI::ButtonEvent MainQuestBattleAPI::ClickStatsButtonEvent(int areaId, int stageId) {
  return [areaId, stageId] { return OpenClearParties(areaId, stageId); };
}

Task<> MainQuestBattleAPI::StartBattleAsync(SceneParameters parameters) {
  return BattleSeries::StartWithoutPartyEdit(std::move(parameters));
}
