// Every standard dialog opens over the real hub and the sample server, and closes at each moment of its life.
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Sample/Page.h"
#include "Sample/TestWorld.h"
#include "Screens/Achievement/AchievementWindow.h"
#include "Screens/Gacha/GachaCamp.h"
#include "Screens/Gacha/Window/GachaCampChangeWindow.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Home/PlayerInfo/FavoriteSettingWindow.h"
#include "Screens/Home/PlayerInfo/MainUnitListWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/AskWindow.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

namespace {
struct Dialogs : TestWorld {
  Dialogs() { Page::All().at("dialogs")(); }
  static Ptr<WindowManager> Windows() { return Common::Inst()->WindowManager; }
  bool Closed() {
    return Wait([&] { return !Windows()->IsWindowControl(); }, 10);
  }
  static bool IsOpen() {  // at rest and to be touched
    auto all = Windows()->OpenWindows();
    return !all.empty() && all.back()->IsOpened() && !Windows()->IsWindowGuardEnabled();
  }
  bool Open() { return Wait(IsOpen, 10); }
};
}  // namespace

TEST_F(Dialogs, closeAtEachMoment) {
  ASSERT_TRUE(Wait([&] { return world.Find("Dialogs"); }));
  Steps(2);
  struct Row {
    const char* name;
    std::function<void()> close;
  };
  auto top = [] {
    auto all = Windows()->OpenWindows();
    return all.empty() ? nullptr : all.back();
  };
  std::vector<Row> moments;
  for (int frames : {0, 1, 3, 6, 12})
    moments.push_back({"while it opens", [=, this] {
                         Steps(frames);
                         if (auto window = top()) window->Close();
                       }});
  moments.push_back({"open", [=, this] {
                       EXPECT_TRUE(Open());
                       if (auto window = top()) window->Close();
                     }});
  moments.push_back({"twice", [=, this] {
                       EXPECT_TRUE(Open());
                       auto window = top();
                       for (int i = 0; i < 2; ++i)
                         if (window) window->Close();
                       Steps(1);
                       if (window) window->Close();
                     }});
  moments.push_back({"all together", [=, this] {
                       EXPECT_TRUE(Open());
                       Windows()->CloseAllWindow().Forget();
                     }});
  moments.push_back({"destroyed", [=, this] {
                       EXPECT_TRUE(Open());
                       if (auto window = top()) window->object()->Destroy();
                     }});

  for (auto& button : world.Find("Dialogs")->GetAll<Button>())
    for (auto& moment : moments) {
      SCOPED_TRACE(button->object()->name + ", " + moment.name);
      button->Press();
      moment.close();
      // What was still on its way opens after all, and closes as well.
      for (int i = 0; i < 8 && (Steps(2), !Wait([&] { return !Windows()->IsWindowControl(); }, 1)); ++i)
        if (auto window = top()) window->Close();
      ASSERT_TRUE(Closed());
      EXPECT_EQ(Errors::Take(), std::vector<std::string>{});
    }
}

// However a window ends, the flow that waits for it goes on.
TEST_F(Dialogs, whoWaitsGoesOn) {
  ASSERT_TRUE(Wait([&] { return world.Find("Dialogs"); }));
  Steps(2);
  struct {
    const char* name;
    std::function<Task<>(std::string)> show;
    bool isMessage = true;  // a second one waits for its turn; any other window is refused
  } windows[] = {
      {"notice", [](std::string text) { return Tell(text); }},
      {"message", [](std::string text) { return Tell("title", text); }},
      {"question", [](std::string text) { return AskYesNo({.Message = text}); }},
      {"rewards",
       [](std::string) { return ShowRewards({.added = {{GiftData::GiftType::ITEM, 1010001, 1}}}); }},
      {"mailed", [](std::string) { return ShowRewards({.sent = {{GiftData::GiftType::ITEM, 1010001, 1}}}); }},
      {"window", [](std::string) { return ShowWindow<AskWindow>("", "", {}, true, true, true); }, false},
  };
  struct {
    const char* name;
    std::function<void(Ptr<AbstractWindow>)> end;
  } ends[] = {
      {"closed", [](auto window) { window->Close(); }},
      {"back key", [](auto window) { window->object()->child(0)->template Get<Button>()->Press(); }},
      {"destroyed", [](auto window) { window->object()->Destroy(); }},
      {"all together", [](auto) { Windows()->CloseAllWindow().Forget(); }},
  };
  for (auto& window : windows)
    for (auto& end : ends) {
      SCOPED_TRACE(std::string(window.name) + ", " + end.name);
      auto first = window.show("first"), second = window.show("second");
      ASSERT_TRUE(Open());
      EXPECT_FALSE(first.done());
      EXPECT_NE(second.done(), window.isMessage);
      end.end(Windows()->OpenWindows().back());
      Steps(10);
      EXPECT_TRUE(first.done());
      if (!second.done()) {
        ASSERT_TRUE(Open()) << "the second message was lost";
        Windows()->OpenWindows().back()->Close();
      }
      ASSERT_TRUE(Closed());
      EXPECT_TRUE(second.done());
    }
}

// The home screen waits for a page's end before it tells of the next released content.
TEST_F(Dialogs, aHelpPageThatNeverArrivesEndsToo) {
  ASSERT_TRUE(Wait([&] { return world.Find("Dialogs"); }));
  Steps(2);
  server->Break(Sample::Fault::refuse, 1, false);
  bool hasEnded = false;
  ShowWindow<InfoWindow>("GachaTop", [&] { hasEnded = true; });
  ASSERT_TRUE(Wait([] { return Windows()->GetOpenWindowCount(LayerName::OVERLAY) > 0; }));
  Windows()->CloseAllWindow(LayerName::OVERLAY).Forget();
  Common::Inst()->NetManager->RecoverFromError(false);
  EXPECT_TRUE(Closed());
  EXPECT_TRUE(hasEnded);
}

// It tells of a new content, above whatever else opens at home.
TEST_F(Dialogs, aHelpPageOnTopDoesNotHideWhatItOpens) {
  ASSERT_TRUE(Wait([&] { return world.Find("Dialogs"); }));
  Steps(2);
  for (auto& [infoName, button] :
       std::map<std::string, std::string>{{"Field", "_buttonTutorial"}, {"Legion", "_buttonImageTutorial"}}) {
    SCOPED_TRACE(infoName);
    ShowWindow<InfoWindow>(infoName, {}, {}, true, false);
    ASSERT_TRUE(Open());
    world.Find(button)->Get<Button>()->Press();
    ASSERT_TRUE(Wait([] { return Windows()->GetOpenWindowCount() == 2; }));
    ASSERT_TRUE(Open());
    Steps(2);
    EXPECT_FALSE(Windows()->OpenWindows().back().As<InfoWindow>());
    Windows()->CloseAllWindow().Forget();
    ASSERT_TRUE(Closed());
  }
}

OPERATION(Info, pageWithAFault) {
  call.reply["tutorial"] = Value::Map{{"content_id", "no number"}, {"title", "ガチャ"}};
}
TEST_F(Dialogs, aHelpPageOpensWhateverItsTutorialLacks) {
  ASSERT_TRUE(Wait([&] { return world.Find("Dialogs"); }));
  Steps(2);
  Windows()->Open<InfoWindow>(LayerName::MAIN, "InfoWindow", [](Ptr<InfoWindow> page) {
    page->Init("", {}, {}, false, false);
    page->SetPostInfo("Info", "pageWithAFault", {});
  });
  EXPECT_TRUE(Open());
  EXPECT_TRUE(world.Find("_buttonImageTutorial"));
  EXPECT_EQ(Errors::Take().size(), 1u);
}

// Opened bare, without their Init; the others are walked through by the tests and scripts of their features.
// What asks the server goes when the player gives up its request, and opens at the second try.
TEST_F(Dialogs, everyNameOpens) {
  using enum WindowName;
  const std::set<WindowName> notBare = {
      // They cannot be closed from outside.
      MAINTENANCE, SUGOROKU_CAPTURED_WINDOW,
      // Nobody opens them.
      LEGION_WEAPON_LINK_WINDOW, DUNGEON_OPENING_WINDOW,
      // One needs the menu, the other opens its tutorial above itself.
      VIP, BAG,
      // They read the store of the tour.
      LEGION_OCCUPANCY_CELL_WINDOW, LEGION_UNIT_SLOT, LEGION_WEAPON_MATERIAL_LIST_WINDOW,
      LEGION_SELECT_START_AREA_WINDOW, LEGION_CLASS, LEGION_MEMBER_WINDOW, LEGION_MISSION,
      LEGION_RANKING_WINDOW, LEGION_REGISTER_WINDOW, LEGION_REGSITER_CONDITION,
      // They need what their callers name.
      INFO_WINDOW, GUILD_DETAIL, UNIT_RESET, JOB_BUFF_LEVEL_RESET_WINDOW, EVENT_CHEERING_MISSION,
      EVENT_CHEERING_RANKING, RESET_RANK_UP_ITEM, GALGE_ENEMY_INFO,
      // They belong to an open dorm.
      HOTEL_FRIEND, HOTEL_LIKE_HISTORY, INTERIOR_STORAGE, HOTEL_BONUS_WINDOW, INTERIOR_GACHA};
  const std::set<WindowName> usableWithoutReply = {GUILD_SEARCH, PREREGISTER_RECEIVE_REWARD_WINDOW};
  ASSERT_TRUE(Wait([&] { return world.Find("Dialogs"); }));
  for (auto& [name, value] : NamesOf(WindowName{}).items) {
    if (notBare.contains(WindowName(value))) continue;
    SCOPED_TRACE(name);
    const auto net = Common::Inst()->NetManager;
    server->Break(Sample::Fault::busy, 1, false);
    Windows()->Open<VantorWindow>(LayerName::MAIN, WindowName(value));
    ASSERT_TRUE(Wait([&] { return net->IsBarring() || IsOpen(); }));
    if (net->IsBarring()) {
      ASSERT_TRUE(Wait([] { return Windows()->GetOpenWindowCount(LayerName::OVERLAY) > 0; }));
      Windows()->CloseAllWindow(LayerName::OVERLAY).Forget();
      if (!usableWithoutReply.contains(WindowName(value)))
        EXPECT_TRUE(Closed()) << "it stays, with nothing in it";
      Windows()->Open<VantorWindow>(LayerName::MAIN, WindowName(value));
    }
    server->Break(Sample::Fault::none);
    EXPECT_TRUE(Open());
    Windows()->CloseAllWindow().Forget();
    ASSERT_TRUE(Closed());
    EXPECT_EQ(Errors::Take(), std::vector<std::string>{});
    if (Wait([&] { return !net->IsLoading(); }, 10)) continue;
    ADD_FAILURE() << "its request was refused";
    net->RecoverFromError(false);
  }
}

// The server takes its time, and the player presses the back key at once: what was done counts all the same.
TEST_F(TestWorld, theBackKeyDuringARequestLosesNothing) {
  Settings::Set("SAMPLE_SEASONED", "yes");
  world.scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
  world.scenes.Load("AppLaunch").Forget();
  ASSERT_TRUE(TitleReady());
  Start();
  auto windows = [] { return Common::Inst()->WindowManager; };
  auto settled = [&] {
    return Wait([&] {
      auto changer = ScreenChanger::Current();
      return changer && changer->CurrentTopScene() && !changer->IsChangingScene() &&
             !Common::Inst()->Fade->IsTouchGuard() && !Common::Inst()->NetManager->IsLoading();
    });
  };
  ASSERT_TRUE(settled());
  Steps(60);
  auto chooseIdol = [&] {
    auto icons = windows()->GetTopWindow(LayerName::MAIN)->object()->GetAll<UnitListIcon>();
    icons.back()->object()->GetInChildren<Button>()->Press();
  };
  struct Row {
    const char* name;
    std::function<void()> open, choose;
    const char* confirm;
    std::function<int64_t()> outcome;
  };
  for (auto& row :
       std::vector<Row>{{"the profile's icon", [] { ShowWindow<FavoriteSettingWindow>({}); }, chooseIdol,
                         "_btnOK", [] { return int64_t(UserData::Inst().USER_STATUS->favorite_unit_id); }},
                        {"the main idols", [] { ShowWindow<MainUnitListWindow>({}, {}); }, chooseIdol,
                         "_buttonConfirm", [] { return UserData::Inst().USER_PROFILE->user_unit_id_1; }},
                        {"an achievement", [] { ShowWindow<AchievementWindow>({}); }, [] {}, "_buttonReceive",
                         [] { return UserItemManager::GetTotalGemAmount(); }}}) {
    SCOPED_TRACE(row.name);
    windows()->CloseAllWindow().Forget();
    ASSERT_TRUE(Wait([&] { return !windows()->IsWindowControl(); }));
    slowness = 0;
    row.open();
    ASSERT_TRUE(
        Wait([&] { return windows()->GetOpenWindowCount() == 1 && !windows()->IsWindowGuardEnabled(); }));
    Steps(60);
    row.choose();
    const auto before = row.outcome();
    slowness = 1.5;
    Ptr<Button> confirm;
    for (auto& button : windows()->GetTopWindow(LayerName::MAIN)->object()->GetAll<Button>())
      if (button->object()->name == row.confirm && button->object()->activeInTree()) confirm = button;
    ASSERT_TRUE(confirm);
    confirm->Press();
    Steps(20);
    Common::Inst()->Get<BackKeyAcceptor>()->InputAccept();
    Steps(20);
    EXPECT_EQ(windows()->GetOpenWindowCount(), 1) << "the key waits for the reply, as touches do";
    ASSERT_TRUE(Wait([] { return !Common::Inst()->NetManager->IsLoading(); }));
    EXPECT_NE(row.outcome(), before);
  }
}

TEST_F(Dialogs, theLabelOnShowIsCountedDown) {
  ASSERT_TRUE(Wait([&] { return world.Find("Dialogs"); }));
  const DateTime now = ServerTimeKeeper::Inst().Now();
  auto open = [now](int campIndex, int hours) {
    return Value::Map{{"page_id", GachaCamp::PageID(campIndex)},
                      {"open", Value(now.AddHours(-1)).ToText()},
                      {"close", Value(now.AddHours(hours)).ToText()}};
  };
  UserData::Inst().UpdateData(
      Value::Map{{"UserData", Value::Map{{"UserGachaCamp", Value::List{open(0, 2), open(1, 27)}}}}});
  ShowWindow<GachaCampChangeWindow>(1, {}, {});
  ASSERT_TRUE(Open());
  auto shows = [&](const char* hours) {
    return world.Find("Limit")->GetInChildren<Label>()->text.find(hours) != std::string::npos;
  };
  EXPECT_TRUE(shows(">01:59:"));
  world.Find("Camp2")->GetInChildren<Button>()->Press();
  EXPECT_TRUE(shows(">26:59:"));
}
