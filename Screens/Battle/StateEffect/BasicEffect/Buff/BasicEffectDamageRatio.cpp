// Damage dealt and taken, and the damage cut; perhaps only against the target that the effect derives from.
#include "Screens/Battle/StateEffect/BasicEffect/Buff/BuffAmounts.h"

using namespace StateEffectConst;
using BattleValue::BuffDouble;
using Engine::Format;
using Status = BattleUnitStatus;

namespace {

struct DamageRatioKind {
  BuffDouble BattleUnitStatus::*phs, BattleUnitStatus::*mag;
  bool isDebuff = false, isUnitOnly = false;
};

template <class S>
class DamageRatioMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit&, BattleUnit& self) override {
    auto& s = SettingsAs<S>();
    if (s.IsPrevSelfUnitOnly) {
      if (!DamageStatus->LastSelfUnit) return false;
      _focusStatus = &DamageStatus->LastSelfUnit->Status;
    }
    Change(self, s.Value);
    return true;
  }
  void OnEnd(BattleUnit&, BattleUnit& self) override { Change(self, -SettingsAs<S>().Value); }
  void Change(BattleUnit& self, double value) {
    auto& s = SettingsAs<S>();
    auto attach = S::KIND.isUnitOnly ? BuffAttachType::UNIT : s.BuffAttachType;
    if (Has(s.AttackType, BuffAttackType::PHYSICS))
      Delta(self.Status.*S::KIND.phs, S::KIND.isDebuff, value, attach, _focusStatus);
    if (Has(s.AttackType, BuffAttackType::MAGIC))
      Delta(self.Status.*S::KIND.mag, S::KIND.isDebuff, value, attach, _focusStatus);
  }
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
    return Format(Self::INFO.ID == 70013 ? "{0}(+{1:0.###%}/{2})" : "{0}({1:0.###%}/{2})", this->Name(),
                  Value, GetBuffAttackText(AttackType));
  }
};

#define DAMAGE_RATIO(Class, Base, Id, Name, Cate, ...)                                \
  class Class : public DamageRatioSettings<Class, Base> {                             \
   public:                                                                            \
    static constexpr BasicEffectInfo INFO{Id, Name, Category::Cate, Style::DURATION}; \
    static constexpr DamageRatioKind KIND{__VA_ARGS__};                               \
  };                                                                                  \
  BASIC_EFFECT(Class)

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

}  // namespace
