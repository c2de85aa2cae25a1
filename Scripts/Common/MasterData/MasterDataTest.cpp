/*
 * Checks how replies become tables, what survives a bad or later reply, and how rows are found and
 * read. The MasterDataTest cases pack a reply, pass it to UpdateData and look at the shared
 * instance, taking the reported errors where a table is meant to fail. The remaining tests build
 * small tables or a single skill by hand and need no reply.
 */
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstFirstTutorial.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/MasterData/MstTips.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/MasterData/MstUserLevel.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"

using Engine::Value;
using List = Value::List;
using Map = Value::Map;

// The fixture resets nothing, and the instance is shared, so rows from one test are still there in
// the next. A new test should load the rows that it relies on.
struct MasterDataTest : testing::Test {
  MasterData& master = MasterData::Inst();
  // As it comes from the server: packed until somebody reads it.
  static Value Reply(Map tables) {
    return Engine::MessagePack::Read(Engine::MessagePack::Write(Map{{"MasterData", std::move(tables)}}));
  }
};

TEST_F(MasterDataTest, replacesTheTablesOfAReply) {
  // Mixes forms on purpose: a skill type as name and as number, a number as text, an unknown key,
  // and a text where seconds belong, which ends as 0.
  master.UpdateData(
      Reply({{"MstTips", List{Map{{"tips_id", 1}, {"title", "一"}}}},
             {"MstSkill", List{Map{{"skill_id", 3}, {"skill_type", "PASSIVE"}, {"cool_time", "25"}},
                               Map{{"skill_id", 4}, {"skill_type", 7}, {"priority", 2.5}}}},
             {"SomethingNew", 5},
             {"ChatUpdateTime", "soon"}}));
  ASSERT_EQ(master.MASTER_TIPS_LIST.size(), 1u);
  auto& skills = master.MASTER_SKILL_LIST;
  EXPECT_EQ(skills.Find(3)->skill_type, SkillType::PASSIVE);
  EXPECT_EQ(skills.Find(3)->cool_time, 25);
  EXPECT_EQ(int(skills.Find(4)->skill_type), 7);
  EXPECT_EQ(skills.Find(4)->priority, 2);  // halves to even
  EXPECT_EQ(skills.Find(5), nullptr);
  EXPECT_EQ(master.CHAT_UPDATE_TIME, 0);

  // A walk and a row in hand outlive the next reply.
  auto* row = skills.Find(3);
  // The first pass replaces the very table being walked. The walk still goes on to skill 4,
  // because Replace keeps the old block alive.
  for (auto& skill : skills) {
    master.UpdateData(Reply({{"MstSkill", List{}}}));
    EXPECT_GE(skill.skill_id, 3);
  }
  EXPECT_EQ(row->skill_id, 3);
  EXPECT_TRUE(skills.empty());
  // The later replies did not carry MstTips, so its row is still there.
  EXPECT_EQ(master.MASTER_TIPS_LIST.size(), 1u);
}

TEST_F(MasterDataTest, anUnreadableTableStaysAndTheOthersGoOn) {
  master.UpdateData(Reply({{"MstTips", List{Map{{"tips_id", 1}}}}, {"MstUnit", List{Map{{"unit_id", 1}}}}}));
  // UpdateData joins all errors of a reply into one report, so this counts reports and not failed
  // tables.
  auto failures = [&](Map tables) {
    master.UpdateData(Reply(std::move(tables)));
    return Engine::Errors::Take().size();
  };
  // The broken table comes with a good one, which must be filled all the same.
  EXPECT_EQ(failures({{"MstTips", List{Map{{"tips_id", "one"}}}}, {"MstUserLevel", List{Map{{"level", 2}}}}}),
            1u);
  EXPECT_EQ(master.MASTER_TIPS_LIST[0].tips_id, 1);
  EXPECT_EQ(master.MASTER_USER_LEVEL_LIST[0].level, 2);
  // Two records with the same key make the whole table fail, so unit 1 from before remains.
  EXPECT_EQ(failures({{"MstUnit", List{Map{{"unit_id", 2}}, Map{{"unit_id", 2}}}}}), 1u);
  EXPECT_TRUE(master.MASTER_UNIT_LIST.Contains(1));
  EXPECT_EQ(failures({{"MstTips", List{5}}}), 1u);
  master.UpdateData(Reply({{"MstFirstTutorial", Map{{"adv_id", 4}}}}));
  EXPECT_EQ(failures({{"MstFirstTutorial", Map{{"adv_id", "four"}}}}), 1u);
  EXPECT_EQ(master.MASTER_FIRST_TUTORIAL->adv_id, 4);
}

TEST_F(MasterDataTest, tablesWithRulesOfTheirOwn) {
  auto group = [](int id, int group, int unit) {
    return Map{{"id", id}, {"group_id", group}, {"unit_id", unit}};
  };
  master.UpdateData(
      Reply({{"MstItem", List{Map{{"item_id", 1}, {"route", "3"}}, Map{{"item_id", 2}, {"route", "4"}}}},
             {"MstItemRoute", List{Map{{"route_id", 3}, {"route", "ショップ"}}}},
             {"MstEnemyGroup", List{group(1, 7, 10), group(2, 7, 11), group(3, 8, 12)}},
             {"MstEquipmentExp", List{Map{{"rank", 5}, {"level", 1}}, Map{{"rank", 5}, {"level", 2}}}},
             {"MstUnitPotential", List{Map{{"job", 1}, {"effect", "atk:120#critical_rate:300"}}}}}));
  // The route "3" is replaced by the name of route 3. No row names route 4, so that text stays as
  // it came.
  EXPECT_EQ(master.MASTER_ITEM_LIST.Find(1)->route, "ショップ");
  EXPECT_EQ(master.MASTER_ITEM_LIST.Find(2)->route, "4");
  master.UpdateData(Reply({{"MstEnemyGroup", List{group(1, 9, 99)}}}));  // the first row of an id stays
  EXPECT_EQ(master.GetMstEnemyGroupList(7).size(), 2u);
  EXPECT_EQ(master.GetMstEnemyGroupList(7)[0]->unit_id, 10);
  // Row 1 was turned away as a known id, so group 9 never came into being.
  EXPECT_TRUE(master.GetMstEnemyGroupList(9).empty());
  // Rank 5 has steps for levels 1 and 2, hence a cap of 3. Rank 12 has none and stays at 1.
  EXPECT_EQ(master.MaxEquipmentLevelDict.Get(5), 3);
  EXPECT_EQ(master.MaxEquipmentLevelDict.Get(12), 1);
  auto& node = (*master.MASTER_UNIT_POTENTIAL_LIST.Find(1))[0];
  EXPECT_EQ(node.EffectTypeList, (std::vector<std::string>{"atk", "critical_rate"}));
  EXPECT_EQ(node.EffectValueList, (std::vector<int64_t>{120, 300}));
}

TEST(Table, findsRowsByAnyFields) {
  Table<MstUnitExp> table = {{.level = 2, .gold = 5}, {.level = 1, .gold = 5}, {.level = 2, .gold = 6}};
  // Two rows have level 2; the first in table order is found.
  EXPECT_EQ(table.Find(2), &table[0]);
  EXPECT_EQ(table.Find(&MstUnitExp::level, 2, &MstUnitExp::gold, 6), &table[2]);
  EXPECT_EQ(table.Find(&MstUnitExp::level, 3), nullptr);
  std::vector<int> levels;
  for (auto& row : table.All(&MstUnitExp::gold, 5)) levels.push_back(row.level);
  EXPECT_EQ(levels, (std::vector<int>{2, 1}));
  EXPECT_EQ(Table<MstUnitExp>().Find(1), nullptr);
}

TEST(MstVipLevel, missingLevelsCountAsTheHighest) {
  Table<MstVipLevel> levels = {
      {.level = 0, .point = 100}, {.level = 1, .point = 200}, {.level = 2, .point = 300}};
  EXPECT_EQ(MstVipLevel::getDataByLevel(7, levels)->level, 2);
  EXPECT_EQ(MstVipLevel::getNeedPointToLevel(0, levels), 0);
  EXPECT_EQ(MstVipLevel::getNeedPointToLevel(2, levels), 300);
  // Adds up the points of levels 0 to 3, where the missing level 3 counts like level 2: 100 + 200
  // + 300 + 300 = 900.
  EXPECT_EQ(MstVipLevel::getNeedPointToLevel(4, levels), 900);
}

TEST(MstSkill, describesItsLevels) {
  MstSkill skill;
  // The text holds a backslash and an n as two characters, which the description turns into a real
  // line break. The level mark separates the two descriptions, and the "Lv2:" in front is left out
  // of the result.
  skill.description = "Lv1:攻撃力が10上昇<level>Lv2:攻撃力が12.5上昇\\n持続";
  auto levels = skill.GetLevelDescriptionList();
  ASSERT_EQ(levels.size(), 2u);
  EXPECT_EQ(levels[1].Level, 2);
  EXPECT_EQ(skill.GetSkillDescriptionBySkillLevels(2), "攻撃力が<color=#ff438c>12.5</color>上昇\n持続");
  // A level without a description gives an empty text, not an error.
  EXPECT_EQ(skill.GetSkillDescriptionBySkillLevels(3), "");
}
