// Buffs and debuffs of a unit's attack, defense and ratio stats.
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffectSync.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;
using BattleValue::BuffDouble;
using BattleValue::BuffLong;
using Engine::Format;

namespace {

// Applies buffs and debuffs to attack, defense, hit, evade, drain and critical stats. Each effect
// pairs a settings class, which says what stat and side it serves, with a main class that changes
// the unit's status. An amount is worked out when the effect is applied, often from the base stat
// of one of the units, and kept in _val; the end adds its negative through the same path. The
// attack and evade buffs and both critical effects run on the sync base and work through OnApply
// and OnCancel; the others use OnStart and OnEnd.
template <class Stat, class T>
void Delta(Stat& stat, bool isDebuff, T value, BuffAttachType attach) {
  if (isDebuff)
    stat.DebuffDelta(value, attach);
  else
    stat.BuffDelta(value, attach);
}

// --- Attack and defense: a ratio on top of the stat, or the stat itself by an amount that may be read off a
// base.

struct AttackDefenseKind {
  // Fixed per effect class at compile time, so that one pair of methods serves attack and defense,
  // buff and debuff.
  bool isDefense, isDebuff;
  bool isFixedValueUp = false;  // a fixed amount is rounded up instead of cut

  // Goes on the ratio members, while Flat goes on the stats themselves. A type that has both kinds
  // changes the physical and the magic member by the full value, not by half each.
  void Ratio(BattleUnitStatus& s, BuffAttackType type, BuffAttachType attach, double value) const {
    if (Has(type, BuffAttackType::PHYSICS))
      Delta(isDefense ? s.DefPhsRatio : s.AtkPhsRatio, isDebuff, value, attach);
    if (Has(type, BuffAttackType::MAGIC))
      Delta(isDefense ? s.DefMagRatio : s.AtkMagRatio, isDebuff, value, attach);
  }
  void Flat(BattleUnitStatus& s, BuffAttackType type, BuffAttachType attach, int64_t value) const {
    if (Has(type, BuffAttackType::PHYSICS)) Delta(isDefense ? s.DefPhs : s.AtkPhs, isDebuff, value, attach);
    if (Has(type, BuffAttackType::MAGIC)) Delta(isDefense ? s.DefMag : s.AtkMag, isDebuff, value, attach);
  }

  // The amount applied, to be handed to Undo.
  template <class S>
  double Apply(const S& s, double value, BattleUnit& fire, BattleUnit& self,
               const BattleDamageStatus& damage) const {
    // Follows isDefense, so the same setting reads attack for an attack effect and defense for a
    // defense effect.
    auto org = [&](BattleUnit& u) { return double(isDefense ? u.Status.DefOrg() : u.Status.AtkOrg()); };
    double base = 0;
    switch (s.Type) {
      case DeltaValueType::DELTA_RATIO:
        Ratio(self.Status, s.AttackType, s.BuffAttachType, value);
        return value;
      case DeltaValueType::DELTA_VALUE:
        // Rounding comes before the return, so that Undo receives the rounded number: 12.3 becomes
        // 13 here, and 13 comes off later.
        if (isFixedValueUp) value = double(CeilLong(value));
        // The value is returned with its fraction, which still balances: 12.7 puts on 12, and Undo
        // cuts -12.7 to -12.
        Flat(self.Status, s.AttackType, s.BuffAttachType, Truncate<int64_t>(value));
        return value;
      case DeltaValueType::DELTA_VALUE_BY_SELF_UNIT:
        base = org(self);
        break;
      case DeltaValueType::DELTA_VALUE_BY_FIRE_UNIT:
        base = org(fire);
        break;
      case DeltaValueType::DELTA_VALUE_BY_PREV_SELF_UNIT:
        // No previous unit means an amount of 0; the effect itself still starts, and Undo then
        // adds nothing.
        if (!damage.LastSelfUnit) return 0;
        base = org(*damage.LastSelfUnit);
        break;
      case DeltaValueType::DELTA_VALUE_BY_INHERIT_DAMAGE:
        // The inherited damage, like the consumed HP in the next case, comes from the damage
        // status passed in, not from a unit's stats.
        base = double(damage.UnderDmg);
        break;
      case DeltaValueType::DELTA_VALUE_BY_INHERIT_CONSUME_HP:
        base = double(damage.UnderConsumeHp);
        break;
      case DeltaValueType::DELTA_VALUE_BY_ATTACK_OF_SELF_UNIT:
        // Attack whatever isDefense says, so a defense effect can grow with attack; the next case
        // does the same with defense.
        base = double(self.Status.AtkOrg());
        break;
      case DeltaValueType::DELTA_VALUE_BY_DEFENSE_OF_SELF_UNIT:
        base = double(self.Status.DefOrg());
        break;
      default:
        return 0;
    }
    // Rounded up: 0.15 of a base of 1003 is 150.45 and becomes 151. Returning the rounded amount
    // lets Undo take off exactly that.
    int64_t amount = CeilLong(value * base);
    Flat(self.Status, s.AttackType, s.BuffAttachType, amount);
    return double(amount);
  }
  template <class S>
  void Undo(const S& s, double val, BattleUnit& self) const {
    // Only DELTA_RATIO went on the ratio members; every other type was a flat amount or 0, and
    // both come off through Flat. The settings must be the ones given to Apply.
    if (s.Type == DeltaValueType::DELTA_RATIO)
      Ratio(self.Status, s.AttackType, s.BuffAttachType, -val);
    else
      Flat(self.Status, s.AttackType, s.BuffAttachType, Truncate<int64_t>(-val));
  }
};

template <class S>
class AttackDefenseMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    auto& s = static_cast<const S&>(*Settings);
    _val = S::kKind.Apply(s, s.Value, fire, self, *DamageStatus);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    S::kKind.Undo(static_cast<const S&>(*Settings), _val, self);
  }
  // The result of Apply. Working it out again at the end could give another number if a base or
  // the damage status had changed.
  double _val = 0;
};

template <class Self>
class AttackDefenseSettings : public BasicEffectSettings<Self, AttackDefenseMain<Self>> {
 public:
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  BuffAttackType AttackType = BuffAttackType::BOTH;
  DeltaValueType Type = DeltaValueType::DELTA_RATIO;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, BuffAttachType, AttackType, Type, Value)
  std::string Detail() const override {
    // Only a fixed value is shown as a plain number; the other types hold a share and are shown as
    // a percentage.
    return Format(
        Type == DeltaValueType::DELTA_VALUE ? "{0}({1}{2:0.###}/{3}/{4})" : "{0}({1}{2:0.###%}/{3}/{4})",
        this->Name(), Self::kKind.isDebuff ? "-" : "+", Value, GetBuffAttackText(AttackType),
        GetDeltaValueText(Type));
  }
};

class BasicEffectBuffDefense : public AttackDefenseSettings<BasicEffectBuffDefense> {
 public:
  static constexpr BasicEffectInfo kInfo{40002, "防御力バフ", Category::BUFF, Style::DURATION};
  static constexpr AttackDefenseKind kKind{true, false};
};
class BasicEffectDebuffAttack : public AttackDefenseSettings<BasicEffectDebuffAttack> {
 public:
  static constexpr BasicEffectInfo kInfo{70001, "攻撃力デバフ", Category::DEBUFF, Style::DURATION};
  static constexpr AttackDefenseKind kKind{false, true};
};
class BasicEffectDebuffDefense : public AttackDefenseSettings<BasicEffectDebuffDefense> {
 public:
  static constexpr BasicEffectInfo kInfo{70002, "防御力デバフ", Category::DEBUFF, Style::DURATION};
  static constexpr AttackDefenseKind kKind{true, true};
};

class BasicEffectBuffAttackMain;
class BasicEffectBuffAttack;
// Declared ahead of the settings that name it; the methods follow below them, since their casts
// need the complete settings class.
class BasicEffectBuffAttackMain final : public BaseBasicEffectSyncMain {
  void OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) override;
  void OnCancel(BattleUnit&, BattleUnit& self) override;
  double _val = 0;
};
class BasicEffectBuffAttack
    : public BasicEffectSyncSettings<BasicEffectBuffAttack, BasicEffectBuffAttackMain> {
 public:
  static constexpr BasicEffectInfo kInfo{40001, "攻撃力バフ", Category::BUFF, Style::DURATION};
  // Of the attack and defense effects only this one rounds a fixed amount up: 12.3 counts as 13
  // here and as 12 in the others.
  static constexpr AttackDefenseKind kKind{false, false, true};
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  BuffAttackType AttackType = BuffAttackType::BOTH;
  DeltaValueType Type = DeltaValueType::DELTA_RATIO;
  // Value and ControlMode come from the sync base, hence neither is declared here.
  FIELDS_OF(BaseBasicEffectSync, BuffAttachType, AttackType, Type)
  std::string Detail() const override {
    return Format(
        Type == DeltaValueType::DELTA_VALUE ? "{0}(+{1:0.###}/{2}/{3}/{4})" : "{0}(+{1:0.###%}/{2}/{3}/{4})",
        Name(), Value, GetBuffAttackText(AttackType), GetDeltaValueText(Type),
        GetValueControlModeText(ControlMode));
  }
};
void BasicEffectBuffAttackMain::OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) {
  auto& s = static_cast<const BasicEffectBuffAttack&>(*Settings);
  // Uses the value handed in, not the Value in the settings. _val holds one amount, so OnCancel
  // has to run before the next OnApply.
  _val = s.kKind.Apply(s, value, fire, self, *DamageStatus);
}
void BasicEffectBuffAttackMain::OnCancel(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectBuffAttack&>(*Settings);
  s.kKind.Undo(s, _val, self);
}

// --- Ratio stats: an amount, or a share of the same stat's base of one of the units.

template <class F>
double RatioAmount(RatioValueType type, double value, BattleUnit& fire, BattleUnit& self,
                   const BattleDamageStatus& damage, F&& baseOf) {
  // The shares multiply the base that baseOf reads, so 0.5 of a base of 0.2 gives 0.1. A missing
  // previous unit or an unlisted type gives 0.
  switch (type) {
    case RatioValueType::DELTA_RATIO:
      return value;
    case RatioValueType::DELTA_RATIO_BY_FIRE_UNIT:
      return baseOf(fire.Status) * value;
    case RatioValueType::DELTA_RATIO_BY_PREV_SELF_UNIT:
      return damage.LastSelfUnit ? baseOf(damage.LastSelfUnit->Status) * value : 0;
    case RatioValueType::DELTA_RATIO_BY_SELF_UNIT:
      return baseOf(self.Status) * value;
    default:
      return 0;
  }
}

struct RatioStat {
  BuffDouble BattleUnitStatus::* stat;
  // Defaults for flags left out in RATIO_STAT: the attach type comes from the settings and no
  // marker is counted.
  bool isDebuff, isUnitOnly = false, hasMarker = false;
  StateEffectManager::ObjectType Marker() const {
    return isDebuff ? StateEffectManager::ObjectType::DEBUFF : StateEffectManager::ObjectType::BUFF;
  }
};

template <class S>
class RatioStatMain final : public BaseBasicEffect {
  static constexpr RatioStat k = S::kStat;
  // Used at both ends, so that a unit-only stat gets and loses its amount under UNIT even if the
  // settings name another type.
  BuffAttachType Attach() const {
    return k.isUnitOnly ? BuffAttachType::UNIT : static_cast<const S&>(*Settings).BuffAttachType;
  }
  bool OnStart(BattleUnit& fire, BattleUnit& self) override {
    auto& s = static_cast<const S&>(*Settings);
    // The base is that of the stat being changed, read from whichever unit Type names, so one
    // lambda serves every effect in the list.
    _val = RatioAmount(s.Type, s.Value, fire, self, *DamageStatus,
                       [](const BattleUnitStatus& u) { return (u.*k.stat).Org; });
    Delta(self.Status.*k.stat, k.isDebuff, _val, Attach());
    if (k.hasMarker) self.StateEffect.UpStack(k.Marker());
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Delta(self.Status.*k.stat, k.isDebuff, -_val, Attach());
    if (k.hasMarker) self.StateEffect.DownStack(k.Marker());
  }
  double _val = 0;
};

template <class Self, class Base = BaseBasicSettings>
class RatioStatSettings : public BasicEffectSettings<Self, RatioStatMain<Self>, Base> {
 public:
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  RatioValueType Type = RatioValueType::DELTA_RATIO;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, BuffAttachType, Type, Value)
  std::string Detail() const override {
    return Format(Self::kStat.isDebuff ? "{0}(-{1:0.###%}/{2})" : "{0}(+{1:0.###%}/{2})", this->Name(), Value,
                  GetRatioValueText(Type));
  }
};

// The flags come last and fill RatioStat in order. isDebuff has to match Cate, as the direction of
// the change depends on isDebuff alone.
#define RATIO_STAT(Class, Base, Id, Name, Cate, ...)                                   \
  class Class : public RatioStatSettings<Class, Base> {                                \
   public:                                                                             \
    static constexpr BasicEffectInfo kInfo{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr RatioStat kStat{__VA_ARGS__};                                     \
  };                                                                                   \
  BASIC_EFFECT(Class)

using Status = BattleUnitStatus;
// Of these, only the drain effects count a marker, and only they and the CC evade debuff are fixed
// to the unit attach type.
RATIO_STAT(BasicEffectDebuffEvade, BaseBasicSettings, 70005, "回避率デバフ", DEBUFF, &Status::EvadeRatio,
           true)
RATIO_STAT(BasicEffectBuffHitRatio, BaseBasicSettings, 40011, "命中率バフ", BUFF, &Status::HitRatio, false)
RATIO_STAT(BasicEffectDebuffHitRatio, BaseBasicSettings, 70011, "命中率デバフ", DEBUFF, &Status::HitRatio,
           true)
RATIO_STAT(BasicEffectBuffCCHitRatio, BaseBasicSettings, 40022, "行動阻害(CC) 命中率バフ", BUFF,
           &Status::CCHitRatio, false)
RATIO_STAT(BasicEffectBuffCCEvadeRatio, BaseBasicSettings, 40023, "行動阻害(CC) 回避率バフ", BUFF,
           &Status::CCEvadeRatio, false)
RATIO_STAT(BasicEffectDebuffCCEvadeRatio, BaseBasicSettings, 70023, "行動阻害(CC) 回避率デバフ", DEBUFF,
           &Status::CCEvadeRatio, true, true)
RATIO_STAT(BasicEffectBuffDrain, SingleHitSettings, 40007, "吸収力バフ", BUFF, &Status::DrnHpRatio, false,
           true, true)
RATIO_STAT(BasicEffectDebuffDrain, BaseBasicSettings, 70007, "吸血デバフ", DEBUFF, &Status::DrnHpRatio, true,
           true, true)

class BasicEffectBuffEvadeMain final : public BaseBasicEffectSyncMain {
  void OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) override;
  void OnCancel(BattleUnit&, BattleUnit& self) override { Change(self, -_val); }
  // Takes a signed amount. With both attack types set, the two evade stats get the same amount,
  // whichever of them the base was read from.
  void Change(BattleUnit& self, double value);
  double _val = 0;
};
class BasicEffectBuffEvade : public BasicEffectSyncSettings<BasicEffectBuffEvade, BasicEffectBuffEvadeMain> {
 public:
  static constexpr BasicEffectInfo kInfo{40005, "回避率バフ", Category::BUFF, Style::DURATION};
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  BuffAttackType AttackType = BuffAttackType::PHYSICS;
  RefBuffAttackType RefAttackType = RefBuffAttackType::PHYSICS;  // whose base a share is taken of
  RatioValueType Type = RatioValueType::DELTA_RATIO;
  FIELDS_OF(BaseBasicEffectSync, BuffAttachType, AttackType, RefAttackType, Type)
  std::string Detail() const override {
    return Format(Type == RatioValueType::DELTA_RATIO ? "{0}(+{1:0.###%}/{2}/{3})"
                                                      : "{0}(+{1:0.###%}/{2}/{3}（{4}参照）)",
                  Name(), Value, GetBuffAttackText(AttackType), GetRatioValueText(Type),
                  GetRefBuffAttackText(RefAttackType));
  }
  // The comparison turns into 1 for MAGIC alone and 0 for everything else, BOTH included.
  int DefaultUISettingsIndex() const override { return AttackType == BuffAttackType::MAGIC; }
};
void BasicEffectBuffEvadeMain::OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) {
  auto& s = static_cast<const BasicEffectBuffEvade&>(*Settings);
  // RefAttackType picks the base and is independent of AttackType: physical evade can rise by a
  // share of magic evade. Any third value reads a base of 0.0, and a plain DELTA_RATIO does not
  // ask for a base.
  _val = RatioAmount(s.Type, value, fire, self, *DamageStatus, [&](const BattleUnitStatus& u) {
    return s.RefAttackType == RefBuffAttackType::PHYSICS ? u.EvadeRatio.Org
           : s.RefAttackType == RefBuffAttackType::MAGIC ? u.EvadeMagRatio.Org
                                                         : 0.0;
  });
  Change(self, _val);
}
void BasicEffectBuffEvadeMain::Change(BattleUnit& self, double value) {
  auto& s = static_cast<const BasicEffectBuffEvade&>(*Settings);
  if (Has(s.AttackType, BuffAttackType::PHYSICS)) self.Status.EvadeRatio.BuffDelta(value, s.BuffAttachType);
  if (Has(s.AttackType, BuffAttackType::MAGIC)) self.Status.EvadeMagRatio.BuffDelta(value, s.BuffAttachType);
}

// --- Critical stats

BuffDouble* CriticalStat(BattleUnitStatus& s, CriticalBuffValueType type) {
  // Whether the result is null depends on type alone, not on the unit.
  switch (type) {
    case CriticalBuffValueType::RATIO:
      return &s.CrtRatio;
    case CriticalBuffValueType::DAMAGE_RATIO:
      return &s.CrtDmgRatio;
    case CriticalBuffValueType::DAMAGE_AMP_RATIO:
      return &s.CrtDmgAmpRatio;
    case CriticalBuffValueType::DAMAGE_REG_RATIO:
      return &s.CrtDmgRegRatio;
    default:
      return nullptr;
  }
}

template <class S>
class CriticalMain final : public BaseBasicEffectSyncMain {
  void OnApply(BattleUnit& fire, BattleUnit& self, double value, bool) override {
    auto& s = static_cast<const S&>(*Settings);
    auto* stat = CriticalStat(self.Status, s.Type);
    // A type without a stat leaves _val at 0 and changes nothing; OnCancel meets the same null and
    // skips too. Past this line the lambda below can follow the pointer unchecked, because it asks
    // with the same type for whichever unit it gets.
    if (!stat) return;
    _val = RatioAmount(s.ValueType, value, fire, self, *DamageStatus,
                       [&](BattleUnitStatus& u) { return CriticalStat(u, s.Type)->Org; });
    Delta(*stat, S::kIsDebuff, _val, s.BuffAttachType);
  }
  void OnCancel(BattleUnit&, BattleUnit& self) override {
    auto& s = static_cast<const S&>(*Settings);
    if (auto* stat = CriticalStat(self.Status, s.Type)) Delta(*stat, S::kIsDebuff, -_val, s.BuffAttachType);
  }
  double _val = 0;
};

template <class Self>
class CriticalSettings : public BasicEffectSyncSettings<Self, CriticalMain<Self>> {
 public:
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  CriticalBuffValueType Type = CriticalBuffValueType::RATIO;
  RatioValueType ValueType = RatioValueType::DELTA_RATIO;
  FIELDS_OF(BaseBasicEffectSync, BuffAttachType, Type, ValueType)
  std::string Name() const override {
    // The name follows Type, with a general word for critical hits where the type has no text.
    std::string name = GetCriticalBuffValueText(Type);
    return (name.empty() ? "クリティカル" : name) + (Self::kIsDebuff ? "デバフ" : "バフ");
  }
  std::string Detail() const override {
    // These two are shown as plain numbers, the other types as percentages.
    bool isPoints =
        Type == CriticalBuffValueType::DAMAGE_AMP_RATIO || Type == CriticalBuffValueType::DAMAGE_REG_RATIO;
    return Format(isPoints ? "{0}({1}{2:0.###}/{3}/{4})" : "{0}({1}{2:0.###%}/{3}/{4})", Name(),
                  Self::kIsDebuff ? "-" : "+", this->Value, GetRatioValueText(ValueType),
                  GetValueControlModeText(this->ControlMode));
  }
  // Types 2 to 4 map to 1 to 3, so type 3 gives 2; everything else falls back to 0.
  int DefaultUISettingsIndex() const override { return int(Type) >= 2 && int(Type) <= 4 ? int(Type) - 1 : 0; }
};
class BasicEffectBuffCritical : public CriticalSettings<BasicEffectBuffCritical> {
 public:
  static constexpr BasicEffectInfo kInfo{40004, "", Category::BUFF, Style::DURATION};
  static constexpr bool kIsDebuff = false;
};
class BasicEffectDebuffCritical : public CriticalSettings<BasicEffectDebuffCritical> {
 public:
  static constexpr BasicEffectInfo kInfo{70004, "", Category::DEBUFF, Style::DURATION};
  static constexpr bool kIsDebuff = true;
};

BASIC_EFFECT(BasicEffectBuffAttack)
BASIC_EFFECT(BasicEffectBuffDefense)
BASIC_EFFECT(BasicEffectDebuffAttack)
BASIC_EFFECT(BasicEffectDebuffDefense)
BASIC_EFFECT(BasicEffectBuffEvade)
BASIC_EFFECT(BasicEffectBuffCritical)
BASIC_EFFECT(BasicEffectDebuffCritical)

}  // namespace
