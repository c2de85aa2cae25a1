// Targets widened to their neighbours in the formation.
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"
#include "Screens/Battle/Unit/BattleUnit.h"

namespace StateEffectUtil {
using namespace StateEffectConst;
namespace {

// What is left of a widened selection: the centres may go, and of the others some are drawn.
UnitList CutAround(UnitList result, const UnitList& centers, const Units& units, bool isIgnoreTarget,
                   int targetCount, bool isIgnoreTargetAsTargetCount) {
  auto isCenter = [&](BattleUnit* u) { return centers.Contains(u); };
  if (isIgnoreTarget) result.RemoveIf(isCenter);
  if (targetCount <= 0) return result;
  bool isCenterKept = isIgnoreTargetAsTargetCount && !isIgnoreTarget;
  if (isCenterKept) result.RemoveIf(isCenter);
  result = GetOrderTargetList(std::move(result), units.Fire, TargetOrder::RANDOM, targetCount);
  result.Cut(targetCount);
  if (isCenterKept)
    for (auto* u : centers) result.push_back(u);
  return result;
}

UnitList AroundCandidates(const Units& units, const ChildStateEffectSettings::AroundTargetOptions& o,
                          bool isIgnoreInvalidTarget) {
  BattleTargetSettings target{o.Target}, failover{o.Failover};
  return GetDynamicTargetList(units, target, &failover, 0, false, isIgnoreInvalidTarget);
}

}  // namespace

UnitList GetDynamicAroundListByFormation(const Units& units,
                                         const ChildStateEffectSettings::AroundTargetOptions& o,
                                         bool isIgnoreInvalidTarget) {
  if (!units.Self) return {};
  UnitList result = AroundCandidates(units, o, isIgnoreInvalidTarget);
  if (result.empty()) return result;
  result.RemoveIf([&](BattleUnit* u) { return !InAround(*units.Self, *u, o.AroundType, o.Range, o.Offset); });
  UnitList centers;
  centers.push_back(units.Self);
  return CutAround(std::move(result), centers, units, o.IsIgnoreTarget, o.TargetCount,
                   o.IsIgnoreTargetAsTargetCount);
}

UnitList GetDynamicAroundListByTargetList(const Units& units, const UnitList& targets,
                                          const ChildStateEffectSettings::AroundTargetOptions& o,
                                          bool isIgnoreInvalidTarget) {
  UnitList result = targets;
  for (auto* center : targets) {
    UnitList before = result;
    for (auto* u : AroundCandidates({units.Owner, units.Fire, center}, o, isIgnoreInvalidTarget))
      if (u != center && !before.Contains(u) && InAround(*center, *u, o.AroundType, o.Range, o.Offset))
        result.push_back(u);
  }
  if (result.empty()) return result;
  return CutAround(std::move(result), targets, units, o.IsIgnoreTarget, o.TargetCount,
                   o.IsIgnoreTargetAsTargetCount);
}

bool InAround(const BattleUnit& center, const BattleUnit& unit, TargetAroundType aroundType, int range,
              int offset) {
  if (aroundType == TargetAroundType::ALL) return true;
  auto c = center.Position.GlobalFirstLayout(), u = unit.Position.GlobalFirstLayout();
  auto team = center.Status.Team;
  if (team == UnitConst::TeamType::ENEMY)  // the teams face each other
    c.y = -c.y, u.y = -u.y;
  else if (team != UnitConst::TeamType::PLAYER)
    return false;
  return InAroundAsPlayerLayout(c, u, aroundType, range, offset);
}

bool InAroundAsPlayerLayout(BattleUnitCell center, BattleUnitCell cell, TargetAroundType aroundType,
                            int range, int offset) {
  int d = cell.x - center.x - offset;
  bool isBoth = std::abs(d) <= range, isUp = -range <= d && d <= 0, isDown = 0 <= d && d <= range;
  using enum TargetAroundType;
  switch (aroundType) {
    case ALL:
      return true;
    case FORMATION_BOTH:
      return isBoth;
    case FORMATION_UP:
      return isUp;
    case FORMATION_DOWN:
      return isDown;
    case FORMATION_FRONT:
      return cell.y < center.y && isBoth;
    case FORMATION_BACK:
      return cell.y > center.y && isBoth;
    case FORMATION_SAME_ROW_BOTH:
      return cell.y == center.y && isBoth;
    case FORMATION_SAME_ROW_UP:
      return cell.y == center.y && isUp;
    case FORMATION_SAME_ROW_DOWN:
      return cell.y == center.y && isDown;
    default:
      return false;
  }
}

std::string PreviewAroundAsPlayerLayout(TargetAroundType aroundType, int range, int offset) {
  std::string text;
  for (int x = 1; x <= 5; ++x) {
    text += x == 3 ? "　前　" : "　◆　";
    for (int y = -2; y <= 2; ++y)
      text += x == 3 && y == 0                                                    ? "★"
              : InAroundAsPlayerLayout({3, 0}, {x, y}, aroundType, range, offset) ? "●"
                                                                                  : "○";
    text += x == 3 ? "　後\n" : "　◆\n";
  }
  return text;
}

}  // namespace StateEffectUtil
