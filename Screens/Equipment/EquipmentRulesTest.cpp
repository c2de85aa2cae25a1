/*
 * Tests the rules for accessories, charms and costumes against small tables made up here. The
 * fixture loads ranks, levels and experience values into the master data, and Add puts accessories
 * into the user data with ids that count up from 1. The tests then call the managers and windows
 * for their results without opening a window. Expected ids therefore depend on the order of the
 * Add calls.
 */
#include "Screens/Artifact/ArtifactReinforceWindow.h"
#include "Screens/Artifact/ArtifactSkillDescriptionSetGenerator.h"
#include "Screens/Equipment/EquipEquipmentWindow.h"
#include "Screens/Equipment/RankUp/CampLottery.h"
#include "Screens/Equipment/Reinforce/EquipmentReinforceMaterialManager.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Screens/ExclusiveEquipment/CostumeSkill.h"
#include "Screens/Unit/GrowthTest.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"

using namespace Engine;
using List = Value::List;
using Row = Value::Map;
using Materials = EquipmentReinforceMaterialManager;

namespace {
// BASE is the id of the first accessory that a test adds, the one to be reinforced.
constexpr int GOLD = 2050001, HAMMER = 2060009, SMALL = 11, LARGE = 12, BASE = 1;

// An accessory's id is its rank. Every rank has three levels, of 100, 200 and 300 points.
struct EquipmentRules : GrowthTest {
  // Grows with each Add, and its size is the id of the newest accessory.
  List owned;

  EquipmentRules() {
    List kinds, steps, worth;
    for (int rank = 1; rank <= 12; ++rank) {
      kinds.push_back(Row{{"equipment_id", rank}, {"rank", rank}, {"equip_type", 1}, {"position_index", 1}});
      // An accessory used as material is worth 50 points per rank: rank 2 gives 100, rank 3 gives
      // 150.
      worth.push_back(Row{{"rank", rank}, {"exp", 50 * rank}});
      for (int level = 0; level < 3; ++level)
        steps.push_back(Row{{"rank", rank}, {"level", level}, {"exp", 100 * (level + 1)}});
    }
    master.UpdateData(
        Row{{"MasterData",
             Row{{"MstEquipment", kinds}, {"MstEquipmentExp", steps}, {"MstExpEquipmentRank", worth}}}});
    master.SetMaxEquipmentLevelDict();
    // The larger item stands first, although the tests expect the smaller one first; the order
    // must come from the code under test.
    master.MASTER_EQUIPMENT_EXP_MATERIAL_LIST = {{LARGE, 100}, {SMALL, 30}};
    master.MASTER_UNIT_LIST = {{.unit_id = 1, .camp_id = 2, .equip_type = 1}};
    user.USER_UNIT_LIST = {{.user_unit_id = 1, .unit_id = 1}, {.user_unit_id = 2, .unit_id = 1}};
  }
  void Add(int rank, int copies = 1, Row more = {}) {
    for (int i = 0; i < copies; ++i) {
      // The extra fields go in first, so the id, rank and position set below win over them.
      Row row = more;
      row["user_equipment_id"] = owned.size() + 1;
      row["equipment_id"] = rank;
      row["position_index"] = 1;
      owned.push_back(row);
    }
    // Hands over the whole list each time, so earlier accessories stay in the user data.
    user.SetEquipment(RecordList<UserUnitEquipment>(Value(owned)));
  }
  // std::invoke lets the field be a data member or a method without arguments.
  static std::vector<int64_t> Each(const Materials& materials, auto field) {
    std::vector<int64_t> values;
    for (auto& material : materials.MaterialList()) values.push_back(std::invoke(field, material));
    return values;
  }
};
using Numbers = std::vector<int64_t>;
}  // namespace

TEST_F(EquipmentRules, materialsAreStackedAndListedCheapestFirst) {
  Add(5);
  Add(3);
  Add(1, 2);
  Add(1, 1, {{"exp", 10}});
  Add(1, 1, {{"equip_user_unit_id", 1}});
  Own({{SMALL, 2}, {LARGE, 9}, {GOLD, 100000}});
  Materials materials;
  materials.Init(BASE, true);
  // Items come first, then accessories, each group by rising worth. The two plain copies of rank 1
  // share an entry at 50; the one with 10 points of its own makes 60. The base and the worn
  // accessory are missing.
  EXPECT_EQ(Each(materials, &Materials::Material::UnitExp), (Numbers{30, 100, 50, 60, 150}));
  EXPECT_EQ(Each(materials, &Materials::Material::PossessAmount), (Numbers{2, 9, 2, 1, 1}));

  materials.BulkSelectToNextLevel();
  // Level 1 needs 100 points. Two small items give 60, so one large is added for 160 in all.
  EXPECT_EQ(Each(materials, &Materials::Material::UseAmount), (Numbers{2, 1, 0, 0, 0}));
  EXPECT_EQ(materials.ReachedLevel(), 1);
  // The 160 points cost 100 gold each.
  EXPECT_EQ(materials.NeedGoldSumAmount(), 16000);
  EXPECT_EQ(UserEquipmentManager::Serialize(materials.UsedItems()),
            R"({"materialList":[{"item_id":11,"amount":2},{"item_id":12,"amount":1}]})");
}

TEST_F(EquipmentRules, theChoiceStopsAtTheHighestLevel) {
  Add(5);
  Add(2, 10);
  Materials materials;
  materials.Init(BASE, true);
  for (int again = 0; again < 2; ++again) {  // the band's earlier choice does not count against it
    // The three levels need 100 + 200 + 300 = 600 points and a copy of rank 2 gives 100, so six of
    // the ten are taken, with ids 2 to 7.
    materials.BulkSelectEquipmentByRankWithLimit(1, 2);
    EXPECT_EQ(materials.UsedEquipmentIds(), (Numbers{2, 3, 4, 5, 6, 7}));
  }
  // At the highest level the limited call refuses another copy. The plain one accepts it, and the
  // level still stays at 3.
  EXPECT_FALSE(materials.AddMaterialToUseListWithLimit(0));
  EXPECT_TRUE(materials.AddMaterialToUseList(0));
  EXPECT_EQ(materials.ReachedLevel(), 3);
}

TEST_F(EquipmentRules, experienceGivesLevelsAndItems) {
  // The steps add up to 100, 300 and 600 points, so 299 is still level 1, and points beyond 600
  // give no further level.
  for (auto [exp, level] : {std::pair(0, 0), {99, 0}, {100, 1}, {299, 1}, {300, 2}, {600, 3}, {9999, 3}})
    EXPECT_EQ(Materials::GetEquipmentLevelByExp(1, exp), level) << exp;
  using enum GiftData::GiftType;
  // The larger item is used first: 275 gives two of 100, the remaining 75 gives two of 30, and 15
  // points are lost. Fewer than 30 points give nothing.
  EXPECT_EQ(Materials::GetMaterialFromExp(275), (std::vector<GiftData>{{ITEM, SMALL, 2}, {ITEM, LARGE, 2}}));
  EXPECT_TRUE(Materials::GetMaterialFromExp(29).empty());
}

TEST_F(EquipmentRules, aFreeCopyNeverHidesBehindAWornOne) {
  Add(1, 1, {{"equip_user_unit_id", 1}});
  Add(1);  // the same as she wears
  Add(3, 1, {{"equip_user_unit_id", 2}});
  Add(3, 2);
  std::vector<std::pair<int64_t, int>> rows;
  for (auto& [accessory, count] : EquipEquipmentWindow::Candidates(*user.USER_UNIT_LIST[0], 1))
    rows.emplace_back(accessory->user_equipment_id, count);
  // Id 1 is her own and id 2 is like it, so both drop out. Id 3 is worn by the other unit and
  // keeps its own row; the free ids 4 and 5 share the next one.
  EXPECT_EQ(rows, (decltype(rows){{3, 1}, {4, 2}}));
}

TEST_F(EquipmentRules, legendaryStepsHaveTheirConditions) {
  master.MASTER_LEGENDARY_EQUIPMENT_RANK_UP_MATERIAL_LIST = {
      {1, 9, SMALL, 5}, {1, 10, SMALL, 6}, {1, 11, SMALL, 5}};
  Own({{SMALL, 5}, {HAMMER, 1}});
  user.USER_UNIT_EQUIPMENT_CAMP_LOTTERY_RESULT_LIST = {{.user_equipment_id = 3, .camp = 4}};
  struct Case {
    int rank, camp, level, wearer;
    bool canRankUp, canDraw;
  };
  // Ranks 8 to 10 cover no material row, enough material, and 6 needed with 5 owned. The last row
  // has the top level, the unit's camp 2 and a wearer; the three before it each lack one of these.
  // The third accessory already has a lottery result and may not draw.
  for (auto c : {Case{8, 2, 0, 0, false, false},
                 {9, 0, 0, 0, true, false},
                 {10, 2, 0, 0, false, false},
                 {11, 2, 3, 0, false, true},
                 {11, 1, 3, 1, false, true},
                 {11, 2, 2, 1, false, true},
                 {11, 2, 3, 2, true, true}}) {
    Add(c.rank, 1, {{"camp", c.camp}, {"level", c.level}, {"equip_user_unit_id", c.wearer}});
    // The size of the list is the id of the accessory just added.
    EXPECT_EQ(UserEquipmentManager::CanRankUpLegendaryEquipment(owned.size()), c.canRankUp) << owned.size();
    EXPECT_EQ(UserEquipmentManager::CanSelectLegendaryEquipmentBonusCampAtRandom(owned.size()), c.canDraw)
        << owned.size();
  }
}

TEST_F(EquipmentRules, theWheelHoldsTheOtherFiveLabelsInOrder) {
  Numbers camps;
  for (int sector = 0; sector < CampLottery::ROULETTE_CAMP_COUNT; ++sector) {
    // With label 3 left out, sector 2 holds label 4, and the way back from label to sector must
    // agree.
    camps.push_back(CampLottery::GetCampId(3, sector));
    EXPECT_EQ(CampLottery::GetSectorIndex(3, int(camps.back())), sector);
  }
  EXPECT_EQ(camps, (Numbers{1, 2, 4, 5, 6}));
  // The accessory's own label is not on the wheel, and 7 is no label at all.
  EXPECT_EQ(CampLottery::GetSectorIndex(3, 3), CampLottery::NONE);
  EXPECT_EQ(CampLottery::GetSectorIndex(7, 1), CampLottery::NONE);
}

TEST_F(EquipmentRules, charmsAndCostumesOpenByLevel) {
  master.MASTER_ARTIFACT_SLOT_UNLOCK_LIST = {{0, 1}, {3, 3}, {5, 3}};
  // Level 3 raises the open slots from 1 to 3, which covers 2. Level 5 adds none, so nothing opens
  // 4.
  EXPECT_EQ(ArtifactReinforceWindow::LevelThatOpens(2), 3);
  EXPECT_EQ(ArtifactReinforceWindow::LevelThatOpens(4), std::nullopt);

  master.MASTER_ARTIFACT_SKILL_UNLOCK_LIST = {{0, 0, 1}, {3, 0, 2}, {0, 1, 1}, {2, 1, 2}};
  // The second stage opens at level 3 in the rows for false and at level 2 in those for true, so
  // level 2 tells the two apart.
  EXPECT_TRUE(ArtifactSkillDescriptionSetGenerator::Generate("1:a<level>2:b", 2, false).at(1).IsLocked());
  EXPECT_FALSE(ArtifactSkillDescriptionSetGenerator::Generate("1:a<level>2:b", 2, true).at(1).IsLocked());

  master.MASTER_EXCLUSIVE_EQUIPMENT_SKILL_UNLOCK_LIST = {{0, 1}, {10, 2}};
  // The second stage opens at exactly level 10. With false as the second argument even the first
  // stage is locked, at level 30 too.
  EXPECT_TRUE(CostumeSkill::Stages("a<level>b", true, 9).at(1).IsLocked());
  EXPECT_FALSE(CostumeSkill::Stages("a<level>b", true, 10).at(1).IsLocked());
  EXPECT_TRUE(CostumeSkill::Stages("a<level>b", false, 30).at(0).IsLocked());
}
