#include "Screens/Battle/Simulation/BattleFixture.h"
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectSyncApplyHelper.h"

TEST(BasicEffectSyncApplyHelper, HoldsAsManyUnitsAsItsModeSays) {
  using enum StateEffectConst::ValueControlModeType;
  BattleFixture fixture;
  fixture.Player(1);
  auto battle = fixture.Make();
  auto& unit = *battle->PlayerBattleUnitList[0];
  unit.Status.Hp(unit.Status.MaxHp.Value() * 245 / 1000);
  for (auto [mode, expected] :
       {std::pair{NONE, 1}, {SYNC_HP_RATIO, 25}, {SYNC_HP_RATIO_R, 75}, {SYNC_EVADE_VALUE_STEP, 0}}) {
    int held = 0, refreshes = 0;
    BasicEffectSyncApplyHelper helper(unit, mode, [&] { ++held; }, [&] { --held; }, [&] { ++refreshes; });
    helper.OnStart();
    helper.OnInterval();
    helper.OnInterval();
    EXPECT_EQ(held, expected);
    helper.OnEnd();
    EXPECT_EQ(held, 0);
    EXPECT_EQ(refreshes, expected ? 2 : 0);
  }
}
