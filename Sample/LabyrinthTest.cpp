/*
 * Opens the labyrinth and its warp window, lets automatic progress act twice on that window, and
 * counts the requests that are queued meanwhile.
 */
#include "Sample/TestAtHome.h"
#include "Screens/Labyrinth/Bloom.h"
#include "Screens/Labyrinth/Window/LabyrinthWarpSelectWindow.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

using LabyrinthScreen = TestAtHome;

// Automatic progress presses the button a moment after the window has opened, also when the player has just
// done so.
TEST_F(LabyrinthScreen, isLeftForTheNextFloorOnce) {
  ScreenFlows::Open(ScreenName::Labyrinth).Forget();
  ASSERT_TRUE(Wait([&] { return world.Find("ButtonAutoProgress") && IsAtRest(); }));
  EXPECT_TRUE(world.First<Drumlin::Bloom>());
  int requests = 0;
  // Counting starts when the screen is at rest, so requests made while it was loading don't
  // matter.
  Common::Inst()->NetManager->OnQueued.Add(nullptr, [&](auto&) { ++requests; });
  slowness = 1;
  ShowWindow<LabyrinthWarpSelectWindow>({});
  ASSERT_TRUE(Wait([] { return Common::Inst()->WindowManager->GetOpenWindowCount() > 0; }));
  auto window = Common::Inst()->WindowManager->GetTopWindow(LayerName::MAIN).As<LabyrinthWarpSelectWindow>();
  ASSERT_TRUE(Wait([&] { return window && window->IsOpened(); }));
  // The comma makes the steps part of the loop: the second call comes 20 steps after the first,
  // and must add no request.
  for (int i = 0; i < 2; ++i) window->ExecuteAutoProcess(), Steps(20);
  EXPECT_EQ(requests, 1);
}
