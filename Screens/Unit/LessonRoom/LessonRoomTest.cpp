#include "Screens/Unit/GrowthTest.h"
#include "Screens/Unit/JobBuff/JobBuffRules.h"
#include "Screens/Unit/LessonRoom/BulkRankUpPicker.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Screens/Unit/Reset/UnitResetWindow.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEpisodeTrust.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstJobBuff.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserCharacter.h"
#include "Scripts/Common/UserData/UserJobBuff.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"

using namespace Engine;
using Picked = BulkRankUpPicker::List;
using Job = AppConstData::Unit::Job;

// The crystal of idol u at rank r is item 100 u + r. Rank 3 takes two of the label, rank 5 three of her own.
struct LessonRoomTest : GrowthTest {
  LessonRoomTest() {
    master.MASTER_UNIT_LIST = {{.unit_id = 1, .character_id = 1, .camp_id = 1, .grade = 3},
                               {.unit_id = 2, .camp_id = 1, .grade = 2},
                               {.unit_id = 5, .camp_id = 5, .grade = 3}};
    std::vector<MstItem> crystals;
    for (int unit : {1, 2, 5})
      for (int rank : {3, 5})
        crystals.push_back({.item_id = 100 * unit + rank, .type = 31, .gift_id = unit, .rank = rank});
    master.MASTER_ITEM_LIST = Table<MstItem>::Of(crystals);
    std::vector<MstUnitRankUpMaterial> recipes;
    for (int camp : {1, 5}) {
      recipes.insert(recipes.end(), 2, {.camp_id = camp, .base_rank = 3, .material_rank = 3});
      recipes.insert(recipes.end(), 3, {.camp_id = camp, .base_rank = 5, .material_rank = 5, .is_same = 1});
    }
    master.MASTER_UNIT_RANK_UP_MATERIAL_LIST = Table<MstUnitRankUpMaterial>::Of(recipes);
  }
};

TEST_F(LessonRoomTest, BulkRankUpGivesNoCrystalTwice) {
  constexpr int64_t LARGE_ID = int64_t(1) << 40;
  user.SetUnits(
      {{.user_unit_id = 1, .unit_id = 2, .rank = 3}, {.user_unit_id = LARGE_ID, .unit_id = 1, .rank = 3}});
  const UtilRankUp::Crystals owned{{103, 1}, {203, 2}, {503, 9}};
  EXPECT_EQ(BulkRankUpPicker::PickupBulkRankUpUnits(owned, true), (Picked{{1, {103, 203}}}));
  // An idol who is left out takes nothing from the others.
  EXPECT_EQ(BulkRankUpPicker::PickupBulkRankUpUnits(owned, false), (Picked{{LARGE_ID, {103, 203}}}));
}

TEST_F(LessonRoomTest, ACrystalIsNotItsOwnMaterial) {
  EXPECT_EQ(BulkRankUpPicker::PickupBulkRankUpItems({{105, 3}}), Picked());
  EXPECT_EQ(BulkRankUpPicker::PickupBulkRankUpItems({{105, 4}, {505, 4}}),
            (Picked{{105, {105, 105, 105}}, {505, {505, 505, 505}}}));
  user.SetUnits({{.user_unit_id = 1, .unit_id = 5, .rank = 16}});
  EXPECT_EQ(BulkRankUpPicker::PickupBulkRankUpItems({{505, 4}}), Picked());
}

TEST_F(LessonRoomTest, UsedUpCrystalsLightNoDot) {
  user.SetUnits({{.user_unit_id = 1, .unit_id = 1, .rank = 4}});
  for (auto [amount, isLit] : {std::pair(0, false), {1, true}}) {
    Own({{103, amount}, {203, 2}});
    UnitRankUpSceneManager::UpdateUnitRankUpBadgeActive();
    EXPECT_EQ(user.IsUnitRankUpBadgeActive, isLit);
  }
}

TEST_F(LessonRoomTest, APosterHasADotWhileSomebodyBetterCouldBeOnIt) {
  master.MASTER_UNIT_DIARY = {{.diary_id = 1}};
  master.MASTER_UNIT_DIARY_UNIT = {{.diary_unit_id = 11, .diary_id = 1, .unit_id = 1}};
  user.USER_UNIT_DIARY_ENTRY_UNIT_LIST = {{.user_id = 8, .user_unit_id = 1, .character_id = 1, .rank = 5},
                                          {.user_id = 9, .user_unit_id = 1, .character_id = 1, .rank = 6}};
  auto hasDot = [&](UserUnitDiary place) {
    user.USER_UNIT_DIARY = {place};
    UnitRankUpSceneManager::UpdateUnitDiaryBadgeActive();
    return user.IsUnitDiaryBadgeActive;
  };
  EXPECT_TRUE(hasDot({}));
  EXPECT_TRUE(hasDot({.diary_unit_id = 11, .target_id = 8, .user_unit_id = 1}));
  EXPECT_FALSE(hasDot({.diary_unit_id = 11, .target_id = 9, .user_unit_id = 1}));
  EXPECT_FALSE(hasDot({.diary_unit_id = 11, .unit_open = 1}));
}

TEST_F(LessonRoomTest, TheOverallLessonCapsThePositions) {
  master.MASTER_JOB_BUFF_ALL = {{.level = 1, .multisphere_level_max = 1},
                                {.level = 2, .multisphere_level_max = 2}};
  master.MASTER_JOB_BUFF = {{.job = 1, .level = 1, .amount = 10},
                            {.job = 1, .level = 2, .amount = 20},
                            {.job = 1, .level = 3, .amount = 30}};
  Own({{8200003, 100}});
  for (auto [overall, position, canRise, cost] : {std::tuple(0, 0, false, 10),
                                                  {1, 0, true, 10},
                                                  {1, 1, false, 20},
                                                  {2, 1, true, 20},
                                                  {2, 2, false, 0}}) {
    *user.USER_JOB_BUFF = {.job_all_level = overall, .job_1_level = position};
    EXPECT_EQ(JobBuffRules::Position(Job::WARRIOR).CanLevelUp(), canRise) << overall << position;
    EXPECT_EQ(JobBuffRules::ShownPositionCost(Job::WARRIOR), cost) << overall << position;
  }
}

TEST_F(LessonRoomTest, AResetIsRefusedWithTheFirstReason) {
  using Mode = UnitResetWindow::Mode;
  auto refusal = [](Mode mode, UserUnit unit) { return UnitResetWindow::Refusal(mode, unit); };
  EXPECT_EQ(refusal(Mode::LevelReset, {.unit_id = 1, .level = 2}), "");
  EXPECT_TRUE(refusal(Mode::LevelReset, {.unit_id = 1, .level = 1}).starts_with("Lv1の"));
  EXPECT_EQ(refusal(Mode::RankReset, {.unit_id = 1, .rank = 7, .level = 1}), "");
  EXPECT_TRUE(refusal(Mode::RankReset, {.unit_id = 5, .rank = 6, .level = 2}).starts_with("オンブリック"));
  EXPECT_TRUE(refusal(Mode::RankReset, {.unit_id = 1, .rank = 6, .level = 2}).starts_with("Lv2以上の"));
  EXPECT_TRUE(refusal(Mode::RankReset, {.unit_id = 1, .rank = 6, .level = 1}).starts_with("UR未満の"));
  EXPECT_TRUE(refusal(Mode::RankReset, {.unit_id = 1, .rank = 7, .level = 1, .potential_level_ = 1})
                  .starts_with("才能開花した"));
}

TEST_F(LessonRoomTest, ASkillOpensAtItsLevelOfTheLesson) {
  master.MASTER_JOB_BUFF_SKILL = {{.job = 1, .position_id = 2, .open_level = 3},
                                  {.job = 1, .position_id = 2, .open_level = 5}};
  for (auto [level, unlocked] : {std::pair(2, 0), {3, 1}, {5, 2}}) {
    *user.USER_JOB_BUFF = {.job_1_level = level};
    EXPECT_EQ(JobBuffRules::UnlockedSkillLevels(Job::WARRIOR, 2), unlocked) << level;
  }
}

TEST_F(LessonRoomTest, APotentialIsPaidWithTheLastOfItsItems) {
  MstUnitPotential step;
  step.CostItemIDList = {7, 8};
  step.CostAmountList = {2, 1};
  for (auto [amount, canPay] : {std::pair(1, false), {2, true}}) {
    Own({{7, amount}, {8, 1}});
    EXPECT_EQ(UnitPotentialUtil::CanPay(step, 1), canPay) << amount;
  }
}

TEST_F(LessonRoomTest, TrustRisesWithTheLastPointOfALevel) {
  master.MstCharacterDict = {{.character_id = 1, .camp_id = 1}};
  master.MASTER_EPISODE_TRUST_LEVEL_LIST = {{1, 0}, {2, 100}};
  for (auto [points, canRise] : {std::pair(99, false), {100, true}}) {
    user.USER_CHARACTER_LIST = {{.character_id = 1, .trust_level = 1, .trust_point = points}};
    EXPECT_EQ(UnitBadgeUtil::CanTrustLevelUp(1), canRise) << points;
  }
}
