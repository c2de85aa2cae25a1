#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Sample/TestWorld.h"
#include "Screens/Preregister/PreregisterConst.h"
#include "Screens/Preregister/PreregisterSceneManager.h"
#include "Screens/Preregister/PreregisterTopUnit.h"
#include "Screens/Preregister/Window/PreregisterAutoBattleWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/Window/ReceiveWindow.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

static void Merge(PreregisterData& data, const char* json) { data.UpdateData(APIResult(Json::Read(json))); }

TEST(PreregisterData, aReplyReplacesOnlyWhatItBrings) {
  PreregisterData data;
  Merge(data, R"({"KeepUnit": [{"keep_number": 2, "unit_id": 7}, {"keep_number": 4, "unit_id": 7}],
                  "MstPlayerLevelRewardList": [{"level": 1}], "LessonWindowId": 2})");
  Merge(data, R"({"GachaStatus": {"gacha_max_today": 5, "gacha_count_today": 2}})");
  EXPECT_TRUE(data.IsUnitDuplicate());
  EXPECT_EQ(data.GachaStatus.DrawsLeft(), 3);
  EXPECT_EQ(data.LessonWindowId, 2);
  EXPECT_TRUE(data.MstPlayerLevelRewardList.at(0).gift_set.empty());
  Merge(data, R"({"KeepUnit": [{"keep_number": 4, "unit_id": 0}]})");
  EXPECT_FALSE(data.IsResult());
  EXPECT_FALSE(data.Held(2));
}

TEST(PreregisterData, levelsFollowTheTable) {
  PreregisterData data;
  EXPECT_EQ(data.WithExp({}, 500).level, 1);
  data.MstUnitExpList = {{1, 40}, {2, 60}};
  for (auto [exp, level, ratio] :
       {std::tuple(0, 1, 0.f), {40, 2, 0.f}, {70, 2, .5f}, {100, 3, 1.f}, {900, 3, 1.f}}) {
    EXPECT_EQ(data.WithExp({}, exp).level, level) << exp;
    EXPECT_EQ(data.WithExp({}, exp).ExpRatio(), ratio) << exp;
  }
}

TEST(PreregisterAutoBattleWindow, incomeBelowOneIsLeftOut) {
  auto amounts = [](UserPreregisterStatus status, int seconds) {
    std::vector<int64_t> all;
    for (auto& reward : PreregisterAutoBattleWindow::RewardsFor(status, seconds))
      all.push_back(reward.Amount);
    return all;
  };
  using Amounts = std::vector<int64_t>;
  EXPECT_EQ(amounts({.star_mod_sec = 95, .auto_gold = 100, .auto_star_second = 100}, 10), Amounts{1});
  EXPECT_EQ(amounts({.star_mod_sec = 95, .auto_gold = 100'000, .auto_unit_exp = 1}, 86400),
            (Amounts{2'400'000, 24}));
}

namespace {
struct PreregisterScene : TestWorld {
  PreregisterScene() {
    world.scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
    world.scenes.Load("Preregister").Forget();
  }
  template <class Window>
  Ptr<Window> Opened() {
    EXPECT_TRUE(Wait([&] { return world.First<Window>() && world.First<Window>()->IsOpened(); }));
    return world.First<Window>();
  }
  template <class Window>
  void Answer(const char* button) {
    auto window = Opened<Window>();
    window->object()->Find(button)->template Get<Button>()->Press();
    EXPECT_TRUE(Wait([&] { return !window; }));
  }
  void PassGreetings() {
    Opened<ReceiveWindow>()->Close();
    Answer<PreregisterAutoBattleWindow>("ButtonCancel");
  }
  void Enter() {
    Answer<YesNoWindow>("_buttonYes");
    PassGreetings();
  }
  PreregisterSceneManager& Scene() { return *PreregisterSceneManager::Inst(); }
};
}  // namespace

TEST_F(PreregisterScene, aFailedStartBeginsAgainAndAsksForSoundOnce) {
  server->Break(Sample::Fault::refuse, 1, false);
  Answer<ErrorWindow>("_buttonYes");
  Opened<YesNoWindow>();
  server->Break(Sample::Fault::refuse, 1, false);
  Answer<YesNoWindow>("_buttonYes");
  Answer<ErrorWindow>("_buttonYes");
  PassGreetings();
  EXPECT_FALSE(Prefs::Load<bool>(PreregisterConst::KEY_PREREGISTER_SOUND_MUTE));
}

TEST_F(PreregisterScene, twoPressesDrawOnceAndTheIdolStillWaitsAfterARestart) {
  Enter();
  Prefs::Save(PreregisterConst::KEY_KEEP_GACHA_RESULT_ANIM_SKIP, true);
  Scene().OnClickDrawGacha().Forget();
  Scene().OnClickDrawGacha().Forget();
  Steps(120);
  EXPECT_FALSE(world.First<ErrorWindow>());
  Common::Inst()->ReturnTitle();
  Steps(120);
  EXPECT_EQ(world.scenes.active(), "Preregister");
  EXPECT_EQ(Scene().Data().GachaStatus.gacha_count_today, 1);
  EXPECT_TRUE(world.Find("Boards")->activeInTree());
}

TEST_F(PreregisterScene, drawingAgainWaitsForTheEndOfThePresentation) {
  Enter();
  Prefs::Save(PreregisterConst::KEY_KEEP_GACHA_CONFIRM_SKIP, true);
  Scene().OnClickDrawGacha().Forget();
  auto press = [&](const char* name) {
    auto object = world.Find(name);
    if (auto button = object && object->activeInTree() ? object->Get<Button>() : nullptr) button->Press();
  };
  ASSERT_TRUE(Wait(
      [&] {
        press("ButtonSkip");
        press("ButtonNext");
        auto result = world.Find("Boards");
        return result && result->activeInTree();
      },
      120));
  ASSERT_TRUE(Scene().IsPlayGacha());
  press("ButtonGacha");
  Steps(300);
  EXPECT_TRUE(Scene().Data().IsResult());  // she still waits for a decision
}

TEST_F(PreregisterScene, afterItsEndThereIsNoDrawEvenWithAnIdolWaiting) {
  Enter();
  Scene().Request("drawGacha").Forget();
  ASSERT_TRUE(Wait([&] { return Scene().Data().IsResult(); }));
  ServerTimeKeeper::Inst().Set(Scene().Data().PreregisterEndTime);
  Scene().UpdateContainer();
  EXPECT_TRUE(world.First<PreregisterTopUnit>());
  for (auto& button : world.All<Button>()) EXPECT_NE(button->object()->name, "ButtonGacha");
}

TEST_F(PreregisterScene, theIdolMakesWayUnlessSheIsAloneOrHidden) {
  Enter();
  auto idol = world.First<PreregisterTopUnit>();
  auto whoFollows = [&] {
    for (int second = 0; second < PreregisterTopUnit::SHOW_UNIT_COUNTDOWN_SECONDS + 2; ++second)
      world.Step(1);
    return idol->CurrentUnitId();
  };
  idol->SetTouchEventActive(false);
  idol->RefreshUnitList({100101, 200201});
  EXPECT_EQ(whoFollows(), 200201);
  idol->HidePuppet();
  EXPECT_EQ(whoFollows(), 200201);
  idol->RefreshUnitList({400401});
  EXPECT_EQ(whoFollows(), 400401);
}
