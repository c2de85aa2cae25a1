// Which units an effect acts on, and the level at which it acts. Reading a unit's targets may choose them
// anew and draw; what draws, and in which order, is part of the battle's result.
#pragma once
#include "Screens/Battle/StateEffect/ChildStateEffectSettings.h"
#include "Screens/Battle/Unit/BattleUnitPosition.h"

class BattleUnitStatus;

namespace StateEffectUtil {
using Units = ChildStateEffectSettings::Units;

// The layer, its filters and orders; invalid targets (away or hidden) are dropped, the rest is cut to the
// count. The failover rule serves when nobody is found or, if asked, to fill up the count.
UnitList GetDynamicTargetList(const Units& units, const BattleTargetSettings& target,
                              const BattleTargetSettings* failover, int targetCount,
                              bool isTargetCountFailover, bool isIgnoreInvalidTarget);
UnitList GetTargetLayerList(const Units& units, const BattleLayerSettings& layer);
UnitList GetOrderTargetList(UnitList list, BattleUnit* fireUnit, StateEffectConst::TargetOrder order,
                            int targetCount);
// The units around the receiver, or around each of the targets.
UnitList GetDynamicAroundListByFormation(const Units& units,
                                         const ChildStateEffectSettings::AroundTargetOptions& o,
                                         bool isIgnoreInvalidTarget);
UnitList GetDynamicAroundListByTargetList(const Units& units, const UnitList& targets,
                                          const ChildStateEffectSettings::AroundTargetOptions& o,
                                          bool isIgnoreInvalidTarget);
bool InAround(const BattleUnit& center, const BattleUnit& unit, StateEffectConst::TargetAroundType aroundType,
              int range, int offset);
bool InAroundAsPlayerLayout(BattleUnitCell center, BattleUnitCell cell,
                            StateEffectConst::TargetAroundType aroundType, int range, int offset);
std::string PreviewAroundAsPlayerLayout(StateEffectConst::TargetAroundType aroundType, int range, int offset);
bool IsMatchAddnlTargetLayer(const BattleUnit& unit, StateEffectConst::AddnlTargetLayer layer);
BattleUnit* GetSingleTargetUnit(StateEffectConst::SingleTargetType type, const Units& units);

// -1: the effect is not available to the unit.
int GetLevel(const BattleUnitStatus& ownerUnitStatus, StateEffectConst::LevelType levelType,
             StateEffectConst::StateEffectGroup buildGroup);

int AliveCount(const UnitList& list);

constexpr double Clamp01(double t) { return t < 0 ? 0 : t > 1 ? 1 : t; }
constexpr double Lerp(double a, double b, double t) { return (b - a) * Clamp01(t) + a; }
constexpr double GetRangeRatio(double min, double max, double value) {
  if (min >= max) return 0;
  double over = value - min, width = max - min;
  return (over < 0 ? 0 : over > width ? width : over) / width;
}
}  // namespace StateEffectUtil
