// A row or more for every effect kind: what it changes when it starts, and what is left when it has ended.
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicSettings.h"
#include "Screens/Battle/StateEffect/StateEffectFixture.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"

using namespace StateEffectConst;
using F = StateEffectFixture;

namespace {

struct Row {
  const char* kind;  // and its settings; started by the first idol on the first fan, or on itself for "me"
  double (*read)(F& f);
  double during, after;   // right after the start; after 2 seconds (a lasting effect takes 1)
  const char* more = "";  // further definitions and children
  std::vector<int> chances = {};
  void (*prepare)(F& f) = nullptr;
};

#define READ(...) [](F& f) -> double { return double(__VA_ARGS__); }
#define S f.E().Status
#define M f.E().StateEffect
#define DO(...) [](F& f) { __VA_ARGS__; }

const char* GIVE_MARK = "    child FREE_2\n";
#define MARKS f.Stacks(f.E(), f.P(), "FREE_2")

const Row ROWS[] = {
    // Damage
    {"DamageEmpty", READ(MARKS), 1, 1, GIVE_MARK},
    {"Damage", READ(S.Hp()), 900, 900},
    {"Damage", READ(S.StunChargedDamage), 100, 100, "", {}, DO(f.Invoke(f.E(), f.P(), "STUN_1"))},
    {"CancelStateEffect CancelStateEffectID=FREE_2 Value=1",
     READ(MARKS),
     1,
     1,
     "",
     {},
     DO(f.Invoke(f.E(), f.P(), "FREE_2"), f.Invoke(f.E(), f.P(), "FREE_2"))},
    {"CancelBuff", READ(S.DefPhsRatio.GetCurrent()), 0, 0, "", {}, DO(f.Invoke(f.E(), f.P(), "BUFF_1"))},
    {"CancelShield", READ(M.Shield.LastTotalShieldHp), 0, 0, "", {}, DO(f.Invoke(f.E(), f.P(), "SHIELD_1"))},
    {"DamageSP Value=30", READ(S.Sp()), 70, 70, "", {}, DO(S.Sp(100))},
    {"DamageCoolTime Value=2", READ(S.Skill2().CoolTime), 5, 5, "", {}, DO(S.Skill2().CoolTime = 3)},
    // Recovery
    {"HealEmpty", READ(MARKS), 1, 1, GIVE_MARK},
    {"Heal Value=2", READ(S.Hp()), 700, 700, "", {}, DO(S.Hp(500))},
    {"CancelDebuff", READ(S.DefPhsRatio.GetCurrent()), 0, 0, "", {}, DO(f.Invoke(f.E(), f.P(), "DEBUFF_1"))},
    {"CancelCC", READ(M.StunCount), 0, 0, "", {}, DO(f.Invoke(f.E(), f.P(), "STUN_1"))},
    {"Drain",
     READ(S.Hp()),
     550,
     550,
     "",
     {},
     DO(S.Hp(500); S.DrnHpRatio.BuffDelta(0.5, BuffAttachType::UNIT))},
    {"Drain",
     READ(S.Hp()),
     500,
     500,
     "",
     {},
     DO(S.Hp(500); S.DrnHpRatio.BuffDelta(0.5, BuffAttachType::UNIT); M.AntiDrainCount = 1)},
    {"Drain\n  Damage Type=INHERIT_DAMAGE_RATIO Value=0.5",  // of the hit, not of what was restored
     READ(S.Hp()),
     500,
     500,
     "",
     {},
     DO(S.Hp(500); S.DrnHpRatio.BuffDelta(0.5, BuffAttachType::UNIT))},
    {"HealSP Value=30", READ(S.Sp()), 130, 130, "", {}, DO(S.Sp(100))},
    {"HealCoolTime Value=2", READ(S.Skill2().CoolTime), 1, 1, "", {}, DO(S.Skill2().CoolTime = 3)},
    {"HealTrigger TriggerEvent=STOCK_EVENT_2 Method=PULL_COUNT_ADDNL Value=2", READ([&] {
       InvokeInfo info;
       BattleDamageStatus damage;
       for (int i = 0; i < 9; ++i) M.OnEvent(TriggerEvent::STOCK_EVENT_2, &info, &f.E(), damage);
       return f.Stacks(f.E(), f.E(), "MARKER_1");
     }()),
     3, 3},
    // Buffs and debuffs
    {"BuffEmpty", READ(MARKS), 1, 1, GIVE_MARK},
    {"DebuffEmpty", READ(MARKS), 1, 1, GIVE_MARK},
    {"BuffAttack Value=0.2", READ(S.AtkPhsRatio.GetCurrent()), 0.2, 0},
    {"DebuffAttack Value=0.2", READ(S.AtkMagRatio.GetCurrent()), -0.2, 0},
    {"BuffDefense Type=DELTA_VALUE Value=10.7", READ(S.DefPhs.GetCurrent()), 10, 0},
    {"DebuffDefense Value=0.2", READ(S.DefPhsRatio.GetCurrent()), -0.2, 0},
    {"BuffSpeed Value=0.5", READ(f.E().Speed.CurrentSpeed()), 1.5, 1},
    {"DebuffSpeed Value=0.5", READ(f.E().Speed.CurrentSpeed()), 0.5, 1},
    {"BuffCritical Type=DAMAGE_AMP_RATIO Value=3", READ(S.CrtDmgAmpRatio.GetCurrent()), 3, 0},
    {"DebuffCritical Type=DAMAGE_REG_RATIO Value=3", READ(S.CrtDmgRegRatio.GetCurrent()), -3, 0},
    {"BuffEvade AttackType=MAGIC Value=0.3", READ(S.EvadeMagRatio.GetCurrent()), 0.3, 0},
    {"DebuffEvade Value=0.3", READ(S.EvadeRatio.GetCurrent()), -0.3, 0},
    {"BuffMaxHP Type=TOTAL_VALUE Value=500", READ(S.MaxHp.Value() + S.Hp()), 3000, 2000},
    {"DebuffMaxHP Type=TOTAL_VALUE Value=500", READ(S.MaxHp.Value() + S.Hp()), 1000, 1500},
    {"BuffDrain Value=0.3", READ(S.DrnHpRatio.GetCurrent()), 0.3, 0},
    {"DebuffDrain Value=0.3", READ(S.DrnHpRatio.GetCurrent()), -0.3, 0},
    {"BuffHitRatio Value=0.3", READ(S.HitRatio.GetCurrent()), 0.3, 0},
    {"DebuffHitRatio Value=0.3", READ(S.HitRatio.GetCurrent()), -0.3, 0},
    {"BuffAttackDamage Value=0.3", READ(S.AtkPhsDmgRatio.GetCurrent()), 0.3, 0},
    {"DebuffAttackDamage Value=0.3", READ(S.AtkPhsDmgRatio.GetCurrent()), -0.3, 0},
    {"BuffDefenseDamage Value=0.3", READ(S.DefPhsDmgRatio.GetCurrent()), 0.3, 0},
    {"DebuffDefenseDamage Value=0.3", READ(S.DefMagDmgRatio.GetCurrent()), -0.3, 0},
    {"BuffDamageOperation DamageOperation=FIXED_HIT|IGNORE_SHIELD",
     READ(S.AtkFixedHit.GetCurrent() + 10 * S.AtkIgnoreShield.GetCurrent()), 11, 0},
    {"DebuffDamageOperation DamageOperation=FIXED_HIT|IGNORE_SHIELD", READ(S.DefFixedHit.GetCurrent()), 1, 0},
    {"BuffHealRatio Value=0.3", READ(S.HealRatio.Value()), 0.3, 0},
    {"DebuffHealRatio IsNoHeal Type=TARGET_HEAL", READ(M.NoTargetHealCount), 1, 0},
    {"BuffHealSPRatio Value=0.3", READ(S.GrantSpRatio.Value()), 1.3, 1},
    {"DebuffHealSPRatio Flags=HEAL_SP|ACTION_SP IsNoHeal", READ(M.NoHealSpCount + 10 * M.NoActionSpCount), 11,
     0},
    {"BuffFirePercent Type=SLOT_1 Value=20", READ(f.P().Status.FirePercentDelta1.GetCurrent()), 20, 0, "me"},
    {"DebuffFirePercent Type=SLOT_2 Value=20", READ(f.P().Status.FirePercentDelta2.GetCurrent()), -20, 0,
     "me"},
    {"BuffCCTimeScale Value=1", READ(S.CCTimeScale.Value()), 2, 1},
    {"DebuffCCTimeScale Value=0.8", READ(S.CCTimeScale.Value()), 0.5, 1},
    {"BuffDebuffTimeScale Value=1", READ(S.DebuffTimeScale.Value()), 2, 1},
    {"DebuffDebuffTimeScale Value=0.25", READ(S.DebuffTimeScale.Value()), 0.75, 1},
    {"BuffCustomBoost", READ(M.CustomBoostDic.size()), 1, 0, "    CustomBoostAntiStun BaseRatio=0.5\n"},
    {"BuffCCHitRatio Value=0.3", READ(S.CCHitRatio.GetCurrent()), 0.3, 0},
    {"BuffCCEvadeRatio Value=0.3", READ(S.CCEvadeRatio.GetCurrent()), 0.3, 0},
    {"DebuffCCEvadeRatio Value=0.3",
     READ(S.CCEvadeRatio.GetCurrent()),
     0.2,
     0.5,
     "",
     {},
     DO(S.CCEvadeRatio.Org = 0.5)},
    {"BuffShieldRatio Value=0.3", READ(S.TargetShieldRatio.Value()), 1.3, 1},
    {"BuffKiller UnitType=BOSS Value=0.3",
     READ(S.AtkPhsDmgRatio.GetCurrent(BuffAttachType::UNIT, UnitConst::UnitType::BOSS)), 0.3, 0},
    {"DebuffKiller UnitType=NON_BOSS ValueType=CRITICLA_DAMAGE_RATIO Value=0.5",
     READ(S.CrtDmgRatio.GetCurrent(BuffAttachType::UNIT, UnitConst::UnitType::FAN)),
     1.5,
     2,
     "",
     {},
     DO(S.CrtDmgRatio.Org = 2)},
    {"BuffAntiKiller UnitType=IDOL Value=0.3",
     READ(S.DefPhsDmgRatio.GetCurrent(BuffAttachType::UNIT, UnitConst::UnitType::IDOL)), 0.3, 0},
    {"DebuffAntiKiller UnitType=IDOL Value=0.3",
     READ(S.DefMagDmgRatio.GetCurrent(BuffAttachType::UNIT, UnitConst::UnitType::IDOL)), -0.3, 0},
    {"BuffCutDamage Value=0.3", READ(S.DefPhsDamageCut.GetCurrent()), 0.3, 0},
    {"BuffAntiCC",
     READ(M.AntiCCCount + 10 * M.StunCount),
     1,
     0,
     "",
     {},
     DO(f.Invoke(f.E(), f.P(), "STUN_1"))},
    {"BuffAntiDebuff",
     READ(M.AntiDebuffCount + S.DefPhsRatio.GetCurrent()),
     1,
     0,
     "",
     {},
     DO(f.Invoke(f.E(), f.P(), "DEBUFF_1"))},
    {"DebuffAntiBuff",
     READ(M.AntiBuffCount + S.DefPhsRatio.GetCurrent()),
     1,
     0,
     "",
     {},
     DO(f.Invoke(f.E(), f.P(), "BUFF_1"))},
    {"DebuffAntiDrain", READ(M.AntiDrainCount), 1, 0},
    {"DebuffAntiStateEffect TargetStateEffectID=FREE_2 IsKillStateEffect",
     READ((f.Invoke(f.E(), f.P(), "FREE_2"), MARKS)),
     0,
     1,
     "",
     {},
     DO(f.Invoke(f.E(), f.P(), "FREE_2"))},
    // Shield, attached triggers, actions
    {"Shield Value=0.5", READ(M.Shield.LastTotalShieldHp), 50, 0},
    {"Attach TriggerEvent=STOCK_EVENT_1", READ(M.HasTriggers(TriggerEvent::STOCK_EVENT_1)), 1, 0,
     "    trigger FREE_2\n"},
    {"Stop", READ(M.StopCount + 10 * M.LockedExSkillCount), 11, 0},
    {"SkillCycle SkillTarget=SKILL_2 Value=0.2", READ(S.Skill2().Speed.Value()), 0.8f, 0.8f},
    {"TargetPriority Type=ABSOLUTE Value=7", READ(S.TargetPriority()), 7, 7},
    {"SyncTargetPriority Offset=1",
     READ(f.P().Status.TargetPriority()),
     6,
     6,
     "",
     {},
     DO(S.TargetPriority(5))},
    {"KeepSyncTargetPriority Offset=1",
     READ((S.TargetPriority(8), f.Steps(f.E(), 0.1f), f.P().Status.TargetPriority())),
     9,
     9,
     "",
     {},
     DO(S.TargetPriority(5))},
    // Controls
    {"Flinch", READ(M.FlinchCount + 10 * (M.FlinchCoolTime > 0)), 11, 10},
    {"Stun", READ(M.StunCount + 10 * M.LockedExSkillCount), 11, 0},
    {"NoSkill Type=SKILL_2|SKILL_3",
     READ(M.NoSkillCount + 10 * M.LockedSkill2Count + 100 * M.LockedExSkillCount), 11, 0},
    {"Fear", READ(M.FearCount + 10 * M.LockedExSkillCount), 11, 0},
    {"Stone", READ(M.StoneCount), 1, 0},
    {"Ice", READ(M.IceCount + 10 * M.LockTargetPriorityCount), 11, 0},
    {"Temptation", READ(M.TemptationCount + 10 * (f.E().Target() == &f.E())), 11, 0},
    {"Fascination", READ(M.FascinationCount + 10 * M.LockedSkill4Count), 11, 0},
    {"ForceTarget", READ(f.E().ForceTarget == &f.P()), 1, 0},
    {"Bind", READ(M.BindCount), 1, 0},
    // Protections
    {"NoDamage", READ((f.Invoke(f.E(), f.P(), "DAMAGE_1"), S.Hp())), 1000, 900},
    {"KeepHP Type=MAX_RATIO Value=0.95", READ((f.Invoke(f.E(), f.P(), "DAMAGE_1"), S.Hp())), 950, 850},
    {"ZeroDamage AttackType=PHYSICS", READ((f.Invoke(f.E(), f.P(), "DAMAGE_1"), S.Hp())), 1000, 900},
    {"CancelDamage Value=1", READ((f.Invoke(f.E(), f.P(), "DAMAGE_1"), S.Hp())), 1000, 900},
    {"OneDamage", READ((f.Invoke(f.E(), f.P(), "DAMAGE_1"), S.Hp())), 999, 899},
    {"EvadeDamage Value=1", READ((f.Invoke(f.E(), f.P(), "DAMAGE_1"), S.Hp())), 1000, 900},
    {"Away", READ(M.IsAway() + 10 * (f.P().Target() == &f.E())), 1, 10, "", {}, DO(f.P().ResetTarget())},
    {"Stealth",
     READ(M.IsStealth() + 10 * (f.P().Target() == &f.E())),
     1,
     10,
     "",
     {},
     DO(f.P().ResetTarget())},
    // Effects over time
    {"Dot IntervalTime=0.3", READ(MARKS), 0, 3, GIVE_MARK},
    {"DotScan Type=HP_RATIO Condition=FOLLOWING Value=0.5",
     READ((f.Steps(f.E(), 0.1f), MARKS)),
     1,
     0,
     GIVE_MARK,
     {},
     DO(S.Hp(500))},
    {"DotSync FireStateEffectIDList=[FREE_2] Type=FRIENDLY_ALIVE_COUNT", READ((f.Steps(f.E(), 0.1f), MARKS)),
     1, 0},
    {"DotEvent Type=TOTAL_DAMAGE_BY_MAX_HP_RATIO ConditionValue=0.05",
     READ((f.Invoke(f.E(), f.P(), "DAMAGE_1"), MARKS)), 2, 2, GIVE_MARK},
    {"DotSubstitute Value=0.3",
     READ((f.Invoke(f.E(), f.E(), "DAMAGE_1"), S.Hp() + f.P().Status.Hp() / 10000.0)), 930.097, 830.097},
    {"DotCustomDamage Type=ON_DEFENSE", READ((f.Invoke(f.E(), f.P(), "DAMAGE_1"), S.Hp())), 950, 850,
     "    CustomDamageConditionAlways\n    BuffDefenseDamage Value=0.5\n"},
    {"DotCustomResultDamage Type=ON_DEFENSE Value=0.5", READ((f.Invoke(f.E(), f.P(), "DAMAGE_1"), S.Hp())),
     950, 850},
    // System
    {"Dead", READ(S.IsDead()), 1, 1},
    {"Revive", READ(S.IsAlive()), 1, 1, "", {}, DO(f.E().SetAliveState(UnitConst::AliveStateType::DEAD))},
    {"ConsumeHP Type=TOTAL_VALUE Value=50", READ(S.Hp()), 950, 950},
    {"TransferSP MinCostSP=20",
     READ(S.Sp() + f.P().Status.Sp() / 1000.0),
     50,
     50,
     "",
     {},
     DO(f.P().Status.Sp(50))},
    {"FixedSpeed Value=2", READ(f.E().Speed.CurrentSpeed()), 2, 1},
    {"FixedCoolTime", READ(S.Skill2().IgnoreCoolTimeBuffCount), 1, 1},
    {"ChangeMaxCoolTime Type=RATIO Value=0.5", READ(S.Skill2().MaxCoolTime.Value()), 5, 5},
    {"ChangeChantingTime Value=1.5", READ(S.Skill2().ChantingTime.Value()), 1.5, 1.5},
    {"ChangeDuration BasicEffectTag=Stun Type=VALUE Value=0",
     READ((f.Steps(f.E(), 0.1f), M.StunCount)),
     0,
     0,
     "",
     {},
     DO(f.Invoke(f.E(), f.P(), "STUN_1"))},
    {"ChangeTarget IsChangeAttackTargetOrder AttackTarget.Layer=SELF", READ(f.E().Target() == &f.E()), 1, 1},
    {"ProbabilisticEvent Type=UPPER_BY_SPEED_DOWN_RATE BaseRatio=0.25", READ(MARKS), 1, 1, GIVE_MARK, {2500}},
    {"CallTriggerEvent CallableTriggerEvent=STOCK_EVENT_2", READ(f.Stacks(f.P(), f.P(), "MARKER_1")), 1, 1,
     "me"},
    {"CallUnitAction CallableUnitAction=SKILL_2",
     READ(f.P().Status.StepInSkillStatus == &f.P().Status.Skill2()), 1, 1},
    {"ChangeStackStatus DeltaType=DELTA_VALUE Value=3",
     READ(f.P().Status.UnitStack.Get(UnitStackStatus::StackType::UNIT_STACK)), 3, 3, "me"},
    {"ConvertInherit InputType=SHIELD_HP OutputType=INHERIT_DAMAGE Value=2",
     READ(S.Hp()),
     900,
     900,
     "    child DAMAGE_2\n",
     {},
     DO(f.Invoke(f.E(), f.P(), "SHIELD_1"))},
    {"TransferStatusParent", READ(f.P().Status.AtkPhs.GetCurrent() + S.AtkPhs.GetCurrent() / 1000.0), 110.09,
     100.1, "    child CHANGE_1 IsLinkedParent to=SELF\n"},
    {"TransferStatusChild Value=0.1", READ(M.Has()), 0, 0},  // only as the other one's child
    {"FeverPositive",
     READ(M.IsFever),
     1,
     0,
     "",
     {},
     DO(f.battle->StageStatus.UseFever = f.battle->StageStatus.IsFever = true)},
    {"FeverNegative",
     READ(M.IsFever),
     1,
     0,
     "",
     {},
     DO(f.battle->StageStatus.UseFever = f.battle->StageStatus.IsFever = true)},
    {"BossBerserk Value=1.5", READ(S.AtkPhs.Org + M.BerserkCount), 151, 151},
    {"Empty", READ(MARKS), 1, 1, GIVE_MARK},
    {"StackEmpty", READ(f.Stacks(f.E(), f.P(), "FREE_1")), 1, 0},
};

std::string Definitions(const Row& row, bool isOnMe) {
  return std::string(R"(
on STOCK_EVENT_2
  MARKER_1 PullQuantity=1
effect MARKER_1 IsIgnoreIsDead=true
  Duration=-1 MaxStack=99
  StackEmpty
effect DAMAGE_1
  Damage
effect DAMAGE_2
  Damage Type=INHERIT_DAMAGE_RATIO DamageOperation=IGNORE_SHIELD
effect CMN_INHERIT_PHYSICS_DAMAGE_100
  Damage Type=INHERIT_DAMAGE_RATIO
effect BUFF_1
  Duration=-1
  BuffDefense Value=0.5
effect DEBUFF_1
  Duration=-1
  DebuffDefense Value=0.5
effect STUN_1
  Duration=60
  Stun
effect SHIELD_1
  Duration=-1
  Shield Value=0.5
effect CHANGE_1
  Duration=-1
  TransferStatusChild Value=0.1
effect FREE_2 IsIgnoreIsDead=true
  Duration=-1 MaxStack=99
  StackEmpty
effect FREE_1 IsIgnoreIsDead=true
  Duration=1
  )") + row.kind +
         "\n" + (isOnMe ? "" : row.more);
}

}  // namespace

TEST(BasicEffectKinds, EachActsAndTakesItBack) {
  std::set<std::string> tested;
  for (auto& row : ROWS) {
    SCOPED_TRACE(row.kind);
    std::string kind(row.kind, std::strcspn(row.kind, " "));
    tested.insert("BasicEffect" + kind);
    bool isOnMe = !std::strcmp(row.more, "me");
    F f(Definitions(row, isOnMe));
    f.config.FlinchMaxHpRatio = 2;
    f.start.UnitList[0].Skill2.SkillId = f.start.UnitList[1].Skill2.SkillId = 1;
    for (auto& unit : f.start.UnitList) unit.Skill2Level = 1, unit.Skill2.CoolTime = 100000;
    f.Begin();
    if (row.prepare) row.prepare(f);
    f.Chances(row.chances);
    BattleDamageStatus damage;
    damage.UnderDmg = 100;
    auto& on = isOnMe ? f.P() : f.E();
    f.Invoke(on, f.P(), "FREE_1", 1, &damage);
    EXPECT_NEAR(row.read(f), row.during, 1e-9) << "while it runs";
    f.Steps(f.E(), 2);
    f.Steps(f.P(), 2);
    EXPECT_NEAR(row.read(f), row.after, 1e-9) << "when it has ended";
  }
  for (auto& [name, make] : BasicEffectKinds::All()) EXPECT_TRUE(tested.count(name)) << name;
  EXPECT_EQ(BasicEffectKinds::All().size(), 118u);
}

TEST(BasicEffectKinds, SpThatAUnitHandsToItselfStays) {
  F f("effect FREE_1\n  TransferSP\n");
  f.Begin();
  f.P().Status.Sp(50);
  f.Invoke(f.P(), f.P(), "FREE_1");
  EXPECT_EQ(f.P().Status.Sp(), 50);
}

TEST(BasicEffectKinds, ASyncThatEndsItselfTakesBackOnlyItsOwnStacks) {
  F f(R"(
effect FREE_1
  Duration=-1
  DotSync FireStateEffectIDList=[FREE_2 FREE_3] Type=FRIENDLY_ALIVE_COUNT
effect FREE_2
  Duration=-1 MaxStack=99
  StackEmpty
effect FREE_3
  CancelStateEffect CancelStateEffectID=FREE_1
)");
  f.Begin();
  f.Invoke(f.E(), f.P(), "FREE_2", 3);
  f.Invoke(f.E(), f.P(), "FREE_1");
  f.Steps(f.E(), 0.1f);
  EXPECT_EQ(f.Stacks(f.E(), f.P(), "FREE_1"), 0);
  EXPECT_EQ(MARKS, 3);
}

TEST(BasicEffectKinds, ABlowFarBeyondAUnitsHpDoesNotHoldUpTheBattle) {
  for (std::string type : {"TOTAL", "ONETIME"}) {
    F f("effect FREE_1\n  Duration=-1\n  DotEvent ConditionValue=0.25 Type=" + type +
        "_DAMAGE_BY_MAX_HP_RATIO\n    child FREE_2\neffect FREE_2\n  Empty\neffect FREE_3\n  Damage\n");
    f.start.UnitList[0].Atk = INT32_MAX;
    f.Begin();
    f.Invoke(f.E(), f.P(), "FREE_1");
    f.Invoke(f.E(), f.P(), "FREE_3");
    EXPECT_TRUE(f.E().Status.IsDead());
    EXPECT_LT(f.battle->StateEffectGlobal->LastInvokeCallNumber, 1'000'000) << type;
  }
}

TEST(BasicEffectKinds, AnImmunityNamesTheEffectOfItsOwnGroup) {
  auto settings = BasicEffectKinds::Create("BasicEffectDebuffAntiStateEffect");
  const Engine::Fields fields = settings->GetFields();
  auto field =
      std::ranges::find(fields.table->fields, "TargetStateEffectID", &Engine::FieldTable::Field::name);
  auto& id = *reinterpret_cast<StateEffectID*>(static_cast<char*>(fields.of) + field->offset);
  id = StateEffectID(25);
  settings->OnGroupShift(int(StateEffectGroup::JOB_BUFF));
  EXPECT_EQ(int(id), 10025);
}
