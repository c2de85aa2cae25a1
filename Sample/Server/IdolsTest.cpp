#include "Engine/Testing.h"
#include "Sample/Server/Operation.h"
#include "Sample/Server/Seasoned.h"

using namespace Engine;

// A raised idol costs what the tables say, and stands on the next stage with her new level.
TEST(SampleIdols, RaisedIdolsAreStrongerInTheNextConcert) {
  Value::Map account, player = Sample::Content::Folder("Start");
  auto call = [&](const char* controller, const char* name, Value::Map parameters) {
    Sample::Call c{std::move(parameters), {{"result_code", 0}}, account, player, DateTime::Now()};
    Sample::Operation::Find(controller, name)(c);
    return Value(c.reply);
  };
  auto hp = [&] {
    const Value start = call("Battle", "startBattle", {{"stage_area_id", 1}, {"stage_id", 1}});
    for (auto& unit : start["unit_list"].AsList())
      if (unit["unit_id"].Or(0) == 100101) return unit["hp"].Or(int64_t(0));
    return int64_t(0);
  };
  const int64_t before = hp();
  EXPECT_GT(before, 0);
  const Value raised = call("UnitReinforce", "levelUpUnit", {{"user_unit_id", 1}, {"toLevel", 10}});
  EXPECT_EQ(raised["result_code"].Or(-1), 0);
  EXPECT_EQ(raised["UserData"]["ReferenceLevel"].Or(0), 1);
  EXPECT_GT(hp(), before);

  const Value items = player["UserItem"];
  EXPECT_NE(
      call("UnitReinforce", "levelUpUnit", {{"user_unit_id", 1}, {"toLevel", 100}})["result_code"].Or(0), 0);
  EXPECT_NE(call("UnitReinforce", "levelUpUnit", {{"user_unit_id", 1}, {"toLevel", 5}})["result_code"].Or(0),
            0);
  EXPECT_EQ(Json::Write(player["UserItem"]), Json::Write(items));  // a refusal takes nothing
}

TEST(SampleIdols, AResetReturnsWhatThePotentialTook) {
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Season(player);
  auto potential = [&](const char* name, int level) {
    Sample::Call c{{{"user_unit_id", 1}, {"target_level", level}},
                   {{"result_code", 0}},
                   account,
                   player,
                   DateTime::Now()};
    Sample::Operation::Find("UnitPotential", name)(c);
    return c.reply["result_code"].Or(-1) == 0;
  };
  auto gold = [&] { return Sample::Call{{}, {}, account, player, DateTime::Now()}.Amount(2050001); };
  ASSERT_TRUE(potential("reset", 0));
  const int64_t before = gold();
  EXPECT_FALSE(potential("levelUp", 2));  // one at a time
  EXPECT_TRUE(potential("levelUp", 1));
  EXPECT_TRUE(potential("levelUp", 2));
  EXPECT_LT(gold(), before);
  EXPECT_TRUE(potential("reset", 0));
  EXPECT_EQ(gold(), before);
  EXPECT_FALSE(potential("reset", 0));  // the two pens are spent
}
