// The board game over the real hub and the sample server, where a turn is disturbed: by a request that is
// dropped, by a window that is closed, by the player's leaving.
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Sample/TestAtHome.h"
#include "Screens/Sugoroku/Board/SugorokuBoard.h"
#include "Screens/Sugoroku/Board/SugorokuSpace.h"
#include "Screens/Sugoroku/SugorokuSceneManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;
using enum WindowName;

namespace {
struct FanMeeting : TestAtHome {
  // Set by Enter. It reads as null once the scene's object is gone, which is what Leave waits for.
  Ptr<SugorokuSceneManager> screen;

  void SetUp() override {
    // A fatal failure in the base only returns from the base's SetUp, so it has to be checked here
    // to stop this one.
    ASSERT_NO_FATAL_FAILURE(TestAtHome::SetUp());
    ASSERT_TRUE(Wait(IsUncovered) && Enter() && Close(RECEIVE_WINDOW_S) && ComesToRest());
  }

  static WindowManager& Windows() { return *Common::Inst()->WindowManager; }
  // All bits of the mask are set, so a guard on one area is enough to count as covered.
  static bool IsUncovered() { return IsAtRest() && !Common::Inst()->Fade->IsTouchGuardArea(~0u); }
  const UserSugoroku& Player() const { return screen->Data().UserSugoroku; }

  bool Enter() {
    ScreenFlows::Open(ScreenName::Sugoroku).Forget();
    // The pointer is looked up again at each poll, because the opening was only started above and
    // the scene may not exist yet.
    return Wait([&] { return (screen = world.First<SugorokuSceneManager>()) && IsUncovered(); });
  }
  bool Leave() {
    Press("ButtonBack");
    return Wait([&] { return !screen && IsUncovered(); });
  }
  bool ComesToRest() {
    return Wait([&] { return screen->IsEnableControl() && IsUncovered() && !Windows().IsWindowControl(); });
  }
  void Press(std::string_view name) { screen->object()->Find(name)->Get<Button>()->Press(); }
  void Roll(const char* steps) {
    Settings::Set("SAMPLE_DICE", steps);
    Press("ButtonPlay");
  }
  // Null when the wait runs out. A window that is already closing does not count, so two windows
  // of one name in a row are told apart.
  Ptr<AbstractWindow> Opened(WindowName name) {
    Ptr<AbstractWindow> window;
    auto isOpen = [&] {
      window = Windows().GetWindow(LayerName::MAIN, name);
      return window && window->IsOpened() && !window->IsCloseCalled();
    };
    return Wait(isOpen) ? window : nullptr;
  }
  bool Close(WindowName name) {
    auto window = Opened(name);
    if (window) window->Close();
    // Waits until the window is destroyed, not just told to close.
    return window && Wait([&] { return !window; });
  }
  bool PressIn(WindowName name, std::string_view button) {
    auto window = Opened(name);
    if (window) window->object()->Find(button)->Get<Button>()->Press();
    return window && Wait([&] { return !window; });
  }
  void BreakNextRequest() { server->Break(Sample::Fault::refuse, 1, false); }
  bool ShowsError() {
    return Wait([] { return Windows().GetOpenWindowCount(LayerName::OVERLAY) > 0; });
  }
  // Stands for a player who gives the request up: the window must be showing first, then it is
  // removed without pressing its buttons, and RecoverFromError(false) ends the request.
  bool DropRequest() {
    if (!ShowsError()) return false;
    ErrorWindow::DropWaiting();
    Windows().RemoveWindow(Windows().GetTopWindow(LayerName::OVERLAY));
    Common::Inst()->NetManager->RecoverFromError(false);
    return true;
  }
  bool VisitSomebody() {
    Press("ButtonVisit");
    return PressIn(SUGOROKU_SELECT_VISIT_WINDOW, "ButtonVisit");
  }
};
}  // namespace

TEST_F(FanMeeting, ATurnHoldsTheControlsAndAutomaticPlayLeavesErrorsToThePlayer) {
  const int dice = Player().dice;
  Roll("2");
  // These two presses fall into the running turn. Only one die is spent below, and the roll of 2
  // leads from space 1 to space 3, so neither press counted.
  Press("ButtonPlay");
  Press("ButtonLog");
  ASSERT_TRUE(ComesToRest());
  EXPECT_EQ(Player().space_id, 3);
  EXPECT_EQ(Player().dice, dice - 1);
  EXPECT_EQ(world.First<SugorokuBoard>()->Space(3)->Type(), Sugoroku::SpaceType::NORMAL) << "picked up";

  BreakNextRequest();
  Press("ButtonAuto");
  ASSERT_TRUE(ShowsError());
  // Leaves automatic play time to dismiss the error by itself; DropRequest then still needs to
  // find the window.
  Steps(150);
  ASSERT_TRUE(DropRequest() && ComesToRest());
  EXPECT_FALSE(screen->IsAuto());
  EXPECT_EQ(Player().dice, dice - 1);
}

TEST_F(FanMeeting, AQuizStaysUntilTheServerHasAnAnswer) {
  // Picks the first toggle before it presses, and reports false if no quiz opens.
  auto answer = [&] {
    auto quiz = Opened(SUGOROKU_QUIZ_WINDOW);
    if (quiz) quiz->object()->GetInChildren<Toggle>()->Set(true);
    return PressIn(SUGOROKU_QUIZ_WINDOW, "ButtonSelect");
  };
  Roll("11");
  ASSERT_TRUE(Close(SUGOROKU_MARKET_WINDOW) && Close(SUGOROKU_QUIZ_WINDOW));
  // Read after the roll has been paid for, so the comparison at the end shows that answering costs
  // no dice.
  const int dice = Player().dice;
  EXPECT_FALSE(screen->IsEnableControl());

  // With the quiz closed but unanswered, the play button brings the quiz back instead of rolling.
  Press("ButtonPlay");
  BreakNextRequest();
  ASSERT_TRUE(answer() && DropRequest() && ComesToRest());
  Press("ButtonPlay");
  ASSERT_TRUE(Close(SUGOROKU_QUIZ_WINDOW));

  // Here no button is pressed: entering the screen again is enough for the open quiz to be asked.
  ASSERT_TRUE(Leave() && Enter() && answer());
  EXPECT_TRUE(Wait([&] { return screen->IsEnableControl(); }));
  EXPECT_EQ(Player().dice, dice);
}

TEST_F(FanMeeting, ADroppedVisitUncoversTheBoardAndACaptureAsksUntilItIsSettled) {
  Press("ButtonVisit");
  ASSERT_TRUE(Opened(SUGOROKU_SELECT_VISIT_WINDOW));
  // Set only when the window is open, so that the fault hits the choice and not the opening.
  BreakNextRequest();
  ASSERT_TRUE(PressIn(SUGOROKU_SELECT_VISIT_WINDOW, "ButtonVisit") && DropRequest() && ComesToRest());
  EXPECT_TRUE(Player().IsOnOwnMap());

  ASSERT_TRUE(VisitSomebody() && Close(YES_NO) && ComesToRest());
  Roll("5");
  ASSERT_TRUE(Opened(SUGOROKU_CAPTURED_WINDOW));
  BreakNextRequest();
  ASSERT_TRUE(PressIn(SUGOROKU_CAPTURED_WINDOW, "ButtonYes") && DropRequest());
  // The failed "yes" has settled nothing, so the window must open a second time and can now be
  // answered with "no".
  ASSERT_TRUE(PressIn(SUGOROKU_CAPTURED_WINDOW, "ButtonNo") && Close(MESSAGE) && Close(MESSAGE));
  ASSERT_TRUE(ComesToRest());
  EXPECT_TRUE(Player().IsOnOwnMap());
}

TEST_F(FanMeeting, WhoLeavesInMidTurnIsStillCaughtAndANewDayReloads) {
  ASSERT_TRUE(VisitSomebody() && Close(YES_NO) && ComesToRest());
  Roll("5");
  // Far enough into the turn for the roll to be under way, but its outcome has not been answered
  // when the player leaves.
  Steps(100);
  ASSERT_TRUE(Leave() && Enter());
  ASSERT_TRUE(PressIn(SUGOROKU_CAPTURED_WINDOW, "ButtonYes") && Close(MESSAGE) && ComesToRest());
  EXPECT_FALSE(screen->Data().IsCaptured());

  ServerTimeKeeper::Inst().Set(ServerTimeKeeper::Inst().Now().AddDays(1));
  Press("ButtonBuyDice");
  ASSERT_TRUE(Close(MINI_MESSAGE));
  // The old pointer is not assigned again here: its being null proves that the old scene went,
  // while First finds the new one.
  EXPECT_TRUE(Wait([&] { return !screen && world.First<SugorokuSceneManager>() && IsUncovered(); }));
}

TEST_F(FanMeeting, AutomaticPlayGoesOnUntilTheDiceAreSpent) {
  // Fixed rolls make the route, and with it the ticket count checked below, the same in every run.
  Settings::Set("SAMPLE_DICE", "6,2,2,1,1,4,5,3,1,1,1");
  Press("ButtonAuto");
  ASSERT_TRUE(Wait([&] { return !screen->IsAuto(); }, 180));
  EXPECT_EQ(Player().dice, 0);
  EXPECT_EQ(Player().visit_other_count, 2) << "the ticket that was won is kept";
  EXPECT_TRUE(Opened(MESSAGE));
}
