#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditRoomFlow.h"

#include "Screens/Hotel/EntryPoints/EditRoom/MoveInteriorFlow.h"
#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"
#include "Screens/Hotel/Hud/HotelEditCanvas.h"
#include "Screens/Hotel/Hud/HotelEditRoomComponents.h"
#include "Screens/Hotel/Hud/HotelRoomShapeSelector.h"
#include "Screens/Hotel/Rooms/HotelRoomController.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

// The place of the button that is tapped first.
template <class... Buttons>
static Task<int> FirstTap(Token token, Buttons... buttons) {
  CancelSource race(token);
  return WhenAny(race, buttons->clicked.Once(race.token())...);
}

void HotelEditRoomFlow::Construct(Ptr<HotelEditState> edit) {
  _edit = edit;
  _hud = edit->Scene->EditRoomComponents;
  _hud->Construct(edit);
  edit->RoomInfo.Floor.changed.Add(edit->RoomHolder, &NowHotelRoomHolder::SetFloorInterior);
  edit->RoomInfo.Wall.changed.Add(edit->RoomHolder, &NowHotelRoomHolder::SetWallInterior);
  edit->RoomInfo.Background.changed.Add(edit->RoomHolder, &NowHotelRoomHolder::SetBgInterior);
}
Task<> HotelEditRoomFlow::BootFlow(Token token) {
  auto room = _edit->RoomHolder;
  room->RefreshUnits();
  room->InitCameraOnEditMode();
  _edit->RoomInfo.Initialize(*room->Room());
  _edit->Changes = {};
  _edit->FreeAmounts.RefreshAll();
  _hud->Palette->RoomShapeSelector->Initialize(_edit->RoomInfo.ShapeId());

  while (co_await EditUntilDecided(token))
    if (co_await SaveLayout(token)) break;

  std::vector<HotelRoomController::Placement> news;
  for (auto& interior : std::exchange(UserHotelData::Inst()->NewInteriorObjects, {}))
    news.push_back({interior->Master().interior_id, interior->Layout().Position});
  co_await room->SwitchRoom(room->Room()->room_id, token);
  room->RoomController()->OnFinishEditRoom(news);
}
Task<bool> HotelEditRoomFlow::EditUntilDecided(Token token) {
  CancelSource editing(token);
  EditLoop(editing.token()).Forget();
  RoomShapeChangeFlow(editing.token()).Forget();
  const int button = co_await FirstTap(token, _hud->ConfirmLayoutButton, _hud->CancelLayoutModeButton);
  editing.Cancel();
  _hud->Palette->EditCanvas->SetExpandState(false);
  co_return button == 0;
}
Task<> HotelEditRoomFlow::RoomShapeChangeFlow(Token token) {
  for (;;) {
    _edit->RoomInfo.SetShape(co_await _hud->Palette->RoomShapeSelector->SelectShapeAsync(token));
    co_await _edit->RoomHolder->SwitchShape(_edit->RoomInfo, _edit->Changes, token);
    _hud->Palette->EditCanvas->UpdateView();
  }
}

// ---------------------------------------------------------------- one interior after the other
Task<> HotelEditRoomFlow::EditLoop(Token token) {
  for (;;) {
    _hud->ShowPicking();
    const PickedInterior process = co_await SelectEditInteriorFlow(token);
    _hud->ShowEditing(process->Interior->Master());
    switch (co_await AwaitFinishEdit(process->Interior, token)) {
      case Action::Cancel:
        process->Cancel();
        break;
      case Action::Delete:
        process->Delete();
        break;
      case Action::Submit:
        Submit(*process);
    }
  }
}
Task<PickedInterior> HotelEditRoomFlow::SelectEditInteriorFlow(Token token) {
  CancelSource race(token);
  std::vector<Task<PickedInterior>> pickers;
  pickers.push_back(SelectNewInteriorFlow::BootFlow(_edit, race.token()));
  pickers.push_back(SelectExistInteriorFlow::BootFlow(_edit, race.token()));
  auto first = co_await WhenAny(race, std::move(pickers));
  co_return std::move(first.second);
}
Task<HotelEditRoomFlow::Action> HotelEditRoomFlow::AwaitFinishEdit(Ptr<HotelInteriorObject> interior,
                                                                   Token token) {
  const MoveInteriorFlow moving(_edit, interior);
  auto& control = *_hud->ControlInteriorView;
  co_return Action(co_await FirstTap(token, control.BackButton, control.DeleteButton, control.CorrectButton));
}
void HotelEditRoomFlow::Submit(IFinishEditInteriorProcess& process) {
  auto interior = process.Interior;
  if (!_edit->RoomHolder->IsEnablePutInterior(*interior, interior->Layout())) {
    Tell("この位置には配置できません");
    return process.Delete();
  }
  UserHotelData::Inst()->NewInteriorObjects.Add(interior);
  interior->ShowEffect();
  interior->PlaySE();
  process.Submit();
}

// ---------------------------------------------------------------- saving
// A change of shape takes interiors out of the room without a log, so that going back brings them again.
HotelInteriorChangedLogStocker HotelEditRoomFlow::ChangesOnShow() const {
  HotelInteriorChangedLogStocker changes = _edit->Changes;
  auto deleteUnlessShown = [&](int64_t layoutId) {
    for (auto& interior : _edit->RoomHolder->InteriorObjects())
      if (interior->LayoutId() == layoutId) return;
    if (!changes.IsDeleted(layoutId)) changes.AddDeleteInterior(layoutId);
  };
  const int roomId = _edit->RoomHolder->Room()->room_id;
  for (auto& stored : UserData::Inst().USER_HOTEL_ROOM_LAYOUT_LIST.All(&UserHotelRoomLayout::room_id, roomId))
    deleteUnlessShown(stored.layout_id);
  for (auto& added : changes.ReadNewAdditionLogs()) deleteUnlessShown(added.LayoutID);
  return changes;
}
Task<bool> HotelEditRoomFlow::SaveLayout(Token token) {
  NetManager::Parameters post;
  ChangesOnShow().AddInteriorLayoutDataToRequestParameter(post);
  _edit->RoomInfo.AddRoomChangedLogToRequestParameter(post);
  try {
    co_await Server::Change("Hotel", "saveRoomLayout", post).With(token);
  } catch (const Cancelled&) {
    token.Check();
    co_return false;
  }
  co_return true;
}
