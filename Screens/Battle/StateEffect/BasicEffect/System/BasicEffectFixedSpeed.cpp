// Holds a unit at one speed, whatever its buffs.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;

namespace {

// Adds a fixed speed at the start and removes the same value at the end, refreshing the unit's
// speed after each step.
class BasicEffectFixedSpeedMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectFixedSpeed : public BasicEffectSettings<BasicEffectFixedSpeed, BasicEffectFixedSpeedMain> {
 public:
  static constexpr BasicEffectInfo INFO{110006, "速度固定", Category::SYSTEM, Style::DURATION};
  float Value = 1;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}{1:0.###}", Name(), Value); }
};
bool BasicEffectFixedSpeedMain::OnStart(BattleUnit&, BattleUnit& self) {
  float value = SettingsAs<BasicEffectFixedSpeed>().Value;
  // Zero or less fixes nothing, but the effect still starts and runs its duration.
  if (value <= 0) return true;
  self.Speed.AddFixedSpeed(value);
  self.Speed.Refresh();
  return true;
}
void BasicEffectFixedSpeedMain::OnEnd(BattleUnit&, BattleUnit& self) {
  float value = SettingsAs<BasicEffectFixedSpeed>().Value;
  // Must mirror the test in OnStart, so that only a value that was added gets removed.
  if (value <= 0) return;
  // The entry is removed by its value, which therefore has to be the one that OnStart added.
  self.Speed.RemoveFixedSpeed(value);
  self.Speed.Refresh();
}

BASIC_EFFECT(BasicEffectFixedSpeed)

}  // namespace
