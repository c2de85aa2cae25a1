// How units are chosen: a layer (a slice of a team, or one related unit), filters that narrow it, and orders.
#pragma once
#include "Engine/Core/Fields.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"

class UnitList;

namespace StateEffectConst {

struct StackLayer {  // units by the stacks that they carry of a state effect
  StateEffectID StateEffectID{};
  ValueConditionType Condition{};
  int Value = 0;
  FIELDS(StateEffectID, Condition, Value)
  void OnGroupShift(int group);
};

struct TargetPriorityLayerOptions {  // units by the attention they draw
  bool Enabled = false;
  TargetPriorityLayerMethodType Type = TargetPriorityLayerMethodType::VALUE;
  ValueConditionType Condition{};
  double Value = 0;
  FIELDS(Enabled, Type, Condition, Value)
};

struct DeltaStatusLayerOptions {  // units by a figure, plain or compared with that of a related unit
  bool Enabled = false;
  DeltaStatusLayerType Type = DeltaStatusLayerType::HP_RATIO;
  DeltaStatusLayerMethodType Method = DeltaStatusLayerMethodType::VALUE;
  ValueConditionType Condition{};
  double Value = 0;
  FIELDS(Enabled, Type, Method, Condition, Value)
  void Apply(UnitList& targetList, BattleUnit* ownerUnit, BattleUnit* fireUnit, BattleUnit* selfUnit) const;
};

}  // namespace StateEffectConst

struct BattleLayerSettings {
  StateEffectConst::TargetLayer Layer{};
  std::vector<StateEffectConst::AddnlTargetLayer> AddnlLayerList;
  std::vector<StateEffectConst::StackLayer> AddnlStackLayerList;
  std::vector<StateEffectConst::DeltaStatusLayerOptions> AddnlDeltaStatusLayerOptionsList;
  StateEffectConst::TargetPriorityLayerOptions AddnlTargetPriorityLayerOptions;
  FIELDS(Layer, AddnlLayerList, AddnlStackLayerList, AddnlDeltaStatusLayerOptionsList,
         AddnlTargetPriorityLayerOptions)
  void OnGroupShift(int group);
};

struct BattleTargetSettings : BattleLayerSettings {
  StateEffectConst::TargetOrder Order{}, SecondOrder{};
  FIELDS_OF(BattleLayerSettings, Order, SecondOrder)
};
