#include "Screens/Battle/Simulation/BattleFixture.h"
#include "Screens/Battle/Unit/BattleUnitAwakeStatus.h"
#include "Scripts/Common/Network/APIResult.h"

using UnitConst::TeamType;

TEST(BattleUnitStatus, IsBuiltFromItsRecord) {
  BattleFixture fixture;
  auto& boss = fixture.Enemy(3);
  boss.IsBoss = true;
  boss.TargetRange = 800;
  boss.SdUnitId = -1;
  boss.NormalAttack = {.SkillId = 1,
                       .SkillMode = UnitConst::SkillMode::ACTIVE,
                       .InitialCoolTime = 30000,
                       .CoolTime = 125000,
                       .WaitTime = 10000,
                       .Priority = 5};
  boss.Skill2 = boss.Skill3 = boss.NormalAttack;
  boss.Skill4 = boss.NormalAttack;
  boss.Skill4.Priority = 9;
  boss.Skill2Level = boss.Skill4Level = 1;  // skill 3 has not been learnt
  auto& rear = fixture.Enemy(2);
  rear.TargetRange = 1500;
  auto battle = fixture.Make();
  auto &s = battle->EnemyBattleUnitList[0]->Status, &r = battle->EnemyBattleUnitList[1]->Status;

  EXPECT_EQ(s.UnitCategory, UnitConst::UnitCategory::FAN_BOSS);
  EXPECT_EQ(int(s.UnitType), 5);
  EXPECT_FALSE(s.HasSdUnit());
  EXPECT_EQ(s.FormationLine, UnitConst::FormationLine::BACK);
  EXPECT_EQ(s.TargetPriority(), 0);
  EXPECT_DOUBLE_EQ(s.TargetPrioritySpeed, 0.1) << "ranges below 1000 count as 1000";
  EXPECT_EQ(r.FormationLine, UnitConst::FormationLine::FRONT);
  EXPECT_EQ(r.TargetPriority(), 1);
  EXPECT_DOUBLE_EQ(r.TargetPrioritySpeed, 100.0 / 1500);
  EXPECT_FLOAT_EQ(s.NormalAttack().MaxCoolTime.Value(), 12.5f);
  EXPECT_FLOAT_EQ(s.NormalAttack().CoolTimeRatio(), 0.24f);
  std::vector<int> order;
  for (auto* skill : s.ValidSkillStatusList) order.push_back(int(skill->SkillIndex));
  EXPECT_EQ(order, (std::vector<int>{24, 11, 22})) << "by priority; equal ones in the order of the skills";
}

TEST(BattleUnitStatus, HpAndSpStayWithinTheirBounds) {
  BattleFixture fixture;
  fixture.Player(1);
  fixture.Player(2).IsImmortal = true;
  auto battle = fixture.Make();
  auto& s = battle->PlayerBattleUnitList[0]->Status;
  int changes = 0;
  s.SetChangeEvent([&](int64_t, int64_t) { ++changes; }, [&](int) { ++changes; }, nullptr);
  s.Hp(1200);
  EXPECT_EQ(s.Hp(), 1000);
  EXPECT_EQ(s.LastOverHeal, 200);
  EXPECT_EQ(changes, 0);
  s.Hp(-50);
  EXPECT_EQ(s.Hp(), 0);
  s.KeepHP.AddValue(30);
  s.Hp(-50);
  EXPECT_EQ(s.Hp(), 30);
  s.Sp(1500);
  EXPECT_EQ(s.Sp(), 1000);
  s.Sp(1000);
  s.Sp(-3);
  EXPECT_EQ(s.Sp(), 0);
  EXPECT_EQ(changes, 4);
  s.MaxHp.Org(3), s.KeepHP.RemoveValue(30), s.Hp(1);
  s.SaveFinishBattleRecord();
  EXPECT_EQ(s.Record.KeepHpRatio, 3334) << "rounded up, in single precision";
  auto& immortal = battle->PlayerBattleUnitList[1]->Status;
  immortal.Hp(0);
  EXPECT_EQ(immortal.Hp(), 1000);
}

TEST(BattleUnitStatus, ItemSkillsAndEqualArtifacts) {
  using enum StateEffectConst::StateEffectGroup;
  BattleFixture fixture;
  for (int slot = 1; slot <= 4; ++slot) fixture.Player(slot).ArtifactId = slot < 4 ? 7 : 0;
  fixture.start.UserBattle.Settings.ItemSkillConfigList = {
      {JOB_BUFF_EXTRA, 31, int(TeamType::PLAYER), 2, 3},
      {JOB_BUFF_EXTRA, 32, int(TeamType::ENEMY), 1, 3},
      {CATALYST, 5, 4, 101, 6},
      {CATALYST, 8, 0, 0, 2},
      {STAGE_GIMMICK, 9, 0, 0, 1},
      {CATALYST, 1000, 0, 0, 2},
  };
  auto battle = fixture.Make();
  auto level = [&](int i) -> auto& { return battle->PlayerBattleUnitList[i]->Status.LevelStatus; };
  EXPECT_EQ(level(0).JobBuffExtra, 0);
  EXPECT_EQ(level(1).JobBuffExtraSkillId, 31);
  EXPECT_EQ(level(0).SkillCatalyst, 6);
  EXPECT_EQ(level(0).SkillInterior, 2);
  EXPECT_EQ(level(1).SkillCatalyst, 0);
  EXPECT_EQ(level(3).CatalystDic, (std::vector<std::pair<int, int>>{{1008, 2}}));
  EXPECT_EQ(level(3).StageGimmickDic, (std::vector<std::pair<int, int>>{{2009, 1}}));
  EXPECT_EQ(level(2).ArtifactCount, 3);
  EXPECT_EQ(level(3).ArtifactCount, 0);
}

TEST(BattleUnitPosition, CellsFaceEachOther) {
  BattleFixture fixture;
  for (int slot : {1, 2, 3}) fixture.Player(slot);
  for (int slot : {2, 3, 5}) fixture.Enemy(slot);
  auto battle = fixture.Make();
  auto player = [&](int i) -> auto& { return battle->PlayerBattleUnitList[i]->Position; };
  auto enemy = [&](int i) -> auto& { return battle->EnemyBattleUnitList[i]->Position; };
  EXPECT_EQ(player(0).Layout, (BattleUnitCell{-2, 1}));
  EXPECT_EQ(enemy(2).Layout, (BattleUnitCell{-2, 1}));
  EXPECT_EQ(player(1).GetFirstLayoutDistance(enemy(0)), 10);
  EXPECT_EQ(player(2).GetFirstLayoutDistance(enemy(1)), 12);
  EXPECT_FLOAT_EQ(player(0).GetFirstLayoutDistance(enemy(2)), 12.649111f);
  player(0).SetSide(7), player(0).SetForward(-1);
  EXPECT_EQ(player(0).Layout, (BattleUnitCell{2, 0}));
}

TEST(BattleUnitSpeed, FixedSpeedsCountByTheirMean) {
  BattleFixture fixture;
  fixture.Player(1).Speed = 2000;
  auto battle = fixture.Make();
  auto& speed = battle->PlayerBattleUnitList[0]->Speed;
  EXPECT_FLOAT_EQ(speed.CurrentSpeed(), 1.2f);
  speed.AddFixedSpeed(0), speed.AddFixedSpeed(0.5f), speed.AddFixedSpeed(1.5f);
  EXPECT_FLOAT_EQ(speed.CurrentSpeed(), 1.2f) << "until it is refreshed";
  speed.Refresh();
  EXPECT_FLOAT_EQ(speed.CurrentSpeed(), 1);
  speed.RemoveFixedSpeed(1.5f), speed.RemoveFixedSpeed(9), speed.Refresh();
  EXPECT_FLOAT_EQ(speed.CurrentSpeed(), 0.5f);
  speed.RemoveFixedSpeed(0.5f), speed.Refresh();
  EXPECT_FLOAT_EQ(speed.CurrentSpeed(), 1.2f);
}

TEST(UnitStackStatus, CountersStayWithinTheirCaps) {
  using enum UnitStackStatus::StackType;
  UnitStackStatus stacks;
  stacks.Delta(UNIT_STACK, 3);
  EXPECT_EQ(stacks.Get(UNIT_STACK), 3);
  stacks.SetMax(UNIT_STACK, 2);
  EXPECT_EQ(stacks.Get(UNIT_STACK), 3) << "until it is written again";
  stacks.Delta(UNIT_STACK, 0);
  EXPECT_TRUE(stacks.IsMax(UNIT_STACK));
  stacks.Delta(UNIT_STACK, -9);
  EXPECT_EQ(stacks.Get(UNIT_STACK), 0);
  stacks.Set(UNIT_STACK2, 7);
  stacks.Ratio(UNIT_STACK2, 0.5f);
  EXPECT_EQ(stacks.Get(UNIT_STACK2), 3);
  stacks.Set(UNIT_STACK2, 4);
  stacks.Ratio(UNIT_STACK2, 10000);
  EXPECT_EQ(stacks.Get(UNIT_STACK2), 0) << "40000 does not fit 16 bits and turns negative";
}

TEST(BattleUnitAwakeStatus, ReadsTheServersList) {
  auto awake = [](int rank, int type, int slot) {
    return Engine::Value(Engine::Value::Map{{"rank", rank}, {"awake_type", type}, {"slot_index", slot}});
  };
  const APIResult list(Engine::Value(Engine::Value::List{awake(1, 0, 3), awake(1, 0, 5), awake(3, 2, 2),
                                                         awake(3, 0, 1), awake(5, 1, 0), awake(9, 1, 1)}));
  const BattleUnitAwakeStatus status(list);
  EXPECT_EQ(int(status.AwakeCommon), 20);
  EXPECT_EQ(status.ActiveSkill2, BattleUnitAwakeStatus::SkillAwakeType::DARK);
  EXPECT_EQ(status.ActiveSkill1, BattleUnitAwakeStatus::SkillAwakeType::NONE);
  EXPECT_EQ(status.Unit, BattleUnitAwakeStatus::UnitAwakeFlags::LIGHT);
}

TEST(BattleUnitStatus, TrimsLongNamesByOneCharacter) {
  for (auto [name, trimmed] : {std::pair{"", ""},
                               {"あいうえお", "あいうえお"},
                               {"あいうえおか", "あいうえお"},
                               {"abcdefg", "abcdef"}})
    EXPECT_EQ(BattleUnitStatus::ForceTrim(name), trimmed);
}

TEST(BattleUnitRecord, TopListsHoldAllWhoTieAboveZero) {
  BattleUnitRecord a, b;
  auto &first = a.FireData.TotalDurationData, &second = b.FireData.TotalDurationData;
  first.Duration = 10, first.Damage = 100, first.Dead = 2, first.Recovery = 5;
  second.Duration = 5, second.Damage = 60, second.Dead = 2;
  const BattleUnitRecord::List both{&a, &b};
  EXPECT_EQ(BattleUnitRecord::GetLastHitTopList(both), both);
  EXPECT_EQ(BattleUnitRecord::GetDpsTopList(both), BattleUnitRecord::List{&b});
  EXPECT_EQ(BattleUnitRecord::GetHpsTopList(both), BattleUnitRecord::List{&a});
  EXPECT_TRUE(BattleUnitRecord::GetCcTopList(both).empty());
  EXPECT_EQ(BattleUnitRecord::FindBattleUnitRecordByTagType(both, UnitConst::ActivityTagType::LAST_HIT), &b);
}
