#include <gtest/gtest.h>

#include "Scripts/Common/Window/OldWindowManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using Old = OldWindowManager;

namespace {
struct OldTestWindow : BaseWindow {};
}  // namespace
COMPONENT(OldTestWindow)

TEST(OldWindows, closeInTheOrderOfTheirEvents) {
  World world;
  Templates::Name("TwitterDetailWindow", "OldTestWindow");
  struct NoLoader : Object, ILoadWindowTemplate {
    Task<Ptr<AbstractWindow>> Load(WindowKey, Token) override { co_return nullptr; }
    void Unload(WindowKey) override {}
  };
  auto parts = WindowManager::Create(nullptr, SceneObject::Create("Guards"), std::make_unique<NoLoader>())
                   ->WindowPartsContainer();
  auto manager = SceneObject::Create("OldWindowManager")->Add<Old>();
  manager->Init(parts, SceneObject::Create("OldGuards"));
  EXPECT_EQ(manager->GetParam("any", 7), 7);

  std::string events;
  auto tell = [&](const char* name) {
    return [&events, name]() -> Task<> {
      events += name;
      co_return;
    };
  };
  auto name = Old::WindowName::TWITTER_DETAIL_WINDOW;
  manager->RegisterOnCloseEvent(LayerName::MAIN, name, tell("every "), Old::CloseAttribute::EVERY);
  manager->RegisterOnCloseEvent(LayerName::MAIN, name, tell("apply "), Old::CloseAttribute::APPLY);
  manager->RegisterOnCloseEvent(LayerName::MAIN, name, tell("revert "), Old::CloseAttribute::REVERT);

  for (auto [frames, attribute, expected] : {std::tuple{0, Old::CloseAttribute::EVERY, "every "},
                                             {2, Old::CloseAttribute::APPLY, "apply every "},
                                             {60, Old::CloseAttribute::REVERT, "revert every "}}) {
    events.clear();
    Ptr<BaseWindow> window;
    manager->Open(LayerName::MAIN, name, [&](Ptr<BaseWindow> w) { window = w; }, false);
    manager->Open(LayerName::MAIN, name, {}, false);  // it is open already
    EXPECT_EQ(manager->GetOpenWindowCount(LayerName::MAIN), 1);
    for (int i = 0; i < frames; ++i) world.Step(1 / 60.f);
    EXPECT_EQ(window->IsOpened(), frames == 60);
    window->IsPlayCloseSE = false;
    window->Close(attribute);
    if (window) window->Close();
    for (int i = 0; i < 30; ++i) world.Step(1 / 60.f);
    EXPECT_EQ(manager->GetOpenWindowCount(LayerName::MAIN), 0);
    EXPECT_EQ(events, expected);
  }
}
