/*
 * Registers the "Battle" scene and builds its host with Home as the first screen. The host and the
 * scene manager share one object, and the host opens its screen only when the common services are
 * ready.
 */
#include "Screens/Debug/BattleSceneHost.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Utils/SetField.h"

using namespace Engine;

COMPONENT(BattleSceneHost)
REGISTER Scenes::Entry("Battle", [] {
  BattleSceneHost::Create(ScreenName::Home)->object()->Add<BattleSceneManager>();
});

Ptr<BattleSceneHost> BattleSceneHost::Create(ScreenName firstScreen) {
  const auto root = SceneObject::Create("BattleScene");
  root->SetActive(false);  // until it knows its screen
  const auto host = root->Add<BattleSceneHost>();
  SetField(host, "_defaultScene", firstScreen);
  root->SetActive(true);
  return host;
}
Task<> BattleSceneHost::Open() {
  co_await Common::CheckLaunched(token());
  // `Construct` must come after this wait, or the first screen would be built before the title's
  // initialisation is done.
  co_await Until([] { return Common::Inst()->TitleInitialized; }, token());
  Construct("", std::make_shared<SceneParameters>(SceneParameters{{"isPrevBattleScene", true}}));
}
