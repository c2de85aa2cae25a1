#include <gtest/gtest.h>

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialCreateWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialRewardListWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponWindow.h"

using namespace Engine;

TEST(LegionWeapons, aRecipeNeverShowsMoreFromStockThanItNeeds) {
  using Ingredients = std::vector<LegionWeaponMaterialCreateWindow::Ingredient>;
  const MstLegionWeaponMaterial material{.material_1 = 5, .material_2 = 6, .material_4 = 5};
  auto ingredients = [&](Map<int, int64_t> used) {
    return LegionWeaponMaterialCreateWindow::IngredientsOf({&material, 0, used});
  };
  EXPECT_EQ(ingredients({{5, 1}}), (Ingredients{{5, false}, {5, true}, {6, true}}));
  EXPECT_EQ(ingredients({{5, 4}, {6, 1}}), (Ingredients{{5, false}, {5, false}, {6, false}}));
}

TEST(LegionWeapons, theHintTellsWhatStandsInTheWayOfTheNextLevel) {
  World world;
  LegionAPI::Create();
  auto store = LegionAPI::Inst();
  store->MstLegionClassList = {{.class_id = 1, .name = "A", .weapon_level = 2},
                               {.class_id = 2, .name = "B", .weapon_level = 3}};
  store->UserLegionStatus = UserLegionStatus{.class_id = 1};
  EXPECT_EQ(LegionWeaponWindow::LevelUpHint({.level = 1}), "夢のかけらを\n全て装備");
  EXPECT_EQ(LegionWeaponWindow::LevelUpHint({0, {}, 1, 1, 1, 1, 1, 1, 1}), "");
  EXPECT_EQ(LegionWeaponWindow::LevelUpHint({.level = 2}), "Bで解放");
  EXPECT_EQ(LegionWeaponWindow::LevelUpHint({.level = 3}), "最大レベル");
}

TEST(LegionWeapons, theTimeSinceTheLastYieldCountsAllOfItsHours) {
  EXPECT_EQ(LegionWeaponMaterialRewardListWindow::ElapsedText(TimeSpan::FromSeconds(-(25 * 3600 + 309))),
            "25：05：09");
}
