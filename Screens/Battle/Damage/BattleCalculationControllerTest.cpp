/*
 * Checks the damage arithmetic with one idol against one enemy in a real simulation. Begin builds
 * the battle from the fixture's start data, a test then changes buffs or flags, and Attack returns
 * the damage. Draws are set in advance where chance matters, so each expected figure can be worked
 * out by hand.
 */
#include "Screens/Battle/Damage/BattleCalculationController.h"
#include "Screens/Battle/Damage/BattleDamageSnapStatus.h"
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleFixture.h"

using namespace BattleCalculationController;
using StateEffectConst::BuffAttachType;
using StateEffectConst::DamageOperationFlags;
using UnitConst::AttackType;
using UnitConst::UnitType;

namespace {
struct BattleCalculation : testing::Test {
  BattleFixture fixture;
  std::unique_ptr<BattleSimulation> battle;
  BattleUnitStatus *atk, *def;
  BattleDamageStatus damage;
  BattleDamageSnapStatus snap;
  // Replaces the battle, so buffs and earlier atk and def pointers go with the old one. Changes to
  // the start data need a new call to take effect. It leaves snap as it is.
  void Begin() {
    battle = fixture.Make();
    atk = &battle->PlayerBattleUnitList[0]->Status;
    def = &battle->EnemyBattleUnitList[0]->Status;
    damage = {};
    damage.AttackType = AttackType::PHYSICS;
    battle->Random.InitForTest({});
  }
  // Works on the shared damage, so operation flags stay set from one call to the next.
  int64_t Attack(double ratio = 1.5, int flat = 0) {
    OnAttack(battle->Random, damage, *atk, *def, ratio, flat, 0, true, def->UnitType, snap);
    return damage.ResultDmg;
  }
  BattleCalculation() {
    auto& idol = fixture.Player(1);
    idol.Atk = 1000;
    // 2500 stands for 0.25 and counts only once a test gives the enemy this camp.
    idol.CampDamageRatioList = {{UnitConst::Camp::ORLAVEN, 2500}};
    fixture.Enemy(1).Def = 100;
    Begin();
  }
};
}  // namespace

TEST_F(BattleCalculation, DefenceLowersDamageToATwentieth) {
  // a is 1500 and defence counts five times, so 1500 * 1500 / (1500 + 500) = 1125.
  EXPECT_EQ(Attack(), 1125);
  damage.DamageOperation = DamageOperationFlags::IGNORE_DEFENSE;
  EXPECT_EQ(Attack(), 1500);
  fixture.start.UnitList[1].Def = 10000;
  Begin();
  // The formula alone would give about 44, less than the twentieth of 1500.
  EXPECT_EQ(Attack(), 75);
}

TEST_F(BattleCalculation, CriticalsDrawOnlyWhenUndecided) {
  fixture.start.UnitList[0].CrtDmgRatio = 15000;
  Begin();
  damage.DamageOperation = DamageOperationFlags::FIXED_CRITICAL;
  // 1125 * 2 * 1.5 = 3375.
  EXPECT_EQ(Attack(), 3375) << "1.5 times the doubled damage";
  EXPECT_TRUE(damage.IsCrt);
  // A fresh status also drops the IsCrt of the attack before.
  damage = {.DamageOperation = DamageOperationFlags::IGNORE_CRITICAL};
  damage.AttackType = AttackType::PHYSICS;
  atk->CrtRatio.BuffDelta(0.5, BuffAttachType::UNIT);
  EXPECT_EQ(Attack(), 1125);
  damage.DamageOperation = {};
  // At a chance of 0.5 a draw of 5001 fails and 5000 succeeds.
  battle->Random.InitForTest({5001, 5000});
  EXPECT_EQ(Attack(), 1125);
  EXPECT_EQ(Attack(), 3375);
  // One draw for each of the two undecided attacks, none for the fixed or ignored critical.
  EXPECT_EQ(battle->Random.DrawCount(), 2);
}

TEST_F(BattleCalculation, BuffsCutsAndBonuses) {
  // Without defence and at a ratio of 1 the plain damage is 1000, which each case below changes in
  // one way.
  damage.DamageOperation = DamageOperationFlags::IGNORE_DEFENSE;
  struct {
    const char* what;
    std::function<void()> change;
    int64_t expected;
  } cases[] = {
      {"attack buffed by half", [&] { atk->AtkPhsRatio.BuffDelta(0.5, BuffAttachType::UNIT); }, 1500},
      {"damage up, for this action only",
       [&] { atk->AtkPhsDmgRatio.BuffDelta(0.5, BuffAttachType::SKILL_2); }, 1000},
      {"less damage taken", [&] { def->DefPhsDmgRatio.BuffDelta(0.5, BuffAttachType::UNIT); }, 500},
      {"flat damage", [&] { atk->AtkPhsDmg.BuffDelta(200, BuffAttachType::UNIT); }, 1200},
      {"flat defence above the flat damage", [&] { def->DefPhsDmg.BuffDelta(200, BuffAttachType::UNIT); },
       1000},
      {"a cut", [&] { def->DefPhsDamageCut.BuffDelta(0.3, BuffAttachType::UNIT, atk); }, 700},
      {"a full cut leaves a twentieth", [&] { def->DefPhsDamageCut.BuffDelta(1, BuffAttachType::UNIT, atk); },
       50},
      {"a killer of fans", [&] { snap = {.KillerUnitType = UnitType::NON_BOSS, .KillerDelta = 0.25}; }, 1250},
      {"strength against a label", [&] { def->Camp = UnitConst::Camp::ORLAVEN; }, 1250},
      {"party bonus", [&] { atk->PartyBonusAtkDmgUpRatio = 0.25, def->PartyBonusDefDmgDownRatio = 0.5; },
       750},
  };
  for (auto& c : cases) {
    // A new battle for each case keeps the buffs from piling up. The lambdas reach atk and def
    // through the fixture, so they see the new units.
    Begin();
    snap = {};
    damage.DamageOperation = DamageOperationFlags::IGNORE_DEFENSE;
    c.change();
    EXPECT_EQ(Attack(1), c.expected) << c.what;
  }
}

TEST_F(BattleCalculation, HitsDrawOnlyWhenUndecided) {
  // 1 + 0.2 - 0.1 is above 1, so the hit is certain.
  atk->HitRatio.BuffDelta(0.2, BuffAttachType::UNIT);
  def->EvadeRatio.BuffDelta(0.1, BuffAttachType::UNIT);
  EXPECT_TRUE(OnHit(battle->Random, damage, *atk, *def)) << "without a draw";
  // Evasion is now 0.7 and the chance 0.5, so the first draw misses and the second hits.
  def->EvadeRatio.BuffDelta(0.6, BuffAttachType::UNIT);
  battle->Random.InitForTest({5001, 5000});
  // Any value but zero, to show that a miss clears it.
  damage.ResultDmg = 9;
  EXPECT_FALSE(OnHit(battle->Random, damage, *atk, *def));
  EXPECT_TRUE(damage.IsEva);
  EXPECT_EQ(damage.ResultDmg, 0);
  EXPECT_TRUE(OnHit(battle->Random, damage, *atk, *def));
  damage.AttackType = AttackType::NONE;
  EXPECT_TRUE(OnHit(battle->Random, damage, *atk, *def));
}

TEST_F(BattleCalculation, SmallFormulas) {
  // Both ends are held: -40 would give 0.6 and 40 would give 1.8. From 30 to 31 the factor jumps,
  // as 31 * 0.02 = 0.62.
  struct {
    double difference, factor;
  } amps[] = {{-40, 0.75}, {-10, 0.9}, {0, 1}, {20, 1.1}, {30, 1.15}, {31, 1.62}, {40, 1.75}};
  for (auto& amp : amps)
    EXPECT_DOUBLE_EQ(GetCriticalDamageAmpRatio(amp.difference), amp.factor) << amp.difference;
  def->MaxHp.Org(5000), def->Hp(1234);
  // 5000 - 1234 = 3766, of which a tenth is 376.6, rounded up.
  EXPECT_EQ(OnDeficitHPRatioAttack(damage, *def, 0.1).ResultDmg, 377);
  damage.UnderLostHp = 15, damage.AttackType = AttackType::NONE;
  EXPECT_EQ(OnLostHpAttack(damage, *def, 0.5).ResultNoCutDmg, 8);
  EXPECT_EQ(damage.AttackType, AttackType::PHYSICS);
  // Both kinds match, so 0.3 is counted twice.
  BattleDamageSnapStatus killer{.KillerUnitType = UnitType::BOSS | UnitType::IDOL, .KillerDelta = -0.3};
  EXPECT_DOUBLE_EQ(killer.GetCurrentDamageRatioDelta(UnitType::BOSS | UnitType::IDOL).Debuff, 0.6);
}
