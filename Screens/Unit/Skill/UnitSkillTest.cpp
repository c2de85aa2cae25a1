#include "Screens/Unit/Skill/SkillInfoPopupView.h"
#include "Screens/Unit/Skill/UnitSkill.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstUnit.h"

namespace {
struct UnitSkillSlots : testing::Test {
  MasterData& master = MasterData::Inst();
  UnitSkillSlots() {
    master.MASTER_UNIT_LIST = Table<MstUnit>{{.unit_id = 100101, .grade = 2}};
    master.MASTER_UNIT_SKILL_UNLOCK_LIST = Table<MstUnitSkillUnlock>{
        {2, 1, 2, 3, 50}, {2, 1, 1, 1, 1}, {2, 1, 3, 5, 40}, {2, 2, 1, 4, 1}, {1, 1, 4, 1, 1}};
    master.MASTER_SKILL_LIST = Table<MstSkill>{{.skill_id = 1, .unit_id = 100101, .number = 1}};
  }
  static std::vector<int> Levels(int rank, int level) {
    std::vector<int> levels;
    for (auto& slot : UnitSkill::GetUnitSkillSlots(100101, rank, level, 0, false))
      levels.push_back(slot->SkillLevel);
    return levels;
  }
};
}  // namespace

TEST_F(UnitSkillSlots, GrowWithRankAndLevel) {
  EXPECT_EQ(Levels(1, 1), (std::vector{1, 0, 0, 0}));
  EXPECT_EQ(Levels(3, 49), (std::vector{1, 0, 0, 0})) << "the rank alone is not enough";
  EXPECT_EQ(Levels(3, 50), (std::vector{2, 0, 0, 0}));
  EXPECT_EQ(Levels(5, 40), (std::vector{3, 1, 0, 0})) << "the last row in reach counts";

  auto slot = UnitSkill::GetUnitSkillSlots(100101, 3, 50, 0, false)[0];
  EXPECT_EQ(slot->CurrentSkill->skill_id, 1);
  EXPECT_FALSE(slot->JudgeIsSkillUnlocked(4, 50));
  EXPECT_TRUE(slot->JudgeIsSkillUnlocked(5, 50));
  EXPECT_EQ(slot->GetUnlockCondition(3).GetUnlockConditionText(), "(SSR以上かつLv40で解放)");
  EXPECT_EQ(slot->GetUnlockCondition(1).GetUnlockConditionText(), "(Lv1で解放)");
}

TEST_F(UnitSkillSlots, DescriptionsHaveARowForEachLevel) {
  auto slot = UnitSkill::GetUnitSkillSlots(100101, 1, 1, 0, false)[0];
  auto rows = SkillInfoPopupView::CreateDescriptionSets("Lv1:敵1体に\\n120%<level>Lv2:強い<level>Lv12:もっと",
                                                        slot.get());
  ASSERT_EQ(rows.size(), 3u);
  EXPECT_EQ(rows[0].Description, "敵<color=#ff438c>1</color>体に\n<color=#ff438c>120</color>%");
  EXPECT_FALSE(rows[0].IsLocked());
  EXPECT_TRUE(rows[1].IsLocked());
  EXPECT_EQ(rows[2].Level, 12);
  EXPECT_EQ(SkillInfoPopupView::CreateDescriptionSets("いつも有効", nullptr)[0].Description, "いつも有効");
}
