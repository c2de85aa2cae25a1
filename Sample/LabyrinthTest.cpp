#include "Sample/TestAtHome.h"
#include "Screens/Labyrinth/Window/LabyrinthWarpSelectWindow.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

using LabyrinthScreen = TestAtHome;

// Automatic progress presses the button a moment after the window has opened, also when the player has just
// done so.
TEST_F(LabyrinthScreen, isLeftForTheNextFloorOnce) {
  ScreenFlows::Open(ScreenName::Labyrinth).Forget();
  ASSERT_TRUE(Wait([&] { return world.Find("ButtonAutoProgress") && IsAtRest(); }));
  int requests = 0;
  Common::Inst()->NetManager->OnQueued.Add(nullptr, [&](auto&) { ++requests; });
  slowness = 1;
  Ptr<LabyrinthWarpSelectWindow> window;
  ShowWindowNamed<LabyrinthWarpSelectWindow>(WindowName::LABYRINTH_WARP_SELECT, [&](auto opened) {
    window = opened;
    window->Initialize();
  });
  ASSERT_TRUE(Wait([&] { return window && window->IsOpened(); }));
  for (int i = 0; i < 2; ++i) window->ExecuteAutoProcess(), Steps(20);
  EXPECT_EQ(requests, 1);
}
