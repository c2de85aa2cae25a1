// The whole live: a battle on its stage, from the first light to its result.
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

TEST(Live, PlaysFromTheFirstLightToTheCutIns) {
  Sample::ProvideBattleAssets();
  Sample::ProvideTemplates();
  World world;
  auto services = SceneObject::Create("Services");
  services->Add<AssetCatalogManager>()->Initialize().Forget();
  services->Add<SoundManager>()->Init();
  auto root = SceneObject::Create("Battle");
  root->Add<Element>();
  root->Add<Canvas>();
  auto params = std::make_shared<BattleStartParams>();
  params->ApplyResponse(
      Sample::BattleStart(1, 4, {{100101, 6}, {400401, 6}, {300301, 6}, {500501, 6}, {200201, 6}}, 11));
  params->Request->IsOffline = true;
  auto show = BattleUIManager::Make(root);
  auto battle = root->Add<BattleManager>();
  battle->Init(BattleManager::BattlePlayMode::DEFAULT, params, show).Forget();
  auto until = [&](auto done, float seconds) {
    for (float t = 0; t < seconds && !done(); t += .05f) world.Step(.05f);
    return done();
  };
  using enum StageConst::StageProcess;
  ASSERT_TRUE(until([&] { return battle->IsInited; }, 60));
  auto camera = show->Battle3D->Camera;
  camera->SetEnabled(false);  // nobody looks, until pictures are compared
  EXPECT_EQ(show->PlayerFormation->TeamUnitList.size(), 5u);
  EXPECT_TRUE(show->EnemyFormation->TeamUnitList.empty());
  ASSERT_TRUE(until([&] { return battle->IsPlaying(); }, 20));  // the song has given the cue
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
  ASSERT_TRUE(until(isHeld, 60));
  ASSERT_TRUE(until([&] { return !isHeld(); }, 10));
  EXPECT_TRUE(battle->IsPlaying());

  root->Destroy();
  world.Step(.1f);
  EXPECT_FALSE(World::current->First<Battle3DManager>());
}
