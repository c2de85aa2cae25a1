// How the tour's screen follows the map: camera, touches, compass and arrow.
#include "Screens/Chat/ChatView/ChatMessage.h"
#include "Screens/Legion/LegionMap/LegionCameraController.h"
#include "Screens/Legion/LegionMap/LegionCampArrowView.h"
#include "Screens/Legion/LegionMap/LegionCellMenuController.h"
#include "Screens/Legion/LegionMap/LegionGrid.h"
#include "Screens/Legion/LegionMap/LegionMapMenuView.h"
#include "Screens/Legion/LegionMap/LegionMiniMapView.h"
#include "Screens/Legion/LegionMap/LegionTileMapManager.h"
#include "Screens/Legion/LegionSceneManager.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace ConstLegion;

void LegionSceneManager::WireMap() {
  LegionMiniMapView& miniMap = _mapDetailView->MiniMap();
  _store->OnGoToCell.Add(this, &LegionSceneManager::GoToCell);
  _store->OnUpdateMapStatus.Add(this, &LegionSceneManager::OnUpdateMapStatus);
  _store->NextBossCell.Watch(this, [this](const MstLegionBossCell*) {
    auto* boss = FindNextBoss();
    _mapDetailView->MiniMap().SetNextBossInfo(boss ? _store->FindObject(*boss) : nullptr);
  });
  ChatMessage::GoToCell.Add(this, [this](int x, int y) { _store->SetGoToCell(x, y); });

  HandleAlone(_mapManager->OnTouchCell, &LegionSceneManager::OnTouchCell);
  _mapManager->OnChangedCurrentAreaId.Watch(this, [this](int areaId) {
    if (auto* area = _store->MstLegionMapAreaDict.Find(areaId)) _mapDetailView->SetAreaName(area->name);
  });
  _cameraController->OnCameraMove.Add(this, &LegionSceneManager::FollowCamera);
  _cameraController->OrthographicRatio.changed.Add(this, [this](float) { FollowCamera(); });
  _cameraController->OnScroll.Add(_cellMenuController, &LegionCellMenuController::Hide);
  _campArrow->OnClickArrow().Add(this, &LegionSceneManager::GoToCamp);
  miniMap.OnClickBoss.Add(this, [this] { GoToCell(FindNextBoss()); });
  miniMap.OnClickMinimap().Add(this, [this](Vector2 fraction) {
    const LegionCellPos cell = LegionGrid::FromFraction(fraction);
    _mapManager->MoveToPos(cell.x, cell.y);
  });
  _mapDetailView->UpdateOccupiedCellCount(int(_store->GetOwnVenues().size()));
  FollowCamera();
}
// What the last battle or the screen's parameters have asked for; once.
void LegionSceneManager::InitFocusCell() {
  const LegionCellPos battle = std::exchange(_store->CurrentBattleCellPos, LegionAPI::InitCellPos);
  const bool isFocused = std::exchange(_store->IsShowFocusCell, false);
  const bool opensMenu = std::exchange(_store->IsOpenCellMenu, false);
  auto* fought = _store->FindCell(battle.x, battle.y);
  if (fought && fought->StateTileID() == LEGION_GROUND_CELL_STATE::OCCUPANCY)
    OnOccupyCell(fought);
  else if (isFocused && opensMenu)
    GoToCell(_store->FindCell(_store->ShowFocusCell.x, _store->ShowFocusCell.y));
}
void LegionSceneManager::OnOccupyCell(LegionCell* venue) {
  _store->CurrentBattleCellPos = LegionAPI::InitCellPos;
  _mapManager->CreateCellOccupancyEffect(venue->x, venue->y);
  ShowUnitPlacementWindowIfNeed(venue).Forget();
}
void LegionSceneManager::OnUpdateMapStatus() {
  _mapManager->UpdateStateProcess();
  _mapDetailView->UpdateOccupiedCellCount(int(_store->GetOwnVenues().size()));
  _mapDetailView->MiniMap().ShowCellStatus();
  FollowCamera();
}

// ---------------------------------------------------------------- the camera
Vector2 LegionSceneManager::ScreenPosOf(const LegionCell& cell) const {
  return _cameraController->WorldToStageCameraScreenPos(LegionGrid::CellCenter(cell.x, cell.y));
}
LegionCell* LegionSceneManager::FindCamp() const {
  for (auto& venue : _store->GetOwnVenues())
    if (venue->is_camp > 0) return _store->FindCell(venue->x, venue->y);
  return nullptr;
}
LegionCell* LegionSceneManager::FindNextBoss() const {
  auto* boss = _store->NextBossCell.value();
  return boss ? _store->FindCell(boss->x, boss->y) : nullptr;
}
void LegionSceneManager::FollowCamera() {
  if (!_store) return;
  const float ratio = _cameraController->OrthographicRatio.value();
  if (auto* venue = _cellMenuController->CenterCell())
    _cellMenuController->UpdatePosition(ScreenPosOf(*venue), ratio);
  LegionMiniMapView& miniMap = _mapDetailView->MiniMap();
  miniMap.Cursor().OnMove(LegionGrid::ToFraction(_cameraController->Position()));
  miniMap.Cursor().OnPinch(ratio);
  if (auto* boss = FindNextBoss()) miniMap.SetNextBossCompassArrow(ScreenPosOf(*boss));
  auto* camp = FindCamp();
  _campArrow->SetArrow(camp ? std::optional(ScreenPosOf(*camp)) : std::nullopt);
}
void LegionSceneManager::GoToCell(LegionCell* cell) {
  if (!cell) return;
  _mapManager->MoveToPos(cell->x, cell->y);
  OpenCellMenu(cell->RootCell);
}
void LegionSceneManager::GoToCamp() {
  _cellMenuController->Hide();
  if (auto* camp = FindCamp()) _mapManager->MoveToPos(camp->x, camp->y);
}

// ---------------------------------------------------------------- touches
void LegionSceneManager::OpenCellMenu(LegionCell* venue) {
  _cellMenuController->Show(venue);
  FollowCamera();
}
Task<> LegionSceneManager::OnTouchCell(LegionCell* venue) {
  if (!venue->isBoss || !venue->isBossDefeat()) co_return OpenCellMenu(venue);
  _cellMenuController->Hide();
  co_await CheckDefeatedBoss(venue);
}
Task<> LegionSceneManager::CheckDefeatedBoss(LegionCell* venue) {
  auto* boss = _store->FindObject(*venue);
  if (!boss) co_return;
  if (!boss->IsRevivable()) co_return void(Tell(TEXT_GATE_BOSS_DEFEATED));
  co_await _store->GetUserMapStatus(venue).With(token());
  const TimeSpan left = LegionTileMapManager::CalcLeftHealTime(*venue);
  Tell(venue->isBossDefeat()
           ? Format(TEXT_FINAL_BOSS_RESURRECT_TIME, int(left.TotalHours()), left.Minutes(), left.Seconds())
           : TEXT_FINAL_BOSS_RESURRECTED);
}
