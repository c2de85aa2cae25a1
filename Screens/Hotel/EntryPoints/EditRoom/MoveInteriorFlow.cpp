#include "Screens/Hotel/EntryPoints/EditRoom/MoveInteriorFlow.h"

#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"
#include "Screens/Hotel/Hud/HotelEditRoomComponents.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"

using namespace Engine;
using RenderState = HotelRoomGrid::RenderState;

MoveInteriorFlow::MoveInteriorFlow(Ptr<HotelEditState> edit, Ptr<HotelInteriorObject> target)
    : _nowRoomHolder(edit->RoomHolder), _target(target) {
  edit->Scene->InputPanel->OnTouchWorld.Add(this, &MoveInteriorFlow::OnTouch);
  edit->Scene->EditRoomComponents->ControlInteriorView->FlipButton->OnlyOnClick(this,
                                                                                &MoveInteriorFlow::Flip);
  _nowRoomHolder->RoomObject()->ShowWhiteBoader(target->Layer());
  target->SetHeld(true);
  RefreshSelectedGridGuide();
}
MoveInteriorFlow::~MoveInteriorFlow() {
  if (_nowRoomHolder && _nowRoomHolder->RoomObject()) _nowRoomHolder->RoomObject()->HideWhiteBoader();
  if (_target) _target->SetHeld(false);
}

// Taken by its picture, it keeps its distance from the pointer; else it comes to the cell that is touched.
void MoveInteriorFlow::OnTouch(HotelInputBlocker::WorldTouch touch) {
  auto room = _nowRoomHolder->RoomObject();
  const Vector2 point = room->ToRoom(touch.Point);
  if (touch.IsNew || !_grip) {
    const Vector3 cell = _target->object()->position;
    _grip = !touch.IsNew || _target->Covers(touch.Point) ? Vector2{cell.x, cell.y} - point : Vector2{};
  }
  for (auto& grids : room->GetTargetGridGroups(_target->Layer()))
    if (auto* grid = grids->GridAt(point + *_grip)) {
      const auto forced = grids->OverrideDirection();
      return TryMove({grids->Space(), grid->GridPosition,
                      forced == HotelLayoutDirection::None ? _target->Layout().Direction : forced});
    }
}
void MoveInteriorFlow::Flip() {
  HotelInteriorLayoutData layout = _target->Layout();
  layout.Direction = HotelLayoutDirectionExtension::Flip(layout.Direction);
  TryMove(layout);
}
void MoveInteriorFlow::TryMove(HotelInteriorLayoutData layout) {
  if (layout == _target->Layout() || !_nowRoomHolder->IsEnablePutInterior(*_target, layout)) return;
  _nowRoomHolder->MoveInteriorToGridPos(_target, layout);
  RefreshSelectedGridGuide();
}
// Rugs are in the way of rugs only.
void MoveInteriorFlow::RefreshSelectedGridGuide() {
  auto room = _nowRoomHolder->RoomObject();
  auto mark = [&](const HotelInteriorObject& interior, RenderState state) {
    for (auto cell : interior.Footprint())
      room->GetTargetGridGroup(interior.Layout().Space)->ShowGuide(cell, state);
  };
  room->HideGuide();
  for (auto& other : _nowRoomHolder->InteriorObjects())
    if (!other->IsRug() || _target->IsRug()) mark(*other, RenderState::Owned);
  mark(*_target, RenderState::Selected);
}
