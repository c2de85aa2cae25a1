#include "Engine/Testing.h"
#include "Screens/Legion/LegionBattle/LegionBattleIdols.h"
#include "Screens/Legion/LegionBoss/LegionBossBattleUIManager.h"
#include "Screens/Legion/LegionBoss/LegionGuardPartyListView.h"
#include "Screens/Legion/LegionPlacement.h"
#include "Screens/Legion/LegionStore.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using namespace ConstLegion;
using Row = Value::Map;
using Rows = Value::List;

namespace {
struct TourBattles : testing::Test {
  World world;

  static std::shared_ptr<UserUnit> Idol(int id, int rank = 6) {
    auto idol = std::make_shared<UserUnit>();
    idol->user_unit_id = idol->unit_id = id;
    idol->rank = rank;
    return idol;
  }
};
}  // namespace

TEST_F(TourBattles, IdolsWithEnoughEnergyWhoHaveNotFoughtThereComeFirst) {
  enum { SHORT = 1, EXACT, USED, USED_ELSEWHERE, WITHOUT_SLOT };
  auto slot = [](int id, int stamina) { return Row{{"user_unit_id", id}, {"stamina", stamina}}; };
  auto used = [](int id, int x) { return Row{{"user_unit_id", id}, {"x", x}, {"y", -2}}; };
  LegionStore store;
  store.SetResult(APIResult(Row{
      {"UserLegionUnitSlot", Rows{slot(SHORT, 7), slot(EXACT, 8), slot(USED, 60), slot(USED_ELSEWHERE, 60)}},
      {"UserLegionUsedUnit", Rows{used(USED, 4), used(USED_ELSEWHERE, 5)}}}));
  const LegionBattleIdols rules{.venueKey = LegionCell::GetHashCode(4, -2), .cost = 8};

  std::vector<int> order;
  for (auto& idol : rules.GetActivePlayerUserUnitList(
           store, {Idol(WITHOUT_SLOT), Idol(SHORT), Idol(EXACT), Idol(USED), Idol(USED_ELSEWHERE)})) {
    order.push_back(idol->unit_id);
    EXPECT_EQ(idol->UserUnitRefType, 10);
  }
  EXPECT_EQ(order, (std::vector<int>{EXACT, USED_ELSEWHERE, WITHOUT_SLOT, SHORT, USED}));

  store.TutorialData.TutorialProgress = Tutorial::Progress::BATTLE;
  EXPECT_EQ(rules.GetActivePlayerUserUnitList(store, {Idol(EXACT)}).front()->UserUnitRefType, 11);
}

TEST_F(TourBattles, AVenueAsksItsResidentForRankAndLabel) {
  Rows units;
  for (int camp : {1, 5, 7}) units.push_back(Row{{"unit_id", camp}, {"camp_id", camp}});
  MasterData::Inst().UpdateData(Row{{"MasterData", Row{{"MstUnit", units}}}});
  const struct {
    int camp, unit, rank;
    const char* qualified;
  } CASES[] = {{0, 0, 6, "157"}, {0, 0, 7, ""}, {5, 0, 6, "5"}, {567, 0, 6, "57"}, {5, 1, 6, "1"}};
  for (auto [camp, unit, rank, qualified] : CASES) {
    LegionCell venue;
    venue.ic = camp, venue.iu = unit;
    std::string ids;
    for (int id : {1, 5, 7})
      if (LegionPlacement::Qualifies(*Idol(id), venue, rank)) ids += std::to_string(id);
    EXPECT_EQ(ids, qualified) << camp << " " << unit;
  }
}

TEST_F(TourBattles, GuardsThatCanBeFoughtLeadTheList) {
  constexpr int64_t PLAYER = 1, OTHER = 2;
  auto enemy = [](int index, EnemyState state, int64_t userId, BattleType type = BattleType::GUARD) {
    return LegionEnemyStatus{.enemy_index = index, .state = state, .battle_type = type, .user_id = userId};
  };
  using enum EnemyState;
  std::vector<int> order;
  for (auto& guard : LegionGuardPartyListView::GuardsAmong(
           {enemy(1, DEFEAT, OTHER), enemy(2, NONE, 0), enemy(3, BATTLE, OTHER), enemy(4, BATTLE, PLAYER),
            enemy(5, NONE, 0, BattleType::GATE_BOSS)},
           PLAYER))
    order.push_back(guard.enemy_index);
  EXPECT_EQ(order, (std::vector{2, 4, 3, 1}));
}

TEST_F(TourBattles, CountsBars) {
  for (auto [hp, bars] : {std::pair(0, 0), {1, 1}, {3'600'000, 1}, {3'600'001, 2}})
    EXPECT_EQ(LegionBossBattleUIManager::GetGaugeCount(hp), bars);
}
