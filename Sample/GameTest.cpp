// Plays the whole game without a net: launch, title, main scene and back, also when the server fails on the
// way.
#include "Engine/Data/Json.h"
#include "Engine/Device/Device.h"
#include "Engine/Sound/Mixer.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/ContentCatalog.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Sample/Server/WorldClock.h"
#include "Sample/TestWorld.h"
#include "Screens/Download/BulkDownloadController.h"
#include "Screens/Hotel/Rooms/HotelRoomObject.h"
#include "Screens/TheaterRoom/Request/RequestFromTheaterRoomViaServer.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/SocialConnectUtil.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;
using Sample::Fault;

namespace {
// The frames form a ring whose head belongs to the object. The head is no Frame, so the walk must
// stop there before the cast.
int Frames(const Object& o) {  // that still run; ended ones are kept until the next one begins
  int count = 0;
  for (auto* f = o.frames().next; f != &o.frames(); f = f->next) count += !static_cast<Frame*>(f)->done;
  return count;
}
// Adds up the running frames of the object, of its components and, by recursion, of everything
// below it.
int Tasks(const SceneObject& o) {
  int count = Frames(o);
  o.EachComponent([&](Component& c) { count += Frames(c); });
  for (int i = 0; i < o.childCount(); ++i) count += Tasks(*o.child(i));
  return count;
}

// A screen that begins as the test wants.
struct TestScreen : BaseLoadWaitScreen {
  // Static because the template creates the screen and a test never holds the instance. Set it
  // before the screen is opened; it keeps its value until the next test sets it.
  static inline std::function<Task<>()> init;
  void Construct(Ptr<ScreenInstance> host, SceneParametersPtr parameters) override {
    // An empty init stands for a screen that fails while it is being built, before the base has
    // done anything.
    if (!init) throw std::runtime_error("broken");
    BaseLoadWaitScreen::Construct(host, parameters);
  }
  Task<> Init(SceneParametersPtr) override {
    // The title is set before init is awaited, so a slow init leaves a screen that has a title but
    // is still loading.
    SetPanelTitleView("TestScreen", {});
    return init();
  }
};
// Takes the place of Dummy_Battle, so that tests open TestScreen through ScreenChanger like an
// ordinary screen.
REGISTER ScreenTemplate<TestScreen>(ScreenName::Dummy_Battle);

struct Game : TestWorld {
  // Only begins the launch. The hub is made once the first scene has loaded, so a test has to
  // wait, as with TitleReady, before it uses Common::Inst().
  Game() {
    world.scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
    world.scenes.Load("AppLaunch").Forget();
  }

  // The name may be that of a parent, since the button is looked for in the object and below it.
  // Null when there is no such object.
  static Ptr<Button> ButtonNamed(std::string_view name) {
    auto object = World::current->Find(name);
    return object ? object->GetInChildren<Button>() : nullptr;
  }
  bool Shows(ScreenName screen) {
    // The changer is fetched anew at each poll, as there is none before the main scene. The hub is
    // asked last, when a top screen is known to exist.
    return Wait([&] {
      auto changer = ScreenChanger::Current();
      auto* top = changer ? changer->CurrentTopScene() : nullptr;
      return top && top->SceneID == int(screen) && !changer->IsChangingScene() &&
             !Common::Inst()->Fade->IsTouchGuard();
    });
  }
  std::string Left() {  // what exists while the title waits
    // Half a second of frames lets things that are about to end do so, otherwise they would be
    // counted as left behind. The result is text so that a mismatch shows which figure differs.
    for (int i = 0; i < 30; ++i) world.Step(1 / 60.f);
    int tasks = 0;
    for (auto& root : world.roots) tasks += Tasks(*root);
    for (auto* f = Frame::unowned.next; f != &Frame::unowned; f = f->next) ++tasks;
    auto sounds = Mixer::Main().Count();
    return Format("{0} objects, {1} tasks, {2} buried, {3} sources of sound, {4} playing", Object::bodies,
                  tasks, world.buried.size(), sounds.sources, sounds.playing);
  }
  // The server fails once, at that request of the way from the title to home.
  void BreakAt(int step, Fault fault) {
    // The count is shared because the function may be copied, and copies must count down together.
    WebCall::scripted = [this, fault, left = std::make_shared<int>(step),
                         answer = WebCall::scripted](const WebRequest& request) {
      // Only requests to i.php count. With step 2 the counter goes 2, 1, 0: the third request
      // finds 0 and breaks, and the counter then stays below zero. The fault is set before the
      // request is passed on, so it hits this very request.
      if (request.url.ends_with("i.php") && (*left)-- == 0) server->Break(fault, 1);
      return answer(request);
    };
  }
  bool StartsUntil(const char* button) {
    // A fault on an early request shows its window before the title is ready, one on a later
    // request only after the start. So this waits for whichever comes first and starts the game
    // only if the button is not there yet.
    Wait([&] {
      return ButtonNamed(button) || (world.scenes.active() == "Title" && world.Find("TapToStart"));
    });
    if (!ButtonNamed(button)) Start();
    return Wait([&] { return bool(ButtonNamed(button)); });
  }
  // It is missing on the server until the catalogue's last part is taken away again.
  static void LoseFile(const std::string& address) {
    // The added part assigns the address to its only bundle, whose file does not exist. The test
    // has to take the part away itself with pop_back.
    ContentCatalog::Locators().push_back(ContentCatalog::Read(
        R"({"hash": "1", "bundles": [{"name": "Android/gone_1.bundle", "hash": "1", "size": 9, "checksum": 1}],
            "assets": {")" +
            address + R"(": 0}})",
        Settings::Folder("CONTENT_ROOT") + "gone.json"));
  }
  bool ReachesHome() {
    if (!TitleReady()) return false;
    Start();
    return Shows(ScreenName::Home);
  }
  std::string ErrorText() { return WindowText(LayerName::OVERLAY); }
  // Empty both when there is no hub yet and when the layer has no window. The bar after each label
  // keeps a search from matching across two labels.
  std::string WindowText(LayerName layer) {
    if (!Common::HasInstance()) return "";
    auto window = Common::Inst()->WindowManager->GetTopWindow(layer);
    if (!window) return "";
    std::string text;
    for (auto& label : window->object()->GetAll<Label>()) text += label->text + "|";
    return text;
  }
};
// Lets a plain TEST create a game as a local object, more than once if needed. TestBody is there
// only because the base demands one.
struct Session : Game {  // one run of the program; files stay for the next
  void TestBody() override {}
  // Runs before the destructors of the bases, while the world still exists, and clears static
  // state so that the next session starts like a new process.
  ~Session() override { OnReset::Run(); }
};
// The tests break requests 0 to 5. If the way to home gains a request, this must grow, or the last
// one goes untested.
constexpr int STEPS_TO_HOME = 6;  // login, account, icons, master, player, home
}  // namespace

TEST_F(Game, theTheaterRoomOpensAnEventOnceAndOutlivesADroppedRequest) {
  struct Requests : RequestFromTheaterRoomViaServer {
    bool drops = false;
    int lists = 0;
    // Counts each call, dropped or not, so that the test can tell how often the list was asked
    // for.
    List<EpisodeInGeneric> GetEpisodesInCategory(int categoryId, Token token) override {
      ++lists;
      // The lambda is a coroutine that outlives its closure, which is fine only because it
      // captures nothing.
      if (drops)
        return []() -> List<EpisodeInGeneric> {
          // Without this wait the request would be cancelled within the call itself, not while the
          // screen is waiting.
          co_await NextFrame();
          throw Cancelled{};
        }();
      return RequestFromTheaterRoomViaServer::GetEpisodesInCategory(categoryId, token);
    }
  };
  // The test keeps its own share, so that it can switch the drops while the screen uses the same
  // object.
  auto requests = std::make_shared<Requests>();
  auto pressShows = [&](const char* button, const char* shown) {
    ButtonNamed(button)->Press();
    // The awaited button may already be showing, as when "Category" is pressed and expected again.
    // The steps let the press take effect before the look.
    Steps(5);
    return Wait([&] { return bool(ButtonNamed(shown)); });
  };
  ASSERT_TRUE(ReachesHome());
  SceneParameters parameters{{"Page", 2}, {"EventID", 1}};
  // The type is spelled out so that the value is stored as a pointer to the interface and not to
  // the local struct.
  parameters.SetValue<std::shared_ptr<IRequestsFromTheaterRoom>>("RequestCaller", requests);
  ScreenChanger::Current()->Execute(ScreenName::TheaterRoom, parameters);
  ASSERT_TRUE(Wait([&] { return ButtonNamed("Episode") && !Common::Inst()->Fade->IsTouchGuardArea(~0u); }));
  ASSERT_TRUE(pressShows("Back", "Category"));

  requests->drops = true;
  // The dropped request must leave the categories in place and usable.
  ASSERT_TRUE(pressShows("Category", "Category"));
  Steps(30);
  requests->drops = false;
  ASSERT_TRUE(pressShows("Category", "Episode"));
  ASSERT_TRUE(pressShows("Back", "Category"));
  // One for the event at the opening, one dropped, one that succeeded. A fourth would mean that
  // going back had opened the event again.
  EXPECT_EQ(requests->lists, 3);

  ButtonNamed("TabMemory")->Press();
  ASSERT_TRUE(pressShows("TabStory", "ToStoryDetail"));
  Steps(30);
  EXPECT_EQ(ScreenChanger::Current()->AliveSceneInstances().size(), 2u);
  ButtonNamed("Back")->Press();
  EXPECT_TRUE(Shows(ScreenName::Home));
}

TEST_F(Game, returnsToTheTitleFromAnywhereAndLeavesNothing) {
  ASSERT_TRUE(TitleReady());
  Start();
  ASSERT_TRUE(Shows(ScreenName::Home));
  Common::Inst()->ReturnTitle();
  ASSERT_TRUE(TitleReady());
  // Measured after one full round trip and not at the first title, so that what is loaded once and
  // then kept is not taken for a leftover.
  auto first = Left();

  struct Row {
    const char* name;
    std::function<void()> go;
  };
  auto open = [&](ScreenName name) { ScreenChanger::Current()->Execute(name); };
  // Each row starts at the title and runs up to the moment at which the return is to strike. A
  // wait for something that is always false merely lets time pass.
  for (auto& row : std::vector<Row>{
           {"while the title loads", [&] { Wait([] { return false; }, 0.1f); }},
           {"while the main scene loads", [&] { Wait([&] { return world.scenes.active() == "Main"; }); }},
           {"from home", [&] { Shows(ScreenName::Home); }},
           {"from a stacked screen",
            [&] {
              Shows(ScreenName::Home);
              open(ScreenName::Unit);
              Shows(ScreenName::Unit);
            }},
           {"in the middle of a change",
            [&] {
              Shows(ScreenName::Home);
              // Nothing waits for the new screen, so the return falls into the change.
              open(ScreenName::Unit);
            }},
           {"on the way back",
            [&] {
              Shows(ScreenName::Home);
              open(ScreenName::Unit);
              Shows(ScreenName::Unit);
              ScreenChanger::Current()->BackToStackedScene(ScreenName::Home);
              world.Step(1 / 60.f);
            }},
           {"twice at once",
            [&] {
              Shows(ScreenName::Home);
              // The loop calls ReturnTitle again one frame later, while this return is still going
              // on.
              Common::Inst()->ReturnTitle();
              world.Step(1 / 60.f);
            }},
       }) {
    Start();
    row.go();
    Common::Inst()->ReturnTitle();
    ASSERT_TRUE(TitleReady()) << row.name;
    EXPECT_EQ(Left(), first) << row.name;
  }
}

TEST_F(Game, survivesAServerThatFailsAtAnyStep) {
  ASSERT_TRUE(TitleReady());
  // Four faults at six requests make 24 rounds in the same running game, so each round also shows
  // that the one before did no lasting harm.
  for (auto fault : {Fault::refuse, Fault::time_out, Fault::cut, Fault::garbage})
    for (int step = 0; step < STEPS_TO_HOME; ++step) {
      auto where = *NamesOf(fault).Find(int64_t(fault)) + " at request " + std::to_string(step);
      // BreakAt wraps the current function. Without putting this one back, the wrappers would pile
      // up from round to round.
      auto answer = WebCall::scripted;
      BreakAt(step, fault);
      Common::Inst()->ReturnTitle();  // logs in again
      // The old title has to go first, or StartsUntil would take it for the new one.
      ASSERT_TRUE(Wait([&] { return !world.Find("TapToStart"); }));
      ASSERT_TRUE(StartsUntil("_buttonTitle")) << where;
      EXPECT_NE(ErrorText().find("タイトルに戻ります"), std::string::npos) << where << ErrorText();
      WebCall::scripted = answer;
      ButtonNamed("_buttonTitle")->Press();
      ASSERT_TRUE(Wait([&] { return !world.Find("TapToStart"); })) << where;
      ASSERT_TRUE(TitleReady()) << where;
    }
  Start();
  EXPECT_TRUE(Shows(ScreenName::Home));
}

TEST(Sessions, stayAtTheMaintenanceNoticeAtAnyStep) {
  for (int step = 0; step < STEPS_TO_HOME; ++step) {
    SCOPED_TRACE(step);
    // A new session for each step, because the notice cannot be left and the game could not go on
    // to the next step.
    Session game;
    game.BreakAt(step, Fault::maintenance);
    ASSERT_TRUE(game.StartsUntil("_buttonOfficialSite"));
    auto windows = Common::Inst()->WindowManager;
    EXPECT_EQ(windows->GetTopWindow(LayerName::OVERLAY)->Name(), WindowName::MAINTENANCE);
    windows->CloseAllWindow().Forget();
    // The test passes when this wait runs out: although the windows were told to close, the notice
    // is still there or has come back.
    EXPECT_FALSE(game.Wait([&] { return game.ErrorText().empty(); }, 1));
  }
}

TEST(Sessions, aPurchaseAndPreferencesOutlastARestart) {
  // Reads the server's saved file and not the client's data, so the two can be compared. No row
  // for the item counts as 0.
  auto gemsOnTheServer = [] {
    const Value state = Json::Read(ReadFile(DataFolder() + "server.json"));
    for (auto& item : state["players"]["1"]["UserItem"].AsList())
      if (item["item_id"].Or(0) == AppConstData::Item::ItemId::FREE_GEM) return item["amount"].To<int64_t>();
    return int64_t(0);
  };
  constexpr int MINUTE = 60;  // the game's seconds are not those of a busy machine
  auto clockError = [] {
    return std::abs((ServerTimeKeeper::Inst().Now() - Sample::WorldClock::Now()).TotalSeconds());
  };
  // True means that the request has ended, not that the purchase went through; the balances
  // checked afterwards show that. The callback puts the reply into UserData, from which the
  // client's balance is read.
  auto buy = [](Session& game, int count) {
    auto request = Common::Inst()->NetManager->Load(
        "Home", "getRewardQuickBattle", {{"receive_quick_reward_count", count}},
        {nullptr, [](const APIResult& reply) { UserData::Inst().UpdateData(reply.Map()); }});
    return game.Wait([&] { return !request.keepWaiting(); });
  };
  {
    Session game;
    ASSERT_TRUE(game.ReachesHome());
    ASSERT_TRUE(buy(game, 0));  // the day's first quick live is free
    // Taken after the free one, so that a difference can only come from the paid one.
    const int64_t before = UserItemManager::GetTotalGemAmount();
    Common::Inst()->SharedPrefs->Set("favourite", 7);
    Prefs::Save("of this device", 8);
    // A wrong clock, which the reply to the next request has to put right.
    ServerTimeKeeper::Inst().Set(DateTime(2001, 1, 1));
    ASSERT_TRUE(buy(game, 1));
    EXPECT_EQ(UserItemManager::GetTotalGemAmount(), gemsOnTheServer());
    EXPECT_NE(gemsOnTheServer(), before);
    EXPECT_LT(clockError(), MINUTE);
    // Wrong once more before the session ends, so that the check in the second session shows that
    // launching sets the clock too.
    ServerTimeKeeper::Inst().Set(DateTime(2001, 1, 1));
  }
  // The first session is gone and its data with it, so the balance below must have come from the
  // server again.
  EXPECT_EQ(UserItemManager::GetTotalGemAmount(), 0);
  Session game;
  ASSERT_TRUE(game.ReachesHome());
  EXPECT_EQ(UserItemManager::GetTotalGemAmount(), gemsOnTheServer());
  EXPECT_EQ(Common::Inst()->SharedPrefs->Get("favourite", 0), 7);
  EXPECT_EQ(Prefs::Load<int>("of this device"), 8);
  EXPECT_LT(clockError(), MINUTE);
}

TEST_F(Game, asksBeforeItLeavesForTheWeb) {
  ASSERT_TRUE(ReachesHome());
  auto windows = Common::Inst()->WindowManager;
  auto says = [&](LayerName layer, const char* text) {
    return Wait([&] { return WindowText(layer).find(text) != std::string::npos; });
  };
  // The list is static and is compared as a whole below, so pages from earlier tests must go.
  Device::openedPages.clear();
  SocialConnectUtil::OpenDiscord();
  ASSERT_TRUE(says(LayerName::MAIN, "外部ブラウザへ移動します"));
  // Ticks the box in the window before it is confirmed; this is what keeps the second link from
  // asking.
  windows->GetTopWindow(LayerName::MAIN)
      ->object()
      ->GetInChildren<CheckBoxButton>()
      ->object()
      ->GetInChildren<Button>()
      ->Press();
  // No frame passes between this press and the comparison, so both pages have to open within the
  // calls themselves.
  ButtonNamed("_okButton")->Press();
  SocialConnectUtil::OpenOfficialSNS();  // not asked again today
  EXPECT_EQ(Device::openedPages,
            (std::vector{SocialConnectUtil::URL::DISCORD_URL(), SocialConnectUtil::URL::OFFICIAL_SNS()}));

  // Above a loading picture, too.
  Common::Inst()->OnApiResultDefaultError({ResultCode::ACCOUNT_LINK_ALREADY_MOVED_DEVICE, "", "", 0, {}});
  ASSERT_TRUE(says(LayerName::OVERLAY, "既に引き継がれました"));
  windows->GetTopWindow(LayerName::OVERLAY)->Close();
  // The layer must be empty before the next error, or the text of this one could still be found.
  ASSERT_TRUE(Wait([&] { return windows->GetOpenWindowCount(LayerName::OVERLAY) == 0; }));

  // An error's window comes back when the question has been answered.
  Common::Inst()->OnApiResultDefaultError({ResultCode(3), "", "broken", ErrorWindow::INQUIRY, {}});
  ASSERT_TRUE(says(LayerName::OVERLAY, "broken"));
  ButtonNamed("_buttonInquiry")->Press();
  ASSERT_TRUE(says(LayerName::OVERLAY, "外部のお問い合わせサイト"));
  Steps(60);
  ButtonNamed("_buttonYes")->Press();
  Steps(1);
  EXPECT_EQ(Device::openedPages.back(), SocialConnectUtil::URL::HELP());
  EXPECT_TRUE(says(LayerName::OVERLAY, "broken"));
}

TEST_F(Game, fetchesTheFilesOfAllIdolsAtOnce) {
  using Bulk = BulkDownloadController;
  // The word and the empty entry are skipped and the rest is sorted, which gives 7 and 12. Saving
  // sorts too, so 12 and 7 are written as "7,12".
  Prefs::Save<std::string>(Bulk::PREFS_KEY_DOWNLOADED_UNIT_LIST, "12,word,,7");
  EXPECT_EQ(Bulk::SaveUnitIDList(), (std::vector{7, 12}));
  Bulk::SetSaveUnitIDList({12, 7});
  EXPECT_EQ(Prefs::Load<std::string>(Bulk::PREFS_KEY_DOWNLOADED_UNIT_LIST), "7,12");
  Bulk::ClearSaveUnitIDList();

  ASSERT_TRUE(TitleReady());
  Start();
  ASSERT_TRUE(Shows(ScreenName::Home));
  std::vector<int> all;
  for (auto& unit : MasterData::Inst().MASTER_UNIT_LIST) all.push_back(unit.unit_id);
  // The saved list comes back in ascending order, so this one must be sorted for the comparisons
  // below.
  std::ranges::sort(all);
  // One unit is going to fail; with at least three, others remain on both sides of it.
  ASSERT_GT(all.size(), 2u);
  auto says = [&](const char* text) {
    return Wait([&] { return WindowText(LayerName::MAIN).find(text) != std::string::npos; });
  };
  auto close = [&] {
    auto window = Common::Inst()->WindowManager->GetTopWindow(LayerName::MAIN);
    window->Close();
    Wait([&] { return !window; });
  };

  // Pressing "no" and closing the window are both refusals, and neither may start a download.
  for (bool no : {true, false}) {
    Bulk::Show();
    ASSERT_TRUE(says("よろしいですか"));
    if (no)
      ButtonNamed("_buttonNo")->Press();
    else
      close();
    // Gives a download that was wrongly started time to show itself.
    Wait([] { return false; }, 1);
    EXPECT_EQ(WindowText(LayerName::MAIN), "");
    EXPECT_TRUE(Bulk::SaveUnitIDList().empty());
  }

  LoseFile(Format(UnitIllustLoader::ICON_PATH, all[1]));
  Bulk::Show();
  ASSERT_TRUE(says("よろしいですか"));
  ButtonNamed("_buttonYes")->Press();
  ASSERT_TRUE(says("データの取得に失敗しました"));
  auto others = all;
  // One missing file must not stop the rest. If the units were 7, 12 and 15, the icon of 12 would
  // be lost and 7 and 15 saved.
  others.erase(others.begin() + 1);
  EXPECT_EQ(Bulk::SaveUnitIDList(), others);
  close();
  // The back key must work again even after a download that failed.
  EXPECT_TRUE(BackKeyAcceptor::BackKeyEnabled());

  // The file can be found again, so the second run only has to add the unit that failed.
  ContentCatalog::Locators().pop_back();
  Bulk::Show();
  ASSERT_TRUE(says("よろしいですか"));
  ButtonNamed("_buttonYes")->Press();
  ASSERT_TRUE(says("ダウンロードが完了しました"));
  EXPECT_EQ(Bulk::SaveUnitIDList(), all);
  close();
  Bulk::Show();
  EXPECT_TRUE(says("未ダウンロードのキャラクターデータはありません"));
}

TEST_F(Game, theDormOpensThoughAPictureIsMissing) {
  ASSERT_TRUE(ReachesHome());
  LoseFile("Screen/Hotel/Textures/hotel_bg_building01.png");
  ScreenChanger::Current()->Execute(ScreenName::Hotel);
  EXPECT_TRUE(Wait([&] { return bool(world.First<HotelRoomObject>()); }));
  ContentCatalog::Locators().pop_back();
  // The missing picture is bound to raise errors, so they are taken away here and do not remain as
  // unexpected ones.
  Errors::Take();
}

// Whatever goes wrong behind the covered picture, the player is led on.
TEST_F(Game, screensThatCannotBegin) {
  ASSERT_TRUE(TitleReady());
  auto request = [] { return Common::Inst()->NetManager->LoadAsync("Nobody", "knows"); };
  struct Row {
    const char* name;
    ScreenName screen;
    // Left empty, it makes TestScreen throw in Construct. The row without a template never gets as
    // far as using it.
    std::function<Task<>()> init;
    // Whether the error's window leads to the title. When a request is merely given up, the player
    // lands on home instead.
    bool toTitle;
  };
  for (auto& row : std::vector<Row>{
           {"an error at its beginning", ScreenName::Dummy_Battle,
            []() -> Task<> {
              co_await NextFrame();
              throw std::runtime_error("broken");
            },
            true},
           {"an error while it is built", ScreenName::Dummy_Battle, {}, true},
           {"no such template", ScreenName::Assistant, {}, true},
           {"its first request is given up", ScreenName::Dummy_Battle,
            [&]() -> Task<> { co_await request(); }, false},
       }) {
    Start();
    ASSERT_TRUE(Shows(ScreenName::Home)) << row.name;
    // Set for every row, the empty ones too, since the static member would otherwise keep the
    // function of the row before.
    TestScreen::init = row.init;
    ScreenChanger::Current()->Execute(row.screen);
    ASSERT_TRUE(Wait([&] { return !ErrorText().empty(); })) << row.name;
    Errors::Take();
    if (row.toTitle)
      ButtonNamed("_buttonYes")->Press();
    else {
      Common::Inst()->NetManager->RecoverFromError(false);
      Common::Inst()->WindowManager->CloseAllWindow().Forget();
      EXPECT_TRUE(Shows(ScreenName::Home)) << row.name;
      // This row ended at home, so it goes to the title by hand; the next row starts from there
      // like the others.
      Common::Inst()->ReturnTitle();
    }
    ASSERT_TRUE(Wait([&] { return !world.Find("TapToStart"); })) << row.name;
    ASSERT_TRUE(TitleReady()) << row.name;
  }
}

TEST_F(Game, aScreenThatWasLeftWhileItLoadedGivesTheNextOneNoTitle) {
  ASSERT_TRUE(ReachesHome());
  // The change is over before this second is, so the screen can be left while its init is still
  // waiting.
  TestScreen::init = []() -> Task<> { co_await Seconds(1); };
  ScreenChanger::Current()->Execute(ScreenName::Dummy_Battle);
  ASSERT_TRUE(Wait([] { return !ScreenChanger::Current()->IsChangingScene(); }));
  ScreenChanger::Current()->Execute(ScreenName::Home);
  ASSERT_TRUE(Shows(ScreenName::Home));
  auto titles = [] {
    std::string text;
    for (auto& label : World::current->All<Label>()) text += label->text;
    return text;
  };
  // Two seconds outlast the init of one second, so a title that arrives late would be seen.
  EXPECT_FALSE(Wait([&] { return titles().contains("TestScreen"); }, 2));
}

TEST_F(Game, scenesTellEachOtherAndKnowTheWayBack) {
  ASSERT_TRUE(TitleReady());
  Start();
  ASSERT_TRUE(Shows(ScreenName::Home));
  auto changer = Common::Inst()->SceneChanger;
  auto change = [&](const char* scene) {
    changer->ChangeSceneFromLocal(scene);
    // A failed assertion leaves only this lambda; the test itself goes on.
    ASSERT_TRUE(Wait([&] { return !changer->Processing(); }));
  };
  changer->SetParam("stage", 7);
  changer->SetParam("mode", LoadSceneMode::Keep);
  // The value was stored as an int, and asking for a bool does not convert it.
  // GetParamWithTypeCasting does, as the 7 read as int64_t below shows.
  EXPECT_EQ(changer->GetParam("stage", false), false) << "another type is the default";
  EXPECT_EQ(changer->GetParam<int>("mode"), 2);
  EXPECT_EQ(changer->GetParamWithTypeCasting<int64_t>("stage"), 7);
  const Scenes::Entry battle("Battle", [] { SceneObject::Create("BattleScene"); });
  change("Battle");
  EXPECT_FALSE(Common::Inst()->ClearMissionInfo.CanDisplay);
  // Taken away after Battle was entered with it, so that the return has something to restore.
  changer->RemoveParamIfNeeded("stage");
  change("Territory");  // not released yet
  EXPECT_EQ(world.scenes.active(), "Main");
  EXPECT_EQ(changer->GetPrevScene(), "Battle");
  EXPECT_EQ(changer->GetStackCount(), 3);
  // Goes to Battle, the scene before, and not to the one named here; the stack shrinks from 3 to
  // 2.
  changer->ReturnPrevScene("Main");
  EXPECT_TRUE(Wait([&] { return world.scenes.active() == "Battle"; }));
  EXPECT_EQ(changer->GetParam<int>("stage"), 7) << "what the scene was entered with is back";
  EXPECT_EQ(changer->GetStackCount(), 2);
}

TEST_F(Game, followsLinks) {
  ASSERT_TRUE(TitleReady());
  Start();
  ASSERT_TRUE(Shows(ScreenName::Home));
  // The screen on top is passed as the starting point, so the same link can give another result
  // once the screen has changed.
  auto follow = [](const char* link) {
    return TransitionSceneChanger().TransitionScene(ScreenChanger::Current()->CurrentTopScene()->Scene, link);
  };
  EXPECT_EQ(follow("Home"), TransitionSceneChanger::ReturnType::SAME_SCENE);
  // What follows the colon becomes the new screen's parameters, here the number 3 under "from".
  EXPECT_EQ(follow("Unit:from=3"), TransitionSceneChanger::ReturnType::SCENE);
  ASSERT_TRUE(Shows(ScreenName::Unit));
  EXPECT_EQ(ScreenChanger::Current()->CurrentTopScene()->Parameters->GetValue<int>("from"), 3);
  // The link names a screen that this player has not unlocked, which is reported by a result of
  // its own.
  EXPECT_EQ(follow("Legion"), TransitionSceneChanger::ReturnType::NOT_CONTENT_RELEASE);
}
