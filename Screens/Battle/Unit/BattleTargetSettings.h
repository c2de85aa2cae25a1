// By which rule a unit chooses one of its targets: a layer of candidates, filters and orders.
#pragma once
#include <vector>

#include "Screens/Battle/StateEffect/ChildStateEffectSettings.h"

struct BattleTargetSettings {
  StateEffectConst::TargetLayer Layer{};
  std::vector<StateEffectConst::AddnlTargetLayer> AddnlLayerList;
  std::vector<StateEffectConst::StackLayer> AddnlStackLayerList;
  std::vector<ChildStateEffectSettings::DeltaStatusLayerOptions> AddnlDeltaStatusLayerOptionsList;
  StateEffectConst::TargetPriorityLayerOptions AddnlTargetPriorityLayerOptions;
  StateEffectConst::TargetOrder Order{}, SecondOrder{};
};
