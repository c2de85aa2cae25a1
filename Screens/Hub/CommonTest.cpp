#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/AppDataAccessor.h"
#include "Scripts/Common/AppDeviceUUID.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using Type = FadeController::FadeImageType;

namespace {
struct Hub : testing::Test {
  World world;
  Ptr<Common> hub;
  Ptr<FadeController> fade;
  Hub() {
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    world.scenes.Load("Common", SceneMode::ADDITIVE).Forget();
    world.Step(0);
    hub = Common::Inst();
    fade = hub->Fade;
  }
  ~Hub() { Settings::Clear(); }
  void Frames(int n, float dt = 0.01f) {
    while (n--) world.Step(dt);
  }
};
}  // namespace

TEST_F(Hub, fadesEndWhereTheNewestOneWants) {
  std::string told;
  world.timeScale = 0;  // a paused battle is left, too
  auto out = fade->Out(0.1f);
  EXPECT_TRUE(fade->IsTouchGuard());
  Frames(5);
  EXPECT_NEAR(fade->getAlpha(), 0.5f, 0.12f);
  auto in = fade->In(0.1f, [&] { told += "in "; });
  Frames(3);
  auto again = fade->Out(0.1f);
  EXPECT_EQ(fade->getAlpha(), 0) << "a fade-out begins with the clear picture";
  Frames(12);
  EXPECT_TRUE(out.done() && in.done() && again.done());
  EXPECT_EQ(fade->getAlpha(), 1) << "the older fade-in must not uncover it";
  EXPECT_TRUE(fade->IsTouchGuard());
  EXPECT_EQ(told, "");

  fade->SetupFadeImageType(Type::COLOR).Forget();
  fade->In(0, [&] { told += "at once "; }).Forget();
  EXPECT_EQ(told, "at once ");
  EXPECT_FALSE(fade->IsTouchGuard());
  EXPECT_EQ(fade->CurrentFadeType(), Type::NORMAL);
  fade->SetupFadeImageType(Type::SCREEN_SHOT).Forget();
  EXPECT_FALSE(fade->IsTouchGuard());
  Frames(1);
  EXPECT_EQ(fade->getAlpha(), 1) << "the frozen screen covers at once";
}

TEST_F(Hub, everyHolderLiftsOnlyItsOwnGuard) {
  fade->SetTouchGuardArea(true, FadeController::FLAG_TOUCH_GUARD_SCREEN);
  {
    TouchGuardScope mine;
    fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SCREEN);
    EXPECT_TRUE(fade->IsTouchGuardArea(~0u));
  }
  EXPECT_FALSE(fade->IsTouchGuardArea(~0u));
  auto text = hub->LoadingPanel->NowLoadingText();
  text->ShowLoadingText(true, NowLoadingText::WAIT_NET_LOAD);
  text->ShowLoadingText(true, NowLoadingText::WAIT_SCENE_TRANSITION);
  text->ShowLoadingText(false, NowLoadingText::WAIT_NET_LOAD);
  EXPECT_TRUE(world.Find("NowLoading"));
  text->ShowLoadingText(false, NowLoadingText::WAIT_SCENE_TRANSITION);
  EXPECT_FALSE(world.Find("NowLoading"));
}

TEST_F(Hub, downloadsCountOrMeasure) {
  for (auto& [bytes, text] : std::vector<std::pair<uint64_t, const char*>>{{0, "0.0KB"},
                                                                           {1536, "1.5KB"},
                                                                           {5 << 20, "5.0MB"},
                                                                           {1 << 30, "1.0GB"},
                                                                           {(1 << 20) - 1, "1,024.0KB"}})
    EXPECT_EQ(LoadingPanelController::SizeText(bytes), text);
  auto panel = hub->LoadingPanel;
  int ends = 0;
  panel->LoadingViewEvent.OnDownloadEnd.Add(nullptr, [&] { ++ends; });
  panel->ShowDownloadGauge(true);
  panel->StartProgressUpdate(10, 0);
  panel->IsSettingProgressMax = true;
  panel->UpdateCommonUI(10, 9);  // not yet
  Frames(12);
  auto line = world.Find("Size")->Get<Label>();
  panel->UpdateCommonUI(10, 3);
  EXPECT_EQ(line->text, "ダウンロード中…(3/10)");
  panel->UpdateCommonUI(10, 11);
  EXPECT_EQ(line->text, "ダウンロード中…(10/10)");
  Frames(12);
  EXPECT_EQ(ends, 1);
}

TEST_F(Hub, errorsWaitForTheirTurn) {
  std::string answers;
  auto ask = [&](const char* name, int buttons) {
    ErrorWindow::OpenErrorWindow(name, "", buttons, [&, name](ErrorWindow::Result r) {
      answers += name + std::to_string(int(r)) + " ";
    });
  };
  auto press = [&](const char* button) {
    Frames(20);
    auto window = hub->WindowManager->GetTopWindow(LayerName::OVERLAY);
    ASSERT_TRUE(window);
    window->object()->child(0)->Get<Button>()->Press();  // what the back key does: nothing here
    Frames(5);
    ASSERT_TRUE(window);
    window->object()->Find(button)->GetInChildren<Button>()->Press();
  };
  ask("a", ErrorWindow::TITLE_OR_RETRY);
  ask("b", ErrorWindow::CLOSE);
  press("_buttonRetry");
  press("_buttonClose");
  Frames(20);
  EXPECT_EQ(answers, "a3 b1 ");
  EXPECT_EQ(hub->WindowManager->GetOpenWindowCount(), 0);

  // Closed with all windows, its answer may lead to the title.
  ErrorWindow::OpenErrorWindow("c", "", ErrorWindow::CLOSE, [](auto) { ErrorWindow::DropWaiting(); });
  Frames(20);
  hub->WindowManager->CloseAllWindow().Forget();
  Frames(20);
  ask("d", ErrorWindow::CLOSE);
  press("_buttonClose");
  EXPECT_EQ(answers, "a3 b1 d1 ");
}

TEST_F(Hub, settingsOfThisDevice) {
  auto first = AppDeviceUUID::LoadOrCreateUUID();
  EXPECT_EQ(first.size(), 36u);
  EXPECT_TRUE(AppDeviceUUID::IsCreatedJustNow);
  EXPECT_EQ(AppDeviceUUID::LoadOrCreateUUID(), first);
  EXPECT_FALSE(AppDeviceUUID::IsCreatedJustNow);

  AppDataAccessor production(Environment::ServerID::PROD), staging(Environment::ServerID::STG);
  EXPECT_EQ(production.AppDataKey() + " " + staging.AppDataKey(), "app_data_dev1 app_data_stg");
  EXPECT_FALSE(production.LoadAppData());
  production.NewAppData();
  production.AppData->VolumeBGM = 7;
  production.SaveAppData();
  AppDataAccessor again(Environment::ServerID::PROD);
  ASSERT_TRUE(again.LoadAppData());
  EXPECT_EQ(again.AppData->VolumeBGM, 7);
  EXPECT_EQ(again.AppData->UUID, first);
  EXPECT_FALSE(staging.LoadAppData());

  auto& fps = hub->AppFPS;
  fps.ApplyTemporarySettings(30, 45, 9);
  EXPECT_FLOAT_EQ(world.maxStep, 1 / 30.f);
  EXPECT_EQ(fps.VSyncCount(), 4);
  fps.ApplyTemporarySettings(0, 0, 0);
  EXPECT_EQ(world.targetFrameRate, -1);
  EXPECT_FLOAT_EQ(world.maxStep, 1 / 3.f);
}

TEST(ScreenNames, pathsAndLinks) {
  using Names = ScreenNameToPathConverter;
  EXPECT_EQ(Names::ToPath(ScreenName::UnitRankUp),
            "ScreenTemplate/Territory_UnitRankUp/Territory_UnitRankUp.template");
  EXPECT_EQ(Names::ConvertSceneNameToEnum("Gacha:tab=2:x"),
            std::pair(ScreenName::Gacha, std::string("tab=2")));
  EXPECT_EQ(Names::ConvertSceneNameToEnum(" 4").first, ScreenName::Gacha);
  EXPECT_THROW(Names::ConvertSceneNameToEnum("gacha"), std::invalid_argument);
  EXPECT_THROW(Names::ConvertSceneNameToEnum("6"), std::invalid_argument);
  EXPECT_THROW(Names::ConvertEnumToSceneName(ScreenName::Assistant), std::invalid_argument);
  ScreenName name;
  EXPECT_TRUE(Names::TryGetScreenEnum("Territory_LevelSync", name));
  EXPECT_EQ(name, ScreenName::LevelSync);
  EXPECT_FALSE(Names::TryGetScreenEnum("LevelSync", name));
}

TEST(Links, parametersAndContents) {
  using Links = TransitionSceneChanger;
  auto numbers = Links::ParseStringToDictionary("a,b=2,c=3=4,d=x");
  EXPECT_EQ(numbers.Parameters().size(), 2);
  EXPECT_EQ(numbers.GetValue<int>("b"), 2);
  EXPECT_EQ(numbers.GetValue<std::string>("d"), "x");
  EXPECT_EQ(Links::CreateSceneParameters("b=2").GetValue<std::string>("b"), "2");
  EXPECT_EQ(Links::GetContentId("Mission"), 9);
  EXPECT_EQ(Links::GetContentId("Item"), 0);
  EXPECT_THROW(Links::GetContentId("Mission:x"), std::invalid_argument);
}
