// Buffs and debuffs of values that a unit has once: healing, SP, shields, speed, maximum HP and time scales.
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffectSync.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using BattleValue::CachedValueDouble;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;
using Status = BattleUnitStatus;

namespace {

// Adds an effect's amount to a unit's buff or debuff total when the effect starts and takes the
// same amount off when it ends, so overlapping effects share one total without knowing of each
// other. The Main classes do this work on the unit, while the settings classes hold the configured
// numbers and build the text. Debuff totals grow with positive amounts; a negative amount here
// means removal, not the opposite kind. Heal and SP debuffs can raise a block counter instead, and
// speed and maximum HP need further steps in a fixed order after the total changes.
void Change(CachedValueDouble& v, bool isDebuff, double value) {
  if (isDebuff)
    v.Debuff(v.Debuff() + value);
  else
    v.Buff(v.Buff() + value);
}

// --- One amount on one value

struct PlainValue {
  // A pointer to a member of the status, so one template can serve different values; it is joined
  // to a unit only when the effect runs.
  CachedValueDouble BattleUnitStatus::* value;
  // hasMarker decides whether the effect also raises a BUFF or DEBUFF stack on the unit while it
  // lasts.
  bool isDebuff = false, hasMarker = false;
};
template <class S>
class PlainValueMain final : public BaseBasicEffect {
  // Fixed from isDebuff at compile time, so the stack raised in OnStart is the same one that OnEnd
  // lowers.
  static constexpr ObjectType kMarker = S::kValue.isDebuff ? ObjectType::DEBUFF : ObjectType::BUFF;
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    // The amount is not stored in the effect: OnEnd reads it from Settings again, so Value must
    // stay the same while the effect runs or a remainder stays in the total.
    Change(self.Status.*S::kValue.value, S::kValue.isDebuff, static_cast<const S&>(*Settings).Value);
    if (S::kValue.hasMarker) self.StateEffect.UpStack(kMarker);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    // The negated amount goes to the same side as at the start. A debuff of 0.2 adds 0.2 to the
    // debuff total and later adds -0.2 there; the buff total is left alone.
    Change(self.Status.*S::kValue.value, S::kValue.isDebuff, -static_cast<const S&>(*Settings).Value);
    if (S::kValue.hasMarker) self.StateEffect.DownStack(kMarker);
  }
};
template <class Self>
class PlainValueSettings : public BasicEffectSettings<Self, PlainValueMain<Self>> {
 public:
  // Entered as a positive number for debuffs too, since isDebuff picks the side.
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override {
    // This kind is a plain ratio and not a time scale, so it leaves before the conversions to
    // durations below.
    if (Self::kInfo.ID == 40024) return Format("{0}({1:0.###%})", this->Name(), Value);
    // By how much a duration shortens or lengthens.
    if (Self::kValue.isDebuff)
      return Format("{0}(-{1:0.###}/-{2:0.###%})", this->Name(), Value,
                    Value > 0 && Value < 1 ? 1 / (1 - Value) - 1 : 0.0);
    // A buff of 0.25 gives 1 - 1 / 1.25 = 0.2, shown as 20%. The debuff branch above turns 0.2
    // into 1 / 0.8 - 1 = 0.25, shown as 25%. Its upper bound keeps a Value of 1 from dividing by
    // zero; amounts outside the guards show 0%. Kind 40018 differs from the other buffs only in
    // the sign before the percentage.
    return Format(Self::kInfo.ID == 40018 ? "{0}(+{1:0.###}/+{2:0.###%})" : "{0}(+{1:0.###}/-{2:0.###%})",
                  this->Name(), Value, Value > 0 ? 1 - 1 / (Value + 1) : 0.0);
  }
};
// The trailing arguments fill PlainValue in field order: value, isDebuff, hasMarker. Left out, the
// two flags are false. The templates above reach kInfo and kValue through the class itself, so
// both names must be kept.
#define PLAIN_VALUE(Class, Id, Name, Cate, ...)                                        \
  class Class : public PlainValueSettings<Class> {                                     \
   public:                                                                             \
    static constexpr BasicEffectInfo kInfo{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr PlainValue kValue{__VA_ARGS__};                                   \
  };                                                                                   \
  BASIC_EFFECT(Class)

// This kind and 40021 pass no flags, so they change their value without touching a stack; the
// other three set hasMarker.
PLAIN_VALUE(BasicEffectBuffShieldRatio, 40024, "シールドバフ", BUFF, &Status::TargetShieldRatio)
PLAIN_VALUE(BasicEffectBuffCCTimeScale, 40018, "行動阻害回復速度バフ", BUFF, &Status::CCTimeScale, false,
            true)
PLAIN_VALUE(BasicEffectDebuffCCTimeScale, 70018, "行動阻害回復速度デバフ", DEBUFF, &Status::CCTimeScale, true,
            true)
PLAIN_VALUE(BasicEffectBuffDebuffTimeScale, 40021, "デバフ回復速度バフ", BUFF, &Status::DebuffTimeScale)
PLAIN_VALUE(BasicEffectDebuffDebuffTimeScale, 70021, "デバフ回復速度デバフ", DEBUFF, &Status::DebuffTimeScale,
            true)

// --- Healing

CachedValueDouble* HealValue(BattleUnit& self, HealType type) {
  // Compares for equality, not bit by bit, so a type other than these two yields null. Callers
  // must test for that and then leave the unit unchanged.
  return type == HealType::HEAL          ? &self.Status.HealRatio
         : type == HealType::TARGET_HEAL ? &self.Status.TargetHealRatio
                                         : nullptr;
}

class BasicEffectBuffHealRatioMain final : public BaseBasicEffectSyncMain {
  void OnApply(BattleUnit&, BattleUnit& self, double value, bool) override;
  void OnCancel(BattleUnit&, BattleUnit& self) override;
  // Holds just the latest amount. A second OnApply without an OnCancel between them would
  // overwrite it and leave the first amount in the total.
  double _val = 0;
};
class BasicEffectBuffHealRatio
    : public BasicEffectSyncSettings<BasicEffectBuffHealRatio, BasicEffectBuffHealRatioMain> {
 public:
  static constexpr BasicEffectInfo kInfo{40015, "HP回復力バフ", Category::BUFF, Style::DURATION};
  HealType Type = HealType::HEAL;
  FIELDS_OF(BaseBasicEffectSync, Type)
  std::string Detail() const override { return Format("{0}(+{1:P}/{2})", Name(), Value, GetHealText(Type)); }
};
void BasicEffectBuffHealRatioMain::OnApply(BattleUnit&, BattleUnit& self, double value, bool) {
  // The amount is stored and added in one step. It comes in as an argument, so OnCancel relies on
  // the stored copy and not on the settings.
  if (auto* v = HealValue(self, static_cast<const BasicEffectBuffHealRatio&>(*Settings).Type))
    Change(*v, false, _val = value);
}
void BasicEffectBuffHealRatioMain::OnCancel(BattleUnit&, BattleUnit& self) {
  // Type leads to the same value as in OnApply; where that was null, nothing was added and nothing
  // is taken off here.
  if (auto* v = HealValue(self, static_cast<const BasicEffectBuffHealRatio&>(*Settings).Type))
    Change(*v, false, -_val);
}

// Start and end share Apply with opposite signs, so both take the same branch and undo each other
// exactly.
class BasicEffectDebuffHealRatioMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override { return Apply(self, 1); }
  void OnEnd(BattleUnit&, BattleUnit& self) override { Apply(self, -1); }
  bool Apply(BattleUnit& self, int sign);
};
class BasicEffectDebuffHealRatio
    : public BasicEffectSettings<BasicEffectDebuffHealRatio, BasicEffectDebuffHealRatioMain> {
 public:
  static constexpr BasicEffectInfo kInfo{70015, "HP回復力デバフ", Category::DEBUFF, Style::DURATION};
  HealType Type = HealType::HEAL;
  double Value = 0;
  bool IsNoHeal = false;  // blocks instead of lowering
  FIELDS_OF(BaseBasicSettings, Type, Value, IsNoHeal)
  std::string Detail() const override {
    return IsNoHeal ? Name() + "(回復不能/" + GetHealText(Type) + ")"
                    : Format("{0}(-{1:P}/{2})", Name(), Value, GetHealText(Type));
  }
  // The flag converts to an index: 0 for lowered healing, 1 for a block.
  int DefaultUISettingsIndex() const override { return IsNoHeal; }
};
bool BasicEffectDebuffHealRatioMain::Apply(BattleUnit& self, int sign) {
  auto& s = static_cast<const BasicEffectDebuffHealRatio&>(*Settings);
  auto* value = HealValue(self, s.Type);
  // The null test also guards the counters: without it, an unknown type would fall through to
  // NoTargetHealCount. Blocks are counted, not flagged, so when one of two overlapping blocks ends
  // the count is still 1. Value has no effect in this branch.
  if (value && s.IsNoHeal)
    (s.Type == HealType::HEAL ? self.StateEffect.NoHealCount : self.StateEffect.NoTargetHealCount) += sign;
  else if (value)
    Change(*value, true, sign * s.Value);
  // The start succeeds even for a type that has no value here; such an effect runs without
  // changing anything.
  return true;
}

// --- SP

struct SpValue {
  HealSpFlags flag;
  CachedValueDouble BattleUnitStatus::* value;
  int StateEffectManager::* block;
};
// Ties a flag to the ratio it scales and the counter that blocks it. Apply walks this table, so a
// flag without a row would be ignored.
constexpr SpValue kSpValues[] = {
    {HealSpFlags::HEAL_SP, &Status::HealSpRatio, &StateEffectManager::NoHealSpCount},
    {HealSpFlags::TARGET_HEAL_SP, &Status::TargetHealSpRatio, &StateEffectManager::NoTargetHealSpCount},
    {HealSpFlags::GRANT_SP, &Status::GrantSpRatio, &StateEffectManager::NoGrantSpCount},
    {HealSpFlags::ACTION_SP, &Status::ActionSpRatio, &StateEffectManager::NoActionSpCount}};

template <class S>
class HealSpRatioMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override { return Apply(self, 1); }
  void OnEnd(BattleUnit&, BattleUnit& self) override { Apply(self, -1); }
  bool Apply(BattleUnit& self, int sign) {
    auto& s = static_cast<const S&>(*Settings);
    for (auto& sp : kSpValues) {
      // Several flags may be set at once, and the full Value goes to each match: HEAL_SP with
      // ACTION_SP at 0.3 changes both ratios by 0.3, not by 0.15.
      if (!Has(s.Flags, sp.flag)) continue;
      // In both branches the member pointer is read from the row first and then applied to the
      // unit, as .* binds more loosely than the dot.
      if (s.IsNoHeal)
        self.StateEffect.*sp.block += sign;
      else
        Change(self.Status.*sp.value, S::kInfo.Cate == Category::DEBUFF, sign * s.Value);
    }
    return true;
  }
};
class BasicEffectBuffHealSPRatio
    : public BasicEffectSettings<BasicEffectBuffHealSPRatio, HealSpRatioMain<BasicEffectBuffHealSPRatio>> {
 public:
  static constexpr BasicEffectInfo kInfo{40016, "SP回復バフ", Category::BUFF, Style::DURATION};
  // A constant in place of a field: the shared main can read IsNoHeal for both kinds, and a buff
  // can't reach the blocking branch.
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
  static constexpr BasicEffectInfo kInfo{70016, "SP回復デバフ", Category::DEBUFF, Style::DURATION};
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

// --- Speed

class BasicEffectBuffSpeedMain final : public BaseBasicEffectSyncMain {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    // The lock is tested first, so a unit with locked speed never enters the base start. It is not
    // tested again in OnApply.
    return !self.StateEffect.IsLockSpeed() && BaseBasicEffectSyncMain::OnStart(fire, self);
  }
  void OnApply(BattleUnit&, BattleUnit& self, double value, bool) override {
    // The amount is narrowed to float before it is stored, so OnCancel subtracts the very number
    // that was added. Refresh has to follow the change to see the new total.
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
  static constexpr BasicEffectInfo kInfo{40003, "速度バフ", Category::BUFF, Style::DURATION};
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
  static constexpr BasicEffectInfo kInfo{70003, "行動速度デバフ", Category::DEBUFF, Style::DURATION};
  float Value = 0;
  FIELDS_OF(BaseBasicSettings, Value)
  std::string Detail() const override { return Format("{0}(-{1:0.###%})", Name(), Value); }
};
bool BasicEffectDebuffSpeedMain::OnStart(BattleUnit&, BattleUnit& self) {
  // Refuses before anything is changed, so a failed start leaves no debuff, refresh or stack to
  // undo.
  if (self.StateEffect.IsLockSpeed()) return false;
  self.Status.Speed.Debuff += static_cast<const BasicEffectDebuffSpeed&>(*Settings).Value;
  self.Speed.Refresh();
  self.StateEffect.UpStack(ObjectType::DEBUFF);
  return true;
}
void BasicEffectDebuffSpeedMain::OnEnd(BattleUnit&, BattleUnit& self) {
  // Mirrors OnStart step by step; a change added there needs its counterpart here, or it stays on
  // the unit after the effect.
  self.Status.Speed.Debuff -= static_cast<const BasicEffectDebuffSpeed&>(*Settings).Value;
  self.Speed.Refresh();
  self.StateEffect.DownStack(ObjectType::DEBUFF);
}

// --- Maximum HP: a buff raises HP with it; at its end, HP above the old maximum is cut off.

template <class S>
class MaxHPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    auto& s = static_cast<const S&>(*Settings);
    if (self.Status.IsImmortal) return false;
    // Kept for OnEnd, because the result can depend on both units and their values may have
    // changed by then, the maximum HP through this very effect.
    _value = CeilLong(GetDetailDamageValue(s.Type, s.Value, fire, self, *DamageStatus));
    // The maximum must change before HP is set, or the added HP would be cut off at the old
    // maximum. With 600 of 1000 HP and a buff of 200, the unit ends up at 800 of 1200.
    Change(self, _value);
    // A debuff adds 0, but still passes HP through the setter so that it is fitted to the lower
    // maximum.
    self.Status.Hp(self.Status.Hp() + (S::kInfo.Cate == Category::BUFF ? _value : 0));
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -_value);
    // Setting HP to itself looks idle but makes the setter apply the lowered maximum: 1100 HP
    // becomes 1000 when the maximum falls from 1200 to 1000, while 800 stays. The end of a debuff
    // raises the maximum, so no cut is needed.
    if (S::kInfo.Cate == Category::BUFF) self.Status.Hp(self.Status.Hp());
  }
  // Hides the free function of the same name inside this class and takes whole numbers; the sign
  // again tells adding from removing.
  void Change(BattleUnit& self, int64_t value) {
    auto& maxHp = self.Status.MaxHp;
    if (S::kInfo.Cate == Category::BUFF)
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
  static constexpr BasicEffectInfo kInfo{40006, "最大HPバフ", Category::BUFF, Style::DURATION};
};
class BasicEffectDebuffMaxHP : public MaxHPSettings<BasicEffectDebuffMaxHP> {
 public:
  static constexpr BasicEffectInfo kInfo{70006, "最大HPデバフ", Category::DEBUFF, Style::DURATION};
};

BASIC_EFFECT(BasicEffectBuffHealRatio)
BASIC_EFFECT(BasicEffectDebuffHealRatio)
BASIC_EFFECT(BasicEffectBuffHealSPRatio)
BASIC_EFFECT(BasicEffectDebuffHealSPRatio)
BASIC_EFFECT(BasicEffectBuffSpeed)
BASIC_EFFECT(BasicEffectDebuffSpeed)
BASIC_EFFECT(BasicEffectBuffMaxHP)
BASIC_EFFECT(BasicEffectDebuffMaxHP)

}  // namespace
