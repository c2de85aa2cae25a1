/*
 * Places a unit by its slot and measures how far apart two units' starting cells are. Init comes
 * first, since it stores the status that the layout and the distance read.
 */
#include "Screens/Battle/Unit/BattleUnitPosition.h"

#include <algorithm>
#include <cmath>

#include "Screens/Battle/Unit/BattleUnitStatus.h"

using namespace UnitConst::Position;

void BattleUnitPosition::Init(const BattleUnitStatus& status) {
  _status = &status;
  SetFirstLayout();
  FirstLayout = Layout;
  RivalFirstLayout = {-Layout.x, Layout.y};
}
void BattleUnitPosition::SetFirstLayout() {
  int slot = _status->SlotId;
  Layout = {};
  if (slot < 1 || slot > 5) return;
  // Slot 1 gives x = -2 in the rear row, slot 4 gives x = 1 in front.
  Layout = {slot - 3, slot % 2 ? REAR_ROW : FRONT_ROW};
  if (_status->Team == UnitConst::TeamType::ENEMY) Layout.x = -Layout.x;
}
void BattleUnitPosition::SetForward(int value) { Layout.y = std::clamp(value, MIN_FORWARD, MAX_FORWARD); }
void BattleUnitPosition::SetSide(int value) { Layout.x = std::clamp(value, LEFT_END, RIGHT_END); }

BattleUnitCell BattleUnitPosition::GlobalFirstLayout() const {
  constexpr int FROM_AXIS = 5;  // the teams stand on both sides of it
  BattleUnitCell cell{FirstLayout.x, FirstLayout.y + FROM_AXIS};
  // The half turn cancels the mirrored x of an enemy: slot 1 ends at x = -2 for either team.
  if (_status->Team == UnitConst::TeamType::ENEMY) cell = {-cell.x, -cell.y};
  return cell;
}
float BattleUnitPosition::GetFirstLayoutDistance(const BattleUnitPosition& target) const {
  BattleUnitCell a = GlobalFirstLayout(), b = target.GlobalFirstLayout();
  float dx = float(a.x - b.x), dy = float(a.y - b.y);
  return std::sqrt(dx * dx + dy * dy);
}
