// Makes a unit act faster or slower.
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffectSync.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;

namespace {

// Adds to or takes from the speed buff and debuff sums of a unit and refreshes its Speed after
// every change. The buff gets its amount through OnApply of the sync base, while the debuff reads
// Value straight from the settings at both ends. A speed lock is checked only at the start, so it
// turns new effects away but leaves running ones alone.
class BasicEffectBuffSpeedMain final : public BaseBasicEffectSyncMain {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    return !self.StateEffect.IsLockSpeed() && BaseBasicEffectSyncMain::OnStart(fire, self);
  }
  void OnApply(BattleUnit&, BattleUnit& self, double value, bool) override {
    // The amount is narrowed to float before it is stored and added, so OnCancel subtracts the
    // very same number. A second OnApply would overwrite _val, so a cancel has to come in between.
    self.Status.Speed.Buff += _val = float(value);
    self.Speed.Refresh();
  }
  void OnCancel(BattleUnit&, BattleUnit& self) override {
    self.Status.Speed.Buff -= _val;
    self.Speed.Refresh();
  }
  float _val = 0;
};
class BasicEffectBuffSpeed : public BasicEffectSyncSettings<BasicEffectBuffSpeed, BasicEffectBuffSpeedMain> {
 public:
  static constexpr BasicEffectInfo INFO{40003, "速度バフ", Category::BUFF, Style::DURATION};
  std::string Detail() const override {
    return Format("{0}(+{1:0.###%}/{2})", Name(), Value, GetValueControlModeText(ControlMode));
  }
};

class BasicEffectDebuffSpeedMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectDebuffSpeed
    : public BasicEffectSettings<BasicEffectDebuffSpeed, BasicEffectDebuffSpeedMain> {
 public:
  static constexpr BasicEffectInfo INFO{70003, "行動速度デバフ", Category::DEBUFF, Style::DURATION};
  float Value = 0;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}(-{1:0.###%})", Name(), Value); }
};
bool BasicEffectDebuffSpeedMain::OnStart(BattleUnit&, BattleUnit& self) {
  // Refusing comes before any change, so there is no amount and no marker to take back.
  if (self.StateEffect.IsLockSpeed()) return false;
  self.Status.Speed.Debuff += SettingsAs<BasicEffectDebuffSpeed>().Value;
  self.Speed.Refresh();
  self.StateEffect.UpStack(ObjectType::DEBUFF);
  return true;
}
void BasicEffectDebuffSpeedMain::OnEnd(BattleUnit&, BattleUnit& self) {
  self.Status.Speed.Debuff -= SettingsAs<BasicEffectDebuffSpeed>().Value;
  self.Speed.Refresh();
  self.StateEffect.DownStack(ObjectType::DEBUFF);
}

BASIC_EFFECT(BasicEffectBuffSpeed)
BASIC_EFFECT(BasicEffectDebuffSpeed)

}  // namespace
