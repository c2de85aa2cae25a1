/*
 * Drives the bar of room buttons from the stored room list and the id selected here. A click on a
 * room that exists moves the selection and reports it through the callback, while the missing
 * third room is offered for gold. Renaming checks the text step by step, registers it, sends the
 * resulting text id to the game server and then redraws the bar.
 */
#include "Screens/Hotel/Hud/HotelRoomSelector.h"

#include "Engine/Data/Written.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/NGWordCheckAPI.h"
#include "Scripts/Common/Network/RegisterUserText.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/InputNameWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace HotelConst;
using AppConstData::Item::ItemId;

FIELDS_IN(HotelRoomSelector, Component, _textRoomName, _buttonEditRoomName, _roomBottons, _badgeRoom3)

static const RecordList<UserHotelRoom>& Rooms() { return UserData::Inst().USER_HOTEL_ROOM_LIST; }

void HotelRoomSelector::Init(bool isMyRoom, Action<int> onClickSelectRoom) {
  _isMyRoom = isMyRoom;
  _onClickSelectRoom = std::move(onClickSelectRoom);
  _selectedRoomId = UserHotelData::Inst()->CurrentMyRoomId;
  _buttonEditRoomName->object()->SetActive(isMyRoom);
  _buttonEditRoomName->OnlyOnClick(this, &HotelRoomSelector::AskRoomName);
  // The buttons carry no id of their own: their order counts up from ROOM1_ID. Each handler copies
  // its id, as roomId goes on changing.
  for (int roomId = ROOM1_ID; auto& button : _roomBottons)
    button.ButtonRoom->OnlyOnClick(this, [this, id = roomId++] { OnClickRoom(id); });
  UpdateButton();
}
void HotelRoomSelector::UpdateButton() {
  if (auto room = Rooms().Find(_selectedRoomId)) _textRoomName->text = room->RoomName();
  for (int roomId = ROOM1_ID; auto& button : _roomBottons) {
    button.Selected->SetActive(roomId == _selectedRoomId);
    button.Lock->SetActive(!Rooms().Contains(roomId++));
  }
  // The badge needs the gold as well; a click asks just CanBuild before it opens the cost window.
  _badgeRoom3->SetActive(CanBuild(ROOM3_ID) &&
                         UserItemManager::GetAmount(ItemId::GOLD, true) >= OPEN_ROOM3_COST);
}
bool HotelRoomSelector::CanBuild(int roomId) const {
  // Exactly one room may be missing, so the offer ends once the third is built.
  return _isMyRoom && roomId == ROOM3_ID && Rooms().size() == ROOM_COUNT - 1;
}
// The first case that fits wins. On a visit a tap on a locked room does nothing, because both
// later cases need _isMyRoom.
void HotelRoomSelector::OnClickRoom(int roomId) {
  if (roomId == _selectedRoomId) return;
  if (Rooms().Contains(roomId)) {
    _selectedRoomId = roomId;
    UpdateButton();
    _onClickSelectRoom(roomId);
  } else if (CanBuild(roomId)) {
    ShowWindow<CostConfirmWindow>("ルーム3を増築しますか？", ItemId::GOLD, OPEN_ROOM3_COST,
                                  Action<>(this, &HotelRoomSelector::OpenRoom3));
  } else if (_isMyRoom) {
    Tell(Format("ルーム{0}は解放されていません", roomId));
  }
}
Task<> HotelRoomSelector::OpenRoom3() {
  const APIResult reply = co_await Server::Change("Hotel", "openRoom3").With(token());
  UserHotelData::Inst()->UpdateMyHotelData(reply["UserData"]);
  UserHotelData::Inst()->UpdateCurrentHotelData(reply["UserData"]);
  // OnClickRoom must find the room in the list by now, or it would take the building branch and
  // ask for the cost again.
  if (Rooms().Contains(ROOM3_ID)) OnClickRoom(ROOM3_ID);
}

// ---------------------------------------------------------------- names
void HotelRoomSelector::AskRoomName() {
  // The id is fixed when the window opens, so the name goes to the room that was on show then.
  const Action<std::string> rename(this, [this, roomId = _selectedRoomId](const std::string& name) {
    return ChangeRoomName(roomId, name);
  });
  ShowWindow<InputNameWindow>("ルーム名変更", "ルーム名を入力してください", "ルーム名", _textRoomName->text,
                              MAX_ROOM_NAME_LENGTH, rename);
}
std::string HotelRoomSelector::ValidateRoomName(const std::string& roomName) {
  if (roomName.empty()) return "ルーム名を入力してください";
  return LengthOf(roomName) > MAX_ROOM_NAME_LENGTH ? "ルーム名の文字数上限を超えています" : "";
}
// The platform keeps the name; the game server is told only its number there.
Task<> HotelRoomSelector::ChangeRoomName(int roomId, std::string inputName) {
  // The checks judge the converted text, which is also what gets registered; an input that the
  // conversion empties is refused as missing.
  const std::string name = WithoutWideCharacters(inputName);
  if (auto fault = ValidateRoomName(name); !fault.empty()) co_return void(Tell(fault));
  const auto room = Rooms().Find(roomId);
  // The local checks come first, so an unchanged name ends here quietly, without a word check or a
  // request.
  if (!room || Written(name) == room->RoomName() ||
      !co_await NGWordCheckAPI::CheckAsync(false, {name}, token()))
    co_return;

  constexpr auto FAILURE = "ルーム名を変更できませんでした";
  TouchGuardScope guard;  // a visit meanwhile would show the reply's rooms as the host's
  const std::string textId =
      co_await RegisterUserText(name, {room->room_name_app_id, room->room_name_text_id}, FAILURE);
  co_await Server::Change("Hotel", "updateRoomName", {{"text_id", textId}, {"room_id", roomId}},
                          {.onError =
                               [](auto&) {
                                 Tell("エラー", FAILURE);
                                 return true;
                               }})
      .With(token());
  // The label is read back from the room list, not taken from the input.
  UpdateButton();
}
