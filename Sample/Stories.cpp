// What the sample stories load beside pictures and sounds, and the pages that show stories and tutorials.
#include "Engine/Device/Files.h"
#include "Engine/Draw/Particles.h"
#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Sample/EnterWorld.h"
#include "Sample/Page.h"
#include "Sample/Server/Tutorial.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Tutorial/TitleTutorialDispatcher.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

REGISTER MadeContent("Adv/Timeline/", [](std::string address) {
  const std::string name = Split(address, "/").back();
  const std::string file = ProgramFolder() + "Sample/Content/Story/" + Replace(name, ".asset", ".json");
  return FileExists(file) ? ReadFile(file) : "";
});

// In pixels of the stage.
REGISTER MadeTemplate("Adv/Particle/petals.template", [](Ptr<SceneObject> root) {
  auto particles = root->Add<ParticleSystem>();
  particles->picture = LoadPicture("Adv/Particle/adv_petal.png");
  particles->playOnAwake = false;
  ParticleSettings& settings = particles->settings;
  settings.box = {2800, 200, 0};
  settings.direction = {.5f, -1, 0};
  settings.spread = .12f;
  settings.startSpeed = {260, 420};
  settings.startLifetime = 6;
  settings.rateOverTime = 16;
  settings.startSizeX = {22, 46};
  settings.spin = 200;
});

REGISTER TemplateAddress("Adv/Particle/sparkles.template", "StorySparkles");
class StorySparkles : public Component {};
COMPONENT(StorySparkles)

static Task<> PlayShowcase() {
  co_await EnterSampleWorld();
  auto stories = Common::Inst()->AdvManager;
  co_await stories->InitializeAsync();
  for (;;) {
    co_await stories->PlayAdvAsync(Sample::Story("episode_1"));
    co_await Tell("おしまい", "閉じると、はじめから再生します");
  }
}
REGISTER Page("story", [] { PlayShowcase().Forget(); });

// The kinds of tutorial that no step of the sample's first tutorial uses.
static Task<> PlayOtherTutorials() {
  if (!Common::HasInstance()) co_await EnterSampleWorld();
  co_await TitleTutorialDispatcher::Create()->PlayMovie();
  ShowWindow<ImageTutorialWindow>(
      {.title = "遊び方",
       .image_path =
           "Tutorial/bag_guide.png,Tutorial/tutorial_cheering.png,Tutorial/tutorial_chronicle.png"});
}
REGISTER Page("tutorials", [] { PlayOtherTutorials().Forget(); });
