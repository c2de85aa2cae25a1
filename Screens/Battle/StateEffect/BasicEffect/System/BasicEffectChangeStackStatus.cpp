// Sets or changes one of the owner's own counters.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Changes one counter in the unit's UnitStack and reports the old and new values to the listeners
// for stack changes. It works only when the unit it lands on is the effect's owner; otherwise it
// returns false and touches nothing. The order is fixed: set the maximum, read the old value,
// change the counter, read it back, then notify.
class BasicEffectChangeStackStatusMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectChangeStackStatus
    : public BasicEffectSettings<BasicEffectChangeStackStatus, BasicEffectChangeStackStatusMain> {
 public:
  static constexpr BasicEffectInfo INFO{110017, "スタックステータス変更", Category::SYSTEM, Style::ONE_SHOT};
  UnitStackStatus::StackType StackType = UnitStackStatus::StackType::UNIT_STACK;
  StackStatusDeltaType DeltaType{};
  double Value = 0;
  // MaxValue is used only when this is set.
  bool IsMaxControl = false;
  int16_t MaxValue = 0;
  FIELDS_OF(BaseBasicSettings, StackType, DeltaType, Value, IsMaxControl, MaxValue)
  std::string Detail() const override {
    return Name() + "（" + UnitStackStatus::GetStackTypeText(StackType) + ":" +
           GetStackStatusDeltaTypeText(DeltaType, Value) +
           (IsMaxControl ? Format(",最大値設定({0})", MaxValue) : std::string()) + "）";
  }
};
bool BasicEffectChangeStackStatusMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectChangeStackStatus>();
  if (&self != &OwnerUnit()) return false;  // only the owner's own stacks
  auto& stack = self.Status.UnitStack;
  // The maximum comes before the first read, so if setting it alters the counter, prev already
  // includes that and the listeners are not told of it.
  if (s.IsMaxControl) stack.SetMax(s.StackType, s.MaxValue);
  int prev = stack.Get(s.StackType);
  switch (s.DeltaType) {
    case StackStatusDeltaType::VALUE:
      // A fixed value loses its fraction, so 2.7 sets 2.
      stack.Set(s.StackType, Truncate<int>(s.Value));
      break;
    case StackStatusDeltaType::DELTA_VALUE:
      stack.Delta(s.StackType, Truncate<int>(s.Value));
      break;
    case StackStatusDeltaType::INHERIT_INCREASE_SP_RATIO:
      // Amounts derived from SP are rounded up instead: 0.5 of 5 SP is 2.5 and adds 3.
      stack.Delta(s.StackType, CeilInt(s.Value * double(DamageStatus->UnderIncreaseSp)));
      break;
    case StackStatusDeltaType::INHERIT_LOST_SP_RATIO:
      stack.Delta(s.StackType, CeilInt(s.Value * double(DamageStatus->UnderLostSp)));
      break;
    default:
      // Without a matching type the counter stays, but a new maximum set above remains in force.
      break;
  }
  // Reading back gives the listeners what the counter really holds, whatever bounds Set or Delta
  // apply. If the value is the same as before, they are not called.
  int after = stack.Get(s.StackType);
  if (after != prev)
    for (auto* hook : Snapshot<DotEventListener>(self.StateEffect.DotEventHook.OnChangeStackStatusList))
      hook->OnChangeStackStatus(fire, self, prev, after, s.StackType);
  return true;
}

BASIC_EFFECT(BasicEffectChangeStackStatus)

}  // namespace
