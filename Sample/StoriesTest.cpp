// Stories on the game's own engine and looks. A script tells where it has got to with "[event mark at=NAME]".
#include "Engine/Ui/Input.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptBackLogController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceImageBG.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceTimeline.h"
#include "Sample/EnterWorld.h"
#include "Sample/TestWorld.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Adv/CustomScriptEngineADV.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using Mode = ScriptEngineCore::ExeMode;

struct Stories : TestWorld {
  std::string marks;
  bool hasEnded = false;
  Ptr<AdvManager> manager;
  Ptr<CustomScriptEngineADV> engine;

  void SetUp() override {
    auto entering = Enter();
    ASSERT_TRUE(Wait([&] { return entering.done(); }));
    manager = Common::Inst()->AdvManager;
  }
  static Task<> Enter() {
    co_await EnterSampleWorld();
    co_await Common::Inst()->AdvManager->InitializeAsync();
  }
  void Play(const std::string& main, const std::string& setup = "") {
    marks.clear();
    hasEnded = false;
    auto mark = [this](Ptr<ScriptEngineCore>, const ScriptEngineCore::KeyValues& args) {
      marks += args.at("at");
    };
    manager
        ->PlayTutorialAdvOverlay("---Setup\n" + setup + "\n---Main\n" + main, true,
                                 [this] { hasEnded = true; }, {{"mark", mark}})
        .Forget();
    Wait(
        [&] { return bool(engine = manager->object()->GetInChildren<CustomScriptEngineADV>()) || hasEnded; });
  }
  bool WaitsFor(uint32_t flag) {
    return Wait([&] { return engine && engine->IsWaiting(flag); });
  }
  bool Ends() {
    return Wait([&] { return hasEnded; });
  }
  bool Reaches(std::string_view wanted) {
    return Wait([&] { return marks == wanted; });
  }
  float RoomX() { return engine->ResourceManager()->ImageBGDict.begin()->second->StagePosition().x; }
  static constexpr const char* ROOM = "[load bg name=room src=Bg/common/bg_000004.png]";
};

TEST_F(Stories, loopCallAndLeave) {
  Play(
      "[$i = 0]\n[:again][$i = $i + 1][call Side]\n[if $i < 3 then goto again]\n[event mark at=E][exit]\n"
      "[event mark at=X]\n---Side\n[event mark at=s]");
  EXPECT_TRUE(Ends());
  EXPECT_EQ(marks, "sssE");
  EXPECT_FALSE(manager->IsAnyAdvRunning());
}

TEST_F(Stories, aTapShowsTheWholeMessageAndTheNextGoesOn) {
  Play("[event mark at=a][focus レイ]" + std::string(80, 'x') + "[w][c][event mark at=b]\n[focus]次[w]");
  ASSERT_TRUE(Reaches("a"));
  Steps(10);
  EXPECT_FALSE(engine->IsWaiting(ScriptEngineCore::WAIT_USER_TOUCH));
  engine->OnTouchTrigger();
  Steps(10);
  EXPECT_TRUE(engine->IsWaiting(ScriptEngineCore::WAIT_USER_TOUCH));
  Steps(600);
  EXPECT_EQ(marks, "a");
  engine->OnTouchTrigger();
  ASSERT_TRUE(Reaches("ab"));
  ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
  auto& first = engine->BackLog()->BackLogInfos().at(0);
  EXPECT_EQ(first.Owner, "レイ");
  EXPECT_EQ(first.Lines, std::string(80, 'x'));
}

TEST_F(Stories, theLogKeepsALineThatIsClearedAndLeft) {
  Play("[ruby 桜 さくら]が咲く。[w][c][goto next]\n[:next]<b>風[w][c][call Side]\n---Side\n次の日。\n[w]");
  const auto& log = engine->BackLog()->BackLogInfos();  // goes with the story
  for (size_t lines : {0, 1}) {
    ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
    ASSERT_EQ(log.size(), lines);
    engine->OnTouchTrigger();
    Steps(1);
  }
  ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
  ASSERT_EQ(log.size(), 3);
  EXPECT_EQ(log[0].Lines, "桜が咲く。");
  EXPECT_EQ(log[0].RubyList.size(), 1);
  EXPECT_EQ(log[1].Lines, "<b>風</b>");
  EXPECT_EQ(log[2].Lines, "次の日。");
  EXPECT_TRUE(log[2].RubyList.empty());
}

static constexpr const char* CHOICE =
    "あ[w][c][delay 2]\n[link one text=1][link two text=2][s]\n"
    "[:one][event mark at=1][exit]\n[:two][event mark at=2]";

TEST_F(Stories, fastForwardStopsAtAChoice) {
  Play(CHOICE);
  ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
  engine->SetMode(Mode::SKIP);
  Steps(30);
  EXPECT_TRUE(engine->IsWaiting(ScriptEngineCore::WAIT_USER_BUTTON));
  Steps(600);
  engine->OnLinkTrigger("two");
  EXPECT_TRUE(Ends());
  EXPECT_EQ(marks, "2");
}

TEST_F(Stories, automaticReadingChoosesForThePlayer) {
  Play(CHOICE);
  ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
  engine->SetMode(Mode::AUTO);
  EXPECT_TRUE(Ends());
  EXPECT_EQ(marks, "1");
}

TEST_F(Stories, nothingIsSaidOrChosenWhileTheInterfaceIsHidden) {
  Play(CHOICE);
  ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
  engine->SetMode(Mode::AUTO);
  engine->DisplayUI(false);
  Steps(1200);
  EXPECT_EQ(marks, "");
  EXPECT_FALSE(hasEnded);
  engine->DisplayUI(true);
  EXPECT_TRUE(Ends());
  EXPECT_EQ(marks, "1");
}

TEST_F(Stories, hidingTheMenuEndsOnlyAutomaticReading) {
  Play(
      "あ\n[screen menu method=hide][event mark at=a][skip on][screen menu method=hide][w][event mark at=b]");
  EXPECT_TRUE(Ends());
  EXPECT_EQ(marks, "ab");
}

TEST_F(Stories, effectsOfOneTargetFollowEachOtherAndEndExactly) {
  Play(
      "[bg room method=set align=center][event mark at=a]"
      "[bg room method=move align=right duration=1][bg room method=move align=left duration=1][we][event "
      "mark at=b][w]",
      ROOM);
  ASSERT_TRUE(Reaches("a"));
  Steps(30);
  EXPECT_NEAR(RoomX(), 215, 25);
  Steps(30);
  EXPECT_NEAR(RoomX(), 430, 45);
  EXPECT_EQ(marks, "a");
  ASSERT_TRUE(Reaches("ab"));
  EXPECT_FLOAT_EQ(RoomX(), -430);
}

TEST_F(Stories, musicIsAsLoudAsEverAfterAFadeThatCutAnotherShort) {
  for (auto* first : {"fadeIn", "fadeOut"}) {
    Play("[bgm m method=play][bgm m method=" + std::string(first) +
             " duration=1][delay 0.3][bgm * method=fadeOut duration=1][event mark at=a][we]"
             "[bgm m method=play][w]",
         "[load bgm name=m src=Sound/BGM/bgm_0020.ogg]");
    ASSERT_TRUE(Reaches("a"));
    auto music = engine->ResourceManager()->AudioBGM;
    const float whenCut = music->AudioSource()->volume();
    Steps(20);
    EXPECT_LT(music->AudioSource()->volume(), whenCut) << first;
    ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
    EXPECT_TRUE(music->IsPlaying());
    EXPECT_FLOAT_EQ(music->Volume(), 1) << first;
    engine->OnTouchTrigger();
    EXPECT_TRUE(Ends());
  }
}

TEST_F(Stories, aTimelineLeavesItsTargetAtTheEndOfThePath) {
  Play("[w][timeline dance method=play][w]",
       std::string(ROOM) + "\n[load timeline name=dance src=Adv/Timeline/episode_1_dance.asset]");
  ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
  ScriptMotionPathAsset clip;
  clip.PathPoints = {{}, {.Position = {600}, .t = 1}};
  *engine->ResourceManager()->TimelineDict.Get("dance")->Asset() = {.MotionPathTracks = {{"room", {clip}}}};
  engine->OnTouchTrigger();
  Steps(90);
  EXPECT_FLOAT_EQ(RoomX(), 600);
}

TEST_F(Stories, aTimelineThatHasHadItsTimeDoesNotUndoWhatComesNext) {
  for (auto [pause, x] : {std::pair{"2", 430}, {"0.5", 600}}) {
    Play(
        Format(
            "[w][timeline dance method=play][delay {0}][bg room method=set align=right][link end text=1][s]\n"
            "[:end]",
            pause),
        std::string(ROOM) + "\n[load timeline name=dance src=Adv/Timeline/episode_1_dance.asset]");
    ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
    ScriptMotionPathAsset clip;
    clip.PathPoints = {{}, {.Position = {600}, .t = 1}};
    *engine->ResourceManager()->TimelineDict.Get("dance")->Asset() = {.MotionPathTracks = {{"room", {clip}}}};
    engine->SetMode(Mode::SKIP);
    Steps(90);
    EXPECT_FLOAT_EQ(RoomX(), float(x)) << pause;
    engine->OnLinkTrigger("end");
    EXPECT_TRUE(Ends());
  }
}

TEST_F(Stories, fastForwardLeavesTheStageAsReadingWould) {
  Play(
      "[bg room method=set align=center][w][bg room method=move align=right duration=20][we]"
      "[event mark at=a][link end text=1][s]\n[:end]",
      ROOM);
  ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
  engine->SetMode(Mode::SKIP);
  Steps(30);
  EXPECT_EQ(marks, "a");
  EXPECT_FLOAT_EQ(RoomX(), 430);
}

TEST_F(Stories, whoHurriesSeesTheStageAsOthersDo) {
  for (std::string how : {"skips", "begins to skip", "taps"}) {
    Play((how == "skips" ? "[skip on]" : "") +
             std::string(
                 "[bg room method=set align=center][bg room method=fadeOut duration=0.3][event mark at=a]"
                 "[delay 0.1][delay 0.3][bg room method=set align=right color=FFFFFFFF]"
                 "[link end text=1][s]\n[:end]"),
         ROOM);
    ASSERT_TRUE(Reaches("a"));
    if (how == "begins to skip") engine->SetMode(Mode::SKIP);
    if (how == "taps") engine->OnTouchTrigger();
    ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_BUTTON));
    Steps(30);
    EXPECT_FLOAT_EQ(RoomX(), 430) << how;
    engine->OnLinkTrigger("end");
    EXPECT_TRUE(Ends());
  }
}

TEST_F(Stories, aFaultyCommandOrPictureNeverHoldsThePlayer) {
  for (auto* fault : {"[nonsense]", "[goto nowhere]", "[$a = $unknown]", "[chara nobody method=fadeIn][we]",
                      "[wb]", "[load bg name=x src=Bg/none.png][bg x method=fadeIn][we]"}) {
    Play(std::string(fault) + "\n[delay 0]");
    EXPECT_TRUE(Ends()) << fault;
  }
  Errors::Take();
}

TEST_F(Stories, anEndlessLoopRestsAlsoAfterATap) {
  Play("[:again][goto again]");
  Steps(10);
  engine->OnTouchTrigger();
  Steps(300);
  EXPECT_EQ(Errors::Take().size(), 2);
}

TEST_F(Stories, aHighlightedControlHearsItsTapOnce) {
  auto canvas = SceneObject::Create("Screen");
  canvas->Add<Canvas>();
  auto button = SceneObject::Create("Go", canvas);
  auto toggle = SceneObject::Create("Switch", canvas);
  for (auto control : {button, toggle}) {
    control->Add<Element>()->size = {100, 100};
    control->Add<Image>()->raycastTarget = true;
  }
  toggle->Get<Element>()->position = {300, 0};
  button->Add<Button>()->clicked.Add(nullptr, [&] { marks += "g"; });
  toggle->Add<Toggle>()->changed.Add(nullptr, [&](bool) { marks += "s"; });
  Play(
      "[ui_event button=Go method=select][wb][c][event mark at=1][ui_event toggle=Switch "
      "method=select][wt][event mark at=2]");
  for (auto* name : {"Go(Clone)", "Switch"}) {
    ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_UI_CLICK)) << name;
    Steps(30);
    Input::Move(world.Find(name)->Get<Element>()->worldPosition());
    Input::Press();
    Steps(2);
    Input::Release();
    Steps(10);
    EXPECT_FALSE(world.Find("Go(Clone)"));
  }
  EXPECT_TRUE(Ends());
  EXPECT_EQ(marks, "g1s2");
}

TEST_F(Stories, aHighlightedControlMayBeTappedBeforeTheScriptWaitsForIt) {
  auto button = SceneObject::Create("Go");
  button->Add<Element>()->size = {100, 100};
  button->Add<Button>();
  Play("[ui_event button=Go method=select][delay 1][wb][event mark at=1]");
  for (int i = 0; i < 100 && !world.Find("Go(Clone)"); ++i) Steps(1);
  world.Find("Go(Clone)")->Get<Button>()->Press();
  EXPECT_TRUE(Ends());
  EXPECT_EQ(marks, "1");
}

TEST_F(Stories, oneThatIsGivenUpNeverTellsOfItsEnd) {
  Play("あ[w]");
  ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
  manager->CleanTmpEngine();
  Steps(60);
  EXPECT_FALSE(hasEnded);
  EXPECT_FALSE(manager->IsAnyAdvRunning());
}

TEST_F(Stories, nothingIsSaidOverAScreenThatIsStillCovered) {
  const auto fade = Common::Inst()->Fade;
  fade->Out(0).Forget();
  Play("[event mark at=a]はい[event mark at=b]");
  ASSERT_TRUE(Reaches("a"));
  Steps(60);
  EXPECT_EQ(marks, "a");
  fade->In(0).Forget();
  EXPECT_TRUE(Reaches("ab"));
  ASSERT_TRUE(Ends());
  Play("[scene_fade method=out duration=0]はい[event mark at=c][scene_fade method=in duration=0]");
  EXPECT_TRUE(Reaches("c"));  // it has covered the screen itself
}

TEST_F(Stories, aFullStoryLiesAboveTheClosedFadeAndBelowItsWindows) {
  manager
      ->PlayAdvAsync(
          "---Setup\n---Main\n[info_window GachaTop][wait window_close]"
          "[scene_fade method=out duration=0][scene_fade method=in duration=0][w]",
          true)
      .Forget();
  const auto windows = Common::Inst()->WindowManager;
  ASSERT_TRUE(Wait([&] { return windows->GetOpenWindowCount() > 0; }));
  Steps(60);
  Input::Move({Interface::WIDTH / 2, 10});  // beside the window
  Input::Press();
  Steps(2);
  Input::Release();
  engine = manager->object()->GetInChildren<CustomScriptEngineADV>();
  ASSERT_TRUE(WaitsFor(ScriptEngineCore::WAIT_USER_TOUCH));
  EXPECT_TRUE(Common::Inst()->Fade->IsTouchGuard());
  engine->OnTouchTrigger();
  EXPECT_TRUE(Wait([&] { return !manager->IsAnyAdvRunning() && !Common::Inst()->Fade->IsTouchGuard(); }));
}
