// The ways between the screens: whatever happens on one, the player ends before a picture that answers.
#include "Engine/Ui/Input.h"
#include "Engine/Ui/Interface.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Sample/Stages.h"
#include "Sample/TestAtHome.h"
#include "Screens/Battle/BattleResultOrder.h"
#include "Screens/Home/Notice/PlayerLevelUpWindow.h"
#include "Screens/PartyEdit/PartyBattleStart.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/Unit/NewUnitSequence.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using ScreenFlows::How;

namespace {
struct Ways : TestAtHome {
  static std::vector<int> Open() {
    std::vector<int> ids;
    for (auto& info : ScreenChanger::Current()->AliveSceneInstances()) ids.push_back(info.SceneID);
    return ids;
  }
  bool ComesToRest() {
    return Wait([] { return IsAtRest() && !Common::Inst()->Fade->IsTouchGuardArea(~0u); }, 10);
  }
  bool Shows(ScreenName screen) { return ComesToRest() && Open() == std::vector{int(screen)}; }
  void Go(ScreenName screen, How how = How::Stacked) {
    ScreenFlows::Open(screen, {}, how).Forget();
    ASSERT_TRUE(ComesToRest());
  }
};
}  // namespace

TEST_F(Ways, leadBackToWhereTheyCameFrom) {
  struct Row {
    How how;
    ScreenName back;
  };
  for (auto& row : std::vector<Row>{{How::Stacked, ScreenName::MusicList},
                                    {How::Replacing, ScreenName::Home},
                                    {How::Single, ScreenName::Field}}) {
    SCOPED_TRACE(int(row.how));
    Go(ScreenName::MusicList);
    Go(ScreenName::UserRanking, row.how);
    ScreenFlows::GoBack(ScreenName::Field).Forget();
    EXPECT_TRUE(Shows(row.back));
    Go(ScreenName::Home, How::Single);
  }
}

TEST_F(Ways, leadToTheFrameOfWhatCannotStandAlone) {
  for (auto [screen, frame] : {std::pair{ScreenName::UnitTrust, ScreenName::Unit},
                               {ScreenName::PartyRegister, ScreenName::Unit},
                               {ScreenName::TheaterRoom_Event, ScreenName::TheaterRoom}}) {
    Go(screen, How::Single);
    EXPECT_EQ(Open(), (std::vector{int(frame), int(screen)}));
  }
}

TEST_F(Ways, leadFromTabToTabWithoutAnEmptyPage) {
  Go(ScreenName::Unit);
  const auto& open = ScreenChanger::Current()->AliveSceneInstances();
  const auto isSeen = [](const SceneInstanceInfo& info) {
    const auto group = info.Scene->Get<CanvasGroup>();
    return !group || group->alpha == 1;
  };
  for (auto [tab, screen, row] : {std::tuple{"TabTrust", ScreenName::UnitTrust, "TrustDetail"},
                                  {"TabParty", ScreenName::PartyRegister, "PartyStock1"}}) {
    SCOPED_TRACE(tab);
    world.Find(tab)->GetInChildren<Button>()->Press();
    ASSERT_TRUE(Wait([&] {
      EXPECT_EQ(std::ranges::count_if(open, isSeen), 2) << "the frame and one page";
      return Open() == std::vector{int(ScreenName::Unit), int(screen)};
    }));
    const auto filled = world.Find(row);
    EXPECT_TRUE(filled && filled->activeInTree());
    EXPECT_EQ(open.back().Scene->Get<Canvas>()->sortingOrder, 0);
  }
}

TEST_F(Ways, leadHomeToTheLevelsThatLivesHaveBrought) {
  for (auto [before, level] : {std::pair{1, 2}, {2, 4}})
    PlayerLevelUpWindow::SetSceneParam(APIResult(
        Value::Map{{"PrevLevel", before},
                   {"CurrentLevel", level},
                   {"LevelUpRewardList",
                    Value::List{Value::Map{{"gift_type", 3}, {"gift_id", 1010001}, {"amount", 50}}}}}));
  ScreenFlows::Reopen(ScreenName::Home).Forget();
  ASSERT_TRUE(Wait([&] { return bool(world.First<PlayerLevelUpWindow>()); }));
  std::string shown;
  for (auto& label : world.First<PlayerLevelUpWindow>()->object()->GetAll<Label>())
    shown += label->text + "|";
  EXPECT_TRUE(shown.contains("|1|") && shown.contains("|4|50|50|")) << shown;
  EXPECT_FALSE(PlayerLevelUpWindow::IsInSceneParam());
}

TEST_F(Ways, liftTheirCoverWhenNothingFollows) {
  auto host = ScreenChanger::Current()->CurrentTopScene()->Scene->object()->parent();
  auto fade = Common::Inst()->Fade;
  ScreenFlows::Open(ScreenName::MusicList).Forget();
  host->SetActive(false);  // nobody is there to change the screen
  ASSERT_TRUE(Wait([&] { return !fade->IsTouchGuard() && !fade->IsTouchGuardArea(~0u); }, 10));
  ScreenFlows::GoBack(ScreenName::Home).Forget();
  Steps(5);
  EXPECT_FALSE(fade->IsTouchGuard());
  host->SetActive(true);

  // A second wish is dropped, also while the first one is only being prepared.
  ScreenFlows::Open(ScreenName::MusicList).Forget();
  ScreenFlows::Open(ScreenName::UserRanking).Forget();
  EXPECT_TRUE(Shows(ScreenName::MusicList));
  ScreenFlows::Open(ScreenName::UserRanking).Forget();
  ScreenChanger::Current()->Execute(ScreenName::Home);  // somebody was quicker
  EXPECT_TRUE(ComesToRest());
}

TEST_F(Ways, areUncoveredAlsoWhenTheNewPageGoesMeanwhile) {
  Go(ScreenName::UserRanking);
  ScreenFlows::Open(ScreenName::MusicList, {}, How::Added).Forget();
  const auto fade = Common::Inst()->Fade;
  ASSERT_TRUE(Wait([&] { return fade->getAlpha() > 0 && fade->getAlpha() < 1; }));
  ScreenChanger::Current()->Remove(ScreenName::MusicList);
  EXPECT_TRUE(ComesToRest());
}

TEST_F(Ways, leadToAPageThatIsSeenBeforeItIsTouched) {
  Go(ScreenName::MusicList);
  OpenPartyEdit({.battle = {.mode = BattleConst::StageMode::AREA, .area = 1, .stage = 1}}).Forget();
  ASSERT_TRUE(Wait(
      [&] { return world.First<PartyEditSceneManager>() && !Common::Inst()->Fade->IsTouchGuardArea(~0u); }));
  EXPECT_EQ(world.First<PartyEditSceneManager>()->Get<CanvasGroup>()->alpha, 1);
}

TEST_F(Ways, areCoveredAgainstTouchesAndEyes) {
  auto fade = Common::Inst()->Fade;
  auto surface = SceneObject::Create("Surface");
  surface->Add<Element>()->Fill();
  auto canvas = surface->Add<Canvas>();
  canvas->sortingLayer = SortingLayerID::MAIN;
  canvas->sortingOrder = WindowConstData::CanvasLayer::FADE - 1;
  surface->Add<Image>()->raycastTarget = true;
  int taps = 0;
  surface->Add<Button>()->clicked.Add(nullptr, [&taps] { ++taps; });
  auto tap = [&] {
    Input::Move({Interface::WIDTH / 2, Interface::HEIGHT / 2});
    Input::Press(), Steps(2), Input::Release(), Steps(2);
  };
  ASSERT_TRUE(Wait([&] { return tap(), taps == 1; }, 10));  // home may still be busy with its notices
  fade->SetupFadeImageType(FadeController::FadeImageType::SCREEN_SHOT).Forget();
  Steps(3);
  tap();
  EXPECT_EQ(taps, 1) << "the frozen picture lets touches through";

  fade->SetupFadeImageType(FadeController::FadeImageType::COLOR).Forget();
  fade->SetColor({10, 20, 30});
  fade->Out(0).Forget();
  Steps(2);
  Interface::Draw();
  EXPECT_EQ(Interface::screen().At(200, 700), 0xff0a141eu);
}

// The league is still open below the match, but with the standings from before it.
TEST_F(Ways, leadFromAMatchWithoutAReplayToAFreshLeague) {
  Go(ScreenName::PvpGlory);
  const auto before = ScreenChanger::Current()->CurrentTopScene()->Scene;
  PvpMatch::ShowLoadingText(true);
  PvpMatch::Replay({}, {}, ScreenName::PvpGlory).Forget();
  EXPECT_TRUE(Shows(ScreenName::PvpGlory));
  EXPECT_NE(ScreenChanger::Current()->CurrentTopScene()->Scene, before);
}

TEST_F(Ways, leadFromTheResultOfASkippedMatchToTheLeaguesMusic) {
  Go(ScreenName::Pvp);
  const auto sound = SoundManager::Inst();
  const int music = sound->WantedBGMMusicID();
  for (const int next : {music, 0}) {  // the second is left for a screen that wants silence
    SceneParameters result;
    result.SetValue(BattleResultOrder::KEY, BattleResultOrder{});
    ScreenChanger::Current()->Add(ScreenName::BattleResultWin, std::move(result));
    ASSERT_TRUE(ComesToRest());
    EXPECT_NE(sound->WantedBGMMusicID(), music);
    if (!next) sound->StopBGM();
    ScreenChanger::Current()->Remove(ScreenName::BattleResultWin);
    Steps(5);
    EXPECT_EQ(sound->WantedBGMMusicID(), next);
  }
}

TEST_F(Ways, leadOnOnceThePlayerHasReadWhy) {
  Go(ScreenName::MusicList);
  const auto windows = Common::Inst()->WindowManager;
  windows->CloseAllWindow().Forget();
  Steps(60);
  Tell("日付更新", "日付が変わりました");
  ScreenFlows::Reopen(ScreenName::PvpGlory).Forget();
  Steps(120);
  ASSERT_EQ(windows->GetOpenWindowCount(), 1);
  windows->GetTopWindow(LayerName::MAIN)->Close();
  Steps(60);
  EXPECT_TRUE(Shows(ScreenName::PvpGlory));
}

TEST_F(Ways, leadWhoHasBeenExpelledMeanwhileOutOfTheGroup) {
  UserData::Inst().USER_STATUS->guild_id = 1;  // the server knows better
  ScreenFlows::Open(ScreenName::Guild).Forget();
  const auto windows = Common::Inst()->WindowManager;
  ASSERT_TRUE(Wait([&] { return windows->IsWindowControl() && !windows->IsWindowGuardEnabled(); }));
  windows->CloseAllWindow().Forget();
  EXPECT_TRUE(Shows(ScreenName::Home));
}

TEST_F(Ways, areClosedWhileNewIdolsIntroduceThemselves) {
  Go(ScreenName::MusicList);
  const auto windows = Common::Inst()->WindowManager;
  windows->CloseAllWindow().Forget();
  const std::vector<GiftData> idols{{GiftData::GiftType::UNIT, 100101, 1, 9, 1},
                                    {GiftData::GiftType::UNIT, 401002, 1, 9, 1}};
  ShowRewards({.added = idols, .newUnits = idols});
  const auto seen = [&]() -> Ptr<NewUnitSequence> {
    for (auto& idol : world.All<NewUnitSequence>())
      if (idol->Get<CanvasGroup>()->alpha == 1) return idol;
    return nullptr;
  };
  ASSERT_TRUE(Wait(seen));
  for (size_t i = 0; i < idols.size(); ++i) {
    const auto idol = seen();
    ASSERT_TRUE(idol);
    Ptr<SceneObject> next;
    ASSERT_TRUE(
        Wait([&] { return (next = idol->object()->Find("ButtonNext")) && next->activeInTree(); }, 60));
    Input::PressKey(KeyCode::ESCAPE), Steps(1), Input::ReleaseKey(KeyCode::ESCAPE), Steps(60);
    ASSERT_TRUE(next) << "the rewards would never be told";
    next->GetInChildren<Button>()->Press();
    // She stays until the next one can be seen.
    EXPECT_TRUE(Wait([&] { return !idol || seen() != idol; }));
    EXPECT_EQ(bool(seen()), i + 1 < idols.size());
  }
  EXPECT_TRUE(Wait([&] { return windows->GetOpenWindowCount() > 0; }));
}

TEST_F(Ways, leadBackToTheTeamOfALiveThatCannotStart) {
  const auto team = [&] {
    std::string names;
    for (auto& label : world.First<PartyEditSceneManager>()->RootPlayerUnitParts()->GetAll<Label>())
      names += label->text + "|";
    return names;
  };
  const auto press = [&](const char* button) { world.Find(button)->Get<Button>()->Press(), Steps(2); };
  PartyEditOrder order{.battle = {.mode = BattleConst::StageMode::AREA, .area = 1, .stage = 1}};
  order.onEnd = [](const APIResult&) { throw std::runtime_error("broken"); };
  OpenPartyEdit(std::move(order)).Forget();
  ASSERT_TRUE(ComesToRest());
  const std::string nobody = team();
  press("ButtonAuto");
  const std::string formed = team();
  EXPECT_NE(formed, nobody);

  press("ButtonStart");
  ASSERT_TRUE(Wait([] { return !Errors::list.empty(); }));
  ASSERT_TRUE(ComesToRest());
  EXPECT_EQ(Common::Inst()->WindowManager->GetOpenWindowCount(), 1) << "nobody tells the player";
  EXPECT_EQ(Errors::Take().size(), 1u);
  Common::Inst()->WindowManager->CloseAllWindow().Forget();

  Go(ScreenName::MusicList);
  ScreenFlows::GoBack(ScreenName::Home).Forget();
  ASSERT_TRUE(ComesToRest());
  EXPECT_EQ(team(), formed);
}

TEST_F(Ways, leadFromTheTeamOfASkippedLiveToItsResult) {
  constexpr int HOME = int(ScreenName::Home), TEAM = int(ScreenName::PartyEdit),
                RESULT = int(ScreenName::BattleResultWin);
  struct Row {
    const char* name;
    std::function<void()> onStart;
    std::vector<int> first, then;
    int windows;
  };
  const Row rows[] = {
      {"won", [] {}, {HOME, TEAM, RESULT}, {HOME, RESULT}, 0},
      {"cannot start", [] { throw std::runtime_error("broken"); }, {HOME, TEAM}, {HOME, TEAM}, 1},
      {"its end is refused",
       [&] { server->Break(Sample::Fault::refuse, 1, false); },
       {HOME, TEAM},
       {HOME},
       1}};
  for (auto& row : rows) {
    SCOPED_TRACE(row.name);
    PartyEditOrder order{.battle = {.mode = BattleConst::StageMode::AREA, .area = 1, .stage = 1},
                         .skipsLive = true};
    order.onEnd = [&row](const APIResult&) { row.onStart(); };
    OpenPartyEdit(std::move(order)).Forget();
    ASSERT_TRUE(ComesToRest());
    for (auto* button : {"ButtonAuto", "ButtonStart"}) world.Find(button)->Get<Button>()->Press(), Steps(2);
    const auto windows = Common::Inst()->WindowManager;
    ASSERT_TRUE(Wait([&] { return Open() != std::vector{HOME, TEAM} || windows->GetOpenWindowCount() > 0; }));
    EXPECT_EQ(Open(), row.first) << "home shows in between";
    if (row.first.back() == RESULT) {
      auto& open = ScreenChanger::Current()->AliveSceneInstances();
      EXPECT_LT(open[1].Scene->Get<Canvas>()->sortingOrder, open[2].Scene->Get<Canvas>()->sortingOrder);
    }
    EXPECT_TRUE(ComesToRest());
    EXPECT_EQ(Open(), row.then);
    EXPECT_EQ(windows->GetOpenWindowCount(), row.windows);
    Errors::Take();
    windows->CloseAllWindow().Forget();
    Go(ScreenName::Home, How::Single);
  }
}

TEST_F(Ways, leadToALiveThatIsTriedAgainOrHomeWhenItCannotBe) {
  constexpr int MISSING_STAGE = 999999;
  auto& build = AssetType<Ptr<SceneObject>>::build;
  const Finally restore([before = build] { build = before; });
  const auto launcher = BattleLauncher::Inst();
  const auto start = [&](BattleRequest::OnResponse onResponse, std::shared_ptr<BattleStartParams> live) {
    launcher->OpenAsync(live, {.OnResponse = std::move(onResponse), .IsExistAlart = false}).Forget();
  };
  const BattleOrder order{.mode = BattleConst::StageMode::AREA, .area = 1, .stage = 1};
  Sample::ProvideTemplates();
  start({}, order.ToStartParams());
  ASSERT_TRUE(Wait([&] { return launcher->IsRunningAsForeground() && !launcher->IsBusy(); }));
  start({}, order.ToStartParams());
  ASSERT_TRUE(Wait([] { return Common::Inst()->Fade->IsTouchGuard(); })) << "the stage is black meanwhile";
  EXPECT_TRUE(Shows(ScreenName::Battle));

  build = [other = build](const std::string& address, const std::string& layout) {
    if (address.contains(std::to_string(MISSING_STAGE))) throw std::runtime_error("broken");
    return other(address, layout);
  };
  const auto again = order.ToStartParams();
  start([again](const APIResult&) { again->Response.Stage.FieldBgBattleId = MISSING_STAGE; }, again);
  ASSERT_TRUE(Wait([] { return !Errors::Take().empty(); }));
  EXPECT_TRUE(Shows(ScreenName::Home));
  EXPECT_EQ(Common::Inst()->WindowManager->GetOpenWindowCount(), 1) << "nobody tells the player";
}

TEST_F(Ways, toTheTitleEndALiveThatIsAboutToBegin) {
  const auto order = std::make_shared<PartyEditOrder>();
  order->battle.mode = BattleConst::StageMode::AREA;
  PartyBattleStart::StartBattle(std::make_shared<PartyBattleStart>(
                                    order, decltype(BattleStartParams::RequestParams::PlayerDeck)(), false))
      .Forget();
  Common::Inst()->ReturnTitle();
  ASSERT_TRUE(TitleReady());
  Steps(120);
  EXPECT_FALSE(BattleLauncher::Inst()->IsBusy());
  EXPECT_FALSE(Common::Inst()->Fade->IsTouchGuard());
}
