// One damage or heal result, together with the results of the event that caused it.
#pragma once
#include <cstdint>
#include <map>

#include "Screens/Battle/StateEffect/StateEffectConst.h"
#include "Scripts/Const/UnitConst.h"

class BattleArena;
class BattleUnit;

// The part that passes to every event that derives from a result.
struct BattleDamageOrigin {
  UnitConst::ActionCode ActionCode{};
  UnitConst::AttackType AttackType{};
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;

  // Events that have been fired in this chain of effects; they are not fired again for what derives from it.
  bool IsDoneJustBeforeDefenseDamage = false, IsDoneAttackDamage = false, IsDoneDefenseDamage = false,
       IsDoneEvade = false, IsDoneLastHit = false, IsDoneAttackHeal = false, IsDoneDefenseHeal = false,
       IsDoneDefenseHealSp = false, IsDoneDefenseBuff = false, IsDoneDefenseDebuff = false,
       IsDoneDead = false, IsDoneDefenseCC = false, IsDoneSubstitute = false;

  // What the event did that caused this one.
  int64_t UnderDmg = 0, UnderNoCutDmg = 0, UnderSumDmg = 0, UnderLostHp = 0, UnderConsumeHp = 0;
  int UnderGrantSp = 0;
  int64_t UnderHeal = 0, UnderOverHeal = 0, UnderHealSp = 0, UnderIncreaseSp = 0, UnderLostSp = 0;
  bool UnderCrt = false, UnderEva = false, UnderTimesEva = false, UnderNoDmg = false, UnderZeroDmg = false,
       UnderDead = false;
  BattleUnit *LastFireUnit = nullptr, *LastSelfUnit = nullptr;
};

class BattleDamageStatus : public BattleDamageOrigin {
 public:
  int64_t ResultDmg = 0, ResultNoCutDmg = 0, ResultSumDmg = 0, ResultLostHp = 0, ResultConsumeHp = 0;
  int ResultGrantSp = 0;
  int64_t ResultHeal = 0, ResultOverHeal = 0, ResultHealSp = 0, ResultLostSp = 0, ResultIncreaseSp = 0;
  bool IsCrt = false, IsEva = false, IsTimesEva = false, IsNoDmg = false, IsZeroDmg = false, IsDead = false,
       IsFixedDead = false;
  StateEffectConst::DamageOperationFlags DamageOperation{};
  std::map<int, int64_t> ShieldDamageDic;  // damage absorbed, by shield
  int CancelDamageNumber = 0, EvadeDamageNumber = 0;

  // For an event that derives from this one; the units of this one where none are given.
  BattleDamageStatus* CreateSubInstance(BattleArena& arena, BattleUnit* fireUnit = nullptr,
                                        BattleUnit* selfUnit = nullptr) const;
  // Makes the results of `from` (often this status itself) the "under" values of what follows.
  void ApplyDamageResult(const BattleDamageStatus& from, BattleUnit* fireUnit, BattleUnit* selfUnit);
  void ApplyDamageResultForDotEvent(const BattleDamageStatus& from, BattleUnit* fireUnit,
                                    BattleUnit* selfUnit);
};
