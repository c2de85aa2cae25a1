// Raises, lowers or blocks the healing that a unit gives or gets.
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffectSync.h"
#include "Screens/Battle/StateEffect/BasicEffect/Buff/BuffAmounts.h"

using namespace StateEffectConst;
using BattleValue::CachedValueDouble;
using Engine::Format;

namespace {

CachedValueDouble* HealValue(BattleUnit& self, HealType type) {
  return type == HealType::HEAL          ? &self.Status.HealRatio
         : type == HealType::TARGET_HEAL ? &self.Status.TargetHealRatio
                                         : nullptr;
}

class BasicEffectBuffHealRatioMain final : public BaseBasicEffectSyncMain {
  void OnApply(BattleUnit&, BattleUnit& self, double value, bool) override;
  void OnCancel(BattleUnit&, BattleUnit& self) override;
  double _val = 0;
};
class BasicEffectBuffHealRatio
    : public BasicEffectSyncSettings<BasicEffectBuffHealRatio, BasicEffectBuffHealRatioMain> {
 public:
  static constexpr BasicEffectInfo INFO{40015, "HP回復力バフ", Category::BUFF, Style::DURATION};
  HealType Type = HealType::HEAL;
  FIELDS_OF(BaseBasicEffectSync, Type)
  std::string Detail() const override { return Format("{0}(+{1:P}/{2})", Name(), Value, GetHealText(Type)); }
};
void BasicEffectBuffHealRatioMain::OnApply(BattleUnit&, BattleUnit& self, double value, bool) {
  if (auto* v = HealValue(self, SettingsAs<BasicEffectBuffHealRatio>().Type)) Delta(*v, false, _val = value);
}
void BasicEffectBuffHealRatioMain::OnCancel(BattleUnit&, BattleUnit& self) {
  if (auto* v = HealValue(self, SettingsAs<BasicEffectBuffHealRatio>().Type)) Delta(*v, false, -_val);
}

class BasicEffectDebuffHealRatioMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override { return Apply(self, 1); }
  void OnEnd(BattleUnit&, BattleUnit& self) override { Apply(self, -1); }
  bool Apply(BattleUnit& self, int sign);
};
class BasicEffectDebuffHealRatio
    : public BasicEffectSettings<BasicEffectDebuffHealRatio, BasicEffectDebuffHealRatioMain> {
 public:
  static constexpr BasicEffectInfo INFO{70015, "HP回復力デバフ", Category::DEBUFF, Style::DURATION};
  HealType Type = HealType::HEAL;
  double Value = 0;
  bool IsNoHeal = false;  // blocks instead of lowering
  FIELDS_OF(BaseBasicSettings, Type, Value, IsNoHeal)
  std::string Detail() const override {
    return IsNoHeal ? Name() + "(回復不能/" + GetHealText(Type) + ")"
                    : Format("{0}(-{1:P}/{2})", Name(), Value, GetHealText(Type));
  }
  int DefaultUISettingsIndex() const override { return IsNoHeal; }
};
bool BasicEffectDebuffHealRatioMain::Apply(BattleUnit& self, int sign) {
  auto& s = SettingsAs<BasicEffectDebuffHealRatio>();
  auto* value = HealValue(self, s.Type);
  if (value && s.IsNoHeal)
    (s.Type == HealType::HEAL ? self.StateEffect.NoHealCount : self.StateEffect.NoTargetHealCount) += sign;
  else if (value)
    Delta(*value, true, sign * s.Value);
  return true;
}

BASIC_EFFECT(BasicEffectBuffHealRatio)
BASIC_EFFECT(BasicEffectDebuffHealRatio)

}  // namespace
