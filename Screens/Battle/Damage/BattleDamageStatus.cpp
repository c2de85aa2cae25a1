/*
 * Hands the outcome of one hit on to the events that derive from it, either as a fresh status that
 * inherits the origin part or by turning results into "under" values.
 */
#include "Screens/Battle/Damage/BattleDamageStatus.h"

#include "Screens/Battle/Simulation/BattleArena.h"

BattleDamageStatus* BattleDamageStatus::CreateSubInstance(BattleArena& arena, BattleUnit* fireUnit,
                                                          BattleUnit* selfUnit) const {
  auto* sub = arena.New<BattleDamageStatus>();
  // Assigning through the base copies the origin alone: done flags, "under" values and last units
  // carry over, while results and ShieldDamageDic start at their defaults.
  static_cast<BattleDamageOrigin&>(*sub) = *this;
  if (fireUnit) sub->LastFireUnit = fireUnit;
  if (selfUnit) sub->LastSelfUnit = selfUnit;
  return sub;
}

// Since results and "under" values are separate fields, `from` may be this object. Null units are
// stored here, whereas CreateSubInstance keeps the inherited ones.
void BattleDamageStatus::ApplyDamageResult(const BattleDamageStatus& from, BattleUnit* fireUnit,
                                           BattleUnit* selfUnit) {
  UnderDmg = from.ResultDmg;
  UnderNoCutDmg = from.ResultNoCutDmg;
  UnderSumDmg = from.ResultSumDmg;
  UnderLostHp = from.ResultLostHp;
  UnderConsumeHp = from.ResultConsumeHp;
  UnderGrantSp = from.ResultGrantSp;
  UnderHeal = from.ResultHeal;
  UnderOverHeal = from.ResultOverHeal;
  UnderHealSp = from.ResultHealSp;
  UnderIncreaseSp = from.ResultIncreaseSp;
  UnderLostSp = from.ResultLostSp;
  UnderCrt = from.IsCrt;
  UnderEva = from.IsEva;
  UnderTimesEva = from.IsTimesEva;
  UnderNoDmg = from.IsNoDmg;
  UnderZeroDmg = from.IsZeroDmg;
  UnderDead = from.IsDead;
  LastFireUnit = fireUnit;
  LastSelfUnit = selfUnit;
}
void BattleDamageStatus::ApplyDamageResultForDotEvent(const BattleDamageStatus& from, BattleUnit* fireUnit,
                                                      BattleUnit* selfUnit) {
  ApplyDamageResult(from, fireUnit, selfUnit);
  ActionCode = from.ActionCode;
  AttackType = from.AttackType;
  BuffAttachType = from.BuffAttachType;
}
