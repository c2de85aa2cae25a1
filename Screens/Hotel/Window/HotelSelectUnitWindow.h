// Chooses the idols who live in each room. Every room keeps its changes until it is saved or the window
// closes.
#pragma once
#include "Screens/Hotel/Window/HotelRoomSlots.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class CampTabs;
class NowHotelRoomHolder;
class ToggleTab;
class UnitListIcon;
struct UserUnit;

class HotelSelectUnitWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<NowHotelRoomHolder> nowRoomHolder);

 private:
  void OnClickButtonChangeCamp();
  void UpdateView();
  void ShowListIcon(Engine::Ptr<Engine::Element> view, int index);
  Engine::Task<> Select(int unitId);
  void SetSlot(int index, int unitId);
  Engine::Task<> OnClickOKButton(Engine::Ptr<NowHotelRoomHolder> nowRoomHolder);
  HotelRoomSlots& Slots() { return _rooms[_currentFloor]; }

  Engine::Ptr<ToggleTab> _floorTabs;
  std::vector<Engine::Ptr<Engine::SceneObject>> _objSelectFloorLocked;
  Engine::Ptr<CampTabs> _campTabs;
  std::vector<Engine::Ptr<UnitListIcon>> _selectedUnitListIcons;
  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<Engine::SceneObject> _templateUnitListIcon, _rootNotExistIndicator;
  Engine::Ptr<Engine::Button> _btnClose, _btnReset, _btnOK;

  std::vector<HotelRoomSlots> _rooms;
  int _currentFloor = 0;
  std::vector<std::shared_ptr<UserUnit>> _userUnits;  // those listed
};
