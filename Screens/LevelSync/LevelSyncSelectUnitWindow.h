// Chooses the idol for an open slot of the level sync.
#pragma once
#include "Screens/LevelSync/LevelSyncRules.h"
#include "Scripts/Common/Unit/UnitFilter.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class DropDownUI;
class LevelSyncCanvasManager;
class UnitFilterManager;

class LevelSyncSelectUnitWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "LevelSync::SelectUnitWindow";
  void Init(Engine::Ptr<LevelSyncCanvasManager> manager, int slotId);
  Engine::Ptr<Engine::Element> TrfBtnExecute() const {
    return _btnExecute->Get<Engine::Element>();
  }  // for the tutorial to point at

 private:
  void SetFilter();
  void UpdateSortView();
  void OnShowItem(Engine::Ptr<Engine::Element> cell, int index);
  void Select(int64_t userUnitId);
  Engine::Task<> SetUnitAsync(Engine::Ptr<LevelSyncCanvasManager> manager);

  Engine::Ptr<Engine::Button> _btnExecute;
  Engine::Ptr<Engine::SceneObject> _objNotFoundTips;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<DropDownUI> _sortDropDown;
  Engine::Ptr<UnitFilterManager> _filterPanel;

  int _slotId = 0;
  UnitFilter::List _userUnitList, _filteredUserUnitList;
  int64_t _selectUserUnitId = 0;
  LevelSyncRules::Order _order;
};
