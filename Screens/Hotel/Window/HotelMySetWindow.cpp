#include "Screens/Hotel/Window/HotelMySetWindow.h"

#include "Engine/Data/Find.h"
#include "Screens/Hotel/EntryPoints/EditRoom/HotelEditState.h"
#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"
#include "Screens/Hotel/Hud/HotelEditCanvas.h"
#include "Screens/Hotel/Hud/HotelEditRoomComponents.h"
#include "Screens/Hotel/Interiors/HotelInteriorObject.h"
#include "Screens/Hotel/Parts/HotelMySetScrollContent.h"
#include "Screens/Hotel/Requests/HotelRequestCallerToServer.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Screens/Hotel/Window/HotelMySetLayout.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(HotelMySetWindow)
FIELDS_IN(HotelMySetWindow, VantorWindow, _scrollContent, _btnClose)

namespace {
void KeepMySets(const APIResult& reply) {
  if (auto* dorm = UserHotelData::Find())
    dorm->HotelMySetList = ReadRecords<UserHotelMyset>(reply["UserData"]["UserHotelMyset"]);
}
const UserHotelMyset* FindMySet(int setId) {
  auto& sets = UserHotelData::Inst()->HotelMySetList;
  return FindBy(sets, &UserHotelMyset::set_id, setId);
}
}  // namespace

Task<> HotelMySetWindow::Create(Ptr<HotelEditState> edit) {
  KeepMySets(co_await Server::Change("Hotel", "getMyset").With(edit->token()));
  ShowWindow<HotelMySetWindow>(edit);
}
void HotelMySetWindow::Init(Ptr<HotelEditState> edit) {
  _edit = std::move(edit);
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  for (int setId = 1; auto& slot : _scrollContent) {
    slot->ButtonSave->OnlyOnClick(this, [=, this] { return OnClickSave(setId); });
    slot->ButtonReset->OnlyOnClick(this, [=, this] { return OnClickReset(setId); });
    slot->ButtonLoad->OnlyOnClick(this, [=, this] { return OnClickLoad(*FindMySet(setId)); });
    ShowSlot(setId++, true);
  }
}
void HotelMySetWindow::ShowSlot(int setId, bool canSave) {
  auto slot = _scrollContent[setId - 1];
  slot->ButtonSave->interactable = canSave;
  slot->Show(setId, FindMySet(setId));
}

Task<> HotelMySetWindow::OnClickSave(int setId) {
  const TouchGuardScope guard;
  auto room = _edit->RoomHolder;
  const Picture picture = co_await room->Capture().With(token());
  if (!picture) co_return void(Tell("撮影に失敗しました"));
  HotelMySetLayout layout;
  for (auto& interior : room->InteriorObjects())
    layout.Entries.push_back({interior->Master().interior_id, interior->Layout()});
  KeepMySets(co_await HotelRequestCallerToServer::Upload("updateMyset",
                                                         {{"set_id", setId},
                                                          {"shape_id", room->CurrentShapeId()},
                                                          {"interior_info", layout.ToText()},
                                                          {"floor", room->CurrentFloorId()},
                                                          {"wall", room->CurrentWallId()},
                                                          {"background", room->CurrentBackgroundId()}},
                                                         picture)
                 .With(token()));
  ShowSlot(setId, false);
}
Task<> HotelMySetWindow::OnClickReset(int setId) {
  if (!FindMySet(setId)) co_return void(Tell("マイセットが設定されていないのでリセットできません"));
  if (!co_await AskYesNo({.Title = "確認", .Message = "リセットしますか？"}).With(token())) co_return;
  KeepMySets(co_await Server::Change("Hotel", "resetMyset", {{"set_id", setId}}).With(token()));
  ShowSlot(setId, true);
}

Task<> HotelMySetWindow::OnClickLoad(UserHotelMyset myset) {
  if (myset.room_size != _edit->RoomInfo.ShapeId())
    co_return void(Tell("ルームサイズが異なるマイセットは呼び出せません"));
  const auto reply =
      co_await Server::Change("Hotel", "loadMyset",
                              {{"set_id", myset.set_id}, {"room_id", UserHotelData::Inst()->CurrentMyRoomId}})
          .With(token());
  if (!_edit) co_return;
  const auto loaded = reply.GetNestResult("Myset");
  ReplaceInteriors(HotelMySetLayout::Parse(loaded.GetValue("interior_info", "")));
  const bool hasAllSkins = ReplaceSkins(myset);
  _edit->Scene->EditRoomComponents->Palette->EditCanvas->UpdateView();
  Close();
  if (loaded.GetValue<bool>("is_missing_any_interior") || !hasAllSkins)
    Tell("所持していないインテリアが含まれていました\r\n所持インテリアのみ配置しています");
}
void HotelMySetWindow::ReplaceInteriors(const HotelMySetLayout& loaded) const {
  auto& log = _edit->Changes;
  auto& amounts = _edit->FreeAmounts;
  log.Clear();
  amounts.RefreshAll();
  for (auto& placed : UserData::Inst().USER_HOTEL_ROOM_LAYOUT_LIST.All(
           &UserHotelRoomLayout::room_id, UserHotelData::Inst()->CurrentMyRoomId)) {
    log.AddDeleteInterior(placed.layout_id);
    amounts.RemoveFromRoom(placed.interior_id);
  }
  for (auto& [interiorId, layout] : loaded.Entries) {
    log.AddPutInterior(log.NewLayoutId(), interiorId, layout);
    amounts.Use(interiorId);
  }
  _edit->RoomHolder->RefleshInteriors(log);
}
// In place of a skin that was sold or dresses another room, the room keeps its stored one.
bool HotelMySetWindow::ReplaceSkins(const UserHotelMyset& myset) const {
  auto& amounts = _edit->FreeAmounts;
  auto& info = _edit->RoomInfo;
  const auto room = _edit->RoomHolder->Room();
  bool hasAll = true;
  for (auto [skin, stored, wanted] : {std::tuple(&info.Floor, room->floor, myset.floor),
                                      {&info.Wall, room->wall, myset.wall},
                                      {&info.Background, room->background, myset.background}}) {
    amounts.RemoveFromRoom(stored);
    skin->Set(amounts.AmountOf(wanted) > 0 ? wanted : stored);
    amounts.Use(skin->value());
    hasAll &= skin->value() == wanted;
  }
  return hasAll;
}
