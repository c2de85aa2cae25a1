// The kind through which every attack, skill hit and trap reaches a unit: one effect for one hit on one
// target.
#include "Screens/Battle/Damage/BattleCalculationController.h"
#include "Screens/Battle/Damage/BattleDamageSnapStatus.h"
#include "Screens/Battle/Damage/BattleHit.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/ValueBoost.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"

using namespace StateEffectConst;
using BasicEffectUtil::ValueBoost;
using Flags = DamageOperationFlags;
using UnitConst::AttackType;

namespace {

// The order of the phases is a rule of the game: each works on what those before it made of the hit.
class BasicEffectDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
  void Calculate(BattleUnit& fire, BattleUnit& self);  // what the hit is worth
  void Prevent(BattleUnit& fire, BattleUnit& self);    // evasion, protections, and who steps in between
  int64_t Absorb(BattleUnit& self);                    // what the shields take
  void Take(BattleUnit& fire, BattleUnit& self);       // HP, SP and flinching
  void Answer(BattleUnit& fire, BattleUnit& self);     // what the effects and triggers of both make of it
  void Record(BattleUnit& fire, BattleUnit& self);
  void Show(BattleUnit& fire, BattleUnit& self, int64_t shown);

  double DamageRatio(BattleUnit& fire, BattleUnit& self);
  void CollectFlags(BattleUnitStatus& fire, BattleUnitStatus& self);
  void CalculateDamage(BattleUnit& fire, BattleUnit& self, double ratio, double dmgRatio,
                       const BattleDamageSnapStatus& snap);
  void JudgeHit(BattleUnit& fire, BattleUnit& self);
  void ApplyImmunities(BattleUnit& fire, BattleUnit& self);
  void LetOthersChange(BattleUnit& fire, BattleUnit& self);
  BattleHit::Result Result() const;

  int64_t _hpBefore = 0;
  bool _isSpGranted = false;
};

class BasicEffectDamage : public BasicEffectSettings<BasicEffectDamage, BasicEffectDamageMain> {
 public:
  static constexpr BasicEffectInfo INFO{20001, "ダメージ", Category::DAMAGE, Style::ONE_SHOT};
  UnitConst::AttackType AttackType{};  // NONE: that of the firing unit
  DamageValueType Type = DamageValueType::TOTAL_RATIO;
  double Value = 1;
  ValueBoost::Settings BoostSettings;
  // Whose buffs count.
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  double DmgRatio = 0;
  ValueBoost::Settings DmgRatioBoostSettings;
  StateEffectConst::LimitDamageType LimitDamageType{};
  double LimitValue = 0;
  int GrantSp = 0;  // for the unit that is hit
  DamageOperationFlags DamageOperation{};
  UnitConst::UnitType KillerUnitType{};
  double KillerValue = 0;
  bool IsInvokeChildrenByValidDamage = true;  // no children without real damage
  bool IsNoEffectAtZeroDamage = false;
  FIELDS_OF(BaseBasicSettings, AttackType, Type, Value, BoostSettings, BuffAttachType, DmgRatio,
            DmgRatioBoostSettings, LimitDamageType, LimitValue, GrantSp, DamageOperation, KillerUnitType,
            KillerValue, IsInvokeChildrenByValidDamage, IsNoEffectAtZeroDamage)
  std::string Detail() const override {
    std::string addnl = Engine::Format("/SP+{0}", GrantSp) + BoostSettings.Marks(false);
    if (int(LimitDamageType)) addnl += "/" + GetLimitDamageText(LimitDamageType, LimitValue);
    return MakeDetailDamageValue(Name(), Type, Value, addnl, false);
  }
  void OnGroupShift(int group) override {
    BaseBasicSettings::OnGroupShift(group);
    BoostSettings.OnGroupShift(group);
    DmgRatioBoostSettings.OnGroupShift(group);
  }
};
BASIC_EFFECT(BasicEffectDamage)

bool BasicEffectDamageMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDamage>();
  auto& damage = *DamageStatus;
  _hpBefore = self.Status.Hp();
  if (_hpBefore < 1 || self.Status.IsDead()) return false;
  damage.AttackType = int(s.AttackType) ? s.AttackType : fire.Status.AttackType;
  damage.BuffAttachType = s.BuffAttachType;

  Calculate(fire, self);
  Prevent(fire, self);
  const int64_t absorbed = Absorb(self);
  if (damage.ResultSumDmg >= 1) Take(fire, self);
  Answer(fire, self);
  Record(fire, self);
  const int64_t shown = damage.ResultDmg + absorbed;
  Show(fire, self, shown);
  if (s.IsInvokeChildrenByValidDamage && (damage.IsNoDmg || damage.IsZeroDmg || shown == 0))
    IsInvokeChildren = IsInvokeChildrenOnEnd = false;
  return true;
}

// ---------------------------------------------------------------- what the hit is worth
void BasicEffectDamageMain::Calculate(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDamage>();
  const double ratio = ValueBoost::Apply(*this, s.BoostSettings, s.Value), dmgRatio = DamageRatio(fire, self);
  auto& attack = fire.StateEffect.DotEventHook.OnAttackDotCustomDamage;
  auto& defense = self.StateEffect.DotEventHook.OnDefenseDotCustomDamage;
  for (auto* hook : Snapshot<DotCustomDamage>(attack)) hook->OnStartCustomDamage(fire, self, *DamageStatus);
  for (auto* hook : Snapshot<DotCustomDamage>(defense)) hook->OnStartCustomDamage(fire, self, *DamageStatus);
  CollectFlags(fire.Status, self.Status);
  CalculateDamage(fire, self, ratio, dmgRatio,
                  {s.BuffAttachType, s.DamageOperation, s.KillerUnitType, s.KillerValue});
  for (auto* hook : Snapshot<DotCustomDamage>(attack)) hook->OnEndCustomDamage();
  for (auto* hook : Snapshot<DotCustomDamage>(defense)) hook->OnEndCustomDamage();
}

double BasicEffectDamageMain::DamageRatio(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDamage>();
  double ratio = ValueBoost::Apply(*this, s.DmgRatioBoostSettings, s.DmgRatio);
  auto add = [&](BuffAttachType attach) {
    for (size_t i = 0; i < fire.StateEffect.CustomBoostDic.size(); ++i) {
      auto boost = fire.StateEffect.CustomBoostDic[i];
      if (boost.AttachType != attach) continue;
      ratio += boost.Boost->GetCurrent({&OwnerUnit(), &fire, &self},
                                       Battle().StateEffectGlobal->CustomBoostDamage[boost.Boost]);
    }
  };
  add(BuffAttachType::UNIT);
  if (s.BuffAttachType != BuffAttachType::UNIT) add(s.BuffAttachType);
  return ratio;
}

void BasicEffectDamageMain::CollectFlags(BattleUnitStatus& fire, BattleUnitStatus& self) {
  auto& s = SettingsAs<BasicEffectDamage>();
  auto& flags = DamageStatus->DamageOperation;
  flags |= s.DamageOperation;
  auto add = [&](Flags flag, const BattleValue::BuffInt& attack,
                 const BattleValue::BuffInt* defense = nullptr) {
    if (attack.GetCurrent(s.BuffAttachType) >= 1 || (defense && defense->GetCurrent() >= 1)) flags |= flag;
  };
  add(Flags::IGNORE_NO_DAMAGE, fire.AtkIgnoreNoDamage);
  add(Flags::IGNORE_SHIELD, fire.AtkIgnoreShield);
  add(Flags::FIXED_DEAD, fire.AtkFixedDead);
  add(Flags::FIXED_HIT, fire.AtkFixedHit, &self.DefFixedHit);
  add(Flags::IGNORE_DEFENSE, fire.AtkIgnoreDefense, &self.DefIgnoreDefense);
  add(Flags::IGNORE_CUT_DAMAGE, fire.AtkIgnoreCutDamage, &self.DefIgnoreCutDamage);
  add(Flags::FIXED_CRITICAL, fire.AtkFixedCritical, &self.DefFixedCritical);
  add(Flags::IGNORE_CRITICAL, fire.AtkIgnoreCritical, &self.DefIgnoreCritical);
}

void BasicEffectDamageMain::CalculateDamage(BattleUnit& fireUnit, BattleUnit& selfUnit, double ratio,
                                            double dmgRatio, const BattleDamageSnapStatus& snap) {
  using namespace BattleCalculationController;
  auto& s = SettingsAs<BasicEffectDamage>();
  auto& random = Battle().Random;
  auto& damage = *DamageStatus;
  auto &fire = fireUnit.Status, &self = selfUnit.Status;
  using enum DamageValueType;
  switch (s.Type) {
    case TOTAL_VALUE:
      OnAttack(random, damage, fire, self, 0, Truncate<int>(ratio), 0, false, UnitConst::UnitType::NONE,
               snap);
      break;
    case HP_RATIO:
      OnHPRatioAttack(damage, fire, ratio);
      break;
    case TARGET_HP_RATIO:
      OnHPRatioAttack(damage, self, ratio);
      break;
    case MAX_HP_RATIO:
      OnMaxHPRatioAttack(damage, fire, ratio);
      break;
    case TARGET_MAX_HP_RATIO:
      OnMaxHPRatioAttack(damage, self, ratio);
      break;
    case ORG_MAX_HP_RATIO:
      OnOrgMaxHPRatioAttack(damage, fire, ratio);
      break;
    case TARGET_ORG_MAX_HP_RATIO:
      OnOrgMaxHPRatioAttack(damage, self, ratio);
      break;
    case DEFICIT_HP_RATIO:
      OnDeficitHPRatioAttack(damage, fire, ratio);
      break;
    case TARGET_DEFICIT_HP_RATIO:
      OnDeficitHPRatioAttack(damage, self, ratio);
      break;
    case INHERIT_DAMAGE_RATIO:
      OnInheritDamageRatioAttack(damage, fire, ratio);
      break;
    case INHERIT_HEAL_RATIO:
      OnInheritHealRatioAttack(damage, fire, ratio);
      break;
    case INHERIT_LOST_HP_RATIO:
      OnLostHpAttack(damage, fire, ratio);
      break;
    case INHERIT_CONSUME_HP_RATIO:
      OnConsumeHpAttack(damage, fire, ratio);
      break;
    case STUN_CHARGED_DAMAGE:
      OnStunChargedDamageAttack(damage, self, ratio);
      self.StunChargedDamage = 0;
      break;
    case STOP_CHARGED_DAMAGE:
      OnStopChargedDamageAttack(damage, fire, ratio);
      break;
    case ATTACK_TARGET_TOTAL_RATIO:
      if (auto* target = fireUnit.Target())
        OnAttack(random, damage, target->Status, self, ratio, 0, dmgRatio, true, self.UnitType, snap);
      break;
    case PREV_SELF_UNIT_MAX_HP_RATIO:
      if (damage.LastSelfUnit) OnMaxHPRatioAttack(damage, damage.LastSelfUnit->Status, ratio);
      break;
    default:
      OnAttack(random, damage, fire, self, ratio, 0, dmgRatio, true, self.UnitType, snap);
      break;
  }
}

// ---------------------------------------------------------------- what keeps it off
void BasicEffectDamageMain::Prevent(BattleUnit& fire, BattleUnit& self) {
  auto& damage = *DamageStatus;
  // A fixed kill passes by everything but what keeps HP up; bosses and immortals take a hit of 0 instead.
  const bool isKill = Has(damage.DamageOperation, Flags::FIXED_DEAD);
  damage.IsFixedDead = isKill && !self.Status.Data.IsBoss && !self.Status.IsImmortal;
  if (isKill) damage.ResultDmg = 0;
  if (damage.IsFixedDead) self.Status.Hp(0);
  if (!damage.IsFixedDead) JudgeHit(fire, self);
  ApplyImmunities(fire, self);
  if (!damage.IsFixedDead) LetOthersChange(fire, self);
}

void BasicEffectDamageMain::JudgeHit(BattleUnit& fire, BattleUnit& self) {
  auto& damage = *DamageStatus;
  if (Has(damage.DamageOperation, Flags::FIXED_HIT)) return;
  if (BattleCalculationController::OnHit(Battle().Random, damage, fire.Status, self.Status)) {
    damage.EvadeDamageNumber = self.StateEffect.EvadeDamage.OnDamage();
    if (damage.EvadeDamageNumber >= 1) {
      damage.ResultDmg = 0;
      damage.IsEva = damage.IsTimesEva = true;
    }
  }
  if (!damage.IsEva) return;
  damage.ApplyDamageResult(damage, &fire, &self);
  RaiseOnce(self, TriggerEvent::DEFENSE_EVADE, fire, &BattleDamageStatus::IsDoneEvade);
}

void BasicEffectDamageMain::ApplyImmunities(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDamage>();
  auto& damage = *DamageStatus;
  auto& state = self.StateEffect;
  if (!Has(damage.DamageOperation, Flags::IGNORE_NO_DAMAGE)) {
    if (damage.ResultDmg >= 1 && state.IsNoDamage()) {
      damage.ResultDmg = 0;
      damage.IsNoDmg = true;
    }
    bool isZero = damage.AttackType == AttackType::MAGIC     ? state.IsZeroDamageM()
                  : damage.AttackType == AttackType::PHYSICS ? state.IsZeroDamageP()
                                                             : false;
    if (damage.ResultDmg >= 1 && isZero) {
      damage.ResultDmg = 0;
      damage.IsZeroDmg = true;
    }
    if (damage.ResultDmg >= 1 && (damage.CancelDamageNumber = state.CancelDamage.OnDamage()) >= 1) {
      damage.ResultDmg = 0;
      damage.IsZeroDmg = true;
    }
  }
  if (damage.ResultDmg >= 1 && state.IsOneDamage()) damage.ResultDmg = 1;
  if (damage.ResultDmg >= 1 && s.LimitDamageType == LimitDamageType::ATK_RATIO &&
      fire.Status.AttackType != AttackType::NONE) {
    int64_t cap = CeilLong(s.LimitValue * double(fire.Status.AtkOrg()));
    if (cap >= 1) damage.ResultDmg = std::min(damage.ResultDmg, cap);
  }
}

// Triggers and effects of both sides see the hit before it lands, and may change it.
void BasicEffectDamageMain::LetOthersChange(BattleUnit& fire, BattleUnit& self) {
  auto& damage = *DamageStatus;
  if (!damage.IsDoneJustBeforeDefenseDamage &&
      self.StateEffect.HasTriggers(TriggerEvent::JUST_BEFORE_DEFENSE_DAMAGE)) {
    auto& sub = SubStatus();
    sub.IsDoneJustBeforeDefenseDamage = true;
    sub.ApplyDamageResult(damage, &fire, &self);
    InvokeInfo info(*this, false, false);
    self.StateEffect.OnEvent(TriggerEvent::JUST_BEFORE_DEFENSE_DAMAGE, &info, &fire, sub);
  }
  auto &attack = fire.StateEffect.DotEventHook, &defense = self.StateEffect.DotEventHook;
  for (auto* hook : Snapshot<DotCustomResultDamage>(attack.OnAttackDotCustomResultDamage))
    damage.ResultDmg = hook->OnCustomResultDamage(fire, self, damage);
  for (auto* hook : Snapshot<DotCustomResultDamage>(defense.OnDefenseDotCustomResultDamage))
    damage.ResultDmg = hook->OnCustomResultDamage(fire, self, damage);
  if (!damage.IsDoneSubstitute && defense.OnSubstitute)
    damage.ResultDmg = defense.OnSubstitute->OnSubstitute(fire, self, damage);
}

int64_t BasicEffectDamageMain::Absorb(BattleUnit& self) {
  auto& damage = *DamageStatus;
  damage.ResultSumDmg = damage.ResultDmg;
  if (damage.ResultDmg >= 1 && !Has(damage.DamageOperation, Flags::IGNORE_SHIELD) &&
      self.StateEffect.Shield.HasShield())
    damage.ShieldDamageDic = self.StateEffect.Shield.OnDamage(damage.ResultDmg, damage.AttackType);
  return damage.ResultSumDmg - damage.ResultDmg;
}

// ---------------------------------------------------------------- what it does
void BasicEffectDamageMain::Take(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDamage>();
  auto& damage = *DamageStatus;
  auto& status = self.Status;
  status.Hp(status.Hp() - damage.ResultDmg);
  if (s.GrantSp >= 1 && !self.StateEffect.IsNoGrantSp()) {
    int sp = CeilInt(status.GrantSpRatio.Value() * s.GrantSp);
    damage.ResultGrantSp = sp;
    damage.ResultHealSp = sp;
    status.Sp(status.Sp() + sp);
    _isSpGranted = true;
  }
  damage.ResultLostHp = _hpBefore - status.Hp();
  if (damage.ResultDmg >= CeilLong(Battle().Config.FlinchMaxHpRatio * double(status.MaxHp.Value())))
    InvokeCommon(self, fire, fire, StateEffectID::SHARED_CMN_FLINCH, SubStatus());
  if (self.StateEffect.IsStun()) status.StunChargedDamage += damage.ResultDmg;
  if (self.StateEffect.IsStop()) status.StopChargedDamage += damage.ResultDmg;
}

void BasicEffectDamageMain::Answer(BattleUnit& fire, BattleUnit& self) {
  auto& damage = *DamageStatus;
  damage.ApplyDamageResult(damage, &fire, &self);
  if (damage.ResultDmg >= 1 && &fire != &self && fire.Status.DrnHpRatio.GetCurrent() > 0)
    InvokeCommon(fire, fire, fire, StateEffectID::CMN_DRAIN, SubStatus());
  if (!damage.IsFixedDead) {
    for (auto* hook : Snapshot<DotEventListener>(self.StateEffect.DotEventHook.OnDamageList))
      hook->OnDamage(*Parent, fire, self, damage);
    if (damage.ResultSumDmg <= 0)
      for (auto* hook : Snapshot<DotEventListener>(fire.StateEffect.DotEventHook.OnAttackDamageZeroList))
        hook->OnAttackDamageZero(*Parent, fire, self, damage);
    RaiseOnce(fire, TriggerEvent::ATTACK_DAMAGE, self, &BattleDamageStatus::IsDoneAttackDamage);
    RaiseOnce(self, TriggerEvent::DEFENSE_DAMAGE, fire, &BattleDamageStatus::IsDoneDefenseDamage);
  }
  if (_isSpGranted)
    RaiseOnce(self, TriggerEvent::DEFENSE_HEAL_SP, fire, &BattleDamageStatus::IsDoneDefenseHealSp);
  if (self.Status.Hp() <= 0) {
    damage.IsDead = true;
    InvokeCommon(self, self, fire, StateEffectID::CMN_DEAD, damage);
  }
  damage.ApplyDamageResult(damage, &fire, &self);
}

// ---------------------------------------------------------------- what remains of it
void BasicEffectDamageMain::Record(BattleUnit& fire, BattleUnit& self) {
  auto& damage = *DamageStatus;
  if (auto* record = FireUnitOfRecord()) record->FireData.SetDamage(damage);
  if (auto* record = SelfUnitOfRecord()) record->TargetData.SetDamage(damage);
  if (damage.ResultDmg >= 1 && self.Status.IsScore) Battle().StageStatus.RecordScore(damage, this, &fire);
}

BattleHit::Result BasicEffectDamageMain::Result() const {
  using enum BattleHit::Result;
  auto& damage = *DamageStatus;
  if (damage.IsEva) return EVADED;
  if (damage.IsNoDmg) return NO_DAMAGE;
  if (damage.IsZeroDmg) return damage.AttackType == AttackType::MAGIC ? ZERO_DAMAGE_M : ZERO_DAMAGE_P;
  if (damage.IsFixedDead) return FIXED_DEAD;
  return damage.IsCrt ? CRITICAL : DAMAGE;
}
void BasicEffectDamageMain::Show(BattleUnit& fire, BattleUnit& self, int64_t shown) {
  auto& s = SettingsAs<BasicEffectDamage>();
  const BattleHit hit{Result(), shown, DamageStatus->ResultDmg, DamageStatus->ActionCode};
  const bool isNumber = hit.What == BattleHit::Result::DAMAGE || hit.What == BattleHit::Result::CRITICAL;
  if (isNumber && shown == 0 && s.IsNoEffectAtZeroDamage) return;
  Battle().Show([&](BattleView& view) {
    view.OnDamage(fire, self, hit);
    if (!s.HitEffectSettings.Enabled)
      view.OnEffectFlash(self, hit.ActionCode == UnitConst::ActionCode::EX_SKILL ? HitEffectObjectType::HIT_EX
                                                                                 : HitEffectObjectType::HIT);
  });
}

}  // namespace
