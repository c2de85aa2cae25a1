// A venue with what it yields, and how much more with an idol stationed on it.
#pragma once
#include "Engine/Engine.h"

class LegionCell;
class LegionTileIcon;

class LegionUnitPlacementCellInfoView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const LegionCell& cell);
  void SetHasResident(bool hasResident);

 private:
  Engine::Ptr<LegionTileIcon> _tileIcon;
  Engine::Ptr<Engine::Label> _txtName, _txtLevel, _txtEnergyAmount, _txtEnergyUp;
  Engine::Ptr<Engine::Image> _imgRank;
};
