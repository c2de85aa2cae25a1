/*
 * Runs small battles whose effects are written as text, and checks how effects stack, wait, end
 * and answer events. Most tests build a fixture from such text, begin the battle, invoke effects
 * or fire triggers, let time pass and compare stacks, HP or control counters. The last tests read
 * the text through the library directly, to check ids, levels and fault messages. Table tests
 * build a new fixture or library for each case, so nothing carries over between cases.
 */
#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/StateEffect/StateEffectFixture.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"

using namespace StateEffectConst;
using F = StateEffectFixture;

// --- Invocation

TEST(StateEffectInvocation, StackLimit) {
  // The fields first and then are the repeat counts of two invocations, and stacks is what must be
  // left. With MaxStack 3, 2 and then 3 repeats leave 3: one fits and the rest are dropped. With
  // RepeatStack 2, 1 and 3 repeats give 2 + 6 = 8.
  struct {
    const char* what;
    const char* level;
    int first, then, stacks, drawn;
  } cases[] = {
      {"the limit cuts a repeat", "MaxStack=3", 2, 3, 3, 0},
      {"CANCEL keeps what is there", "MaxStack=1", 1, 1, 1, 0},
      {"no limit", "MaxStack=0", 3, 4, 7, 0},
      {"each invocation repeats", "MaxStack=99 RepeatStack=2", 1, 3, 8, 0},
      {"the oldest makes room", "MaxStack=2 StackOverControl=REPLACE_OLD", 2, 1, 2, 0},
      {"EXTEND makes no new one", "MaxStack=1 StackOverControl=EXTEND", 1, 2, 1, 0},
      {"REPLACE_UNIQUE leaves one", "MaxStack=5 StackOverControl=REPLACE_UNIQUE", 1, 1, 1, 0},
      {"CANCEL_UNIQUE", "MaxStack=5 StackOverControl=CANCEL_UNIQUE", 1, 1, 1, 0},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(c.what);
    F f(std::string("effect FREE_1\n  Duration=10 ") + c.level + "\n  StackEmpty\n");
    f.Begin();
    f.Invoke(f.E(), f.P(), "FREE_1", c.first);
    // Stays well inside the duration of 10, so only the stack rules can change the count.
    f.Steps(f.E(), 4);
    f.Invoke(f.E(), f.P(), "FREE_1", c.then);
    EXPECT_EQ(f.Stacks(f.E(), f.P(), "FREE_1"), c.stacks);
  }
}

TEST(StateEffectInvocation, ReplacingAndExtendingGiveNewTime) {
  // The second invocation comes at 1.5 s and the check at 3 s. An effect with new time lasts until
  // about 3.5 s and is still there; under CANCEL the first one keeps its end at 2 s, so nothing is
  // left.
  for (auto [control, left] :
       {std::pair("REPLACE_OLD", 1), {"EXTEND", 1}, {"REPLACE_OLD_AND_EXTEND", 1}, {"CANCEL", 0}}) {
    SCOPED_TRACE(control);
    F f(std::string("effect FREE_1\n  Duration=2 StackOverControl=") + control + "\n  StackEmpty\n");
    f.Begin();
    f.Invoke(f.E(), f.P(), "FREE_1");
    f.Steps(f.E(), 1.5f);
    f.Invoke(f.E(), f.P(), "FREE_1");
    f.Steps(f.E(), 1.5f);
    EXPECT_EQ(f.Stacks(f.E(), f.P(), "FREE_1"), left);
  }
}

TEST(StateEffectInvocation, UniqueEffectsKnowTheWholeField) {
  F f("effect FREE_1\n  Duration=9 StackOverControl=REPLACE_UNIQUE\n  StackEmpty\n"
      "effect FREE_2\n  Duration=9 StackOverControl=CANCEL_UNIQUE\n  StackEmpty\n",
      1, 2);
  f.Begin();
  // Each effect goes to unit 1 first and then to unit 2. REPLACE_UNIQUE therefore ends on unit 2,
  // while CANCEL_UNIQUE stays on unit 1 and refuses the second.
  for (auto* name : {"FREE_1", "FREE_2"})
    for (int i = 1; i <= 2; ++i) f.Invoke(f.E(i), f.P(), name);
  EXPECT_EQ(f.Stacks(f.E(1), f.P(), "FREE_1"), 0);
  EXPECT_EQ(f.Stacks(f.E(2), f.P(), "FREE_1"), 1);
  EXPECT_EQ(f.Stacks(f.E(1), f.P(), "FREE_2"), 1);
  EXPECT_EQ(f.Stacks(f.E(2), f.P(), "FREE_2"), 0);
}

TEST(StateEffectInvocation, ChancesInTheirOrder) {
  const char* text = R"(
effect FREE_1
  FirePercent=40 FirePercentSlot=SLOT_1 Duration=5
  Stun
  Fear
effect FREE_2
  FirePercent=100 Delay=0.5
  Damage
    child FREE_3 ConditionOptions.IsLottery
    child FREE_4 ConditionOptions.IsLottery
effect FREE_3
  Duration=-1
  StackEmpty
effect FREE_4
  Duration=-1
  StackEmpty
)";
  // Rolls count in ten-thousandths and succeed up to the chance: at 40 percent 4000 fires and 4001
  // does not. A delta of 60 makes the fire roll certain, so the numbers left go to resistance.
  // Evasion 2 gives 0.6, so 6001 keeps the stun off and 6000 lets the fear in. In the immunity
  // case rolls of 1 would pass, so only the immunity keeps both out.
  struct {
    const char* what;
    double ccEvade, fireDelta, anti;
    std::vector<int> chances;
    int stun, fear;
  } cases[] = {
      {"fire roll missed", 0, 0, 0, {4001}, 0, 0},
      {"fire roll only", 0, 0, 0, {4000}, 1, 1},
      {"a certain roll draws nothing", 0, 60, 0, {}, 1, 1},
      {"one resistance roll for each control", 2, 60, 0, {6001, 6000}, 0, 1},
      {"refused by immunity, the roll is still drawn", 2, 60, 1, {1, 1}, 0, 0},
      {"never lands", 5, 60, 0, {}, 0, 0},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(c.what);
    F f(text);
    f.Begin(c.chances);
    f.E().Status.CCEvadeRatio.Org = c.ccEvade;
    f.P().Status.FirePercentDelta1.BuffDelta(c.fireDelta, BuffAttachType::UNIT);
    f.E().StateEffect.AntiCCCount = int(c.anti);
    f.Invoke(f.E(), f.P(), "FREE_1");
    EXPECT_EQ(f.E().StateEffect.StunCount, c.stun);
    EXPECT_EQ(f.E().StateEffect.FearCount, c.fear);
  }
  F f(text);
  // The single number is for the lottery between the two children, as a fire chance of 100 draws
  // none.
  f.Begin({3});
  f.Invoke(f.E(), f.P(), "FREE_2");
  EXPECT_EQ(f.E().Status.Hp(), 1000) << "it waits";
  f.Steps(f.E(), 0.6f);
  EXPECT_EQ(f.E().Status.Hp(), 900);
  EXPECT_EQ(f.Stacks(f.E(), f.P(), "FREE_4"), 1) << "the lottery drew 3 of 2";
}

TEST(StateEffectInvocation, AnEffectThatStartsItselfStops) {
  // FREE_1 starts itself before FREE_2, so the invocations first go 100 deep and FREE_2 starts on
  // the way back. The children of the hundredth would be number 101 and are refused, which leaves
  // 99. MaxStack 0 keeps the stack limit out of the count.
  F f("effect FREE_1\n  Empty\n    child FREE_1\n    child FREE_2\n"
      "effect FREE_2\n  Duration=-1 MaxStack=0\n  StackEmpty\n");
  f.Begin();
  f.Invoke(f.E(), f.P(), "FREE_1");
  EXPECT_EQ(f.Stacks(f.E(), f.P(), "FREE_2"), 99)
      << "of 100 invocations inside each other the last starts none";
}

TEST(StateEffectInvocation, LinkedAndTrackingChildren) {
  const char* text = R"(
effect FREE_1
  Duration=5
  BuffEmpty
    child FREE_2 IsLinkedParent
effect FREE_2
  Duration=3
  StackEmpty
effect FREE_3
  Duration=2
  BuffEmpty
    child FREE_4 IsTrackingParent
    child FREE_A1 InvokeType=ON_NATURAL_END
    child FREE_A2 InvokeType=ON_FORCE_END
effect FREE_4
  Duration=-1
  StackEmpty
effect FREE_5
  Duration=5
  BuffEmpty
    child FREE_6 IsLinkedParent
effect FREE_6
  Empty
effect FREE_A1
  Duration=-1
  StackEmpty
effect FREE_A2
  Duration=-1
  StackEmpty
)";
  F f(text);
  f.Begin();
  auto stacks = [&](const char* name) { return f.Stacks(f.E(), f.P(), name); };
  f.Invoke(f.E(), f.P(), "FREE_1");
  EXPECT_EQ(stacks("FREE_1") + stacks("FREE_2"), 2);
  // The linked child ends after 3 s, when its parent still has 2 s to go.
  f.Steps(f.E(), 3.3f);
  EXPECT_EQ(stacks("FREE_1") + stacks("FREE_2"), 0) << "the child took its parent along";
  f.Invoke(f.E(), f.P(), "FREE_5");
  // FREE_6 has no duration, so the link is already broken when TakeHold looks at it, and the
  // parent is killed in the same call.
  EXPECT_EQ(stacks("FREE_5"), 0) << "its linked child does not last";
  f.Invoke(f.E(), f.P(), "FREE_3");
  f.E().StateEffect.Kill(F::Of(f.P(), "FREE_4"), 0);
  EXPECT_EQ(stacks("FREE_3"), 1) << "a tracking child only follows";
  f.Steps(f.E(), 2.3f);
  // Packs two counts into one number: the units digit is the natural end, the tens digit the
  // forced one. The mark of the natural end lasts, so the forced end below makes 11 and not 10.
  EXPECT_EQ(stacks("FREE_A1") + 10 * stacks("FREE_A2"), 1) << "natural end";
  f.Invoke(f.E(), f.P(), "FREE_3");
  f.E().StateEffect.Cancel(CANCEL_BUFF_CATE_LIST);
  EXPECT_EQ(stacks("FREE_A1") + 10 * stacks("FREE_A2"), 11) << "forced end";
}

TEST(StateEffectInvocation, RequiredAndInterlockedEffects) {
  F f(R"(
effect FREE_1
  Duration=-1
  StackEmpty
effect FREE_2
  Duration=-1 MustStateEffectList=[(TargetType=FIRE_UNIT,StateEffectID=FREE_1)] InterLockEndStateEffectIDList=[FREE_3]
  StackEmpty
effect FREE_3
  Duration=-1
  StackEmpty
)");
  f.Begin();
  f.Invoke(f.E(), f.P(), "FREE_2");
  EXPECT_EQ(f.Stacks(f.E(), f.P(), "FREE_2"), 0);
  for (auto* name : {"FREE_1", "FREE_3"}) f.Invoke(f.P(), f.P(), name);
  f.Invoke(f.E(), f.P(), "FREE_2");
  EXPECT_EQ(f.Stacks(f.E(), f.P(), "FREE_2"), 1);
  // FREE_2 needs FREE_1 on the firing unit. Once that is gone, the next step ends FREE_2, and its
  // interlock list ends FREE_3 on the other unit.
  f.P().StateEffect.Kill(F::Of(f.P(), "FREE_1"), 0);
  f.Steps(f.E(), 0.1f);
  EXPECT_EQ(f.Stacks(f.E(), f.P(), "FREE_2"), 0);
  EXPECT_EQ(f.Stacks(f.P(), f.P(), "FREE_3"), 0) << "ended on every unit";
}

TEST(StateEffectInvocation, ControlsByPriority) {
  F f("effect FREE_1\n  Duration=9 MaxStack=2\n  Stun\neffect FREE_2\n  Duration=9\n  Fear\neffect FREE_3\n  "
      "Duration=9\n  Stone\n");
  // A lower index ranks higher, so stone comes before stun. Fear is not in the list and does not
  // compete: it stands beside the stun.
  f.config.BasicEffectCcPriorityList = {{"", BasicEffectCcTag::Stone}, {"", BasicEffectCcTag::Stun}};
  f.Begin();
  auto& state = f.E().StateEffect;
  for (auto* name : {"FREE_1", "FREE_1", "FREE_2"}) f.Invoke(f.E(), f.P(), name);
  EXPECT_EQ(state.StunCount + 10 * state.FearCount, 11) << "one of a kind; what is not listed stands aside";
  EXPECT_EQ(f.E().Status.Record.TargetData.CurrentDuration->CcPri, 1);
  f.Invoke(f.E(), f.P(), "FREE_3");
  // The sum reads as no stun, one stone and two locks of the ex-skill: the stone has pushed the
  // stun out.
  EXPECT_EQ(state.StunCount + 10 * state.StoneCount + 100 * state.LockedExSkillCount, 210);
  f.E().Status.Hp(1000);
  BattleDamageStatus damage;
  damage.ResultDmg = 250;
  auto* stone = state.DotEventHook.OnDamageList.at(0);
  stone->OnDamage(*state.ActiveStateEffects().at(0), f.P(), f.E(), damage);
  EXPECT_EQ(state.StoneCount, 0) << "a quarter of the HP breaks it";
}

// --- Triggers

TEST(StateEffectTriggers, CycleCoolTimeAndQuantity) {
  // A cycle of 3 with index 3 fires on each third attack; FOLLOWING with index 2 fires on the
  // second and third, ABOVE on the first and second. A first cool time of 2 and then 3 allows the
  // attacks at 2, 5 and 8 s. Without CoolTime the first cool time has no effect.
  struct {
    const char* settings;
    std::string fires;  // one digit for each normal attack, a second apart
  } cases[] = {
      {"CycleMax=3 CycleIndex=3", "001001001"},
      {"CycleMax=3 CycleIndex=2 CycleControl=FOLLOWING", "011011011"},
      {"CycleMax=3 CycleIndex=2 CycleControl=ABOVE", "110110110"},
      {"CycleMax=-1 CycleIndex=1", "111111111"},
      {"CoolTime=3 FirstCoolTime=2", "001001001"},
      {"FirstCoolTime=2", "111111111"},
      {"PullQuantity=2", "110000000"},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(c.settings);
    // FREE_2 has no limits and so answers each attack. Without it the preload would have no
    // targets in the rounds where FREE_1 sits out, would return null, and the assertion below
    // would stop the test.
    F f(std::string("on NORMAL_ATTACK\n  FREE_1 to=SELF ") + c.settings + "\n  FREE_2 to=SELF\n" +
        "effect FREE_1\n  Duration=-1 MaxStack=0\n  StackEmpty\neffect FREE_2\n  Empty\n");
    f.Begin();
    std::string fires;
    for (int i = 0; i < 9; ++i) {
      int before = f.Stacks(f.P(), f.P(), "FREE_1");
      auto* info = f.P().StateEffect.OnActivateTriggerPreload(TriggerEvent::NORMAL_ATTACK);
      ASSERT_TRUE(info);
      f.P().StateEffect.OnActivateTriggerPreloadInvoke(*info);
      fires += f.Stacks(f.P(), f.P(), "FREE_1") > before ? '1' : '0';
      f.Steps(f.P(), 1, 0.25f);
    }
    EXPECT_EQ(fires, c.fires);
  }
}

TEST(StateEffectTriggers, DelaysAndTheirAbort) {
  F f(R"(
on SKILL_2
  FREE_1 to=ATTACK_TARGET Delay=1.5
on EX_SKILL
  FREE_1 to=ATTACK_TARGET Delay=2
effect FREE_1
  Damage
)");
  f.start.UnitList[0].Skill2.SkillId = 1;
  f.Begin();
  auto& state = f.P().StateEffect;
  // The preload gives null without a skill or a target, so both must be there before an event is
  // fired.
  auto fire = [&](TriggerEvent event) {
    state.OnActivateTriggerPreloadInvoke(*state.OnActivateTriggerPreload(event));
  };
  // The buff of 0.2 brings the speed value to 0.8, and the delay of 1.5 s to 1.2 s. The checks at
  // 1.1 s and 1.3 s lie on either side of it.
  f.P().Status.Skill2().Speed.Buff(0.2f);
  fire(TriggerEvent::SKILL_2);
  f.Steps(f.P(), 1.1f);
  EXPECT_EQ(f.E().Status.Hp(), 1000);
  f.Steps(f.P(), 0.2f);
  EXPECT_EQ(f.E().Status.Hp(), 900) << "1.5 s at 0.8 of the time";
  fire(TriggerEvent::EX_SKILL);
  EXPECT_EQ(f.E().Status.Hp(), 800) << "an ex-skill never waits";
  fire(TriggerEvent::SKILL_2);
  // The second SKILL_2 is still waiting here. An aborted entry is never pulled, so PullCount stays
  // at 1.
  state.KillAll(true);
  f.Steps(f.P(), 2);
  EXPECT_EQ(f.E().Status.Hp(), 800) << "called off by death";
  EXPECT_EQ(state.FindTriggerList(TriggerEvent::SKILL_2, StateEffectID::NONE).at(0)->PullCount, 1);
}

TEST(StateEffectTriggers, IntervalsRunWithoutTargets) {
  F f("on INTERVAL\n  FREE_1 to=ENEMY_ALL CoolTime=1 FirstCoolTime=0.5\neffect FREE_1\n  Damage\n");
  f.Begin();
  // The trigger is due at 0.5, 1.5 and 2.5 s. Only the first finds a living target, but all three
  // count as pulls.
  auto* trigger = f.P().StateEffect.FindTriggerList(TriggerEvent::INTERVAL, StateEffectID::NONE).at(0);
  f.Steps(f.P(), 1);
  EXPECT_EQ(f.E().Status.Hp(), 900);
  f.E().SetAliveState(UnitConst::AliveStateType::DEAD);
  f.Steps(f.P(), 2);
  EXPECT_EQ(trigger->PullCount, 3);
}

// Every unit listens; the event reaches the one that it happens to, once for a chain of effects.
TEST(StateEffectTriggers, EventsReachTheirUnit) {
  struct {
    const char *event, *effect;
    int player, enemy;  // marks that the event has left on the firing idol and on the fan that it hits
  } cases[] = {
      {"ATTACK_DAMAGE", "FREE_1", 1, 0},
      {"DEFENSE_DAMAGE", "FREE_1", 0, 1},
      {"JUST_BEFORE_DEFENSE_DAMAGE", "FREE_1", 0, 1},
      {"DEFENSE_HEAL_SP", "FREE_1", 0, 1},
      {"CHANGE_HP", "FREE_1", 0, 1},
      {"CHANGE_SP", "FREE_1", 0, 1},
      {"LAST_HIT", "FREE_2", 1, 0},
      {"DEAD", "FREE_2", 0, 1},
      {"ATTACK_HEAL", "FREE_3", 1, 0},
      {"DEFENSE_HEAL", "FREE_3", 0, 1},
      {"DEFENSE_BUFF", "FREE_4", 0, 1},
      {"DEFENSE_DEBUFF", "FREE_5", 0, 1},
      {"DEFENSE_CC", "FREE_6", 0, 1},
      {"END_STUN", "FREE_6", 0, 1},
      {"DEFENSE_EVADE", "FREE_7", 0, 1},
      {"CHANGE_TARGET", "FREE_8", 0, 1},
      {"STOCK_EVENT_1", "FREE_A1", 1, 0},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(c.event);
    // The marker counts how often the event reaches its unit: it never runs out and has no stack
    // limit, so a second event would show as 2. The two flags for the dead let it land and stay on
    // a unit that has just died.
    F f(std::string("on ") + c.event + R"(
  MARKER_1 to=SELF IsIgnoreIsDead
effect MARKER_1 IsIgnoreIsDead=true IsKeepOnDead=true
  Duration=-1 MaxStack=0
  BuffEmpty
effect FREE_1
  Damage GrantSp=10
effect FREE_2
  Damage Value=99
effect FREE_3
  Heal
effect FREE_4
  Duration=1
  BuffDefense
effect FREE_5
  Duration=1
  DebuffDefense
effect FREE_6
  Duration=1
  Stun
effect FREE_7
  Duration=1
  EvadeDamage
    child FREE_1
effect FREE_8
  ChangeTarget IsChangeAttackTargetOrder AttackTarget.Layer=SELF
effect FREE_A1
  CallTriggerEvent CallableTriggerEvent=STOCK_EVENT_1
)");
    f.Begin();
    f.Invoke(f.E(), f.P(), c.effect);
    f.E().Target();
    // Longer than the durations of 1 s, so that the stun runs out and END_STUN is raised.
    f.Steps(f.E(), 1.5f);
    EXPECT_EQ(f.Stacks(f.P(), f.P(), "MARKER_1"), c.player);
    EXPECT_EQ(f.Stacks(f.E(), f.E(), "MARKER_1"), c.enemy);
  }
}

// --- Definitions

TEST(StateEffectMaster, LevelsAndGroups) {
  StateEffectLibrary library;
  library.Read(R"(
master sub
effect FREE_2
  StackEmpty
master job/1
include sub
on ATTACK
  FREE_1 ConditionOptions.ScanStackOptions.StateEffectID=FREE_2
effect FREE_1 LevelType=SKILL_2
  level 1..3 Duration=10/20 MaxStack=2
    BuffAttack Value=0.1/0.2/0.3
      child SHARED_CMN_01_A
  extra1 SKILL_EQUIP
    level 1 DiffDuration=2 DiffDurationRatio=0.5 DiffMaxStack=1
      BuffEmpty
)",
               "test");
  // Built with number 1, id 1501 becomes 11501, and the references inside triggers and scan
  // conditions move along with it. Negative shared ids are left alone, and the library's own copy
  // keeps 1501.
  auto& master =
      StateEffectMaster::Build(*library.Find({MasterKey::Kind::JOB, int(UnitConst::Job::WARRIOR)}), 1);
  ASSERT_EQ(master.StateSettingsList.size(), 2u);
  auto& state = master.StateSettingsList[0];
  EXPECT_EQ(int(state.StateEffectID), 11501);
  EXPECT_EQ(int(master.StateSettingsList[1].StateEffectID), 11502) << "of the master that is included";
  auto& trigger = master.TriggerLists[StateEffectMaster::EventIndex(TriggerEvent::ATTACK)][0].ChildSettings;
  EXPECT_EQ(int(trigger.StateEffectID), 11501);
  EXPECT_EQ(int(trigger.ConditionOptions.ScanStackOptions.StateEffectID), 11502);
  auto& child = *state.LevelStatusList[0].BasicSettingsList[0]->OnStartChildren.Plain.at(0);
  EXPECT_EQ(int(child.StateEffectID), -1011) << "shared ids stay";
  EXPECT_EQ(int(library.Find({MasterKey::Kind::JOB, int(UnitConst::Job::WARRIOR)})
                    ->StateSettingsList[0]
                    .StateEffectID),
            1501);

  F f("");
  f.Begin();
  auto& levels = f.P().Status.LevelStatus;
  // Duration lists two values for three levels, so level 3 uses the last one, 20. The equip level
  // adds its extra: (20 + 2) * 1.5 = 33, MaxStack 2 + 1 = 3, and a second basic effect beside the
  // attack buff.
  levels.Skill2 = 3, levels.SkillEquip = 1;
  StateEffectDefinition definition({1, 11501}, state);
  auto* level = definition.GetLevelStatus(f.P().Status);
  ASSERT_TRUE(level);
  EXPECT_EQ(level->Duration, 33);
  EXPECT_EQ(level->MaxStack, 3);
  EXPECT_EQ(level->BasicSettingsList.size(), 2u);
  // Level 4 lies outside 1..3, so there is no level status, and an invocation would bring nothing.
  levels.Skill2 = 4;
  EXPECT_FALSE(definition.GetLevelStatus(f.P().Status));
}

TEST(StateEffectLibrary, FaultsNameTheirPlace) {
  const std::pair<const char*, const char*> cases[] = {
      {"effect FREE_1\n  Empty", "t:1: a master must come first"},
      {"master a\neffect FREE_X\n  Empty", "t:2: unknown name FREE_X"},
      {"master a\neffect FREE_1\n  Emtpy", "t:3: unknown effect kind Emtpy"},
      {"master a\neffect FREE_1\n  Stun Duratoin=1", "t:3: Duratoin: there is no such field"},
      {"master a\neffect FREE_1\n  Damage Value=x", "t:3: Value: x does not fit"},
      {"master a\neffect FREE_1\n  Damage\n    child FREE_1 to=ENEMY",
       "t:4: Target.Layer: ENEMY does not fit"},
      {"master a\neffect FREE_1\n  Damage BoostSettings.Stak.Value=1",
       "t:3: BoostSettings.Stak.Value: there is no"},
      {"master a\neffect FREE_1\n  BuffCustomBoost\n    CustomBoostDeficitHPRatio MaxRatio=-1",
       "t:4: MaxRatio"},
      {"master a\neffect FREE_1\n  BuffCustomBoost\n    CustomBoostDeficitHPRatio "
       "TargetType=SELF_UNIT_HEAL_TARGET",
       "t:4: TargetType"},
      {"master a\neffect FREE_1\n  BuffCustomBoost\n    CustomBoostHitEvadeDiff MinRatio=1", "t:4: MinRatio"},
      {"master a\neffect FREE_1\n  BuffCustomBoost\n    CustomBoostAntiStun\n    CustomBoostAntiShield",
       "t:5: a second boost"},
      {"master a\nmaster a", "t:2: there is already a master a"},
      {"master a\ninclude b", "t:2: unknown master b"},
      {"master a\neffect FREE_1", "t:2: an effect without levels"},
  };
  for (auto& [text, message] : cases) {
    StateEffectLibrary library;
    try {
      library.Read(text, "t");
      ADD_FAILURE() << text;
    } catch (const Engine::FormatError& e) {
      // Only the start of the message is compared, so an expected text may stop after the part
      // that matters.
      EXPECT_EQ(std::string(e.what()).substr(0, strlen(message)), message);
    }
    // A fault drops the whole text, also a master that was read before it.
    EXPECT_TRUE(library.All().empty());
  }
}
