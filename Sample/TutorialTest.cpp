// A new player who comes back finds the step that the server names, whatever was played before.
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Sample/TestWorld.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

struct FirstTutorial : TestWorld {
  FirstTutorial() {
    // Set before the scene is loaded, as is the listener, so that the launch already finds both.
    Settings::Set("SAMPLE_TUTORIAL", "yes");
    world.scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
    world.scenes.Load("AppLaunch").Forget();
  }
  // Waits for the title and presses its background. False if the wait runs out or no root is named
  // Title; the comma expression presses first and then yields true.
  bool Start() {
    if (!Wait([&] { return world.scenes.active() == "Title" && world.Find("TapToStart"); })) return false;
    for (auto& root : world.roots)
      if (root->name == "Title") return root->Find("Background")->Get<Button>()->Press(), true;
    return false;
  }
  int Screen() {  // 0: the title
    auto changer = ScreenChanger::Current();
    auto* top = changer ? changer->CurrentTopScene() : nullptr;
    return top ? top->SceneID : 0;
  }
};

TEST_F(FirstTutorial, goesOnWhereTheServerSays) {
  struct Row {
    int progress;
    ScreenName screen;
  };
  // The rows build on each other: each pass moves the server's progress on to the value that the
  // next row expects, so their order matters.
  for (auto row : {Row{0, ScreenName::Invalid}, Row{20, ScreenName::FirstTutorial},
                   Row{60, ScreenName::FirstTutorial}, Row{100, ScreenName::Home}}) {
    ASSERT_TRUE(Start());
    ASSERT_TRUE(Wait([&] { return bool(world.Find("MessageWindow")); })) << row.progress;
    EXPECT_EQ(Screen(), int(row.screen)) << row.progress;
    EXPECT_GE(UserData::Inst().TutorialProgress(), row.progress);
    // 0 leads to 20, 20 to 60 and 60 to 100. At 100 next equals the progress, and nothing is sent.
    const int next = row.progress == 0 ? 20 : row.progress == 20 ? 60 : 100;
    if (next > row.progress) {
      Common::Inst()->NetManager->Load("Tutorial", "updateProgress", {{"next", next}});
      Wait([] { return !Common::Inst()->NetManager->IsNetworkConnecting(); });
    }
    Common::Inst()->ReturnTitle();
    // Without this wait the next Start could find the TapToStart of the title that is just going
    // away, or the next pass an old message window.
    ASSERT_TRUE(Wait([&] { return !world.Find("TapToStart") && !world.Find("MessageWindow"); }));
  }
}
