// Base of tests that begin on the home screen, with a new player for whom everything is unlocked.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Sample/TestWorld.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"

struct TestAtHome : TestWorld {
  void SetUp() override {
    Engine::Settings::Set("SAMPLE_SEASONED", "yes");
    server->Reset();
    Sample::PassTitleQuestions(server->AccountId());
    world.scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
    world.scenes.Load("AppLaunch").Forget();
    ASSERT_TRUE(TitleReady());
    Start();
    ASSERT_TRUE(Wait([&] { return world.Find("ButtonShop") && IsAtRest(); }));
  }
  void TearDown() override { server->Reset(); }

  static bool IsAtRest() {
    auto changer = ScreenChanger::Current();
    return changer && !changer->IsChangingScene() && !Common::Inst()->Fade->IsTouchGuard();
  }
};
