// The whole live: a battle on its stage, from the first light to its result.
#include "Engine/Draw/Threads.h"
#include "Engine/Sound/Recording.h"
#include "Engine/Testing.h"
#include "Engine/Ui/Interface.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"
#include "Sample/WatchedBattle.h"
#include "Screens/Battle/Stage/Battle3DManager.h"
#include "Screens/Battle/Stage/LiveSongManager.h"
#include "Screens/Battle/Stage/Unit/BattleTeamFormation.h"
#include "Screens/Battle/StateEffect/StateEffectFixture.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using Sample::WatchedBattle;

namespace {
std::vector<std::string> stateSounds;  // as they were loaded
std::string StateSound(std::string address) {
  stateSounds.push_back(address);
  return EncodeSound({1, std::vector<int16_t>(SOUND_RATE, 1000)});
}
REGISTER MadeContent("Sound/SE/state_", StateSound);
REGISTER MadeContent("Sound/Voice/state_", StateSound);

struct Live : testing::Test {
  World world;
  Ptr<SceneObject> root;
  Ptr<BattleUIManager> show;
  Ptr<BattleManager> battle;
  ~Live() override {
    CachingBundle::Reset();
    OnReset::Run();
  }
  void Open(WatchedBattle::Kind kind) {
    WatchedBattle::ProvideContent();
    const auto watched = WatchedBattle::Open(kind);
    root = watched.Root;
    show = watched.Ui;
    battle = watched.Battle;
    ASSERT_TRUE(Until([&] { return battle->IsInited; }, 60));
    show->Battle3D->Camera->SetEnabled(false);                    // nobody looks, until pictures are compared
    ASSERT_TRUE(Until([&] { return battle->IsPlaying(); }, 20));  // the song has given the cue
  }
  template <class F>
  bool Until(F done, float seconds) {
    for (float t = 0; t < seconds && !done(); t += .05f) world.Step(.05f);
    return done();
  }
};

struct LiveOfEachKind : Live, testing::WithParamInterface<WatchedBattle::Kind> {
  // Of the same battle without anything that shows it, by the number of ticks.
  std::map<int, uint64_t> DigestsWithoutScreens() const {
    auto& assets = battle->Assets();
    BattleSimulation plain(WatchedBattle::StartOf(GetParam())->Response, *assets.Masters, assets.Config,
                           assets.StageConfig, assets.UnitConfig);
    plain.IsAutoExSkill = true;
    plain.Start();
    std::map<int, uint64_t> digests;
    while (plain.IsPlaying()) {
      plain.OnFixedUpdateAsPlaying(BattleSimulation::FIXED_DELTA_TIME);
      digests[plain.StageStatus.PlayingFrameCount] = plain.Digest();
    }
    return digests;
  }
  void Tap(Ptr<SceneObject> object) {
    ASSERT_TRUE(object);
    object->GetInChildren<Button>()->Press();
    Until([] { return false; }, .5f);
  }
  void LookAtEveryUnit() {
    Tap(root->Find("ButtonOpenPauseUI"));
    ASSERT_TRUE(battle->IsPause());
    for (auto& panel : show->UnitUiList()) Tap(panel->object());
    Tap(root->Find("ButtonClosePauseUI"));
  }
};
}  // namespace

TEST_F(Live, PlaysFromTheFirstLightToTheCutIns) {
  Open(WatchedBattle::FANS);
  EXPECT_EQ(show->PlayerFormation->TeamUnitList.size(), 5u);
  EXPECT_TRUE(show->EnemyFormation->TeamUnitList.empty());
  auto camera = show->Battle3D->Camera;
  auto live = show->Battle3D->StageDirector->LiveEvent();
  EXPECT_TRUE(live->SongManager()->IsPlaying);

  // The same picture with one thread and with many.
  const int threads = Threads::count;
  camera->SetEnabled(true);
  std::vector<Picture> pictures;
  for (int count : {1, 8}) {
    Threads::count = count;
    Interface::Draw();
    pictures.push_back(Interface::screen().Copy());
  }
  Threads::count = threads;
  camera->SetEnabled(false);
  for (int y = 0; y < pictures[0].height(); ++y)
    ASSERT_TRUE(std::equal(pictures[0].Row(y), pictures[0].Row(y) + pictures[0].width(), pictures[1].Row(y)))
        << y;

  const double before = live->PlayTime;
  battle->Pause(true);
  for (int i = 0; i < 10; ++i) world.Step(.1f);
  EXPECT_EQ(live->PlayTime, before);
  battle->PauseResume(true);

  // An ex-skill holds the battle and gives it back.
  auto isHeld = [&] { return battle->Battle().IsLockedFixedUpdateByOrderExSkillAction; };
  ASSERT_TRUE(Until(isHeld, 60));
  ASSERT_TRUE(Until([&] { return !isHeld(); }, 10));
  EXPECT_TRUE(battle->IsPlaying());

  root->Destroy();
  world.Step(.1f);
  EXPECT_FALSE(World::current->First<Battle3DManager>());
}

TEST_F(Live, AStateBringsItsSoundAndTheVoiceOfWhomItNames) {
  stateSounds.clear();
  BattleAssets::Load = [](auto loaders, auto start) -> BattleAssets::Loaded {
    auto assets = std::make_shared<BattleAssets>(*co_await BattleAssets::FromCatalogue(loaders, start));
    auto states = std::make_shared<StateEffectLibrary>();
    states->Read(R"(
master common
effect FREE_1
  TemplateSettings.SoundPath=state_sound TemplateSettings.VoicePath=state_voice_1
  Empty
effect FREE_2
  TemplateSettings.VoicePath=state_voice_2 TemplateSettings.VoiceUnit=SELF_UNIT
  Empty
)",
                 "test");
    assets->Masters = states;
    co_return assets;
  };
  Open(WatchedBattle::FANS);
  BattleAssets::Load = BattleAssets::FromCatalogue;
  EXPECT_EQ(stateSounds, std::vector<std::string>{"Sound/SE/state_sound.ogg"});

  auto& from = *battle->Battle().PlayerBattleUnitList[0];
  auto& to = *battle->Battle().PlayerBattleUnitList[1];
  auto speaks = [](BattleUnit& unit) {
    return SoundManager::Inst()->GetAudioSourceVoice(unit.Status.UnitId, "")->IsPlaying();
  };
  for (auto [state, speaker] : {std::pair("FREE_1", &from), {"FREE_2", &to}}) {
    SoundManager::Inst()->StopVoice(0);
    ASSERT_TRUE(Until([&] { return !speaks(from) && !speaks(to); }, 5));
    to.StateEffect.Invoke(*to.Battle.Arena.New<InvokeInfo>(), from, from, StateEffectFixture::Id(state), 1,
                          nullptr);
    Until([] { return false; }, .2f);
    EXPECT_TRUE(speaks(*speaker)) << state;
  }
  EXPECT_EQ(stateSounds,
            (std::vector<std::string>{"Sound/SE/state_sound.ogg", "Sound/Voice/state_voice_1.ogg",
                                      "Sound/Voice/state_voice_2.ogg"}));
}

TEST_F(Live, TeamsOfIdolsTakeTurns) {
  Open(WatchedBattle::RIVALS);
  EXPECT_EQ(show->EnemyFormation->TeamUnitList.size(), 5u);
  auto mask = show->Battle3D->MaskPvP;
  auto isSeen = [](auto& team) {
    return team->TeamUnitList[0]->Unit2DGraphic->SkeletonAnimation()->enabled();
  };
  EXPECT_TRUE(isSeen(show->PlayerFormation));
  EXPECT_FALSE(isSeen(show->EnemyFormation));
  ASSERT_TRUE(Until([&] { return isSeen(show->EnemyFormation); }, 30));
  EXPECT_FALSE(isSeen(show->PlayerFormation));
  show->OnFinishLine(true);
  ASSERT_TRUE(Until([&] { return isSeen(show->PlayerFormation) && mask->IsIdlePvPMask(); }, 5));
}

TEST_P(LiveOfEachKind, IsTheSameBattleWithAndWithoutScreens) {
  Open(GetParam());
  battle->SetAutoExSkill(true);
  const auto digests = DigestsWithoutScreens();
  auto& shown = battle->Battle();
  int compared = 0, cutIns = 0;
  bool wasHeld = false;
  auto isOver = [&] {
    const bool isHeld = shown.IsLockedFixedUpdateByOrderExSkillAction;
    cutIns += isHeld && !std::exchange(wasHeld, isHeld);
    wasHeld = isHeld;
    const int tick = shown.StageStatus.PlayingFrameCount;
    if (!battle->IsPlaying()) return true;
    if (isHeld || !tick) return false;
    ++compared;
    EXPECT_EQ(shown.Digest(), digests.at(tick)) << "at tick " << tick;
    return HasFailure();
  };
  ASSERT_FALSE(Until(isOver, 3));
  LookAtEveryUnit();
  ASSERT_FALSE(Until(isOver, 20));
  battle->ChangeSpeed(StageConst::PlaySpeedMode::X4);
  ASSERT_TRUE(Until(isOver, 200));
  EXPECT_EQ(shown.StageStatus.PlayingFrameCount, digests.rbegin()->first);
  EXPECT_GT(compared, 100);
  EXPECT_GT(cutIns, 0);
}
INSTANTIATE_TEST_SUITE_P(Sample, LiveOfEachKind,
                         testing::Values(WatchedBattle::FANS, WatchedBattle::BOSS, WatchedBattle::RIVALS));
