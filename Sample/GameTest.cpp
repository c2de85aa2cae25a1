// Plays the whole game without a net: launch, title, main scene and back, also when the server fails on the
// way.
#include "Libraries/Orrel/AssetCatalog/Scripts/ContentCatalog.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Sample/TestWorld.h"
#include "Screens/Download/BulkDownloadController.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Screens/Main/BaseLoadWaitScreen.h"

using namespace Engine;
using Sample::Fault;

namespace {
int Frames(const Object& o) {  // that still run; ended ones are kept until the next one begins
  int count = 0;
  for (auto* f = o.frames().next; f != &o.frames(); f = f->next) count += !static_cast<Frame*>(f)->done;
  return count;
}
int Tasks(const SceneObject& o) {
  int count = Frames(o);
  o.EachComponent([&](Component& c) { count += Frames(c); });
  for (int i = 0; i < o.childCount(); ++i) count += Tasks(*o.child(i));
  return count;
}

// A screen that begins as the test wants.
struct TestScreen : BaseLoadWaitScreen {
  static inline std::function<Task<>()> init;
  static void Build(Ptr<TestScreen>) {}
  Task<> Init(SceneParametersPtr) override { return init(); }
};
const ScreenTemplate<TestScreen> testScreen(ScreenName::UnitGallery);
const Scenes::Entry battle("Battle", [] { SceneObject::Create("BattleScene"); });

struct Game : TestWorld {
  Game() {
    world.scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
    world.scenes.Load("AppLaunch").Forget();
  }

  static Ptr<Button> ButtonNamed(std::string_view name) {
    auto object = World::current->Find(name);
    return object ? object->GetInChildren<Button>() : nullptr;
  }
  bool TitleReady() {
    return Wait([&] { return world.scenes.active() == "Title" && world.Find("TapToStart"); });
  }
  void Start() {
    for (auto& root : world.roots)
      if (root->name == "Title") return root->Find("Background")->Get<Button>()->Press();
  }
  bool Shows(ScreenName screen) {
    return Wait([&] {
      auto changer = ScreenChanger::Current();
      auto* top = changer ? changer->CurrentTopScene() : nullptr;
      return top && top->SceneID == int(screen) && !changer->IsChangingScene() &&
             !Common::Inst()->Fade->IsTouchGuard();
    });
  }
  std::string Left() {  // what exists while the title waits
    for (int i = 0; i < 30; ++i) world.Step(1 / 60.f);
    int tasks = 0;
    for (auto& root : world.roots) tasks += Tasks(*root);
    for (auto* f = Frame::unowned.next; f != &Frame::unowned; f = f->next) ++tasks;
    return std::to_string(Object::bodies) + " objects, " + std::to_string(tasks) + " tasks, " +
           std::to_string(world.buried.size()) + " buried";
  }
  std::string ErrorText() { return WindowText(LayerName::OVERLAY); }
  std::string WindowText(LayerName layer) {
    if (!Common::HasInstance()) return "";
    auto window = Common::Inst()->WindowManager->GetTopWindow(layer);
    if (!window) return "";
    std::string text;
    for (auto& label : window->object()->GetAll<Label>()) text += label->text + "|";
    return text;
  }
};
}  // namespace

TEST_F(Game, returnsToTheTitleFromAnywhereAndLeavesNothing) {
  ASSERT_TRUE(TitleReady());
  Start();
  ASSERT_TRUE(Shows(ScreenName::Home));
  Common::Inst()->ReturnTitle();
  ASSERT_TRUE(TitleReady());
  auto first = Left();

  struct Row {
    const char* name;
    std::function<void()> go;
  };
  auto open = [&](ScreenName name) { ScreenChanger::Current()->Execute(name); };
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
  for (auto fault : {Fault::refuse, Fault::time_out, Fault::garbage})
    for (int step = 0; step < 5; ++step) {  // login, account, icons, master, player
      auto where = *NamesOf(fault).Find(int64_t(fault)) + " at request " + std::to_string(step);
      int requests = 0;
      auto answer = WebCall::scripted;
      WebCall::scripted = [&, answer](const WebRequest& request) {
        if (request.url.ends_with("i.php") && requests++ == step) server->Break(fault, 1);
        return answer(request);
      };
      Common::Inst()->ReturnTitle();  // logs in again
      ASSERT_TRUE(Wait([&] { return !world.Find("TapToStart"); }));
      for (bool started = false, failed = false; !failed;) {
        ASSERT_TRUE(Wait([&] {
          failed = bool(ButtonNamed("_buttonTitle"));
          return failed || (!started && world.scenes.active() == "Title" && world.Find("TapToStart"));
        })) << where;
        if (!failed) Start();
        started = true;
      }
      EXPECT_NE(ErrorText().find("タイトルに戻ります"), std::string::npos) << where << ErrorText();
      WebCall::scripted = answer;
      ButtonNamed("_buttonTitle")->Press();
      ASSERT_TRUE(Wait([&] { return !world.Find("TapToStart"); })) << where;
      ASSERT_TRUE(TitleReady()) << where;
    }
  Start();
  EXPECT_TRUE(Shows(ScreenName::Home));
}

TEST_F(Game, staysAtTheMaintenanceNotice) {
  server->Break(Fault::maintenance);
  ASSERT_TRUE(Wait([&] { return !ErrorText().empty(); }));
  EXPECT_EQ(Common::Inst()->WindowManager->GetTopWindow(LayerName::OVERLAY)->Name(), WindowName::MAINTENANCE);
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
  EXPECT_FALSE(Wait([&] { return ErrorText().empty(); }, 1));
}

TEST_F(Game, fetchesTheFilesOfAllIdolsAtOnce) {
  using Bulk = BulkDownloadController;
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
  std::ranges::sort(all);
  ASSERT_GT(all.size(), 2u);
  auto says = [&](const char* text) {
    return Wait([&] { return WindowText(LayerName::MAIN).find(text) != std::string::npos; });
  };
  auto close = [&] {
    auto window = Common::Inst()->WindowManager->GetTopWindow(LayerName::MAIN);
    window->Close();
    Wait([&] { return !window; });
  };

  for (bool no : {true, false}) {
    Bulk::Show();
    ASSERT_TRUE(says("よろしいですか"));
    if (no)
      ButtonNamed("_buttonNo")->Press();
    else
      close();
    Wait([] { return false; }, 1);
    EXPECT_EQ(WindowText(LayerName::MAIN), "");
    EXPECT_TRUE(Bulk::SaveUnitIDList().empty());
  }

  // The file of one idol is missing on the server.
  auto icon = Format(UnitIllustLoader::ICON_PATH, all[1]);
  ContentCatalog::Locators().push_back(ContentCatalog::Read(
      R"({"hash": "1", "bundles": [{"name": "Android/gone_1.bundle", "hash": "1", "size": 9, "checksum": 1}],
          "assets": {")" +
          icon + R"(": 0}})",
      Settings::Folder("CONTENT_ROOT") + "gone.json"));
  Bulk::Show();
  ASSERT_TRUE(says("よろしいですか"));
  ButtonNamed("_buttonYes")->Press();
  ASSERT_TRUE(says("データの取得に失敗しました"));
  auto others = all;
  others.erase(others.begin() + 1);
  EXPECT_EQ(Bulk::SaveUnitIDList(), others);
  close();
  EXPECT_TRUE(BackKeyAcceptor::BackKeyEnabled());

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

// Whatever goes wrong behind the covered picture, the player is led on.
TEST_F(Game, screensThatCannotBegin) {
  ASSERT_TRUE(TitleReady());
  auto request = [] { return Common::Inst()->NetManager->LoadAsync("Nobody", "knows"); };
  struct Row {
    const char* name;
    ScreenName screen;
    std::function<Task<>()> init;
    bool toTitle;
  };
  for (auto& row : std::vector<Row>{
           {"an error at its beginning", ScreenName::UnitGallery,
            []() -> Task<> {
              co_await NextFrame();
              throw std::runtime_error("broken");
            },
            true},
           {"no such template", ScreenName::Tower, {}, true},
           {"its first request is given up", ScreenName::UnitGallery, [&]() -> Task<> { co_await request(); },
            false},
       }) {
    Start();
    ASSERT_TRUE(Shows(ScreenName::Home)) << row.name;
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
      Common::Inst()->ReturnTitle();
    }
    ASSERT_TRUE(Wait([&] { return !world.Find("TapToStart"); })) << row.name;
    ASSERT_TRUE(TitleReady()) << row.name;
  }
}

TEST_F(Game, scenesTellEachOtherAndKnowTheWayBack) {
  ASSERT_TRUE(TitleReady());
  Start();
  ASSERT_TRUE(Shows(ScreenName::Home));
  auto changer = Common::Inst()->SceneChanger;
  auto change = [&](const char* scene) {
    changer->ChangeSceneFromLocal(scene);
    ASSERT_TRUE(Wait([&] { return !changer->Processing(); }));
  };
  changer->SetParam("stage", 7);
  changer->SetParam("mode", LoadSceneMode::Keep);
  EXPECT_EQ(changer->GetParam("stage", false), false) << "another type is the default";
  EXPECT_EQ(changer->GetParam<int>("mode"), 2);
  EXPECT_EQ(changer->GetParamWithTypeCasting<int64_t>("stage"), 7);
  change("Battle");
  EXPECT_FALSE(Common::Inst()->ClearMissionInfo.CanDisplay);
  changer->RemoveParamIfNeeded("stage");
  change("Territory");  // not released yet
  EXPECT_EQ(world.scenes.active(), "Main");
  EXPECT_EQ(changer->GetPrevScene(), "Battle");
  EXPECT_EQ(changer->GetStackCount(), 3);
  changer->ReturnPrevScene("Main");
  EXPECT_TRUE(Wait([&] { return world.scenes.active() == "Battle"; }));
  EXPECT_EQ(changer->GetParam<int>("stage"), 7) << "what the scene was entered with is back";
  EXPECT_EQ(changer->GetStackCount(), 2);
}

TEST_F(Game, followsLinks) {
  ASSERT_TRUE(TitleReady());
  Start();
  ASSERT_TRUE(Shows(ScreenName::Home));
  auto follow = [](const char* link) {
    return TransitionSceneChanger().TransitionScene(ScreenChanger::Current()->CurrentTopScene()->Scene, link);
  };
  EXPECT_EQ(follow("Home"), TransitionSceneChanger::ReturnType::SAME_SCENE);
  EXPECT_EQ(follow("Unit:from=3"), TransitionSceneChanger::ReturnType::SCENE);
  ASSERT_TRUE(Shows(ScreenName::Unit));
  EXPECT_EQ(ScreenChanger::Current()->CurrentTopScene()->Parameters->GetValue<int>("from"), 3);
  EXPECT_EQ(follow("Legion"), TransitionSceneChanger::ReturnType::NOT_CONTENT_RELEASE);
}
