// Buffs and debuffs of single hits: how much more or less is dealt or taken, against whom, and by which
// rules.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"

using namespace StateEffectConst;
using BattleValue::BuffDouble;
using BattleValue::BuffInt;
using Engine::Format;
using ObjectType = StateEffectManager::ObjectType;

namespace {

// Changes how single hits of a unit, or hits on it, are worked out. Damage ratios can be tied to
// one opponent, killer effects to kinds of units, operation effects count forced rules up and
// down, and the custom boost puts an object of its own on a list of the unit. The first three go
// through a Change method with a signed amount, so that OnEnd undoes OnStart on the same stats.
// The settings classes made by the macros tell the shared templates at compile time which status
// members and which side to use.
template <class Stat, class T, class To>
void Delta(Stat& stat, bool isDebuff, T value, BuffAttachType attach, To to) {
  if (isDebuff)
    stat.DebuffDelta(value, attach, to);
  else
    stat.BuffDelta(value, attach, to);
}

// --- Damage dealt and taken, and the damage cut; perhaps only against the target that this effect derives
// from.

struct DamageRatioKind {
  BuffDouble BattleUnitStatus::*phs, BattleUnitStatus::*mag;
  bool isDebuff = false, isUnitOnly = false;
};

// Puts one ratio on the physical stat, the magic stat or both. The amount is read from the
// settings at both ends, and only the opponent has to be remembered in between.
template <class S>
class DamageRatioMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    auto& s = static_cast<const S&>(*Settings);
    if (s.IsPrevSelfUnitOnly) {
      // Without a previous unit there is nobody to tie the effect to, so it refuses to start
      // before any stat is changed.
      if (!DamageStatus->LastSelfUnit) return false;
      _focusStatus = &DamageStatus->LastSelfUnit->Status;
    }
    Change(self, s.Value);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -static_cast<const S&>(*Settings).Value);
  }
  void Change(BattleUnit& self, double value) {
    auto& s = static_cast<const S&>(*Settings);
    // isUnitOnly overrides the attach type in the settings. Start and end reach the same answer
    // here, so the negative amount meets the one that was added.
    auto attach = S::kKind.isUnitOnly ? BuffAttachType::UNIT : s.BuffAttachType;
    if (Has(s.AttackType, BuffAttackType::PHYSICS))
      Delta(self.Status.*S::kKind.phs, S::kKind.isDebuff, value, attach, _focusStatus);
    if (Has(s.AttackType, BuffAttackType::MAGIC))
      Delta(self.Status.*S::kKind.mag, S::kKind.isDebuff, value, attach, _focusStatus);
  }
  // Stays null unless IsPrevSelfUnitOnly is set. The pointer is not owned; it is kept so that
  // OnEnd names the same opponent without reading the damage status again.
  const BattleUnitStatus* _focusStatus = nullptr;
};

template <class Self, class Base = BaseBasicSettings>
class DamageRatioSettings : public BasicEffectSettings<Self, DamageRatioMain<Self>, Base> {
 public:
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  BuffAttackType AttackType = BuffAttackType::BOTH;
  double Value = 0;
  bool IsPrevSelfUnitOnly = false;
  FIELDS_OF(BaseBasicSettings, BuffAttachType, AttackType, Value, IsPrevSelfUnitOnly)
  std::string Detail() const override {
    // Only 70013 prints a plus in front; the others show the number with its own sign.
    return Format(Self::kInfo.ID == 70013 ? "{0}(+{1:0.###%}/{2})" : "{0}({1:0.###%}/{2})", this->Name(),
                  Value, GetBuffAttackText(AttackType));
  }
};

// Cate goes into the info and isDebuff into kKind. They are separate arguments, and only isDebuff
// chooses between DebuffDelta and BuffDelta, so keep them in step.
#define DAMAGE_RATIO(Class, Base, Id, Name, Cate, ...)                                 \
  class Class : public DamageRatioSettings<Class, Base> {                              \
   public:                                                                             \
    static constexpr BasicEffectInfo kInfo{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr DamageRatioKind kKind{__VA_ARGS__};                               \
  };                                                                                   \
  BASIC_EFFECT(Class)

using Status = BattleUnitStatus;
// The flags after the two members are isDebuff and isUnitOnly. The damage cut, last in the list,
// has a category of its own but is added as a buff, and it alone is fixed to the unit attach type.
DAMAGE_RATIO(BasicEffectBuffAttackDamage, BaseBasicSettings, 40012, "与ダメージ増加バフ", BUFF,
             &Status::AtkPhsDmgRatio, &Status::AtkMagDmgRatio)
DAMAGE_RATIO(BasicEffectDebuffAttackDamage, BaseBasicSettings, 70012, "与ダメージ減少デバフ", DEBUFF,
             &Status::AtkPhsDmgRatio, &Status::AtkMagDmgRatio, true)
DAMAGE_RATIO(BasicEffectBuffDefenseDamage, SingleHitSettings, 40013, "被ダメージ減少バフ", BUFF,
             &Status::DefPhsDmgRatio, &Status::DefMagDmgRatio)
DAMAGE_RATIO(BasicEffectDebuffDefenseDamage, BaseBasicSettings, 70013, "被ダメージ増加デバフ", DEBUFF,
             &Status::DefPhsDmgRatio, &Status::DefMagDmgRatio, true)
DAMAGE_RATIO(BasicEffectBuffCutDamage, BaseBasicSettings, 40401, "ダメージカットバフ", NO_DAMAGE,
             &Status::DefPhsDamageCut, &Status::DefMagDamageCut, false, true)

// --- Against kinds of units

template <class S>
class KillerMain final : public BaseBasicEffect {
  // The side comes from the category here, so a KILLER line has no second flag to keep in step.
  static constexpr bool kIsDebuff = S::kInfo.Cate == Category::DEBUFF;
  static constexpr ObjectType kMarker = kIsDebuff ? ObjectType::DEBUFF : ObjectType::BUFF;
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    Change(self, static_cast<const S&>(*Settings).Value);
    self.StateEffect.UpStack(kMarker);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override {
    Change(self, -static_cast<const S&>(*Settings).Value);
    self.StateEffect.DownStack(kMarker);
  }
  // One narrowing by UnitType covers every stat touched here. With DAMAGE_RATIO and a Value of 0.2
  // the start adds 0.2 to both attack ratios, and the end adds -0.2 to the same two.
  void Change(BattleUnit& self, double value) {
    auto& s = static_cast<const S&>(*Settings);
    auto& u = self.Status;
    auto change = [&](BuffDouble& stat) { Delta(stat, kIsDebuff, value, s.BuffAttachType, s.UnitType); };
    if constexpr (S::kIsAnti) {
      change(u.DefPhsDmgRatio);
      change(u.DefMagDmgRatio);
    } else {
      switch (s.ValueType) {
        case DeltaUnitTypeBuffValueType::DAMAGE_RATIO:
          change(u.AtkPhsDmgRatio);
          change(u.AtkMagDmgRatio);
          break;
        case DeltaUnitTypeBuffValueType::CRITICAL_RATIO:
          change(u.CrtRatio);
          break;
        case DeltaUnitTypeBuffValueType::CRITICLA_DAMAGE_RATIO:
          change(u.CrtDmgRatio);
          break;
        default:
          break;
      }
    }
  }
};

template <class Self>
class KillerSettings : public BasicEffectSettings<Self, KillerMain<Self>> {
 public:
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  UnitConst::UnitType UnitType{};  // the opposing kinds; NONE: all
  DeltaUnitTypeBuffValueType ValueType = DeltaUnitTypeBuffValueType::DAMAGE_RATIO;
  double Value = 0;
  FIELDS_OF(BaseBasicSettings, BuffAttachType, UnitType, ValueType, Value)
  std::string Detail() const override { return Format("{0}{1:0.###}", this->Name(), Value); }
};

#define KILLER(Class, Id, Name, Cate, isAnti)                                          \
  class Class : public KillerSettings<Class> {                                         \
   public:                                                                             \
    static constexpr BasicEffectInfo kInfo{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr bool kIsAnti = isAnti;                                            \
  };                                                                                   \
  BASIC_EFFECT(Class)

KILLER(BasicEffectBuffKiller, 40201, "種族キラーバフ", BUFF, false)
KILLER(BasicEffectDebuffKiller, 70201, "種族キラーデバフ", DEBUFF, false)
KILLER(BasicEffectBuffAntiKiller, 40202, "対種族耐性バフ", BUFF, true)
KILLER(BasicEffectDebuffAntiKiller, 70202, "対種族耐性デバフ", DEBUFF, true)

// --- Rules of the damage calculation that are forced on the unit's hits, or on hits that it takes

struct OperationSwitch {
  DamageOperationFlags flag;
  // Counters for the rule on hits dealt and on hits taken. defense is null where the rule has no
  // such side, so it has to be tested before use; attack is set in every row of kSwitches.
  BuffInt BattleUnitStatus::*attack, BattleUnitStatus::*defense;
};
constexpr OperationSwitch kSwitches[] = {
    {DamageOperationFlags::IGNORE_DEFENSE, &Status::AtkIgnoreDefense, &Status::DefIgnoreDefense},
    {DamageOperationFlags::IGNORE_CUT_DAMAGE, &Status::AtkIgnoreCutDamage, &Status::DefIgnoreCutDamage},
    {DamageOperationFlags::FIXED_CRITICAL, &Status::AtkFixedCritical, &Status::DefFixedCritical},
    {DamageOperationFlags::FIXED_HIT, &Status::AtkFixedHit, &Status::DefFixedHit},
    {DamageOperationFlags::IGNORE_NO_DAMAGE, &Status::AtkIgnoreNoDamage, nullptr},
    {DamageOperationFlags::IGNORE_CRITICAL, &Status::AtkIgnoreCritical, &Status::DefIgnoreCritical},
    {DamageOperationFlags::IGNORE_SHIELD, &Status::AtkIgnoreShield, nullptr},
    {DamageOperationFlags::FIXED_DEAD, &Status::AtkFixedDead, nullptr}};

// Forces rules on the unit's own hits by counting rather than by setting a flag: two effects with
// the same rule bring the counter to 2, and the end of one leaves 1, so the other still holds.
class BasicEffectBuffDamageOperationMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
  void Change(BattleUnit& self, int value);
};
class BasicEffectBuffDamageOperation
    : public BasicEffectSettings<BasicEffectBuffDamageOperation, BasicEffectBuffDamageOperationMain,
                                 SingleHitSettings> {
 public:
  static constexpr BasicEffectInfo kInfo{40014, "攻撃時ダメージ計算操作バフ", Category::BUFF,
                                         Style::DURATION};
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  DamageOperationFlags DamageOperation{};
  FIELDS_OF(BaseBasicSettings, BuffAttachType, DamageOperation)
};
void BasicEffectBuffDamageOperationMain::Change(BattleUnit& self, int value) {
  auto& s = static_cast<const BasicEffectBuffDamageOperation&>(*Settings);
  // DamageOperation may hold several flags, so the loop runs through the whole table instead of
  // stopping at a match.
  for (auto& o : kSwitches)
    if (Has(s.DamageOperation, o.flag)) (self.Status.*o.attack).BuffDelta(value, s.BuffAttachType);
}
bool BasicEffectBuffDamageOperationMain::OnStart(BattleUnit&, BattleUnit& self) {
  Change(self, 1);
  self.StateEffect.UpStack(ObjectType::BUFF);
  return true;
}
void BasicEffectBuffDamageOperationMain::OnEnd(BattleUnit&, BattleUnit& self) {
  Change(self, -1);
  self.StateEffect.DownStack(ObjectType::BUFF);
}

// The counterpart for hits that the unit takes. Its settings have no attach type, and Change uses
// UNIT throughout.
class BasicEffectDebuffDamageOperationMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
  void Change(BattleUnit& self, int value);
};
class BasicEffectDebuffDamageOperation
    : public BasicEffectSettings<BasicEffectDebuffDamageOperation, BasicEffectDebuffDamageOperationMain> {
 public:
  static constexpr BasicEffectInfo kInfo{70014, "防御時ダメージ計算操作デバフ", Category::DEBUFF,
                                         Style::DURATION};
  DamageOperationFlags DamageOperation{};
  FIELDS_OF(BaseBasicSettings, DamageOperation)
};
void BasicEffectDebuffDamageOperationMain::Change(BattleUnit& self, int value) {
  auto& s = static_cast<const BasicEffectDebuffDamageOperation&>(*Settings);
  // Flags without a defense counter are passed over. The rest go up through BuffDelta although the
  // effect is a debuff, because the counter records that a rule is forced, not a loss in a stat.
  for (auto& o : kSwitches)
    if (o.defense && Has(s.DamageOperation, o.flag))
      (self.Status.*o.defense).BuffDelta(value, BuffAttachType::UNIT);
}
bool BasicEffectDebuffDamageOperationMain::OnStart(BattleUnit&, BattleUnit& self) {
  Change(self, 1);
  self.StateEffect.UpStack(ObjectType::DEBUFF);
  return true;
}
void BasicEffectDebuffDamageOperationMain::OnEnd(BattleUnit&, BattleUnit& self) {
  Change(self, -1);
  self.StateEffect.DownStack(ObjectType::DEBUFF);
}

// --- A boost that adds to the damage ratio by a rule of its own

class BasicEffectBuffCustomBoostMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override;
  void OnEnd(BattleUnit&, BattleUnit& self) override;
};
class BasicEffectBuffCustomBoost
    : public BasicEffectSettings<BasicEffectBuffCustomBoost, BasicEffectBuffCustomBoostMain> {
 public:
  static constexpr BasicEffectInfo kInfo{40019, "カスタムブーストバフ", Category::BUFF, Style::DURATION};
  std::shared_ptr<BaseCustomBoost> customBoost;  // shared by all copies of these settings
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  FIELDS_OF(BaseBasicSettings, BuffAttachType)
  std::string Detail() const override {
    return Name() + "(" + (customBoost ? customBoost->Detail() : "") + ")";
  }
  // Builds the boost by its kind, replacing one set before, and returns its fields to be filled
  // in. When Create yields null there are no fields, and the result is nullopt.
  std::optional<Engine::Fields> AddPart(const std::string& kind) override {
    customBoost = BaseCustomBoost::Create(kind);
    return customBoost ? std::optional(customBoost->GetFields()) : std::nullopt;
  }
};
bool BasicEffectBuffCustomBoostMain::OnStart(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectBuffCustomBoost&>(*Settings);
  // Settings without a boost still start, but register nothing.
  if (!s.customBoost) return true;
  // Copies of the settings share one boost and so one key here: a later start replaces the damage
  // status stored by an earlier one.
  Battle().StateEffectGlobal->CustomBoostDamage[s.customBoost.get()] = DamageStatus;
  // The list holds a raw pointer, so the settings must keep the boost alive as long as the entry
  // stays. Starting twice adds two entries.
  self.StateEffect.CustomBoostDic.push_back({s.BuffAttachType, s.customBoost.get()});
  return true;
}
void BasicEffectBuffCustomBoostMain::OnEnd(BattleUnit&, BattleUnit& self) {
  auto& s = static_cast<const BasicEffectBuffCustomBoost&>(*Settings);
  auto& dic = self.StateEffect.CustomBoostDic;
  auto it = std::find_if(dic.begin(), dic.end(), [&](auto& b) {
    return b.AttachType == s.BuffAttachType && b.Boost == s.customBoost.get();
  });
  // One entry goes per end, so of two equal ones the other stays listed. Nothing is found for
  // settings without a boost, as OnStart does not list a null.
  if (it != dic.end()) dic.erase(it);
}

BASIC_EFFECT(BasicEffectBuffDamageOperation)
BASIC_EFFECT(BasicEffectDebuffDamageOperation)
BASIC_EFFECT(BasicEffectBuffCustomBoost)

}  // namespace
