// The whole live: a battle on its stage, from the first light to its result.
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Draw/Threads.h"
#include "Engine/Testing.h"
#include "Engine/Ui/Interface.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"
#include "Sample/BattleContent.h"
#include "Sample/Server/Battle.h"
#include "Sample/Stages.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Stage/Battle3DManager.h"
#include "Screens/Battle/Stage/LiveSongManager.h"
#include "Screens/Battle/Stage/Unit/BattleUnit2D.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

namespace {
struct Live : testing::Test {
  World world;
  Ptr<SceneObject> root;
  Ptr<BattleUIManager> show;
  Ptr<BattleManager> battle;
  ~Live() override {
    CachingBundle::Reset();
    OnReset::Run();
  }
  void Open(StageConst::StageFieldType fieldType) {
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    Sample::ProvideBattleAssets();
    Sample::ProvideTemplates();
    auto services = SceneObject::Create("Services");
    auto catalog = services->Add<AssetCatalogManager>()->Initialize();
    ASSERT_TRUE(Until([&] { return catalog.done(); }, 60));
    services->Add<SoundManager>()->Init();
    root = SceneObject::Create("Battle");
    root->Add<Element>();
    root->Add<Canvas>();
    auto params = std::make_shared<BattleStartParams>();
    params->ApplyResponse(
        Sample::BattleStart(1, 4, {{100101, 6}, {400401, 6}, {300301, 6}, {500501, 6}, {200201, 6}}, 11));
    params->Response.Stage.FieldType = fieldType;
    params->Request->IsOffline = true;
    show = BattleUIManager::Make(root);
    battle = root->Add<BattleManager>();
    battle->Init(BattleManager::BattlePlayMode::DEFAULT, params, show).Forget();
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
}  // namespace

TEST_F(Live, PlaysFromTheFirstLightToTheCutIns) {
  Open(StageConst::StageFieldType::IDOL_VS_FAN);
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

TEST_F(Live, TeamsOfIdolsTakeTurns) {
  Open(StageConst::StageFieldType::IDOL_VS_IDOL);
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
