// Chooses the idol for an open slot of the level sync.
#pragma once
#include "Screens/LevelSync/LevelSyncRules.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class DropDownUI;
class LevelSyncCanvasManager;
class UnitFilterManager;
class UnitListIcon;

class LevelSyncSelectUnitWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "LevelSync::SelectUnitWindow";
  void Init(Engine::Ptr<LevelSyncCanvasManager> manager, int slotId);
  Engine::Ptr<Engine::Element> TrfBtnExecute() const {
    return _btnExecute->Get<Engine::Element>();
  }  // for the tutorial to point at

 private:
  void Filtering();
  void UpdateSortView();
  void OnShowItem(UnitListIcon& icon, const std::shared_ptr<UserUnit>& unit);
  void Select(int64_t userUnitId);
  Engine::Task<> SetUnitAsync(Engine::Ptr<LevelSyncCanvasManager> manager);

  Engine::Ptr<Engine::Button> _btnExecute;
  Engine::Ptr<Engine::SceneObject> _objNotFoundTips;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<DropDownUI> _sortDropDown;
  Engine::Ptr<UnitFilterManager> _filterPanel;

  int _slotId = 0;
  int64_t _selectUserUnitId = 0;
  LevelSyncRules::Order _order;
  UnitFilter::List _filteredUserUnitList;  // equals keep the order of the sorting before
};
