// Asks before an idol moves from the venue on which she is stationed to another.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionCell;
class LegionUnitPlacementCellInfoView;
class UnitListIcon;

class LegionUnitPlacementConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Showing<bool> Ask(const LegionCell* before, const LegionCell* after, int64_t userUnitId);
  void Init(const LegionCell& before, const LegionCell& after, int64_t userUnitId);

 private:
  Engine::Ptr<UnitListIcon> _selectUnitIcon;
  Engine::Ptr<LegionUnitPlacementCellInfoView> _beforeCellInfo, _afterCellInfo;
  Engine::Ptr<Engine::Button> _btnConfirm;
  bool _isConfirmed = false;
};
