#include "Screens/Labyrinth/LabyrinthAPI.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/BattleResult/BattleResultLose.h"
#include "Screens/BattleResult/BattleResultWin.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ReceiveWindow.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using namespace LabyrinthConst;

REGISTER OnNewPlayer([] {
  if (LabyrinthAPI::HasInstance()) LabyrinthAPI::Inst()->CleanForce();
});

void LabyrinthAPI::Create() {
  if (HasInstance()) return;
  UserLabyrinthUserUnit::CurrentRoster() = {};
  auto object = SceneObject::Create("LabyrinthAPI");
  World::current->scenes.Keep(object);
  auto store = object->Add<LabyrinthAPI>();
  ScreenChanger::OnChangeGlobalSceneBegun.Add(
      store, [store](int screen, SceneChangeType) { store->OnScreenChange(ScreenName(screen)); });
}
void LabyrinthAPI::OnScreenChange(ScreenName screen) {
  using enum ScreenName;
  static constexpr ScreenName OWN[] = {Battle, PartyEdit, Labyrinth, BattleResultWin, BattleResultLose};
  if (std::ranges::count(OWN, screen) || IsPlayBackGround) return;
  StopAutoProgress();  // its screen is still there, and gives the footer back
  CleanForce();
}
void LabyrinthAPI::ResetData() {
  IsResetStage = IsPlaySeasonCountDown = IsSceneChange = IsPlayBattle = CanPlayBackGround = false;
  EventHandler.IsAwaitConfirmWindow = EventHandler.IsAwaitFloorChangedAnimation = false;
  BackGroundLeftTime = UNTOLD_LEFT_TIME;  // the server tells anew
  DisposeBackGroundSequence();
  _waitFinishBackGroundCancellationToken.Cancel();
  UpdateAutoProgressNotice(NoticeMode::NONE);
}
void LabyrinthAPI::CleanForce() {
  ResetData();
  object()->Destroy();
}
void LabyrinthAPI::AnnounceWindow(Ptr<ILabyrinthWindowControl> window) {
  if (HasInstance()) Inst()->EventHandler.OnOpenLabyrinthWindow.OnEvent(window);
}
Task<> LabyrinthAPI::ReloadScene() {
  return ScreenFlows::Open(ScreenName::Labyrinth, {}, ScreenFlows::How::Single);
}

// ---------------------------------------------------------------- replies
void LabyrinthAPI::SetAPIResultLocal(const APIResult& reply) {
  SetAPIResult(reply["Result"]);
  Absorb(reply);
  OnShowShopBadge.Set(HasUnread(GetOpenShopDatas()) || HasUnread(GetUnitMemoryDatas()));
  AbsorbBackGroundData(reply["LabyrinthBgPlayData"]);
}
void LabyrinthAPI::SetAPIResult(const APIResult& reply) {
  IsUpdateDate = reply["Labyrinth"]["IsUpdateDate"].Or(false) &&
                 ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_LABYRINTH);
}
void LabyrinthAPI::SetHubResult(const APIResult& reply) {
  if (HasInstance() && Inst()->IsPlayBackGround) Inst()->SetAPIResultLocal(reply);
  SetAPIResult(reply);
}

// ---------------------------------------------------------------- requests
Task<APIResult> LabyrinthAPI::Step(std::string operation, NetManager::Parameters fields) {
  const auto reply =
      co_await Server::Change("Labyrinth", operation, fields, {.quiet = IsPlayBackGround}).With(token());
  SetAPIResultLocal(reply);
  co_return reply;
}

Task<> LabyrinthAPI::GetStageAsync(bool isPlayBackGroundAutoProgress) {
  co_await Step("getStage", {{"is_play_background_auto_progress", int(isPlayBackGroundAutoProgress)}});
  Common::Inst()->GlobalFooter()->UpdateFieldBadge();
}
Task<> LabyrinthAPI::ProceedToNextEventCellAsync(int nextEventCellId) {
  return Step("proceedToNextEventCell", {{"event_cell_id", nextEventCellId}});
}
Task<> LabyrinthAPI::AcquireCatalyst(int catalystId) {
  return Step("acquireCatalyst", {{"catalyst_id", catalystId}});
}
Task<> LabyrinthAPI::ApplyHealEventAsync() {
  co_await Step("applyHealEvent");
  OnUpdateProgressData();
}
Task<LabyrinthAPI::Revival> LabyrinthAPI::ApplyRevivalEventAsync() {
  const auto reply = co_await Step("applyRevivalEvent");
  Revival revival{.ReviveEvent = reply["ReviveEvent"].Or(0)};
  if (const auto unit = reply["UserLabyrinthUserUnit"]; !unit.IsEmpty()) unit.Into(revival.Unit);
  OnUpdateProgressData();
  co_return revival;
}
Task<> LabyrinthAPI::ApplyLifeFruitEventAsync(std::string labyUserUnitId) {
  return Step("applyLifeFruitEvent", {{"laby_user_unit_id", labyUserUnitId}});
}
Task<> LabyrinthAPI::ApplyUnitFreeAcquisitionAsync(int targetEventCellId, int position) {
  return Step("applyUnitFreeAcquisitionEvent",
              {{"event_cell_id", targetEventCellId}, {"position", position}});
}
Task<> LabyrinthAPI::AcquireBossRewardAsync(Action<> onCloseEvent) {
  const auto reply = co_await Step("acquireBossReward");
  auto gifts = reply["Result"]["Labyrinth"]["AcquireItem"].Rows<GiftData>();
  if (gifts.empty()) {
    onCloseEvent();
    EventHandler.OnOpenReceiveRewardWindow.OnEvent(nullptr);
  } else {
    ShowRewards({.added = std::move(gifts)}).Then(onCloseEvent);
    HandOverRewardWindow().Forget();
  }
  OnUpdateProgressData();
}
Task<> LabyrinthAPI::HandOverRewardWindow() {
  auto window = [] {
    return Common::Inst()->WindowManager->GetTopWindow(LayerName::MAIN).As<ReceiveWindow>();
  };
  co_await Until([window] { return window() && window()->IsOpened(); }, token());
  EventHandler.OnOpenReceiveRewardWindow.OnEvent(window());
}
Task<> LabyrinthAPI::CloseShopAsync() {
  co_await Step("closeShop");
  OnUpdateProgressData();
}
Task<> LabyrinthAPI::Buy(std::string operation, int shopId, int innerId) {
  const auto reply = co_await Step(operation, {{"laby_shop_id", shopId}, {"inner_id", innerId}});
  Common::Inst()->GlobalMenu()->ResourcesView->UpdateGlobalResourceView();
  const auto gifts = GrantedBy(reply);
  ShowRewards(gifts);
}
Task<> LabyrinthAPI::ProceedToNextFloorAsync(DifficultyMode difficulty) {
  return Step("proceedToNextFloor", {{"difficulty", int(difficulty)}});
}
Task<> LabyrinthAPI::ReadShopDataList() { return Step("readShopDataList"); }
