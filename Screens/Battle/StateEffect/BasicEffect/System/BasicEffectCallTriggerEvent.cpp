// Raises an event on the effect's owner.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Picks one unit by a setting and passes it, with the configured event, to the state effects of
// the effect's owner. The event is raised on the owner in every case; the setting decides only
// which unit goes along with it. A dead owner or a missing target ends the start with false before
// anything is raised.
class BasicEffectCallTriggerEventMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
};
class BasicEffectCallTriggerEvent
    : public BasicEffectSettings<BasicEffectCallTriggerEvent, BasicEffectCallTriggerEventMain> {
 public:
  static constexpr BasicEffectInfo INFO{110016, "トリガー呼び出し", Category::SYSTEM, Style::ONE_SHOT};
  StateEffectConst::CallableTriggerEvent CallableTriggerEvent{};
  CallTriggerEventTargetType InheritTarget = CallTriggerEventTargetType::SELF_UNIT;
  FIELDS_OF(BaseBasicSettings, CallableTriggerEvent, InheritTarget)
  std::string Detail() const override {
    return Name() + "(" + GetCallableTriggerEventText(CallableTriggerEvent) + ")";
  }
};
bool BasicEffectCallTriggerEventMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectCallTriggerEvent>();
  auto& owner = OwnerUnit();
  if (owner.Status.IsDead()) return false;
  auto choose = [&]() -> BattleUnit* {
    switch (s.InheritTarget) {
      case CallTriggerEventTargetType::FIRE_UNIT:
        return &fire;
      case CallTriggerEventTargetType::OWNER_UNIT:
        return &owner;
      case CallTriggerEventTargetType::ATTACK_TARGET_OF_SELF_UNIT:
        return self.Target();
      case CallTriggerEventTargetType::ATTACK_TARGET_OF_FIRE_UNIT:
        return fire.Target();
      case CallTriggerEventTargetType::ATTACK_TARGET_OF_OWNER_UNIT:
        return owner.Target();
      // SELF_UNIT has no case of its own and is handled here.
      default:
        return &self;
    }
  };
  auto* unit = choose();
  // Only the three attack target choices can give null; the others are addresses of existing
  // units.
  if (!unit) return false;
  // An event of zero raises nothing, yet the start still returns true.
  if (int(s.CallableTriggerEvent)) {
    // This lives on the stack and is passed by pointer, so it is valid only during the OnEvent
    // call.
    InvokeInfo info(*this, false, false);
    owner.StateEffect.OnEvent(TriggerEvent(int(s.CallableTriggerEvent)), &info, unit, SubStatus());
  }
  return true;
}

BASIC_EFFECT(BasicEffectCallTriggerEvent)

}  // namespace
