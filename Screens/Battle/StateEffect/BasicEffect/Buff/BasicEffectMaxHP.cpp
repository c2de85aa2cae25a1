// Maximum HP: a buff raises HP with it; at its end, HP above the old maximum is cut off.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Moves a unit's maximum HP for as long as the effect runs. OnStart works out a whole amount once
// and keeps it in _value, and OnEnd takes off that same amount, even if the base has changed
// meanwhile. Units flagged as immortal refuse the effect before anything is changed.
template <class S>
class MaxHPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    auto& s = SettingsAs<S>();
    if (self.Status.IsImmortal) return false;
    _value = CeilLong(GetDetailDamageValue(s.Type, s.Value, fire, self, *DamageStatus));
    // The maximum must rise first, since the HP setter cuts at the maximum: 1000 of 1000 HP with
    // 200 added becomes 1200 of 1200, where the other order would leave 1000 HP.
    Change(self, _value);
    self.Status.Hp(self.Status.Hp() + (S::INFO.Cate == Category::BUFF ? _value : 0));
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -_value);
    // Writing HP back onto itself makes the setter cut it: 1200 falls to 1000, while 700 stays.
    if (S::INFO.Cate == Category::BUFF) self.Status.Hp(self.Status.Hp());
  }
  void Change(BattleUnit& self, int64_t value) {
    auto& maxHp = self.Status.MaxHp;
    if (S::INFO.Cate == Category::BUFF)
      maxHp.Buff(maxHp.Buff() + value);
    else
      maxHp.Debuff(maxHp.Debuff() + value);
  }
  int64_t _value = 0;
};
template <class Self>
class MaxHPSettings : public BasicEffectSettings<Self, MaxHPMain<Self>> {
 public:
  DamageValueType Type = DamageValueType::TOTAL_RATIO;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Type, Value)
  std::string Detail() const override { return MakeDetailDamageValue(this->Name(), Type, Value, "", true); }
};
class BasicEffectBuffMaxHP : public MaxHPSettings<BasicEffectBuffMaxHP> {
 public:
  static constexpr BasicEffectInfo INFO{40006, "最大HPバフ", Category::BUFF, Style::DURATION};
};
class BasicEffectDebuffMaxHP : public MaxHPSettings<BasicEffectDebuffMaxHP> {
 public:
  static constexpr BasicEffectInfo INFO{70006, "最大HPデバフ", Category::DEBUFF, Style::DURATION};
};

BASIC_EFFECT(BasicEffectBuffMaxHP)
BASIC_EFFECT(BasicEffectDebuffMaxHP)

}  // namespace
