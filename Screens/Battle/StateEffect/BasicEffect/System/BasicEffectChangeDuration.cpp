// Changes how long running effects last.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Applies one change, given by a type and a value, to running effects that can be selected in
// three ways: by tag on the unit, by state effect id on the unit, or as the state effect from
// which this effect's parent was invoked. The selections are independent and run one after the
// other, so a single start may use all three. It returns true even when none is set.
class BasicEffectChangeDurationMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectChangeDuration
    : public BasicEffectSettings<BasicEffectChangeDuration, BasicEffectChangeDurationMain> {
 public:
  static constexpr BasicEffectInfo INFO{110009, "持続時間変更", Category::SYSTEM, Style::ONE_SHOT};
  StateEffectConst::StateEffectID StateEffectID{};
  BasicEffectIconTag BasicEffectTag{};
  bool IsParentOfParentStateEffect = false;
  DeltaTimeValueType Type = DeltaTimeValueType::DIFF;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, StateEffectID, BasicEffectTag, IsParentOfParentStateEffect, Type, Value)
  std::string Detail() const override {
    switch (Type) {
      case DeltaTimeValueType::DIFF:
        // The text has whole seconds and a sign, while OnStart passes Value on unrounded.
        return Format("{0}({1:+0;-0;+0}秒)", Name(), Value);
      case DeltaTimeValueType::RATIO:
        return Format("{0}({1:P2}%)", Name(), Value);
      case DeltaTimeValueType::VALUE:
        return Format("{0}(変更後{1}秒)", Name(), Value);
      case DeltaTimeValueType::UNIT_STACK_RATIO:
        return Format("{0}(差分：ユニット固有能力スタック1の{1:P2})", Name(), Value);
      default:
        return Name();
    }
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    // The id has to move with the group so that OnStart looks for the effect of the shifted group;
    // the tag stays as it is.
    StateEffectMaster::GroupShift(StateEffectID, group);
  }
};
bool BasicEffectChangeDurationMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectChangeDuration>();
  // Zero means "not selected" for both the tag and the id.
  if (int(s.BasicEffectTag)) self.StateEffect.ChangeDuration(int(s.BasicEffectTag), s.Type, s.Value);
  if (int(s.StateEffectID)) self.StateEffect.ChangeDuration(SiblingID(s.StateEffectID), s.Type, s.Value);
  // An effect may have been invoked without a parent, so the pointer is tested along with the
  // flag.
  if (auto* parent = Parent->InvokeInfo.Parent; s.IsParentOfParentStateEffect && parent)
    parent->ChangeDuration(s.Type, s.Value);
  return true;
}

BASIC_EFFECT(BasicEffectChangeDuration)

}  // namespace
