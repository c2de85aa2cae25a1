#include "Engine/Testing.h"
#include "Screens/Unit/LevelUp/UnitLevelUpManager.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Unit/UnitFilter.h"
#include "Scripts/Common/Unit/UnitListSorter.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Const/UnitSortConst.h"

using namespace Engine;
using UnitSortConst::SortType;

namespace {
struct Idols : testing::Test {
  UserData& user = UserData::Inst();
  Idols() {
    auto& master = MasterData::Inst();
    Value::List steps;
    for (int level = 1; level < 240; ++level)
      steps.push_back(
          Value::Map{{"level", level}, {"gold", 10}, {"exp", 5}, {"essence", level % 20 ? 0 : 3}});
    master.MASTER_UNIT_EXP_LIST = Table<MstUnitExp>(Value(steps));
    master.MASTER_UNIT_LIST = {{.unit_id = 101, .job = 1, .camp_id = 1, .equip_type = 1, .grade = 3},
                               {.unit_id = 202, .job = 0, .camp_id = 2, .equip_type = 3, .grade = 1}};
    Set(1, 100);
  }
  void Set(int level, int64_t gold, int64_t exp = 1000, int64_t essence = 10, int common = 30) {
    auto item = [](int id, int64_t amount) { return Value(Value::Map{{"item_id", id}, {"amount", amount}}); };
    auto unit = [](int id, int unitId, int level, int rank) {
      return Value(Value::Map{{"user_unit_id", id}, {"unit_id", unitId}, {"rank", rank}, {"level", level}});
    };
    user.UpdateData(Value::Map{
        {"UserData",
         Value::Map{
             {"UserItem", Value::List{item(2050001, gold), item(2050002, exp), item(2050003, essence)}},
             {"UserUnit", Value::List{unit(1, 101, level, 5), unit(2, 202, 7, 2), unit(3, 101, 7, 5)}},
             {"ReferenceLevel", common}}}});
  }
  std::vector<int64_t> Sorted(SortType sort, int order) {
    UnitFilter filter;
    std::vector<int64_t> ids;
    for (auto& unit :
         UnitListSorter::GetSortedList(filter.GetUserUnitListAfterFiltering(false, true), int(sort), order))
      ids.push_back(unit->user_unit_id);
    return ids;
  }
};
using Ids = std::vector<int64_t>;
}  // namespace

TEST_F(Idols, StepsArePaidUntilSomethingEnds) {
  struct {
    const char* what;
    int level;
    int64_t gold, exp, essence;
    int common, reached;
  } cases[] = {{"gold for ten steps", 1, 100, 1000, 10, 30, 11},
               {"one coin less", 1, 99, 1000, 10, 30, 10},
               {"essence is short", 15, 9999, 9999, 2, 30, 20},
               {"too far before the others", 60, 9999, 9999, 99, 30, 70},
               {"the highest of her rank", 98, 9999, 9999, 99, 99, 100},
               {"nothing at all", 5, 0, 0, 0, 30, 5}};
  for (auto& c : cases) {
    SCOPED_TRACE(c.what);
    Set(c.level, c.gold, c.exp, c.essence, c.common);
    UnitLevelUpManager manager(1, 1);
    EXPECT_EQ(manager.GetReachableLevelByUsingCurrentItems(), c.reached);
    const auto need = UnitLevelUpManager::GetNeedItemToBulkLevelUp(c.level, c.reached);
    while (manager.LevelUp()) {
    }
    EXPECT_EQ(manager.TempLevel(), c.reached);
    EXPECT_EQ(manager.TempGoldAmount(), c.gold - need.gold);
    EXPECT_EQ(manager.CanReflect(), c.reached != c.level);
    EXPECT_EQ(user.GetUserUnitById(1)->level, c.level);  // not before the server says so
  }
}
TEST_F(Idols, ListsFollowFilterAndOrder) {
  EXPECT_EQ(Sorted(SortType::LV, 0), (Ids{3, 2, 1}));  // equal levels: the higher rank first
  EXPECT_EQ(Sorted(SortType::LV, 1), (Ids{1, 2, 3}));
  EXPECT_EQ(Sorted(SortType::UNIT_BOOK, 0), (Ids{2, 1, 3}));
  EXPECT_EQ(Sorted(SortType::ALL, 0), (Ids{1, 2, 3}));

  UnitFilter filter;
  Object owner;
  int changes = 0;
  filter.Subscribe(&owner, [&] { ++changes; });
  filter.SetCampFilter(UnitFilter::Camp::GANNOT);
  filter.SetCampFilter(UnitFilter::Camp::GANNOT);
  EXPECT_EQ(changes, 1);
  EXPECT_EQ(filter.GetUserUnitListAfterFiltering(false, false).size(), 1u);
  filter.LockCampFilter(UnitFilter::Camp::VESTRAL);
  filter.SetCampFilter(UnitFilter::Camp::ALL);
  EXPECT_EQ(filter.GetUserUnitListAfterFiltering(false, false).size(), 2u);
  filter.ResetAll();
  filter.SetJobFilter(UnitFilter::Job::SUB_ROLE);  // those without a job
  EXPECT_EQ(filter.GetUserUnitListAfterFiltering(false, false).size(), 1u);
  EXPECT_EQ(changes, 1);
}
