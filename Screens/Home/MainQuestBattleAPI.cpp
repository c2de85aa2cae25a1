#include "Screens/Home/MainQuestBattleAPI.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/BattleResult/MainQuest/MainQuestLoseContent.h"
#include "Screens/BattleResult/MainQuest/MainQuestWinContent.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstPartyBonus.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using BattleConst::StageMode;
using PlayMode = BattleManager::BattlePlayMode;

static Task<> ToForeground() {
  auto fade = Common::Inst()->Fade;
  co_await fade->SetupFadeImageType(FadeController::FadeImageType::COLOR);
  fade->SetColor(Palette::WHITE);
  fade->Out(0.1f, true, true).Forget();
  co_await Common::Inst()->BattleLauncher->DoForegroundAsync();
  co_await fade->In(0.1f);
}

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

Task<> MainQuestBattleAPI::ToBattleAsync(int battleIndex, bool isLost, bool usePartyEdit) {
  // The home screen's button covers everything until there is something to see.
  Finally uncover([fade = Common::Inst()->Fade] {
    if (fade) fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF);
  });
  auto launcher = Common::Inst()->BattleLauncher;
  if (launcher->CanForeground(StageMode::AREA)) co_return co_await ToForeground();

  auto& user = UserData::Inst();
  const int area = user.USER_AREA_STAGE->area_id, stage = user.USER_AREA_STAGE->stage_id;
  const std::string number = std::to_string(area) + "-" + std::to_string(stage);
  SceneParameters bag;
  bag.SetValue("stage_mode", int(StageMode::AREA));
  bag.SetValue("area_id", area);
  bag.SetValue("stage_id", stage);
  bag.SetValue("user_party_list", user.USER_PARTY_MAIN);
  bag.SetValue("battle_index", battleIndex);
  bag.SetValue("party_edit_mode", 1);
  const bool isReserved = launcher->IsRunningAsBackground() && BattleManager::HasInst() &&
                          BattleManager::Inst()->StartParams->Request->StageMode() == StageMode::AREA;
  bag.SetValue("ReservedBackgroundStageMode", int(isReserved ? StageMode::AREA : StageMode::NONE));

  auto answer = std::make_shared<APIResult>();
  co_await Common::Inst()->NetManager->Load("MainQuest", "getQuestData", {},
                                            {nullptr, [answer](const APIResult& r) { *answer = r; }});
  const APIResult reply = *answer;
  if (reply.IsEmpty()) co_return;
  std::vector<std::vector<UnitParams::Record>> enemies;
  for (auto& [group, units] : reply["MasterData"]["MstEnemyGroup"].AsMap()) {
    auto& party = enemies.emplace_back();
    for (auto& unit : units.AsList()) party.emplace_back().Apply(unit);
  }
  bag.SetValue("enemy_party_list", enemies);
  bag.SetValue("rewardButtonEvent", ClickRewardButtonEvent(area, stage));
  bag.SetValue("statsButtonEvent", ClickStatsButtonEvent(area, stage));
  bag.SetValue("partyTitleName", "<size=20>Chapter <size=32>" + number);
  bag.SetValue("enemyPartyName", "Chapter" + number);
  bag.SetValue("winProc", BattleStartParams::ResultProc(WinProc));
  bag.SetValue("loseProc",
               BattleStartParams::ResultProc([battleIndex](const Value& r, Ptr<SceneObject> parent) {
                 return LoseProc(battleIndex, r, parent);
               }));
  MstPartyEditTutorial tutorial;
  if (auto& row = reply["MasterData"]["PartyEditTutorial"]; !row.IsNil()) Fill(tutorial, row);
  if (tutorial.area_id) bag.SetValue("tutorial", tutorial);

  const bool hasPartyEdit = ScreenNameToPathConverter::Exists(ScreenName::PartyEdit);
  auto changer = ScreenChanger::Current();
  if (hasPartyEdit && changer && usePartyEdit && (battleIndex == 0 || isLost)) {
    if (int episode = reply["pre_episode_id"].Or(0); episode >= 1) bag.SetValue("pre_episode_id", episode);
    changer->Add(int(ScreenName::PartyEdit), std::move(bag));
    co_return;
  }
  co_await StartBattleAsync(std::move(bag));
}

MainQuestBattleAPI::ButtonEvent MainQuestBattleAPI::ClickRewardButtonEvent(int areaId, int stageId) {
  return [areaId, stageId]() -> Task<> {
    auto* stage = MasterData::Inst().MASTER_AREA_STAGE_LIST.Find(&MstAreaStage::area_id, areaId,
                                                                 &MstAreaStage::stage_id, stageId);
    if (!stage) return {};
    using AppConstData::Item::ItemId;
    std::vector<GiftData> gifts;
    for (auto [item, amount] : {std::pair(ItemId::GOLD, stage->gold),
                                {ItemId::UNIT_EXPERIENCE, stage->unit_exp},
                                {ItemId::PARTY_EXP, stage->party_exp}})
      gifts.emplace_back(GiftData::GiftType::ITEM, int(item), amount);
    AcquirableRewardWindowSwitcher::Create(gifts, "クリア時に獲得する報酬", false);
    return {};
  };
}
static Task<> OpenClearParties(int areaId, int stageId) {
  TouchGuardScope guard;
  auto hub = Common::Inst();
  auto reply = co_await hub->NetManager->LoadAsync("Home", "getBattleReadyData",
                                                   {{"area_id", areaId}, {"stage_id", stageId}});
  co_await hub->WindowManager->OpenAsync<VantorWindow>(LayerName::MAIN, WindowName::CLEAR_PARTY_WINDOW);
}
MainQuestBattleAPI::ButtonEvent MainQuestBattleAPI::ClickStatsButtonEvent(int areaId, int stageId) {
  return [areaId, stageId] { return OpenClearParties(areaId, stageId); };
}

Task<> MainQuestBattleAPI::StartBattleAsync(SceneParameters parameters) {
  auto launcher = Common::Inst()->BattleLauncher;
  launcher->IsTouchGuard(true);
  Finally release([launcher] {
    if (launcher) launcher->IsTouchGuard(false);
  });
  auto start = std::make_shared<BattleStartParams>();
  auto& request = *start->Request;
  request.StageMode(StageMode::AREA);
  request.StageAreaId = parameters.GetValue<int>("area_id");
  request.StageId = parameters.GetValue<int>("stage_id");
  request.BattleIndex = parameters.GetValue<int>("battle_index");
  parameters.TryGetValue("winProc", start->ResultEvent.WinProc);
  parameters.TryGetValue("loseProc", start->ResultEvent.LoseProc);
  const bool isReserved = parameters.GetValue<int>("ReservedBackgroundStageMode") == int(StageMode::AREA);
  co_await launcher->OpenAsync(start, {.Mode = isReserved ? PlayMode::BACKGROUND : PlayMode::DEFAULT});
}
