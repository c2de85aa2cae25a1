#include "Screens/Labyrinth/AutoProgress/LabyrinthAutoProgressController.h"

#include "Screens/Labyrinth/AutoProgress/LabyrinthAutoProgressStrategy.h"
#include "Screens/Labyrinth/AutoProgress/LabyrinthBackGroundResultWindow.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/LabyrinthAutoProgressEventHandler.h"
#include "Screens/Labyrinth/LabyrinthMapManager.h"
#include "Screens/Labyrinth/Object/LabyrinthEventLocation.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/ReceiveWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using namespace LabyrinthConst;

// The player may shop and heal beside the run, which goes on whatever comes of it.
static constexpr const char* MADE_BY_HAND[] = {"applyLifeFruitEvent", "buyGoods", "buyUnitMemoryItem",
                                               "getEquipmentCampRate", "readShopDataList"};

void LabyrinthAutoProgressController::Initialize(Ptr<LabyrinthAPI> api, Ptr<LabyrinthMapManager> mapManager) {
  _api = api;
  _mapManager = mapManager;
  _run.Cancel();  // what is reported outside a run ends at its first wait
  auto& hub = api->EventHandler;
  hub.OnOpenLabyrinthWindow.OnEvent.Add(this, &LabyrinthAutoProgressController::ActInWindow);
  hub.OnOpenReceiveRewardWindow.OnEvent.Add(this, &LabyrinthAutoProgressController::CloseRewardWindow);
  hub.OnReceiveCatalystReward.OnEvent.Add(this, [this] { return DecideWhenQuiet(); });
  hub.OnUnitMove.OnEvent.Add(this, [this](bool isMoving) {
    if (!isMoving) DecideWhenQuiet().Forget();
  });
  // Nothing leads the run on after one of its requests that the player has given up.
  Common::Inst()->NetManager->OnFinishLoading.Add(this, [this](const NetManager::Request& request) {
    if (_api && !_api->IsPlayBackGround && request->Controller.starts_with("Labyrinth") && !request->Reply &&
        std::ranges::count(MADE_BY_HAND, request->Op) == 0)
      _api->StopAutoProgress();
  });
}
Task<> LabyrinthAutoProgressController::StartAutoProgress() {
  _run.Renew(token(), _api->token());
  co_await ShowBackGroundResult();
  co_await Until([this] { return !_api->IsPlayADV && !Common::Inst()->WindowManager->IsWindowControl(); },
                 _run.token());
  TrySelectCellEvent(true);
}
void LabyrinthAutoProgressController::Dispose() {
  if (_api) _api->CanPlayBackGround = false;
  _run.Cancel();
}

Task<> LabyrinthAutoProgressController::ShowBackGroundResult() {
  auto& gifts = _api->BackGroundResultGiftDatas;
  auto& units = _api->BackGroundResultUnitDatas;
  const Token run = _run.token();
  co_await NextFrame(run);  // whoever has started the run is still about it
  if (!_api->IsViewedBackGroundResult && !(gifts.empty() && units.empty())) {
    co_await ShowWindow<LabyrinthBackGroundResultWindow>.In(LayerName::OVERLAY)(gifts, units).With(run);
    _api->IsViewedBackGroundResult = true;
  }
  if (!std::exchange(_api->AnyPlayerDefeatedUnit, false)) co_return;
  _api->StopAutoProgress();  // as it has ended there
  Tell(LabyrinthAPI::STOPPED_BY_A_DOWNED_IDOL);
}
bool LabyrinthAutoProgressController::MayAct() const {
  return _api && _api->IsActiveAutoProgress() && !_api->IsPlayBattle && !_api->IsPlayBackGround;
}
void LabyrinthAutoProgressController::TrySelectCellEvent(bool isStart) {
  if (!MayAct() || _mapManager->IsPlayerMove()) return;
  auto locations = _mapManager->GetNextEventLocations();
  std::vector<int> nextCellIds;
  for (auto& location : locations) nextCellIds.push_back(location->EventCellId);
  const auto chosen = LabyrinthAutoProgressStrategy::SelectCell(
      *_api, nextCellIds,
      {_api->SelectAutoProgressMode.value(), _api->AutoProgressByCheckConditionHealValue, isStart});
  locations.push_back(_mapManager->GetCurrentEventLocation());
  for (auto& location : locations)
    if (location && location->EventCellId == chosen) _mapManager->OpenCurrentWindowEvent(location);
}

Task<> LabyrinthAutoProgressController::ActInWindow(Ptr<ILabyrinthWindowControl> window) {
  const Token run = _run.token();
  co_await Seconds(WAIT_TIME, run);
  if (window && MayAct()) window->ExecuteAutoProcess();
  // A cell may end without a walk or a reward that would tell of it. And a window that the player has closed
  // has done nothing: then its cell is taken up again.
  co_await Until([&window] { return !window; }, run);
  co_await DecideWhenQuiet(true);
}
Task<> LabyrinthAutoProgressController::CloseRewardWindow(Ptr<ReceiveWindow> window) {
  co_await Seconds(WAIT_TIME, _run.token());
  if (window) window->Close();
  co_await DecideWhenQuiet();
}
Task<> LabyrinthAutoProgressController::DecideWhenQuiet(bool isStart) {
  const Token latest = _nextDecision.Renew(_run.token());
  co_await Seconds(WAIT_TIME, latest);
  co_await Until(
      [this] {
        auto& hub = _api->EventHandler;
        return !Common::Inst()->WindowManager->IsWindowControl() &&
               !Common::Inst()->NetManager->IsBarring() && !hub.IsAwaitConfirmWindow &&
               !hub.IsAwaitFloorChangedAnimation;
      },
      latest);
  TrySelectCellEvent(isStart);
}
