#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/BattleConst.h"
#include "Scripts/Const/EquipmentConst.h"
#include "Scripts/Const/GachaConst.h"
#include "Scripts/Const/GiftPackConst.h"
#include "Scripts/Const/IconConst.h"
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
