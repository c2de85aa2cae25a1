#include "Screens/Hotel/Window/HotelSelectUnitWindow.h"

#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Unit/CampTabs.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(HotelSelectUnitWindow)
FIELDS_IN(HotelSelectUnitWindow, VantorWindow, _floorTabs, _objSelectFloorLocked, _campTabs,
          _selectedUnitListIcons, _cachedList, _templateUnitListIcon, _rootNotExistIndicator, _btnClose,
          _btnReset, _btnOK)

static constexpr int SELECT_CAMPALL = 0, EMPTY = HotelRoomSlots::EMPTY, NONE = HotelRoomSlots::NONE;

void HotelSelectUnitWindow::Init(Ptr<NowHotelRoomHolder> nowRoomHolder) {
  for (auto& room : UserData::Inst().USER_HOTEL_ROOM_LIST) _rooms.emplace_back(room->UnitIds());
  if (_rooms.empty()) return Close();
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _btnOK->OnlyOnClick(this, [=, this] { return OnClickOKButton(nowRoomHolder); });
  _btnReset->OnlyOnClick(this, [this] {
    Slots().Reset();
    UpdateView();
  });
  for (size_t floor = 0; auto& cover : _objSelectFloorLocked) cover->SetActive(floor++ >= _rooms.size());
  _floorTabs->OnChangeTab = [this](int floor) {
    if (floor >= std::ssize(_rooms)) return _floorTabs->SetTabSelect(_currentFloor);
    _currentFloor = floor;
    UpdateView();
  };
  _campTabs->Init(SELECT_CAMPALL, [this](int) { OnClickButtonChangeCamp(); });
  _cachedList->Init(_templateUnitListIcon);
  _cachedList->OnShowItem.Add(this, &HotelSelectUnitWindow::ShowListIcon);
  OnClickButtonChangeCamp();
}

void HotelSelectUnitWindow::OnClickButtonChangeCamp() {
  Map<int, std::shared_ptr<UserUnit>> firstOfEach;
  for (auto& unit : UserData::Inst().USER_UNIT_LIST)
    if (_campTabs->Admits(int(unit->CampId()))) firstOfEach.TryAdd(unit->unit_id, unit);
  _userUnits = SortedBy(firstOfEach.Values(), &UserUnit::unit_id);
  UpdateView();
}
void HotelSelectUnitWindow::UpdateView() {
  _btnReset->interactable = !Slots().IsEmpty();
  _btnOK->interactable = Slots().IsChanged;
  for (int slot = 0; auto& icon : _selectedUnitListIcons) {
    if (auto unit = UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, Slots().UnitIds()[slot])) {
      icon->Set(unit);
      icon->SetOnClickEvent([this, slot] { SetSlot(slot, EMPTY); });
    } else {
      icon->SetBlank();
      icon->SetOnClickEvent({});
    }
    ++slot;
  }
  _rootNotExistIndicator->SetActive(_userUnits.empty());
  _cachedList->SetItemCount(int(_userUnits.size()), 0, false);
}
void HotelSelectUnitWindow::ShowListIcon(Ptr<Element> view, int index) {
  const int unitId = _userUnits[index]->unit_id;
  auto icon = view->Get<UnitListIcon>();
  icon->object()->name = Format("Idol{0}", index + 1);
  icon->Set(_userUnits[index]);
  icon->TxtUnitLevel()->text = "";
  icon->SetBgGrayOut(Slots().GetSameCharaIndexIfExist(unitId) != NONE);
  icon->SetSelectIndicatorActive(Slots().IndexOf(unitId) != NONE);
  icon->SetOnClickEvent([this, unitId] { Select(unitId).Forget(); });
}

Task<> HotelSelectUnitWindow::Select(int unitId) {
  if (const int same = Slots().GetSameCharaIndexIfExist(unitId); same != NONE) {
    if (co_await AskYesNo(
            {.Title = "確認", .Message = "同じキャラクターが選択されています\n入れ替えますか？"})
            .With(token()))
      SetSlot(same, unitId);
  } else if (const int own = Slots().IndexOf(unitId); own != NONE) {
    SetSlot(own, EMPTY);
  } else if (const int free = Slots().IndexOf(EMPTY); free != NONE) {
    SetSlot(free, unitId);
  } else {
    Tell("入寮アイドルは5人までです");
  }
}
void HotelSelectUnitWindow::SetSlot(int index, int unitId) {
  Slots().UpdateSelectedUnitId(index, unitId);
  UpdateView();
}

Task<> HotelSelectUnitWindow::OnClickOKButton(Ptr<NowHotelRoomHolder> nowRoomHolder) {
  const int floor = _currentFloor, roomId = floor + 1;
  co_await Server::Change("Hotel", "updateInRoomUnits",
                          {{"room_id", roomId}, {"unit_ids", Join(",", Slots().UnitIds())}})
      .With(token());
  if (nowRoomHolder && nowRoomHolder->Room()->room_id == roomId) nowRoomHolder->UpdateUnits(roomId);
  Tell(Format("ルーム{0}を保存しました", roomId));
  _rooms[floor].IsChanged = false;
  UpdateView();
}
