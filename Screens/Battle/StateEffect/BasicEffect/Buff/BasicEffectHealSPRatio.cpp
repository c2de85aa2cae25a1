// Raises, lowers or blocks the ways in which a unit gives or gains SP.
#include "Screens/Battle/StateEffect/BasicEffect/Buff/BuffAmounts.h"

using namespace StateEffectConst;
using BattleValue::CachedValueDouble;
using Engine::Format;
using Status = BattleUnitStatus;

namespace {

struct SpValue {
  HealSpFlags flag;
  CachedValueDouble BattleUnitStatus::* value;
  int StateEffectManager::* block;
};
constexpr SpValue SP_VALUES[] = {
    {HealSpFlags::HEAL_SP, &Status::HealSpRatio, &StateEffectManager::NoHealSpCount},
    {HealSpFlags::TARGET_HEAL_SP, &Status::TargetHealSpRatio, &StateEffectManager::NoTargetHealSpCount},
    {HealSpFlags::GRANT_SP, &Status::GrantSpRatio, &StateEffectManager::NoGrantSpCount},
    {HealSpFlags::ACTION_SP, &Status::ActionSpRatio, &StateEffectManager::NoActionSpCount}};

template <class S>
class HealSpRatioMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override { return Apply(self, 1); }
  void OnEnd(BattleUnit&, BattleUnit& self) override { Apply(self, -1); }
  bool Apply(BattleUnit& self, int sign) {
    auto& s = SettingsAs<S>();
    for (auto& sp : SP_VALUES) {
      if (!Has(s.Flags, sp.flag)) continue;
      if (s.IsNoHeal)
        self.StateEffect.*sp.block += sign;
      else
        Delta(self.Status.*sp.value, S::INFO.Cate == Category::DEBUFF, sign * s.Value);
    }
    return true;
  }
};
class BasicEffectBuffHealSPRatio
    : public BasicEffectSettings<BasicEffectBuffHealSPRatio, HealSpRatioMain<BasicEffectBuffHealSPRatio>> {
 public:
  static constexpr BasicEffectInfo INFO{40016, "SP回復バフ", Category::BUFF, Style::DURATION};
  static constexpr bool IsNoHeal = false;
  HealSpFlags Flags = HealSpFlags::GRANT_SP;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Flags, Value)
  std::string Detail() const override {
    return Format("{0}(+{1:P}/{2})", Name(), Value, GetHealSpText(Flags));
  }
};
class BasicEffectDebuffHealSPRatio
    : public BasicEffectSettings<BasicEffectDebuffHealSPRatio,
                                 HealSpRatioMain<BasicEffectDebuffHealSPRatio>> {
 public:
  static constexpr BasicEffectInfo INFO{70016, "SP回復デバフ", Category::DEBUFF, Style::DURATION};
  HealSpFlags Flags = HealSpFlags::GRANT_SP;
  double Value = 0;
  bool IsNoHeal = false;
  FIELDS_OF(BaseBasicSettings, Flags, Value, IsNoHeal)
  std::string Detail() const override {
    return IsNoHeal ? Name() + "(回復不能/" + GetHealSpText(Flags) + ")"
                    : Format("{0}(-{1:0.###%}/{2})", Name(), Value, GetHealSpText(Flags));
  }
  int DefaultUISettingsIndex() const override { return IsNoHeal; }
};

BASIC_EFFECT(BasicEffectBuffHealSPRatio)
BASIC_EFFECT(BasicEffectDebuffHealSPRatio)

}  // namespace
