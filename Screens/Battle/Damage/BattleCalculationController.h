// The arithmetic of one hit. Order, types and roundings decide replays: keep them.
#pragma once
#include "Scripts/Const/UnitConst.h"

class BattleDamageStatus;
class BattleRandom;
class BattleUnitStatus;
struct BattleDamageSnapStatus;

namespace BattleCalculationController {
// Whether the hit lands; one draw where that is undecided.
bool OnHit(BattleRandom& random, BattleDamageStatus& damage, const BattleUnitStatus& atk,
           const BattleUnitStatus& def);
// Writes ResultDmg and possibly IsCrt; one draw for an undecided critical.
void OnAttack(BattleRandom& random, BattleDamageStatus& damage, const BattleUnitStatus& atk,
              const BattleUnitStatus& def, double currentAtkRatio, int currentAtkDmg,
              double currentAtkDmgRatio, bool canCritical, UnitConst::UnitType targetUnitType,
              const BattleDamageSnapStatus& snap);

// A share of one figure, rounded up: no critical, defence, cut or draw.
BattleDamageStatus& OnInheritDamageRatioAttack(BattleDamageStatus& damage, const BattleUnitStatus& status,
                                               double ratio);
BattleDamageStatus& OnInheritHealRatioAttack(BattleDamageStatus& damage, const BattleUnitStatus& status,
                                             double ratio);
BattleDamageStatus& OnHPRatioAttack(BattleDamageStatus& damage, const BattleUnitStatus& status, double ratio);
BattleDamageStatus& OnMaxHPRatioAttack(BattleDamageStatus& damage, const BattleUnitStatus& status,
                                       double ratio);
BattleDamageStatus& OnOrgMaxHPRatioAttack(BattleDamageStatus& damage, const BattleUnitStatus& status,
                                          double ratio);
BattleDamageStatus& OnDeficitHPRatioAttack(BattleDamageStatus& damage, const BattleUnitStatus& status,
                                           double ratio);
BattleDamageStatus& OnStunChargedDamageAttack(BattleDamageStatus& damage, const BattleUnitStatus& status,
                                              double ratio);
BattleDamageStatus& OnStopChargedDamageAttack(BattleDamageStatus& damage, const BattleUnitStatus& status,
                                              double ratio);
BattleDamageStatus& OnLostHpAttack(BattleDamageStatus& damage, const BattleUnitStatus& status, double ratio);
BattleDamageStatus& OnConsumeHpAttack(BattleDamageStatus& damage, const BattleUnitStatus& status,
                                      double ratio);

double GetCriticalDamageAmpRatio(double ratio);
double GetCampBonusDamageRatio(const BattleUnitStatus& atk, const BattleUnitStatus& def);
}  // namespace BattleCalculationController
