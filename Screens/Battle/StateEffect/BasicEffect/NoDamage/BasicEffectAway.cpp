// Out of reach, or out of sight: those who aimed at the unit choose anew.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Makes units let go of a hidden unit as attack or heal target, and provides the two effects that
// hide one. Away drops it for everyone, while stealth drops it only for the other team, so its own
// side keeps aiming at it. Both refuse a dead unit, and both clear the targets before they raise
// their counter on the holder.
void DropTargets(BattleSimulation& battle, BattleUnit& hidden, bool isOthersOnly) {
  for (auto* unit : battle.FieldBattleUnitList) {
    if (isOthersOnly && unit->Status.Team == hidden.Status.Team) continue;
    if (unit->TargetRaw == &hidden) unit->Target(nullptr);
    if (unit->HealTargetRaw == &hidden) unit->HealTarget(nullptr);
  }
}

class BasicEffectAwayMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    if (!self.Status.IsAlive()) return false;
    DropTargets(Battle(), self, false);
    Show(self, true);
    // A counter and not a flag, because such effects can overlap: when one of two ends, 1 is left
    // and the unit stays away.
    ++self.StateEffect.AwayCount;
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    --self.StateEffect.AwayCount;
    Show(self, false);
  }
  void Show(BattleUnit& self, bool isOn) {
    Battle().Show([&](BattleView& view) { view.OnCc(self, Settings->BefID(), isOn); });
  }
};
class BasicEffectAway : public BasicEffectSettings<BasicEffectAway, BasicEffectAwayMain> {
 public:
  static constexpr BasicEffectInfo INFO{60009, "離脱", Category::NO_DAMAGE, Style::DURATION};
};

class BasicEffectStealthMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    if (!self.Status.IsAlive()) return false;
    DropTargets(Battle(), self, true);
    ++self.StateEffect.StealthCount;
    return true;
  }
  // Targets dropped at the start are not given back.
  void OnEnd(BattleUnit&, BattleUnit& self) override { --self.StateEffect.StealthCount; }
};
class BasicEffectStealth : public BasicEffectSettings<BasicEffectStealth, BasicEffectStealthMain> {
 public:
  static constexpr BasicEffectInfo INFO{60010, "隠密", Category::NO_DAMAGE, Style::DURATION};
};

BASIC_EFFECT(BasicEffectAway)
BASIC_EFFECT(BasicEffectStealth)

}  // namespace
