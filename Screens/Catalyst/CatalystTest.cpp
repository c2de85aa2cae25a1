#include "Screens/Unit/GrowthTest.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Const/BattleConst.h"
#include "Scripts/Const/CatalystConst.h"

TEST_F(GrowthTest, AWinTellsOfTheBestMedalOfEachKind) {
  using enum CatalystConst::CatalystRank;
  using BattleConst::StageMode;
  master.MASTER_CATALYST_LIST = {{8, "銅", RARE}, {10, "金", EPIC}, {21, "種", ELITE}};
  auto textWith = [&](int seeds, StageMode mode) {
    user.USER_DUNGEON_CATALYST_LIST = {{.dungeon_id = 1, .catalyst_id = 8},
                                       {.dungeon_id = 1, .catalyst_id = 21, .amount = seeds},
                                       {.dungeon_id = 1, .catalyst_id = 10},
                                       {.dungeon_id = 2, .catalyst_id = 11}};
    return CatalystConst::GetWinResultText(mode, 1);
  };
  EXPECT_EQ(textWith(3, StageMode::DUNGEON), "金の効果で味方のパワーがアップ！\n種の獲得で強化効果が解放！");
  EXPECT_EQ(textWith(5, StageMode::DUNGEON), "金の効果で味方のパワーがアップ！");
  EXPECT_EQ(textWith(3, StageMode::LABYRINTH), "");
}
