#include "Screens/Home/AutoBattleWindow.h"
#include "Screens/Home/HomeMessageController.h"

using namespace Engine;

TEST(UserHomeSetting, placesAreReadFromTexts) {
  struct Row {
    const char* text;
    std::vector<int> ids;
  };
  for (auto& [text, ids] :
       std::vector<Row>{{"", {}}, {"1001,-1,0", {1001, -1, 0}}, {" 7 ,,+8,x,9a,99999999999,3", {7, 8, 3}}}) {
    UserHomeSetting setting;
    setting.home_unit_ids = text;
    EXPECT_EQ(setting.GetHomeUnitIds(), ids) << text;
  }
  UserHomeSetting setting;
  setting.home_unit_ids = "5,-1,-1";
  setting.random_home_unit_ids = "5,6";
  EXPECT_EQ(setting.UnitIdAt(0), 5);
  EXPECT_EQ(setting.UnitIdAt(1), 6);  // left to chance
  EXPECT_EQ(setting.UnitIdAt(2), 0);  // nobody was chosen
  EXPECT_EQ(setting.UnitIdAt(3), 0);
}

static Value Gift(int type, int id, int64_t amount, int rare = 0) {
  return Value::Map{{"gift_type", type}, {"gift_id", id}, {"amount", amount}, {"is_rare", rare}};
}
TEST(AutoBattleWindow, equalRewardsAreOneExceptIdols) {
  constexpr int64_t MANY = 5'000'000'000;
  auto merged = AutoBattleWindow::MergeReward(
      Value::List{Gift(3, 7, MANY), Gift(1, 9, 1), Gift(3, 7, 50), Gift(3, 7, 5, 1), Gift(1, 9, 1)});
  std::vector<std::tuple<int, int64_t, bool>> seen;
  for (auto& reward : merged) seen.emplace_back(reward.Id, reward.Amount, reward.IsRare);
  EXPECT_EQ(seen, (decltype(seen){{7, MANY + 50, false}, {9, 1, false}, {9, 1, false}, {7, 5, true}}));
}

TEST(HomeTalk, scriptsPlaceSigns) {
  auto signs = HomeMessageController::ReadScript(
      "[method=emotion type=heart shift=1.5,-2,x size=50,60]\\n[method=wait type=note]\n[method=emotion "
      "type=note]");
  ASSERT_EQ(signs.size(), 2u);
  EXPECT_EQ(signs[0].Type, "heart");
  EXPECT_EQ(signs[0].Shift, (Vector3{1.5f, -2, 0}));
  EXPECT_EQ(signs[0].Size, (Vector3{50, 60, 0}));
  EXPECT_EQ(signs[1].Type, "note");
  EXPECT_EQ(signs[1].Size, (Vector3{100, 100, 1}));
}
