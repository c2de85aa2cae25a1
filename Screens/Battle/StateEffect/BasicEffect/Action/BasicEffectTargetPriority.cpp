// Changes how much attention a unit draws.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// OnStart alone does the work. The new priority is written straight into the status and there is
// no OnEnd, so this effect never takes the change back.
class BasicEffectTargetPriorityMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectTargetPriority
    : public BasicEffectSettings<BasicEffectTargetPriority, BasicEffectTargetPriorityMain> {
 public:
  static constexpr BasicEffectInfo INFO{120003, "注目度変更", Category::ACTION, Style::ONE_SHOT};
  PositionValueType Type = PositionValueType::DIFF;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value)
  std::string Detail() const override { return Format("{0}:{1}", Name(), Value); }
};
bool BasicEffectTargetPriorityMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectTargetPriority>();
  // A locked priority refuses the effect before anything is written, and Invoke then adds no icon,
  // flash or record.
  if (self.StateEffect.IsLockTargetPriority()) return false;
  auto& status = self.Status;
  switch (s.Type) {
    case PositionValueType::DIFF:
      status.TargetPriority(status.TargetPriority() + s.Value);
      break;
    case PositionValueType::ABSOLUTE:
      status.TargetPriority(s.Value);
      break;
    // Only the other allies are compared, so the unit does not build on its own value. With allies
    // at 3 and 7 and Value 2 it gets 9; with no other ally top stays 0 and it gets 2.
    case PositionValueType::ALLY_WITHOUT_SELF_TOP_DIFF: {
      double top = 0;
      for (auto* unit : self.AllyBattleUnitList())
        if (unit != &self) top = std::max(top, unit->Status.TargetPriority());
      status.TargetPriority(top + s.Value);
      break;
    }
    default:
      break;
  }
  return true;
}

BASIC_EFFECT(BasicEffectTargetPriority)

}  // namespace
