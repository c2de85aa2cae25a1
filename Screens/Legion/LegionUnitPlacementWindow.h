// Lets the player station an idol on a venue of the tour, where she raises its yield.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class LegionCell;
class LegionUnitPlacementCellInfoView;
class UnitListIcon;
struct MstLegionObject;
struct UserUnit;

class LegionUnitPlacementWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Asks who, and tells the server; false when the player has left without a choice.
  static Showing<bool> Station(LegionCell* cell);
  void Init(const LegionCell* place);

 private:
  void Select(int64_t userUnitId);
  void OnShowItem(UnitListIcon& icon, int index);
  const LegionCell* OtherVenueOf(int64_t userUnitId) const;
  const MstLegionObject* OtherObjectOf(int64_t userUnitId) const;  // what stands on that venue
  Engine::Task<> Execute();

  Engine::Ptr<LegionUnitPlacementCellInfoView> _cellInfo;
  Engine::Ptr<Engine::SceneObject> _rootSelectUnit, _rootConditionUnit, _anyIdol, _iconTemplate,
      _objNoExistUnit;
  Engine::Ptr<UnitListIcon> _selectUnit, _conditionUnit;
  Engine::Ptr<Engine::Label> _textCondition, _textEffect;
  Engine::Ptr<Engine::Button> _btnExecute;
  Engine::Ptr<CachedVerticalList> _verticalList;

  const LegionCell* _cell = nullptr;
  std::vector<std::shared_ptr<UserUnit>> _userUnitList;
  int64_t _selectUserUnitId = 0;
  bool _isDecided = false;
};
