#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Testing.h"
#include "Sample/Server/TourMap.h"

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
