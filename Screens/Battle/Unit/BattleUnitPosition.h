// A unit's cell on its team's half of the stage: x from left to right (-2 to 2), y the row (0 in front).
#pragma once
#include "Scripts/Const/UnitConst.h"

class BattleUnitStatus;

struct BattleUnitCell {
  int x = 0, y = 0;
  bool operator==(const BattleUnitCell&) const = default;
};

class BattleUnitPosition {
 public:
  void Init(const BattleUnitStatus& status);
  void SetFirstLayout();
  void SetForward(int value);
  void SetSide(int value);
  BattleUnitCell GlobalFirstLayout() const;  // in coordinates of both teams, which face each other
  float GetFirstLayoutDistance(const BattleUnitPosition& target) const;

  BattleUnitCell FirstLayout, Layout, RivalFirstLayout;  // the last one: of the unit directly opposite

 private:
  const BattleUnitStatus* _status = nullptr;
};
