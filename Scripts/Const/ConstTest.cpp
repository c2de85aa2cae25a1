#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Const/BattleConst.h"
#include "Scripts/Const/EquipmentConst.h"
#include "Scripts/Const/GachaConst.h"
#include "Scripts/Const/GalgeConst.h"
#include "Scripts/Const/GiftPackConst.h"
#include "Scripts/Const/IconConst.h"
#include "Scripts/Const/LabyrinthConst.h"
#include "Scripts/Const/MissionConst.h"
#include "Scripts/Const/SDMotionConst.h"
#include "Scripts/Const/UnitConst.h"
#include "Scripts/Const/UnitSortConst.h"

TEST(UnitConst, namesBits) {
  using namespace UnitConst;
  EXPECT_EQ(GetCampMaskText(30), "四陣営");
  EXPECT_EQ(GetCampMaskText(62), "ヴェストラル、ガノット、トゥルマーレ、ヘスペル、オンブリック");
  EXPECT_EQ(GetCampMaskText(224), "四陣営以外");
  EXPECT_EQ(GetCampMaskText(0), "");
  EXPECT_EQ(GetUnitTypeText(GetUnitTypeByUnitCategory(UnitCategory::FAN_BOSS)), "ボス、ファン");
  EXPECT_EQ(GetUnitCategoryText(UnitCategory::FAN_BOSS), "ファン,ボス");
  EXPECT_STREQ(GetSkillLevelText(SkillLevelType::SKILL_EQUIP), "専用装備");
  EXPECT_STREQ(GetActionCodeText(ActionCode::SKILL_2), "スキル2");
  EXPECT_EQ(CampToIndex(9), 0);
  EXPECT_EQ(CampToIndex(7), 6);
}

TEST(UnitSortConst, listsNamesInItsOwnOrder) {
  using enum UnitSortConst::SortType;
  EXPECT_EQ(UnitSortConst::GetSortNameToList({NAME, LV}), (std::vector<std::string>{"レベル", "名前"}));
  EXPECT_EQ(UnitSortConst::GetSortNameToList({}).size(), 6u);
  EXPECT_TRUE(UnitSortConst::GetSortNameToList({ALL}).empty());
}

TEST(GachaConst, oddsAreCutAndKeepWhatBinaryNumbersLose) {
  EXPECT_EQ(GachaConst::CalcProbability(0.123456), 12.345);
  EXPECT_EQ(GachaConst::CalcProbability(0.023), 2.3);
  EXPECT_EQ(GachaConst::GetProbabilityText(2.3), "2.30%");
  EXPECT_EQ(GachaConst::GetProbabilityText(1.239), "1.23%");
  EXPECT_EQ(GachaConst::GetProbabilityText(0.009), "0.00%");
}

TEST(GiftPackConst, linksNameTabs) {
  auto at = [](const char* path) { return GiftPackConst::ConvertShopScenePathToIndex(path, -1, -2); };
  EXPECT_EQ(at("GiftPack/Normal/Monthly"), std::pair(5, 4));
  EXPECT_EQ(at("GiftPack/Normal"), std::pair(5, -2));
  EXPECT_EQ(at("GiftPack/Other/Gem"), std::pair(-1, 6));
  EXPECT_EQ(at("Gacha/Normal"), std::pair(-1, -2));
}

TEST(IconConst, framesOfRanks) {
  EXPECT_EQ(IconConst::GetUnitFrameIndex(int(AppConstData::Unit::Rank::MYTH_TIER_5)), 7);
  EXPECT_EQ(IconConst::GetEquipPlateIndex(9), 3);
  EXPECT_THROW(IconConst::GetEquipPlateIndex(13), std::out_of_range);
}

TEST(SDMotionConst, fallsBackToTheFirstVariant) {
  using namespace SDMotionConst;
  EXPECT_EQ(GetMotionStringByDanceType(MotionName::tresk_live_failed_XX, 3), "tresk_live_failed_03");
  EXPECT_EQ(GetMotionStringByDanceType(MotionName::tresk_live_wait_XX, 5), "tresk_live_wait_01");
  EXPECT_EQ(GetMotionStringByDanceType(MotionName::tresk_cmn_happy_XX, 12), "tresk_cmn_happy_01");
  EXPECT_EQ(int(MotionNameRaw::tresk_live_stomp_03), 179);
  EXPECT_EQ(int(MotionNameRaw::tresk_dm_table_03_loop), 113);
  using namespace SDUnitMotionFileNameConst;
  EXPECT_EQ(GetMotionName(LiveMotionMode::IDLE, 4), "tresk_live_idle_04");
  EXPECT_EQ(GetMotionName(LiveMotionMode::WAIT_2, 4), "tresk_live_wait_02");
  EXPECT_EQ(GetMotionName(LiveMotionMode::EX_APPEAL, 4), "tresk_ex_appeal");
  EXPECT_EQ(GetMotionNameByUnitId(0, 2, 999), "tresk_cmn_run_01");
}

TEST(MissionTriggerConst, writesProgress) {
  using namespace MissionTriggerConst;
  struct {
    int type;
    int64_t condition, count;
    const char *goal, *now;
    float ratio;
  } rows[] = {{1, 10, 25, "10", "10", 1},           {1, 200000, 50000, "20.0万", "50000", 0.25f},
              {1102, 3005, 2010, "3-5", "2-10", 0}, {1102, 3005, 3002, "3-5", "3-2", 0.4f},
              {1102, 3005, 4001, "3-5", "4-1", 1},  {1102, 3005, 0, "3-5", "1-0", 0}};
  for (auto& row : rows) {
    auto data = GetProgressData(row.condition, row.count, row.type);
    EXPECT_EQ(data.condition, row.goal);
    EXPECT_EQ(data.progress, row.now);
    EXPECT_FLOAT_EQ(data.ratio, row.ratio);
  }
  EXPECT_EQ(GetProgressDataOld(10, 2, 1).text, "<color=#6e647d>2/<color=#6e647dbf>10");
  EXPECT_EQ(GetProgressDataOld(3005, 2010, 1102).text, "<color=#6e647d>2-10<color=#6e647dbf>/3-5");
}

TEST(VantorTextFormat, shortensLargeNumbers) {
  auto item = [](int64_t n) { return VantorTextFormat::ToRoundedItemAmountText(n); };
  EXPECT_EQ(item(99999), "99999");
  EXPECT_EQ(item(1234567), "123.4万");
  EXPECT_EQ(item(1999999999), "19.9億");
  EXPECT_EQ(item(INT64_MAX), "99.9京");
  EXPECT_EQ(item(-123456), "-12.3万");
  EXPECT_EQ(VantorTextFormat::ToRoundedItemAmountText(1000000000), "99999.9万");
  EXPECT_EQ(VantorTextFormat::ToRoundedStatusText(1234567), "1234.5k");
  EXPECT_EQ(VantorTextFormat::ToRoundedStatusText(1000000000000000000), "999.9P");
  EXPECT_EQ(StringByteCount::GetByteCountUTF8("abcあ"), 5);
}

TEST(GalgeConst, tiredIdolsLoseStrength) {
  EXPECT_FLOAT_EQ(GalgeConst::CalcStatusDebuffByStaminaRate(35), 0.5f);
  EXPECT_FLOAT_EQ(GalgeConst::CalcStatusDebuffByStaminaRate(0), 0.8f);
  EXPECT_EQ(GalgeConst::GetCurrentStaminaIndex(0.2f), 1);
  EXPECT_EQ(GalgeConst::GetCurrentStaminaIndex(1), 4);
}

TEST(LabyrinthConst, addressesOfTheMap) {
  using namespace LabyrinthConst;
  EXPECT_EQ(GetEnemyResourcePath(EventType::ENEMY_BOSS, 2),
            "LabyrinthObject/labyrinth_object_002/LabyrinthEnemyUnitBoss.template");
  EXPECT_EQ(GetEnemyResourcePath(EventType::SHOP, 2), "");
  EXPECT_THROW(GetTemplateObjectPath(ObjectType::ARROW, 2), std::out_of_range);
}
