// The kind through which every attack, skill hit and trap reaches a unit: one effect for one hit on one
// target.
#include "Screens/Battle/Damage/BattleCalculationController.h"
#include "Screens/Battle/Damage/BattleDamageSnapStatus.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/BasicEffect/ValueBoost.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"

using namespace StateEffectConst;
using BasicEffectUtil::ValueBoost;
using Flags = DamageOperationFlags;
using UnitConst::AttackType;

namespace {

class BasicEffectDamageMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
  void CollectFlags(BattleUnitStatus& fire, BattleUnitStatus& self);
  void CalculateDamage(BattleUnit& fire, BattleUnit& self, double ratio, double dmgRatio,
                       const BattleDamageSnapStatus& snap);
  void JudgeHit(BattleUnit& fire, BattleUnit& self);
  void ApplyImmunities(BattleUnit& fire, BattleUnit& self);
  void TakeDamage(BattleUnit& fire, BattleUnit& self, int64_t hpBefore, bool& isSpGranted);
};

class BasicEffectDamage : public BasicEffectSettings<BasicEffectDamage, BasicEffectDamageMain> {
 public:
  static constexpr BasicEffectInfo kInfo{20001, "ダメージ", Category::DAMAGE, Style::ONE_SHOT};
  UnitConst::AttackType AttackType{};  // NONE: that of the firing unit
  DamageValueType Type = DamageValueType::TOTAL_RATIO;
  double Value = 1;
  ValueBoost::Settings BoostSettings;
  StateEffectConst::BuffAttachType BuffAttachType =
      StateEffectConst::BuffAttachType::UNIT;  // whose buffs count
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

void BasicEffectDamageMain::TakeDamage(BattleUnit& fire, BattleUnit& self, int64_t hpBefore,
                                       bool& isSpGranted) {
  auto& s = SettingsAs<BasicEffectDamage>();
  auto& damage = *DamageStatus;
  auto& status = self.Status;
  status.Hp(status.Hp() - damage.ResultDmg);
  if (s.GrantSp >= 1 && !self.StateEffect.IsNoGrantSp()) {
    int sp = CeilInt(status.GrantSpRatio.Value() * s.GrantSp);
    damage.ResultGrantSp = sp;
    damage.ResultHealSp = sp;
    status.Sp(status.Sp() + sp);
    isSpGranted = true;
  }
  damage.ResultLostHp = hpBefore - status.Hp();
  if (damage.ResultDmg >= CeilLong(Battle().Config.FlinchMaxHpRatio * double(status.MaxHp.Value())))
    InvokeCommon(self, fire, fire, StateEffectID::SHARED_CMN_FLINCH, SubStatus());
  if (self.StateEffect.IsStun()) status.StunChargedDamage += damage.ResultDmg;
  if (self.StateEffect.IsStop()) status.StopChargedDamage += damage.ResultDmg;
}

bool BasicEffectDamageMain::OnStart(BattleUnit& fire, BattleUnit& self) {
  auto& s = SettingsAs<BasicEffectDamage>();
  auto& damage = *DamageStatus;
  const int64_t hpBefore = self.Status.Hp();
  if (hpBefore < 1 || self.Status.IsDead()) return false;
  damage.AttackType = int(s.AttackType) ? s.AttackType : fire.Status.AttackType;
  damage.BuffAttachType = s.BuffAttachType;

  // What the hit is worth.
  double ratio = ValueBoost::Apply(*this, s.BoostSettings, s.Value);
  double dmgRatio = ValueBoost::Apply(*this, s.DmgRatioBoostSettings, s.DmgRatio);
  auto addBoosts = [&](BuffAttachType attach) {
    for (size_t i = 0; i < fire.StateEffect.CustomBoostDic.size(); ++i) {
      auto boost = fire.StateEffect.CustomBoostDic[i];
      if (boost.AttachType != attach) continue;
      dmgRatio += boost.Boost->GetCurrent({&OwnerUnit(), &fire, &self},
                                          Battle().StateEffectGlobal->CustomBoostDamage[boost.Boost]);
    }
  };
  addBoosts(BuffAttachType::UNIT);
  if (s.BuffAttachType != BuffAttachType::UNIT) addBoosts(s.BuffAttachType);
  BattleDamageSnapStatus snap{s.BuffAttachType, s.DamageOperation, s.KillerUnitType, s.KillerValue};

  auto &atkHook = fire.StateEffect.DotEventHook, &defHook = self.StateEffect.DotEventHook;
  for (auto* hook : Snapshot<DotCustomDamage>(atkHook.OnAttackDotCustomDamage))
    hook->OnStartCustomDamage(fire, self, damage);
  for (auto* hook : Snapshot<DotCustomDamage>(defHook.OnDefenseDotCustomDamage))
    hook->OnStartCustomDamage(fire, self, damage);
  CollectFlags(fire.Status, self.Status);
  CalculateDamage(fire, self, ratio, dmgRatio, snap);
  for (auto* hook : Snapshot<DotCustomDamage>(atkHook.OnAttackDotCustomDamage)) hook->OnEndCustomDamage();
  for (auto* hook : Snapshot<DotCustomDamage>(defHook.OnDefenseDotCustomDamage)) hook->OnEndCustomDamage();

  // A fixed kill passes by everything but what keeps HP up; bosses and immortals take a hit of 0 instead.
  bool isFixedDead = false;
  if (Has(damage.DamageOperation, Flags::FIXED_DEAD)) {
    damage.ResultDmg = 0;
    isFixedDead = !self.Status.Data.IsBoss && !self.Status.IsImmortal;
    if (isFixedDead) self.Status.Hp(0);
  }
  damage.IsFixedDead = isFixedDead;
  if (!isFixedDead) JudgeHit(fire, self);
  ApplyImmunities(fire, self);

  if (!isFixedDead) {
    if (!damage.IsDoneJustBeforeDefenseDamage &&
        self.StateEffect.HasTriggers(TriggerEvent::JUST_BEFORE_DEFENSE_DAMAGE)) {
      auto& sub = SubStatus();
      sub.IsDoneJustBeforeDefenseDamage = true;
      sub.ApplyDamageResult(damage, &fire, &self);
      InvokeInfo info(*this, false, false);
      self.StateEffect.OnEvent(TriggerEvent::JUST_BEFORE_DEFENSE_DAMAGE, &info, &fire, sub);
    }
    for (auto* hook : Snapshot<DotCustomResultDamage>(atkHook.OnAttackDotCustomResultDamage))
      damage.ResultDmg = hook->OnCustomResultDamage(fire, self, damage);
    for (auto* hook : Snapshot<DotCustomResultDamage>(defHook.OnDefenseDotCustomResultDamage))
      damage.ResultDmg = hook->OnCustomResultDamage(fire, self, damage);
    if (!damage.IsDoneSubstitute && defHook.OnSubstitute)
      damage.ResultDmg = defHook.OnSubstitute->OnSubstitute(fire, self, damage);
  }

  int64_t absorbed = damage.ResultDmg;
  if (damage.ResultDmg >= 1 && !Has(damage.DamageOperation, Flags::IGNORE_SHIELD) &&
      self.StateEffect.Shield.HasShield())
    damage.ShieldDamageDic = self.StateEffect.Shield.OnDamage(damage.ResultDmg, damage.AttackType);
  absorbed -= damage.ResultDmg;
  damage.ResultSumDmg = absorbed + damage.ResultDmg;
  bool isSpGranted = false;
  if (damage.ResultSumDmg >= 1) TakeDamage(fire, self, hpBefore, isSpGranted);
  damage.ApplyDamageResult(damage, &fire, &self);

  // What others make of it.
  if (damage.ResultDmg >= 1 && &fire != &self && fire.Status.DrnHpRatio.GetCurrent() > 0)
    InvokeCommon(fire, fire, fire, StateEffectID::CMN_DRAIN, SubStatus());
  if (!isFixedDead) {
    for (auto* hook : Snapshot<DotEventListener>(defHook.OnDamageList))
      hook->OnDamage(*Parent, fire, self, damage);
    if (damage.ResultSumDmg <= 0)
      for (auto* hook : Snapshot<DotEventListener>(atkHook.OnAttackDamageZeroList))
        hook->OnAttackDamageZero(*Parent, fire, self, damage);
    RaiseOnce(fire, TriggerEvent::ATTACK_DAMAGE, self, &BattleDamageStatus::IsDoneAttackDamage);
    RaiseOnce(self, TriggerEvent::DEFENSE_DAMAGE, fire, &BattleDamageStatus::IsDoneDefenseDamage);
  }
  if (isSpGranted)
    RaiseOnce(self, TriggerEvent::DEFENSE_HEAL_SP, fire, &BattleDamageStatus::IsDoneDefenseHealSp);
  if (self.Status.Hp() <= 0) {
    damage.IsDead = true;
    InvokeCommon(self, self, fire, StateEffectID::CMN_DEAD, damage);
  }
  damage.ApplyDamageResult(damage, &fire, &self);

  if (auto* record = FireUnitOfRecord()) record->FireData.SetDamage(damage);
  if (auto* record = SelfUnitOfRecord()) record->TargetData.SetDamage(damage);
  if (damage.ResultDmg >= 1 && self.Status.IsScore) Battle().StageStatus.RecordScore(damage, this, &fire);

  const int64_t shown = damage.ResultDmg + absorbed;
  bool isShown = damage.IsEva || damage.IsNoDmg || damage.IsZeroDmg || isFixedDead || shown != 0 ||
                 !s.IsNoEffectAtZeroDamage;
  if (isShown)
    Battle().Show([&](BattleView& view) {
      view.OnDamage(fire, self, damage);
      if (!s.HitEffectSettings.Enabled)
        view.OnEffectFlash(self, damage.ActionCode == UnitConst::ActionCode::EX_SKILL
                                     ? HitEffectObjectType::HIT_EX
                                     : HitEffectObjectType::HIT);
    });
  if (s.IsInvokeChildrenByValidDamage && (damage.IsNoDmg || damage.IsZeroDmg || shown == 0))
    IsInvokeChildren = IsInvokeChildrenOnEnd = false;
  return true;
}

}  // namespace
