#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Testing.h"
#include "Sample/Server/TourMap.h"
#include "Sample/Server/TourProgress.h"

using namespace Engine;
using namespace Sample;

// Each gate that falls lets the rivals build the road to the next.
TEST(SampleTour, everyStartAreaLeadsThroughItsGatesToTheFinalBoss) {
  Settings::Load(ProgramFolder() + "Sample/sample.settings");
  Finally forget(Settings::Clear);
  auto& land = Tour::Land::Get();
  for (int startPoint = 0; startPoint < Tour::Land::START_AREAS; ++startPoint) {
    SCOPED_TRACE(startPoint);
    Value::Map account, player = Content::Folder("Start");
    Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
    call.Player("UserStatus").EditMap()["user_id"] = 7;
    Tour::Standing(call)["class_id"] = ConstLegion::CLASS_MAX;
    auto lastStart = std::ranges::find(land.starts.rbegin(), land.starts.rend(), startPoint,
                                       &MstLegionMapStartPosition::start_point);
    Tour::Occupy(call, lastStart->x, lastStart->y);
    auto& finalBoss = land.bosses.back();
    for (auto& gate : land.bosses) {
      if (gate.start_area_id != startPoint + 1) continue;
      EXPECT_FALSE(Tour::CanAttack(call, finalBoss.x, finalBoss.y));
      ASSERT_TRUE(Tour::CanAttack(call, gate.x, gate.y)) << gate.object_type;
      Tour::EditVenue(call, gate.x, gate.y)["state"] = int(ConstLegion::UserCellState::BOSS_DEFEAT);
    }
    EXPECT_TRUE(Tour::CanAttack(call, finalBoss.x, finalBoss.y));
  }
}

TEST(SampleTour, whoWasOnHerWayToAMissionOfVenuesHasDoneEnough) {
  Settings::Load(ProgramFolder() + "Sample/sample.settings");
  Finally forget(Settings::Clear);
  for (bool isOlder : {false, true}) {
    Value::Map account, player = Content::Folder("Start");
    Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
    Tour::Standing(call)["legion_id"] = Tour::COMMUNITY_ID;
    if (isOlder) Tour::Progress(call)["mission1"] = "501";
    for (int visit = 0; visit < 2; ++visit) Tour::SettleMissions(call);
    EXPECT_TRUE(Tour::Progress(call).Contains("mission1"));
    EXPECT_EQ(Tour::Progress(call).Contains("mission3"), isOlder);
    EXPECT_FALSE(Tour::Progress(call).Contains("mission4"));
  }
}
