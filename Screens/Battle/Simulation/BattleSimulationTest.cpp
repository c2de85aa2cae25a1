/*
 * Checks the random table, the score ladder, the judging of a battle's end and how units are
 * numbered, ranked and choose targets. Most tests fill a BattleFixture first, because Make builds
 * the battle from the records as they stand at that moment. Some then play ticks, while others
 * call a single method and look at the units. Where chances matter, InitForTest fixes the draws
 * and makes a surplus one throw.
 */
#include "Screens/Battle/StateEffect/StateEffectFixture.h"

using StageConst::FinishCondition;
using StageConst::StageProcess;
using UnitConst::AliveStateType;

TEST(BattleRandom, TableWrapsAndSettledChancesDrawNothing) {
  BattleRandom random;
  random.Init(42);
  std::vector<int> first;
  for (int i = 0; i < BattleRandom::CACHE_SIZE; ++i) first.push_back(random.Current());
  EXPECT_TRUE(std::ranges::all_of(first, [](int v) { return v >= 1 && v <= 9999; }));
  EXPECT_EQ(random.Current(), first[0]);
  BattleRandom other;
  other.Init(42);
  EXPECT_EQ(other.Current(), first[0]);

  // The settled chances and the empty list below must leave all five values untouched, which the
  // draw count of 0 proves.
  random.InitForTest({1, 2, 5000, 5001, 7});
  EXPECT_FALSE(random.DrawLots(-0.5));
  EXPECT_TRUE(random.DrawLots(1.0));
  EXPECT_TRUE(random.DrawLotsPercent(100));
  EXPECT_EQ(random.GetUnit({}, true), nullptr);
  EXPECT_EQ(random.DrawCount(), 0);
  EXPECT_TRUE(random.DrawLots(0.00005));
  EXPECT_FALSE(random.DrawLots(0.00005));
  // 50 percent is a threshold of 5000: the drawn 5000 still hits and 5001 misses.
  EXPECT_TRUE(random.DrawLotsPercent(50));
  EXPECT_FALSE(random.DrawLotsPercent(50));
  // The last value, 7, gives 1 + 7 % 4 = 4.
  EXPECT_EQ(random.Range(1, 5), 4);
}

TEST(BattleStageStatus, LadderOfTheScoreLimit) {
  BattleFixture fixture;
  fixture.start.Stage.FieldType = StageConst::StageFieldType::IDOL_VS_FAN_BOSS;
  auto& boss = fixture.Enemy(1);
  boss.IsScore = true;
  auto steps = [&](int64_t limit, int64_t berserk) {
    boss.LimitScore = limit, boss.BerserkScore = berserk;
    std::vector<int64_t> scores;
    auto battle = fixture.Make();
    for (auto& step : battle->StageStatus.MaxScoreBossBerserkStatus->StatusList)
      scores.push_back(step.Info.Score);
    scores.push_back(battle->StageStatus.MaxScoreBossBerserkStatus->SpaceScore);
    return scores;
  };
  // 10000 is no multiple of 3000, so the remainder of 1000 becomes the first step and the space is
  // the 2000 it lacks. With 9000 nothing is left over, and without a berserk score the limit is
  // the only step.
  EXPECT_EQ(steps(10000, 3000), (std::vector<int64_t>{1000, 4000, 7000, 10000, 2000}));
  EXPECT_EQ(steps(9000, 3000), (std::vector<int64_t>{3000, 6000, 9000, 0}));
  EXPECT_EQ(steps(9000, 0), (std::vector<int64_t>{9000, 0}));
  // The lower of the two scores becomes the limit.
  boss.MaxScore = 5000, boss.LimitScore = 8000;
  fixture.start.Stage.WinCondition = FinishCondition::LIMIT_SCORE;
  auto battle = fixture.Make();
  EXPECT_EQ(battle->StageStatus.LimitScore, 5000);
  EXPECT_FALSE(battle->StageStatus.IsJudgeLimitScore) << "reaching the maximum fells the enemies instead";

  // The widths grow from 100 to 150 to 225; the next would pass 500, so the second step ends the
  // ladder. The score of 1000 lies beyond every step, yet each call passes just one.
  BattleScoreStatus growing({{.Score = 100, .NextRatio = 1.5}, {.Score = 500}}, 0);
  std::vector<int64_t> passed;
  while (growing.Current) {
    passed.push_back(growing.Current->MaxScore);
    EXPECT_TRUE(growing.UpdateScore(1000)) << "one step for each call";
  }
  EXPECT_EQ(passed, (std::vector<int64_t>{100, 250, 475, 500}));
}

TEST(BattleStageStatus, AScoreStopsAtItsLimitAndFellsTheBossAtItsMaximum) {
  struct {
    const char* what;
    int64_t limit, max, rages;  // as many as the boss may have; 0 for any number
    int64_t score, raged;
    bool isDown;
  } cases[] = {
      {"the limit", 250, 0, 0, 250, 3, false},
      {"a boss who rages twice", 250, 0, 2, 250, 2, false},
      {"the maximum", 0, 250, 0, 250, 0, true},
      {"a limit beyond the maximum", 350, 250, 0, 250, 2, true},
  };
  // A limit of 250 with a berserk score of 100 puts the steps at 50, 150 and 250. The hits bring
  // the score to 100, 200 and 250, passing one step each, and the fourth adds nothing.
  for (auto& c : cases) {
    SCOPED_TRACE(c.what);
    StateEffectFixture f(
        "effect CMN_BOSS_BERSERK\n  Duration=-1 MaxStack=0\n  BossBerserk Value=1\neffect FREE_1\n  "
        "Damage\n");
    f.start.Stage.FieldType = StageConst::StageFieldType::IDOL_VS_FAN_BOSS;
    auto& boss = f.start.UnitList[1];
    boss.IsBoss = boss.IsScore = true;
    boss.BerserkScore = 100;
    boss.LimitScore = c.limit, boss.MaxScore = c.max, boss.MaxBerserk = c.rages;
    f.Begin();
    for (int hit = 0; hit < 4; ++hit) f.Invoke(f.E(), f.P(), "FREE_1");  // 100 each
    EXPECT_EQ(f.battle->StageStatus.Record.Score, c.score);
    EXPECT_EQ(f.E().StateEffect.BerserkCount, c.raged);
    EXPECT_EQ(f.E().Status.IsDead(), c.isDown);
  }
}

TEST(BattleSimulation, TheFirstJudgeThatHoldsEndsTheBattle) {
  using enum FinishCondition;
  struct {
    const char* what;
    int duration;
    bool enemyDown, playerDown;
    int64_t enemyHp;
    FinishCondition win, lose, reason;
    bool isWin;
  } cases[] = {
      {"enemies down before the time is up", 0, true, false, 1000, DEAD_ENEMY_ALL, TIME_UP, DEAD_ENEMY_ALL,
       true},
      {"time is up", 0, false, false, 1000, DEAD_ENEMY_ALL, TIME_UP, TIME_UP, false},
      {"in both sets it is a win", 0, false, false, 1000, TIME_UP, TIME_UP, TIME_UP, true},
      {"players down", 90, false, true, 1000, DEAD_ENEMY_ALL, DEAD_PLAYER_ALL, DEAD_PLAYER_ALL, false},
      {"more HP left", 0, false, false, 900, HIGH_HP_RATIO_AT_TIME_UP, LOW_HP_RATIO_AT_TIME_UP,
       HIGH_HP_RATIO_AT_TIME_UP, true},
      {"as much HP left", 0, false, false, 1000, HIGH_HP_RATIO_AT_TIME_UP, LOW_HP_RATIO_AT_TIME_UP,
       HIGH_HP_RATIO_AT_TIME_UP, true},
  };
  // A duration of 0 lets the conditions on time hold at the very first tick. In the first case
  // both dead enemies and the timeout hold, and the earlier judge decides. With 900 HP against
  // 1000 the player's share is 1 / 1.9, about 0.53; equal HP gives exactly 0.5, still a win.
  for (auto& c : cases) {
    BattleFixture fixture;
    fixture.start.Stage.Duration = c.duration;
    fixture.start.Stage.WinCondition = c.win, fixture.start.Stage.LoseCondition = c.lose;
    fixture.Player(1);
    fixture.Enemy(1).Hp = c.enemyHp;
    auto battle = fixture.Make();
    battle->Start();
    // Units are felled after Start and before the only tick, so that this tick's judge is the
    // first to see it.
    if (c.enemyDown) battle->EnemyBattleUnitList[0]->SetAliveState(AliveStateType::DEAD);
    if (c.playerDown) battle->PlayerBattleUnitList[0]->SetAliveState(AliveStateType::DEAD);
    battle->OnFixedUpdateAsPlaying(BattleSimulation::FIXED_DELTA_TIME);
    EXPECT_FALSE(battle->IsPlaying()) << c.what;
    EXPECT_EQ(battle->StageStatus.ResultReason, c.reason) << c.what;
    EXPECT_EQ(battle->StageStatus.IsWin(), c.isWin) << c.what;
    // The records need only the judge's result, so the finish line is left out here.
    battle->OnFinishRecord();
    EXPECT_EQ(battle->PlayerBattleUnitList[0]->Status.Record.IsWin, c.isWin) << c.what;
    EXPECT_EQ(battle->EnemyBattleUnitList[0]->Status.Record.IsWin, !c.isWin) << c.what;
  }
}

TEST(BattleSimulation, UnitsAreNumberedInTheOrderOfTheReply) {
  BattleFixture fixture;
  fixture.Enemy(1), fixture.Player(1), fixture.Enemy(2);
  // A record of neither side becomes no unit, which is why the ids end at 4.
  fixture.Add(UnitConst::TeamType::NONE, 3);
  auto battle = fixture.Make();
  EXPECT_EQ(battle->AdminUnit->Status.BattleUnitId, 1);
  std::vector<int> ids;
  for (auto* unit : battle->FieldBattleUnitList) ids.push_back(unit->Status.BattleUnitId);
  EXPECT_EQ(ids, (std::vector<int>{2, 3, 4}));
  EXPECT_EQ(battle->EnemyBattleUnitList[1]->Status.BattleUnitId, 4);
}

TEST(BattleSimulation, ABattleThatCannotEndIsGivenUp) {
  BattleFixture fixture;
  // Without any condition no judge can end the battle, not even once the 90 seconds are over; only
  // MAX_UP_TIME stops the loop.
  fixture.start.Stage.WinCondition = fixture.start.Stage.LoseCondition = FinishCondition::NONE;
  fixture.Player(1), fixture.Enemy(1);
  auto battle = fixture.Make();
  battle->Start();
  EXPECT_FALSE(battle->PlayToEnd());
}

TEST(BattleSimulation, RanksFollowTheTargetPriority) {
  BattleFixture fixture;
  for (int slot = 1; slot <= 4; ++slot) fixture.Player(slot);
  auto battle = fixture.Make();
  auto& units = battle->PlayerBattleUnitList;
  units[0]->Status.TargetPriority(5);
  units[2]->SetAliveState(AliveStateType::DEAD);
  battle->UpdateTargetPriorityRank();
  std::vector<int> ranks, reversed;
  for (auto* unit : units) {
    ranks.push_back(unit->Status.TargetPriorityRank);
    reversed.push_back(unit->Status.TargetPriorityRankR);
  }
  // Slot 1 leads by its priority, slots 2 and 4 follow in order, and the dead slot 3 comes last.
  EXPECT_EQ(ranks, (std::vector<int>{1, 2, 4, 3}));
  // From the back: the dead slot 3 takes 4, then the living slots 4, 2 and 1 take 1, 2 and 3.
  EXPECT_EQ(reversed, (std::vector<int>{3, 2, 4, 1}));
}

TEST(BattleUnit, ASkillCostsSpAndBringsSome) {
  BattleFixture fixture;
  auto& idol = fixture.Player(1);
  idol.Sp = 500;
  idol.ActionSpRatio = 1000;
  idol.Skill2 = {.SkillId = 1, .CostSp = 100, .ActionSp = 15};
  auto battle = fixture.Make();
  auto& unit = *battle->PlayerBattleUnitList[0];
  unit.ApplySkillCost(UnitConst::SkillIndex::SKILL_2, nullptr, true);
  // The cost leaves 400. The ratio of 1000 adds a tenth to the 15 gained, and 16.5 is rounded up.
  EXPECT_EQ(unit.Status.Sp(), 417) << "16.5 count as 17";
}

TEST(BattleUnit, ChoosesWhomToAttackAndToHeal) {
  BattleFixture fixture;
  fixture.Player(3).FollowSlotId = 2, fixture.Player(2), fixture.Player(4);
  for (int slot : {1, 2, 3, 4}) fixture.Enemy(slot);
  auto battle = fixture.Make();
  battle->Start();
  // The index is the place in the list, not the slot: player(0) stands in slot 3, player(1) in
  // slot 2 and player(2) in slot 4. Enemies were added in order, so enemy(0) is slot 1.
  auto player = [&](int i) { return battle->PlayerBattleUnitList[i]; };
  auto enemy = [&](int i) { return battle->EnemyBattleUnitList[i]; };

  // The table holds a single value, so any choice further down that drew again would throw.
  battle->Random.InitForTest({7});
  player(0)->ResetTarget();
  EXPECT_EQ(player(0)->Target(), enemy(3)) << "front line first; of two equally near ones the drawn one";
  player(1)->ResetTarget();
  EXPECT_EQ(player(1)->Target(), enemy(1)) << "the one opposite is nearer";
  enemy(0)->Status.TargetPriority(3);
  EXPECT_EQ(player(1)->Target(), enemy(1)) << "kept while alive";
  // A raised priority does not move a target already held; only a reset makes the unit choose
  // anew.
  player(1)->ResetTarget();
  EXPECT_EQ(player(1)->Target(), enemy(0));
  player(1)->ForceTarget = enemy(2);
  EXPECT_EQ(player(1)->Target(), enemy(2));
  enemy(2)->SetAliveState(AliveStateType::DEAD);
  // When the forced target dies, the unit returns to the target it had chosen itself.
  EXPECT_EQ(player(1)->Target(), enemy(0));

  player(2)->Status.Hp(500);
  EXPECT_EQ(player(0)->HealTarget(), player(2));
  player(1)->StateEffect.AwayCount = 1;
  player(1)->Status.Hp(1);
  // Clears the heal target held so far to force a new choice. With 1 HP player(1) would be the
  // neediest, were it not away.
  player(0)->HealTarget(nullptr);
  EXPECT_EQ(player(0)->HealTarget(), player(2)) << "one who is away cannot be seen";
  // Being away does not end following, but death does.
  EXPECT_EQ(player(0)->FollowTarget(), player(1));
  player(1)->SetAliveState(AliveStateType::DEAD);
  EXPECT_EQ(player(0)->FollowTarget(), nullptr);
  player(2)->StateEffect.ReverseTargetCount = 1;
  player(2)->ResetTarget();
  EXPECT_EQ(player(2)->Target(), player(2)) << "a charmed unit takes its team for rivals, itself included";
}
