#include "Screens/Battle/Config/BattleUnitParamBuffSettings.h"
#include "Screens/Battle/Simulation/BattleFixture.h"

using namespace BattleValue;
using enum BuffAttachType;
using UnitConst::UnitType;

TEST(BattleValue, AmountsHoldForTheirActionKindAndTarget) {
  BattleFixture fixture;
  fixture.Player(1), fixture.Player(2);
  auto battle = fixture.Make();
  auto &a = battle->PlayerBattleUnitList[0]->Status, &b = battle->PlayerBattleUnitList[1]->Status;

  BuffDouble all(1.0, 0, 10, true, true, true), plain(1.0, 0, 10, false, false, false);
  auto read = [](BuffDouble& v, BuffAttachType action, UnitType kind = UnitType::NONE,
                 const BattleUnitStatus* target = nullptr) {
    return v.GetCurrent(action, kind, nullptr, BuffControlType::BOTH, target);
  };
  all.BuffDelta(1, EX_SKILL);
  plain.BuffDelta(1, EX_SKILL);
  EXPECT_EQ(read(all, EX_SKILL), 2);
  EXPECT_EQ(read(all, NORMAL_ATTACK), 1);
  EXPECT_EQ(read(all, UNIT), 1);
  EXPECT_EQ(read(plain, EX_SKILL), 1) << "kept for no action";
  all.BuffDelta(-1, EX_SKILL);

  all.BuffDelta(1, UNIT, UnitType::NON_BOSS);
  EXPECT_EQ(read(all, UNIT, UnitType::IDOL), 2);
  EXPECT_EQ(read(all, UNIT, UnitType::FAN), 2);
  EXPECT_EQ(read(all, UNIT, UnitType::BOSS), 1);
  EXPECT_EQ(read(all, UNIT), 1);
  all.BuffDelta(-1, UNIT, UnitType::NON_BOSS);
  all.BuffDelta(1, UNIT, UnitType::BOSS | UnitType::IDOL);
  EXPECT_EQ(read(all, UNIT, UnitType::BOSS), 2);
  EXPECT_EQ(read(all, UNIT, UnitType::FAN), 1);
  all.BuffDelta(-1, UNIT, UnitType::BOSS | UnitType::IDOL);

  all.DebuffDelta(0.5, UNIT, &a);
  plain.DebuffDelta(0.5, UNIT, &a);
  EXPECT_EQ(read(all, UNIT, UnitType::NONE, &a), 0.5);
  EXPECT_EQ(read(all, UNIT, UnitType::NONE, &b), 1);
  EXPECT_EQ(read(plain, UNIT, UnitType::NONE, &b), 0.5) << "without targets of its own it counts for all";
}

TEST(BattleValue, SidesCanBeIgnoredAndResultsAreBounded) {
  BuffDouble v(1.0, 0, 2, false, false, false);
  v.BuffDelta(0.5, UNIT);
  v.DebuffDelta(0.2, UNIT);
  EXPECT_DOUBLE_EQ(v.GetCurrent(), 1.3);
  v.UpIgnoreDebuff(), v.UpIgnoreDebuff(), v.DownIgnoreDebuff();
  EXPECT_DOUBLE_EQ(v.GetCurrent(), 1.5);
  v.UpIgnoreBuff();
  EXPECT_DOUBLE_EQ(v.GetCurrent(), 1.0);
  v.DownIgnoreBuff(), v.DownIgnoreDebuff();
  EXPECT_DOUBLE_EQ(v.GetCurrent(UNIT, UnitType::NONE, nullptr, BuffControlType::DEBUFF), 0.8);
  BaseRatio<double> delta{.Buff = 9};
  EXPECT_EQ(v.GetCurrent(UNIT, UnitType::NONE, &delta), 2);
  EXPECT_EQ(v.ToString(), "初期値:100%  最小:0% ～ 最大:200% \n  at UNIT  バフ:50%  デバフ:20%\n");
  EXPECT_EQ(v.ToStringOneLine(true), "最終値[2] ＝ 初期値[1] ＋ バフ[0.3] ＋ 調整値[9]");
}

TEST(BattleValue, SoftCapsKeepAShareOfTheExcess) {
  ParamOrgBuffDoubleSettings caps{.Org = 1,
                                  .Min = 0,
                                  .Max = 100,
                                  .IsLowerCap = true,
                                  .LowerCap1 = 0.5,
                                  .LowerCap2 = 0.3,
                                  .IsUpperCap = true,
                                  .UpperCap1 = 2,
                                  .UpperCap2 = 3};
  auto value = [&](double delta, bool isOrgCap) {
    BuffDoubleWithCap v(caps, false, false, false, isOrgCap);
    v.BuffDelta(delta, UNIT);
    return v.GetCurrent();
  };
  EXPECT_DOUBLE_EQ(value(-1, true), 0.2995);
  EXPECT_DOUBLE_EQ(value(4, true), 3.005);
  caps.LowerCap1 = -0.5, caps.LowerCap2 = -0.75;
  EXPECT_DOUBLE_EQ(value(-1, false), 0.25);

  ParamBuffFloatSettings speed{
      .Min = 0.1f, .Max = 4, .IsLowerCap = true, .LowerCap1 = 0.5f, .LowerCap2 = 0.3f};
  BuffSpeed s(1.0, speed);
  s.Debuff = 1;
  EXPECT_FLOAT_EQ(s.GetCurrent(), 0.2995f);
  s.Debuff = 0, s.Buff = 9;
  EXPECT_FLOAT_EQ(s.GetCurrent(), 4);
}

TEST(BattleValue, CachedValuesAndFloors) {
  CachedValueLong hp(1000, 1);
  hp.Buff(200);
  EXPECT_EQ(hp.Value(), 1200);
  hp.Debuff(1500);
  EXPECT_EQ(hp.Value(), 1);
  CachedValueFloatR time(10, 2);
  time.Buff(3), time.Debuff(1);
  EXPECT_EQ(time.Value(), 8) << "a buff shortens a time";
  time.Buff(20);
  EXPECT_EQ(time.Value(), 2);
  MaxCoolTimeValue cool(10, 0);
  cool.UpIgnoreBuff(), cool.Buff(4), cool.Debuff(1);
  EXPECT_EQ(cool.Value(), 11);
  cool.DownIgnoreBuff();
  EXPECT_EQ(cool.Value(), 7);

  BuffKeepLowLong keep(0);
  keep.AddRatio(0.2501);
  EXPECT_EQ(keep.GetValue(1000), 251);
  keep.AddValue(100), keep.AddValue(300);
  EXPECT_EQ(keep.GetValue(1000), 300);
  keep.RemoveValue(300), keep.RemoveRatio(0.2501), keep.RemoveValue(7);
  EXPECT_FALSE(keep.IsKeepLow()) << "each removal counts, also of a value that is not there";
  EXPECT_EQ(keep.GetValue(1000), 100);
}

TEST(BattleValue, AForcedAttackKeepsTheTotalsAndSharesTheAttackersKinds) {
  BuffDouble own(1.0, 0, 100, true, true, true), attack(0.0, 0, 100, true, true, true);
  own.BuffDelta(2, UNIT);
  own.BuffDelta(4, UNIT, UnitType::BOSS);
  const auto alone = own.CreateAttackForceInstance(nullptr), forced = own.CreateAttackForceInstance(&attack);
  own.BuffDelta(8, UNIT);
  attack.BuffDelta(16, UNIT, UnitType::BOSS);
  EXPECT_EQ(alone.GetCurrent(UNIT, UnitType::BOSS), 3);
  EXPECT_EQ(forced.GetCurrent(UNIT, UnitType::BOSS), 19);
}
