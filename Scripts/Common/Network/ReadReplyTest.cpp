#include "Engine/Data/Json.h"
#include "Scripts/Common/MasterData/MstLabyrinth.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

namespace {
struct Stage {
  int id = 0;
  std::string name = "?";
  FIELDS(id, name)
};
struct Store {
  int count = 7;
  Stage best{7, "best"};
  std::optional<Stage> next = Stage{7, "next"};
  std::shared_ptr<Stage> held = std::make_shared<Stage>(7, "held");
  std::vector<Stage> stages{{7, "stage"}};
  std::vector<int64_t> ids{7};
  Map<int, int> levels{{7, 7}};
  Table<Stage> table{{7, "row"}};
  RecordList<Stage> records{{7, "record"}};
  void Read(const char* json) {
    ReadReply(Json::Read(json), {{"count", count},
                                 {"best", best},
                                 {"next", next},
                                 {"held", held},
                                 {"stages", stages},
                                 {"ids", ids},
                                 {"levels", levels},
                                 {"table", table},
                                 {"records", records}});
  }
  std::string Text() const {
    return Format("{0} {1}{2} {3} {4} {5}{6} {7} {8} {9}{10} {11}{12}", count, best.id, best.name,
                  next ? next->id : -1, held->id, stages.size(), stages.empty() ? "" : stages[0].name,
                  ids.size(), levels.size(), table.size(), table.empty() ? "" : table[0].name, records.size(),
                  records.empty() ? "" : records[0]->name);
  }
};
}  // namespace

TEST(ReadReply, oneRuleForEveryField) {
  struct Case {
    const char *reply, *store, *errors;
  };
  const std::string all =
      R"({"count":@,"best":@,"next":@,"held":@,"stages":@,"ids":@,"levels":@,"table":@,"records":@})";
  auto each = [&all](const std::string& value) {
    std::string reply;
    for (char c : all) c == '@' ? reply += value : reply += c;
    return reply;
  };
  const std::string nil = each("null"), empty = each("[]");
  constexpr auto KEPT = "7 7best 7 7 1stage 1 1 1row 1record", CLEARED = "0 0? -1 0 0 0 0 0 0";
  for (
      auto& c : {
          Case{"{}", KEPT, ""},
          {nil.c_str(), CLEARED, ""},
          {empty.c_str(), CLEARED, ""},
          {R"({"stages":{"a":{"id":1,"name":"x"},"b":{"id":2}},"ids":{"a":"5","b":6},"table":{"a":{"name":"y"}}})",
           "7 7best 7 7 2x 2 1 1y 1record", ""},
          {R"({"count":"many","best":{"id":"x","name":"new"},"stages":[{"id":"x"},{"id":2}],"ids":["x",2,3],
              "levels":{"1":2,"3":4},"table":[{"id":"x","name":"y"},5],"records":[5]})",
           "7 0new 7 7 2? 3 2 1y 0", "best stages table table records "},
          {R"({"next":5,"stages":"none","ids":5,"levels":5,"table":"x"})", KEPT, "next "},
      }) {
    SCOPED_TRACE(c.reply);
    Store store;
    store.Read(c.reply);
    EXPECT_EQ(store.Text(), c.store);
    std::string keys;
    for (auto& error : Errors::Take()) {
      const auto from = error.find("'s ") + 3;
      keys += error.substr(from, error.find(':') - from) + " ";
    }
    EXPECT_EQ(keys, c.errors);
  }
}

TEST(ReadReply, readsEachRowOnceHoweverTheListComes) {
  const Value::Map reward{{"gift_type", 1}, {"gift_id", 5}, {"amount", 3}};
  const Value::Map battle{{"floor_id", 2}, {"rewardDataList", Value::Map{{"7", reward}, {"8", reward}}}};
  for (const Value& rows :
       {Value(Value::List{battle, battle}), Value(Value::Map{{"1", battle}, {"2", battle}})}) {
    const auto battles = MstLabyrinthBattle::GetList(rows);
    ASSERT_EQ(battles.size(), 2u);
    EXPECT_EQ(battles[1].floor_id, 2);
    EXPECT_EQ(battles[1].GiftDataList.size(), 2u);
  }
}
