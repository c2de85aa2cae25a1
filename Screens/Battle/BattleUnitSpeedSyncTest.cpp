/*
 * Follows one unit's speed through a change, a repeat and the end of each side, using one object
 * that ignores its original speed and one that keeps it.
 */
#include "Engine/Core/World.h"
#include "Screens/Battle/BattleUnitSpeedSync.h"
#include "Screens/Battle/Simulation/BattleFixture.h"

using namespace Engine;

TEST(BattleUnitSpeedSync, ObjectsFollowTheUnit) {
  World world;
  BattleFixture fixture;
  fixture.Player(1);
  auto battle = fixture.Make();
  auto& speed = battle->PlayerBattleUnitList[0]->Speed;
  auto sync = SceneObject::Create("Unit")->Add<BattleUnitSpeedSync>();
  sync->Follow(speed);
  auto plain = SceneObject::Create("Plain")->Add<ParticleSystem>();
  auto slow = SceneObject::Create("Slow")->Add<Animator>();
  plain->settings.simulationSpeed = slow->speed = 0.5f;
  sync->AddSyncObject(plain->object(), 2, false);
  sync->AddSyncObject(slow->object(), 2, true);

  speed.AddFixedSpeed(1.5f);
  EXPECT_EQ(plain->settings.simulationSpeed, 2) << "until the speed is refreshed";
  speed.Refresh();
  // 1.5 times the factor 2; the original 0.5 is ignored. The animator keeps it: 1.5 * 2 * 0.5 =
  // 1.5.
  EXPECT_EQ(plain->settings.simulationSpeed, 3);
  EXPECT_EQ(slow->speed, 1.5f);

  slow->speed = 7;
  speed.Refresh();
  EXPECT_EQ(slow->speed, 7) << "the same speed is not applied again";

  plain->object()->Destroy();
  world.Step(0.05f);
  speed.RemoveFixedSpeed(1.5f);
  speed.Refresh();
  EXPECT_EQ(slow->speed, 1);
  sync->object()->Destroy();
  world.Step(0.05f);
  // Nothing to compare: the refresh must just cope with the component being gone.
  speed.Refresh();
}
