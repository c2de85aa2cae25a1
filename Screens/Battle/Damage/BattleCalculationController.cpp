/*
 * Decides whether a hit lands and how much damage it does, from the current buffed values of both
 * units. OnAttack sets attack against defence to get a core, then applies multipliers, flat
 * damage, the cut and a lower limit, in that order of dependence. The functions for shares of a
 * figure skip all this and go through Share. The units are only read; results go into the caller's
 * BattleDamageStatus.
 */
#include "Screens/Battle/Damage/BattleCalculationController.h"

#include <algorithm>
#include <cmath>

#include "Screens/Battle/Damage/BattleDamageSnapStatus.h"
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleRandom.h"
#include "Screens/Battle/StateEffect/Rounding.h"
#include "Screens/Battle/Unit/BattleUnitStatus.h"

using StateEffectConst::DamageOperationFlags;
using UnitConst::AttackType;
using UnitConst::UnitType;
constexpr auto UNIT = StateEffectConst::BuffAttachType::UNIT;
constexpr auto BOTH = StateEffectConst::BuffControlType::BOTH;

// Adds the killer's delta once for each kind that matches, so a target that is both boss and idol
// counts twice against a killer of both.
BattleValue::BaseRatio<double> BattleDamageSnapStatus::GetCurrentDamageRatioDelta(UnitType unitType) const {
  BattleValue::BaseRatio<double> delta;
  if (KillerUnitType == UnitType::NONE || KillerDelta == 0) return delta;
  // The sign picks the side and the amount is stored positive: -0.3 becomes 0.3 in Debuff.
  auto add = [&] { (KillerDelta >= 0 ? delta.Buff : delta.Debuff) += std::abs(KillerDelta); };
  for (UnitType kind : {UnitType::BOSS, UnitType::IDOL, UnitType::FAN})
    if (HasFlag(unitType, kind) && HasFlag(KillerUnitType, kind)) add();
  // Shifting the target's type by 16 bits lines its plain kinds up with the NON_ flags. A NON_
  // flag matches when the target lacks that kind.
  for (UnitType kind : {UnitType::NON_BOSS, UnitType::NON_IDOL})
    if (!HasFlag(UnitType(int(unitType) << 16), kind) && HasFlag(KillerUnitType, kind)) add();
  return delta;
}

namespace BattleCalculationController {

bool OnHit(BattleRandom& random, BattleDamageStatus& damage, const BattleUnitStatus& atk,
           const BattleUnitStatus& def) {
  bool magic = damage.AttackType == AttackType::MAGIC;
  // Damage that is neither magic nor physical can't be evaded and uses no draw.
  if (!magic && damage.AttackType != AttackType::PHYSICS) return true;
  double hit = (magic ? atk.HitMagRatio : atk.HitRatio).GetCurrent();
  double evade = (magic ? def.EvadeMagRatio : def.EvadeRatio).GetCurrent();
  // With no hit bonus and an evasion of 0.3 the chance is 0.7. At 1.1 the hit is certain.
  if (random.DrawLots((hit + 1) - evade)) return true;
  damage.IsEva = true;
  damage.ResultDmg = 0;
  return false;
}

void OnAttack(BattleRandom& random, BattleDamageStatus& damage, const BattleUnitStatus& atk,
              const BattleUnitStatus& def, double currentAtkRatio, int currentAtkDmg,
              double currentAtkDmgRatio, bool canCritical, UnitType targetUnitType,
              const BattleDamageSnapStatus& snap) {
  const bool magic = damage.AttackType == AttackType::MAGIC;
  // The attacker's values are read for the slot of this action, so a buff tied to another skill
  // has no effect here. The defender's are read for UNIT.
  const auto action = snap.BuffAttachType;
  const UnitType u = targetUnitType, attacker = atk.UnitType;

  // These stay 1 without a critical. With one, ampMul and critMul raise only the core, while
  // critDmg raises flat damage too.
  double ampMul = 1, critDmg = 1, critMul = 1;
  if (canCritical && !Has(damage.DamageOperation, DamageOperationFlags::IGNORE_CRITICAL)) {
    // A fixed critical ends the test before the draw. IGNORE_CRITICAL has been checked before it
    // and wins over it.
    damage.IsCrt = Has(damage.DamageOperation, DamageOperationFlags::FIXED_CRITICAL) ||
                   random.DrawLots(atk.CrtRatio.GetCurrent(action, u));
    if (damage.IsCrt) {
      ampMul = GetCriticalDamageAmpRatio(atk.CrtDmgAmpRatio.GetCurrent(action, u) -
                                         def.CrtDmgRegRatio.GetCurrent(UNIT, attacker));
      critDmg = atk.CrtDmgRatio.GetCurrent(action, u);
      critMul = 2;
    }
  }

  const int64_t attack = (magic ? atk.AtkMag : atk.AtkPhs).GetCurrent(action, u);
  const double atkRatio = (magic ? atk.AtkMagRatio : atk.AtkPhsRatio).GetCurrent(action, u);
  // The killer's share joins the attacker's other damage ratios instead of being a multiplier of
  // its own.
  const auto killer = snap.GetCurrentDamageRatioDelta(u);
  const double dmgRatio =
      (magic ? atk.AtkMagDmgRatio : atk.AtkPhsDmgRatio).GetCurrent(action, u, &killer, BOTH, &def);
  const int64_t atkDmg = (magic ? atk.AtkMagDmg : atk.AtkPhsDmg).GetCurrent(action, u);
  const double a = ((atkRatio + 1) * double(attack)) * currentAtkRatio;

  // With h at zero the core formula below gives back a itself.
  double h = 0;
  if (!Has(damage.DamageOperation, DamageOperationFlags::IGNORE_DEFENSE)) {
    const int64_t defence = (magic ? def.DefMag : def.DefPhs).GetCurrent(UNIT, attacker);
    const double defRatio = (magic ? def.DefMagRatio : def.DefPhsRatio).GetCurrent(UNIT, attacker);
    h = ((defRatio + 1) * double(defence)) * 5.0;
  }
  const double defDmgRatio =
      (magic ? def.DefMagDmgRatio : def.DefPhsDmgRatio).GetCurrent(UNIT, attacker, nullptr, BOTH, &atk);
  const int64_t defDmg = (magic ? def.DefMagDmg : def.DefPhsDmg).GetCurrent(UNIT, attacker);
  const double reg = (magic ? def.RegMagRatio : def.RegPhsRatio).GetCurrent(UNIT, attacker);
  const double campAff = atk.CampAffinityDmgRatio(def.Camp);
  const double campBonus = GetCampBonusDamageRatio(atk, def);
  const double cut = (magic ? def.DefMagDamageCut : def.DefPhsDamageCut)
                         .GetCurrent(UNIT, UnitType::NONE, nullptr, BOTH, &atk);

  // Keeps the division valid when attack and defence are both zero; the core is then 0.
  const double denom = a + h > 0 ? a + h : 1;
  // Damage falls off smoothly with defence: a = 1500 and h = 500 give 1500 * 1500 / 2000 = 1125.
  const double core = ampMul * (critMul * ((a * a) / denom));
  // Stops at zero, so flat defence can use up flat damage but not reach the core: 50 against 200
  // gives 0, not -150.
  const double flat = std::max(0.0, double(std::max<int64_t>(0, atkDmg + currentAtkDmg)) - double(defDmg));
  // These ratios add up before they multiply: 0.5 more dealt and 0.5 less taken cancel out. The
  // limit of zero keeps a strong reduction from turning the core negative.
  const double dmgMul = std::max(0.0, ((dmgRatio + 1) - defDmgRatio) + currentAtkDmgRatio);
  double d = critDmg * (campAff * (((1 - reg) * (flat + dmgMul * core)) * campBonus));
  if (cut > 0) d = d - d * cut;
  // Has to follow the cut, so that even a full cut leaves a twentieth of the attack: 50 of 1000.
  // It is measured on a, before defence.
  d = std::max(d, a * 0.05);
  damage.ResultDmg = CeilLong(d);
}

namespace {
// Nothing is cut from a share, so both results get the same figure: half of 15 is 7.5 and becomes
// 8.
BattleDamageStatus& Share(BattleDamageStatus& damage, int64_t base, double ratio) {
  damage.ResultDmg = damage.ResultNoCutDmg = CeilLong(double(base) * ratio);
  return damage;
}
// For figures that the damage itself carries from an earlier event. An attack type already set is
// kept; only NONE takes that of the given unit.
BattleDamageStatus& ShareOfEvent(BattleDamageStatus& damage, const BattleUnitStatus& status, int64_t base,
                                 double ratio) {
  if (damage.AttackType == AttackType::NONE) damage.AttackType = status.AttackType;
  return Share(damage, base, ratio);
}
}  // namespace

using Damage = BattleDamageStatus;
using Status = BattleUnitStatus;
Damage& OnInheritDamageRatioAttack(Damage& d, const Status& s, double r) {
  return ShareOfEvent(d, s, d.UnderDmg, r);
}
Damage& OnInheritHealRatioAttack(Damage& d, const Status& s, double r) {
  return ShareOfEvent(d, s, d.UnderHeal, r);
}
Damage& OnLostHpAttack(Damage& d, const Status& s, double r) { return ShareOfEvent(d, s, d.UnderLostHp, r); }
Damage& OnConsumeHpAttack(Damage& d, const Status& s, double r) {
  return ShareOfEvent(d, s, d.UnderConsumeHp, r);
}
// From here on the figure comes from the unit whose status is passed in, and the attack type is
// left alone.
Damage& OnHPRatioAttack(Damage& d, const Status& s, double r) { return Share(d, s.Hp(), r); }
Damage& OnMaxHPRatioAttack(Damage& d, const Status& s, double r) { return Share(d, s.MaxHp.Value(), r); }
Damage& OnOrgMaxHPRatioAttack(Damage& d, const Status& s, double r) { return Share(d, s.MaxHp.Org(), r); }
Damage& OnDeficitHPRatioAttack(Damage& d, const Status& s, double r) {
  return Share(d, s.MaxHp.Value() - s.Hp(), r);
}
Damage& OnStunChargedDamageAttack(Damage& d, const Status& s, double r) {
  return Share(d, s.StunChargedDamage, r);
}
Damage& OnStopChargedDamageAttack(Damage& d, const Status& s, double r) {
  return Share(d, s.StopChargedDamage, r);
}

// Below zero each point costs 0.01, down to 0.75 at -25. Above 30 the limit of 1.75 is reached at
// 37.5.
double GetCriticalDamageAmpRatio(double ratio) {
  if (ratio < 0) return 1 + std::max(ratio * 0.01, -0.25);
  // Above 30 the whole value counts more, not only the part above: the result jumps there.
  return 1 + (ratio <= 30 ? ratio * 0.005 : std::min(ratio * 0.02, 0.75));
}
double GetCampBonusDamageRatio(const BattleUnitStatus& atk, const BattleUnitStatus& def) {
  double bonus = atk.PartyBonusAtkDmgUpRatio > 0 ? atk.PartyBonusAtkDmgUpRatio + 1 : 1;
  if (def.PartyBonusDefDmgDownRatio > 0) bonus -= def.PartyBonusDefDmgDownRatio;
  return std::max(bonus, 0.0);
}
}  // namespace BattleCalculationController
