// What the title waits for: all master data for the first time, and the power of every owned idol.
#include <benchmark/benchmark.h>

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserMemory.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using Engine::Value;

// Rows as long as those of the game: the descriptions make up most of them.
static std::string FiftyMegabytes() {
  // Eight characters of three bytes each, forty times over, make 960 bytes. In 40,000 skills that
  // is 38.4 MB of descriptions alone.
  std::string text;
  for (int i = 0; i < 40; ++i) text += "攻撃力が上昇する";
  Value::List skills, statuses, units;
  // Four skills to a unit, numbered from 0: skill 7 is number 3 of unit 1.
  for (int i = 0; i < 40'000; ++i)
    skills.push_back(Value::Map{{"skill_id", i},
                                {"unit_id", i / 4},
                                {"number", i % 4},
                                {"skill_type", 2},
                                {"priority", 1},
                                {"skill_name", "きらめきステップ"},
                                {"description", text},
                                {"cool_time", 100000},
                                {"need_sp", 1000},
                                {"icon_id", i}});
  // Ten levels, 0 to 9, for each of 6,000 pieces of equipment: row 57 is level 7 of equipment 5.
  for (int i = 0; i < 60'000; ++i)
    statuses.push_back(Value::Map{{"equipment_id", i / 10},
                                  {"level", i % 10},
                                  {"hp", i},
                                  {"atk", i},
                                  {"def", i},
                                  {"agi", 1},
                                  {"critical_rate", 2},
                                  {"hit_rate", 3},
                                  {"avoidance_rate", 4},
                                  {"physical_resistance", 5},
                                  {"magical_resistance", 6}});
  // Five units share a character, while jobs run from 1 to 5 and camps from 1 to 7. Unit 12 has
  // character 2, job 3 and camp 6.
  for (int i = 0; i < 5'000; ++i)
    units.push_back(Value::Map{{"unit_id", i},
                               {"name", "名前"},
                               {"dress_name", "衣装"},
                               {"character_id", i / 5},
                               {"job", i % 5 + 1},
                               {"camp_id", i % 7 + 1},
                               {"open", "2024/04/01 10:00:00"}});
  // The lists sit under "MasterData" because that is where Init and UpdateData look for tables.
  return Engine::MessagePack::Write(
      Value::Map{{"MasterData", Value::Map{{"MstSkill", std::move(skills)},
                                           {"MstEquipmentStatus", std::move(statuses)},
                                           {"MstUnit", std::move(units)}}}});
}
static void LoadMasterData(benchmark::State& state) {
  // Packed before the loop starts, so that only reading the bytes and filling the tables is timed.
  auto bytes = FiftyMegabytes();
  state.counters["MB"] = double(bytes.size()) / 1e6;
  // The bytes are moved into the reader, so there is input for one pass only. The single iteration
  // set below belongs to this; more would need a fresh copy for each pass.
  for (auto _ : state) MasterData::Inst().Init(Engine::MessagePack::Read(std::move(bytes)));
  // Empties the shared instance again, so that these rows do not stay around for whatever runs
  // next.
  MasterData::Inst().Reset();
}
BENCHMARK(LoadMasterData)->Iterations(1)->Unit(benchmark::kMillisecond);

// A thousand idols with four accessories each, 200 kinds of interior and 300 memories.
static void PowerOfAThousandIdols(benchmark::State& state) {
  // Everything down to the loop is preparation and is not timed. It fills the two shared instances
  // directly, without a reply from the server.
  auto& master = MasterData::Inst();
  auto& user = UserData::Inst();
  ServerTimeKeeper::Inst().Set("2025/04/01");
  std::vector<MstUnit> units;
  std::vector<MstEquipment> equipment;
  std::vector<MstEquipmentStatus> statuses;
  std::vector<std::shared_ptr<UserUnit>> owned;
  std::vector<std::shared_ptr<UserUnitEquipment>> worn;
  std::string base;
  for (int i = 0; i < 1000; ++i) {
    units.push_back(
        {.unit_id = i, .character_id = i / 5, .job = i % 5 + 1, .camp_id = i % 7 + 1, .grade = 3});
    equipment.push_back({.equipment_id = i, .rank = 9});
    // Rows exist only for levels 0 and 20, whereas the worn pieces below are at level 7, which
    // lies 7/20 of the way between them.
    for (int level : {0, 20})
      statuses.push_back({.equipment_id = i, .level = level, .hp = 100 * level, .atk = 50});
    // One line of seven numbers, as InitUnitStatusBase reads them, beginning with unit, rank and
    // level. Unit 2 at level 100 gives "2,9,100,10000,1000,500,10". Rank 9 has to match the rank
    // of the owned idols, or the lookup by unit and rank finds nothing. Their level 150 falls
    // between the rows for 100 and 240.
    for (int level : {1, 100, 240})
      base += std::to_string(i) + ",9," + std::to_string(level) + "," + std::to_string(level * 100) +
              ",1000,500,10\n";
    owned.push_back(
        std::make_shared<UserUnit>(UserUnit{.user_unit_id = i + 1, .unit_id = i, .rank = 9, .level = 150}));
    // The ids stay unique across idols: for i = 2 the four slots get 9 to 12. The wearer is named
    // by user_unit_id, which is i + 1, and not by unit_id, which is i.
    for (int slot = 1; slot <= 4; ++slot)
      worn.push_back(std::make_shared<UserUnitEquipment>(UserUnitEquipment{.user_equipment_id = i * 4 + slot,
                                                                           .equip_user_unit_id = i + 1,
                                                                           .equipment_id = i,
                                                                           .position_index = slot,
                                                                           .level = 7,
                                                                           .camp = 3}));
  }
  std::vector<MstHotelInteriorBonus> bonuses;
  std::vector<std::shared_ptr<UserHotelInterior>> interiors;
  // The targets run from 1 to 7, the same range as the camps of the units above. Two of each
  // interior are owned, which stays below the maximum of three duplicates.
  for (int i = 0; i < 200; ++i) {
    bonuses.push_back({.interior_id = i,
                       .bonus_type = 1,
                       .bonus_target_id = i % 7 + 1,
                       .effect = "atk_rate:20#heal:1",
                       .max_duplicate_count = 3});
    interiors.push_back(
        std::make_shared<UserHotelInterior>(UserHotelInterior{.interior_id = i, .amount = 2}));
  }
  std::vector<MstMemory> memories;
  std::vector<MstMemorySeries> series;
  std::vector<std::shared_ptr<UserMemory>> ownedMemories;
  // Six memories make a series, so there are 50 series, each added with its first memory. The
  // characters 0 to 199 are those of the units above; the first hundred of them get two memories.
  for (int i = 0; i < 300; ++i) {
    memories.push_back({.memory_id = i, .series_id = i / 6, .character_id = i % 200, .status_id = 1});
    if (i % 6 == 0) series.push_back({.series_id = i / 6, .status_id = 1});
    ownedMemories.push_back(std::make_shared<UserMemory>(UserMemory{.memory_id = i}));
  }
  master.MASTER_UNIT_LIST = Table<MstUnit>::Of(units);
  master.MASTER_EQUIPMENT_LIST = Table<MstEquipment>::Of(equipment);
  master.MASTER_EQUIPMENT_STATUS_LIST = Table<MstEquipmentStatus>::Of(statuses);
  master.MASTER_HOTEL_INTERIOR_BONUS_LIST = Table<MstHotelInteriorBonus>::Of(bonuses);
  master.MASTER_MEMORY_LIST = Table<MstMemory>::Of(memories);
  master.MASTER_MEMORY_SERIES_LIST = Table<MstMemorySeries>::Of(series);
  // A single status row serves all memories and series, since each of them has status_id 1.
  master.MASTER_MEMORY_STATUS_LIST = {{.status_id = 1, .hp_rate = 10, .atk = 5}};
  // Parsed here, outside the loop, so the benchmark measures the use of the stats and not the
  // reading of their text.
  master.InitUnitStatusBase(base);
  user.USER_UNIT_LIST = RecordList<UserUnit>(owned);
  user.SetEquipment(RecordList<UserUnitEquipment>(worn));
  user.USER_HOTEL_ROOM_LIST = {{.room_id = 1}};
  user.USER_HOTEL_INTERIOR = RecordList<UserHotelInterior>(interiors);
  user.USER_MEMORY_LIST = RecordList<UserMemory>(ownedMemories);
  // One pass works out the power of all thousand idols. The sum is handed to DoNotOptimize because
  // a result that nobody uses could let the compiler drop the work.
  for (auto _ : state) {
    int64_t sum = 0;
    for (auto& unit : user.USER_UNIT_LIST) sum += UnitStatusCalcUtil::GetTotalPower(*unit);
    benchmark::DoNotOptimize(sum);
  }
  // Both instances outlive the benchmark, so the made-up data is removed from each.
  master.Reset();
  user.Reset();
}
BENCHMARK(PowerOfAThousandIdols)->Unit(benchmark::kMillisecond);
