// Where the player picks the idols that the profile shows.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class OwnedIdolGrid;
class UnitListIcon;
class MainUnitListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "Home::MainUnitListWindow";
  void Init(std::vector<int64_t> selectedUserUnitIDList, Engine::Action<> onConfirm);

 private:
  void DrawSlots();
  void Toggle(int64_t userUnitId);
  Engine::Task<> Save(Engine::Action<> onConfirm);

  Engine::Ptr<OwnedIdolGrid> _grid;
  Engine::Ptr<Engine::Button> _buttonConfirm, _buttonClose;
  std::vector<Engine::Ptr<UnitListIcon>> _selectedUserUnitIconList;
  std::vector<int64_t> _selectedUserUnitIDList;
};
