// The tour's windows over the real hub and the sample server, where a flow is disturbed: by a request that is
// dropped, by a window that is closed, by a name that will not do.
#include "Sample/TestAtHome.h"
#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionBoss/LegionBossGauge.h"
#include "Screens/Legion/LegionClassMission/LegionClassWindow.h"
#include "Screens/Legion/LegionMemberWindow.h"
#include "Screens/Legion/LegionSceneManager.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeGoodsIcon.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponWindow.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/LegionEnemy.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;
using enum WindowName;
using Job = LegionWeaponWindow::Job;

namespace {
struct TourProgress : TestAtHome {
  // Sets the player and the schedule before the screen opens, so that the tour starts with them.
  // It succeeds once the scene manager exists and nothing covers the screen.
  bool Enter(const char* player = "veteran", const char* schedule = "open") {
    Settings::Set("SAMPLE_TOUR_PLAYER", player);
    Settings::Set("SAMPLE_TOUR_SCHEDULE", schedule);
    // IsAtRest asks for the guard without an area; ~0u has every bit set and so asks for all areas
    // at once.
    auto isUncovered = [] { return IsAtRest() && !Common::Inst()->Fade->IsTouchGuardArea(~0u); };
    Wait(isUncovered);
    ScreenFlows::Open(ScreenName::Legion).Forget();
    return Wait([&] { return world.First<LegionSceneManager>() && isUncovered(); });
  }
  // Looks in the MAIN layer only. The result is null while there is no such window, which Opens
  // and Goes rely on.
  static Ptr<AbstractWindow> Window(WindowName name) {
    return Common::Inst()->WindowManager->GetWindow(LayerName::MAIN, name);
  }
  // A window that is already closing does not count. Where two windows of one name follow each
  // other, this keeps the first from being taken for the second.
  bool Opens(WindowName name) {
    return Wait([&] { return Window(name) && Window(name)->IsOpened() && !Window(name)->IsCloseCalled(); });
  }
  bool Goes(WindowName name) {
    return Wait([&] { return !Window(name); });
  }
  // Waits for the window to open, but not for it to vanish after the call. Follow it with Goes
  // where the next step needs it gone.
  bool Close(WindowName name) {
    if (!Opens(name)) return false;
    Window(name)->Close();
    return true;
  }
  // Waits only for the object called name; the part has to be below it by then. Without a part the
  // object itself is the button. If it is there at once, no game time passes before the press.
  bool Press(std::string_view name, std::string_view part = {}) {
    if (!Wait([&] { return world.Find(name); })) return false;
    (part.empty() ? world.Find(name) : world.Find(name)->Find(part))->Get<Button>()->Press();
    return true;
  }
  // The whole text has to match, in any label of the world. The limit is 3 seconds, or 180 steps.
  bool Shows(std::string_view text) {
    return Wait(
        [&] {
          return std::ranges::any_of(world.All<Label>(), [&](auto& label) { return label->text == text; });
        },
        3);
  }
  // The player closes the error window in place of trying again.
  bool DropsRequest() {
    if (!Wait([&] { return world.Find("ErrorWindow"); })) return false;
    Common::Inst()->NetManager->RecoverFromError(false);
    world.Find("ErrorWindow")->Get<AbstractWindow>()->Close();
    return Wait([&] { return !world.Find("ErrorWindow"); });
  }
  // Call it right before the action whose request is to fail, as another request in between would
  // meet the fault instead.
  void BreakNextRequest() { server->Break(Sample::Fault::garbage, 1, false); }
  bool OpenShop() {
    ShowWindow<LegionShopTradeWindow>();
    return Opens(LEGION_SHOP_TRADE_WINDOW);
  }
  // The shop has to be open, since the window is used without a check.
  static Ptr<ToggleTab> ShopTabs() {
    return Window(LEGION_SHOP_TRADE_WINDOW)->object()->GetInChildren<ToggleTab>();
  }
};

// One case: a schedule and the parts that the screen then has. The parts stand in the order of the
// full list in the test, because the lists are compared as they are.
struct Face {
  const char* schedule;
  std::vector<std::string> parts;
};
struct TourFace : TourProgress, testing::WithParamInterface<Face> {};
}  // namespace

TEST_P(TourFace, showsThePartsOfItsSchedule) {
  ASSERT_TRUE(Enter("new", GetParam().schedule));
  std::vector<std::string> parts{
      "Serious",       "_timer",         "_objHoldingEventStamp", "_objRewardPopupGrayout",
      "ButtonRanking", "_objClosedText", "_notOpenText"};
  // What is left are the names found in the world, still in their order. The comparison thus also
  // proves that the other parts of the list are absent.
  std::erase_if(parts, [&](auto& name) { return !world.Find(name); });
  EXPECT_EQ(parts, GetParam().parts);
}
// The last argument names each case after its schedule. GoogleTest wants such names to be unique
// and made of letters, digits and underscores, which binds new schedules too.
INSTANTIATE_TEST_SUITE_P(
    Tour, TourFace,
    testing::Values(Face{"none", {"_notOpenText"}}, Face{"entry", {"Serious", "_timer"}},
                    Face{"matching",
                         {"Serious", "_timer", "_objHoldingEventStamp", "_objRewardPopupGrayout"}},
                    Face{"reentry_close", {"Serious", "_objRewardPopupGrayout", "ButtonRanking"}},
                    Face{"close", {"ButtonRanking", "_objClosedText"}}),
    [](auto& info) { return info.param.schedule; });

TEST_F(TourProgress, theRankingOpensForWhoHasNoPlaceInIt) {
  ASSERT_TRUE(Enter("new", "close") && Press("ButtonRanking") && Press("Rank1", "Emblem"));
  EXPECT_TRUE(Opens(LEGION_MEMBER_WINDOW));
  EXPECT_FALSE(LegionAPI::Inst()->LegionData);  // a look at another community makes it nobody's own
}

TEST_F(TourProgress, droppedRequestsLeaveNoWindowEmptyOrOutOfDate) {
  ASSERT_TRUE(Enter());
  BreakNextRequest();
  ShowWindow<LegionShopTradeWindow>();
  ASSERT_TRUE(DropsRequest());
  // With its first request given up the shop has nothing to show, so it has to go by itself.
  EXPECT_TRUE(Goes(LEGION_SHOP_TRADE_WINDOW));

  ASSERT_TRUE(OpenShop());
  EXPECT_FALSE(LegionAPI::Inst()->IsShopTradeExchangeBadgeActive.value());
  BreakNextRequest();
  ShopTabs()->ChangeTabIndex(1);
  ASSERT_TRUE(DropsRequest());
  // The request for tab 1 was given up, so the selection has to return to tab 0, whose content is
  // still there.
  EXPECT_EQ(ShopTabs()->CurrentTabIndex(), 0);
  ASSERT_TRUE(Close(LEGION_SHOP_TRADE_WINDOW));

  ShowWindow<LegionClassWindow>();
  ASSERT_TRUE(Opens(LEGION_CLASS));
  BreakNextRequest();
  ASSERT_TRUE(Press("ButtonAllComplete"));
  ASSERT_TRUE(Wait([&] { return world.Find("ErrorWindow"); }));
  EXPECT_FALSE(Window(LEGION_CLASS)->IsCloseCalled());  // the player may still try again
  ASSERT_TRUE(DropsRequest());
  // Giving up the request closes the window, whereas the error alone left it open.
  EXPECT_TRUE(Goes(LEGION_CLASS));
}

TEST_F(TourProgress, ownNumbersAndGaugesStandAsTheServerHoldsThem) {
  const auto canvas = Common::Inst()->GlobalCanvasRoot;
  // The gauge and the icons are created directly on the global canvas, so this test never enters
  // the tour.
  Templates::Create<LegionBossGauge>("LegionBossGauge", canvas)
      ->Set({.full_score = 3'600'000, .damage = 1'234'567});
  // The damage comes before the full score, and both are written without separators.
  EXPECT_TRUE(Shows("1234567/3600000"));

  // Whoever has no part in a lot has the number 0 once it is over.
  for (auto [canBid, number] : {std::pair{true, "未参加"}, {false, "0"}}) {
    // The leader is user 1008 in both cases; only CanBid changes, and with it the text for the own
    // number.
    auto icon = Templates::Create<LegionShopTradeGoodsIcon>("LegionShopTradeGoodsIcon", canvas);
    icon->Init(ShopTradeLegionTrade(Value::Map{{"CanBid", canBid},
                                               {"limit_time", "2099-01-01 00:00:00"},
                                               {"top_score", 5},
                                               {"top_user_status", Value::Map{{"user_id", 1008}}}}),
               {});
    EXPECT_TRUE(Shows(number)) << number;
    // Shows searches the whole world, so an icon left behind could answer for a later case.
    icon->object()->Destroy();
  }
}

TEST_F(TourProgress, anEntryGoesOnWhenItsSlotIsLeftEarly) {
  ASSERT_TRUE(Enter() && OpenShop());
  ShopTabs()->ChangeTabIndex(1);
  // The second tab first brings up the windows of earlier lots: two receive windows, then two
  // lottery results, of which the second says LOSE. Each has to be closed before a new lot can be
  // entered.
  ASSERT_TRUE(Shows("報酬受取") && Close(RECEIVE_WINDOW_S) && Shows("返却確認") && Close(RECEIVE_WINDOW_S));
  ASSERT_TRUE(Close(LEGION_SHOP_TRADE_LOTTERY_RESULT_WINDOW) && Shows("LOSE") &&
              Close(LEGION_SHOP_TRADE_LOTTERY_RESULT_WINDOW));

  ASSERT_TRUE(Press("Lot4", "Pay") && Press("ButtonLottery") && Press("ButtonStart"));
  // Half a second of game time, after which the slot is closed early. The result window still has
  // to follow, and lot 4 has to show its result.
  Steps(30);
  ASSERT_TRUE(Close(LEGION_SHOP_TRADE_SLOT_WINDOW) && Close(LEGION_SHOP_TRADE_LOTTERY_RESULT_WINDOW));
  EXPECT_TRUE(Wait([&] { return world.Find("Lot4")->Find("Result")->active(); }));
}

TEST_F(TourProgress, aLevelUpIsAskedOnceAndItsSparksGoWithTheWindow) {
  ASSERT_TRUE(Enter());
  auto countFlying = [] {
    return Common::Inst()->GlobalReceiveAnimationCanvas->object()->GetAll<Canvas>().size();
  };
  // The count at rest need not be 0, so later counts are compared with this one.
  const size_t idle = countFlying();
  ShowWindow<LegionWeaponWindow>(Job::TANK);
  // The second press comes at once if the button is still found, with no step in between. It must
  // not ask for another level: the level at the end is 2 and no error has appeared.
  ASSERT_TRUE(Opens(LEGION_WEAPON_WINDOW) && Press("ButtonLevelUp") && Press("ButtonLevelUp"));
  ASSERT_TRUE(Wait([&] { return countFlying() > idle; }));
  ASSERT_TRUE(Close(LEGION_WEAPON_WINDOW) && Goes(LEGION_WEAPON_WINDOW));
  // The sparks are not given time to finish their flight; they have to be gone two steps after the
  // window.
  Steps(2);
  EXPECT_EQ(countFlying(), idle);
  EXPECT_EQ(LegionAPI::Inst()->UserLegionWeaponCoreDict.At(Job::TANK).level, 2);
  EXPECT_FALSE(world.Find("ErrorWindow"));
}

TEST_F(TourProgress, aNameIsMeasuredWithoutWhatThePlatformDrops) {
  ASSERT_TRUE(Enter());
  auto store = LegionAPI::Inst();
  ShowWindow<LegionMemberWindow>(store->LegionData->legion_id, true);
  ASSERT_TRUE(Opens(LEGION_MEMBER_WINDOW) && Press("ButtonName") && Opens(LEGION_NAME_WINDOW));
  auto submit = [&](const char* name) {
    world.Find("InputName")->Get<InputField>()->Set(name);
    return Press("ButtonYes");
  };
  // Without the two emoji only one character of the first name is left, which is too short. The
  // second has 11 digits, one too many. Goes(MESSAGE) keeps the old refusal from being mistaken
  // for the next.
  for (auto [name, refusal] : {std::pair{"😀😀星", "名前は2文字以上にしてください"},
                               {"12345678901", "名前は10文字以内にしてください"}})
    ASSERT_TRUE(submit(name) && Shows(refusal) && Close(MESSAGE) && Goes(MESSAGE)) << name;
  // Eleven characters are typed, but ten remain without the emoji, so the name is accepted and
  // stored as those ten digits.
  ASSERT_TRUE(submit("1234567890😀") && Goes(LEGION_NAME_WINDOW));
  EXPECT_EQ(store->LegionData->name, "1234567890");
}

TEST_F(TourProgress, whoEntersARunningSeasonGoesOnToChooseAStartArea) {
  // The tutorial images open first for a new player and have to be gone before a button of the
  // screen is pressed.
  ASSERT_TRUE(Enter("new") && Close(IMAGE_TUTORIAL) && Goes(IMAGE_TUTORIAL));
  UserData::Inst().USER_STATUS->guild_id = 1;
  // Closing the window without registering must leave the player without a status, and the same
  // button has to open it again.
  ASSERT_TRUE(Press("Casual", "Register") && Close(LEGION_REGISTER_WINDOW) && Goes(LEGION_REGISTER_WINDOW));
  EXPECT_FALSE(LegionAPI::Inst()->UserLegionStatus);

  // The agreement is pressed before the register button. Once the short message is closed, the
  // choice of the start area has to open without a further press.
  ASSERT_TRUE(Press("Casual", "Register") && Opens(LEGION_REGISTER_WINDOW) && Press("Agreement") &&
              Press("ButtonRegister") && Close(MINI_MESSAGE));
  EXPECT_TRUE(Opens(LEGION_SELECT_START_AREA_WINDOW));
}
