/*
 * Measures how long a reply with 100000 records takes from bytes to filled structs. Reply builds
 * the bytes once, outside the timed loop; each round then reads them and converts the table with
 * ReadRecords.
 */
#include <benchmark/benchmark.h>
using namespace Engine;

namespace {
struct Row {
  int unit_id = 0, rank = 0, level = 0, job = 0;
  int64_t hp = 0, atk = 0, def = 0;
  float speed = 0;
  std::string name, detail;
  DateTime start;
  bool limited = false;
  FIELDS(unit_id, rank, level, job, hp, atk, def, speed, name, detail, start, limited)
};
// Nests the rows two maps deep, as ReadRecords is given them below, so a table of 16 rows or more
// stays packed when it is read.
std::string Reply(int count) {
  Value::List rows;
  for (int i = 0; i < count; ++i)
    rows.push_back(Value::Map{{"unit_id", 10000 + i},
                              {"rank", i % 12},
                              {"level", i % 300},
                              {"job", i % 5},
                              {"hp", 1000000 + i},
                              {"atk", 5000 + i},
                              {"def", 3000 + i},
                              {"speed", 1.5f},
                              {"name", "アイドル" + std::to_string(i)},
                              {"detail", "いつも元気に歌って踊ります"},
                              {"start", "2024/04/01 12:00:00"},
                              {"limited", i % 2}});
  return MessagePack::Write(Value::Map{{"MasterData", Value::Map{{"MstUnit", std::move(rows)}}}});
}
// The first time in the process counts too: that is what a player waits for at the title.
void Records(benchmark::State& state) {
  auto bytes = Reply(100000);
  for (auto _ : state) {
    Value reply = MessagePack::Read(bytes);
    auto rows = ReadRecords<Row>(reply["MasterData"]["MstUnit"]);
    // Checks the last record, 1000000 + 99999, so that a fast but wrong conversion does not pass
    // as a result.
    if (rows.size() != 100000 || rows[99999].hp != 1099999) state.SkipWithError("wrong records");
  }
}
// Registered first and held to one iteration, so that one-time costs are not averaged away; the
// second run lets the library choose the count.
BENCHMARK(Records)->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK(Records)->Unit(benchmark::kMillisecond);
}  // namespace
