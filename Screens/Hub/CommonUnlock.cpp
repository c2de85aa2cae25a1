// Contents that have just been released: shown once where their locked buttons are, with a short tutorial.
#include "Engine/Motion/Tween.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Home/ContentReleaseLockImageSet.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

static constexpr const char* UNLOCK_SE = "se_interiorgacha_open";

// Runs beside the animation loop, not in it, so the sound comes one second after the first lock
// starts, however many locks there are.
static Task<> PlayUnlockSound(Token token) {
  co_await Seconds(1, Clock::UNSCALED, token);
  SoundManager::Inst()->PlaySE(UNLOCK_SE);
}
// Picks the contents that have a lock image on this screen, are not yet checked and have progress,
// then reports them and plays their release. A content without a lock image here stays out of the
// request, so this call does not mark it. With nothing to show, it ends before the fade and the
// request.
Task<> Common::OpenUnlockStagingContent(LockImageSets lockImageSets) {
  std::vector<std::string> ids;
  std::vector<Ptr<ContentReleaseLockImageSet>> sets;
  for (auto& content : UserData::Inst().USER_CONTENT_RELEASE_LIST)
    if (auto* set = lockImageSets.Find(content->content_id);
        set && content->is_check != 1 && content->progress > 0) {
      ids.push_back(std::to_string(content->content_id));
      sets.push_back(*set);
    }
  if (ids.empty()) co_return;

  // Unscaled time keeps the pace when the game's time scale changes, and the token ends the
  // sequence with its owner.
  auto wait = [this](float seconds) { return Seconds(seconds, Clock::UNSCALED, token()); };
  Fade->In(0.1f).Forget();
  for (auto& set : sets) set->SetRootActive(true);
  // A request that is dropped ends this, and the screen's entry goes on.
  bool isDropped = false;
  try {
    co_await Server::Change("Home", "setContentIsCheck", {{"idList", Join(",", ids)}}).With(token());
  } catch (const Cancelled&) {
    isDropped = true;
  }
  if (isDropped) co_return;
  co_await SoundManager::Inst()->PreloadContentEventSE(this);

  if (GlobalMenu()) GlobalMenu()->UnlockFadeOut();
  co_await wait(0.3f);
  PlayUnlockSound(token()).Forget();
  // The animations overlap: three locks start at 0, 0.2 and 0.4 seconds, and the closing wait
  // begins at 0.6. Each pointer is tested again because awaits lie between collecting it and using
  // it.
  for (auto& set : sets) {
    if (set) set->PlayContentReleaseAnim(1.5f).Forget();
    co_await wait(0.2f);
  }
  co_await wait(1.5f);
  if (GlobalMenu()) GlobalMenu()->UnlockFadeIn();
  co_await wait(0.3f);
}

void Common::OpenContentTutorialWindow(const MstContentTutorial& tutorial, std::function<void()> onClose) {
  // Runs once the tutorial is over, so it holds copies of the scene name and parameters instead of
  // the reference. A scene name takes precedence: onClose is called only when there is none.
  auto goOn = [this, scene = tutorial.scene_name, parameters = tutorial.scene_param, onClose] {
    if (!scene.empty())
      ChangeSceneFromContentTutorial(scene, parameters);
    else if (onClose)
      onClose();
  };
  // A type other than 1 has no window and goes on at once, within this call.
  if (tutorial.tutorial_type != 1)
    goOn();
  else if (tutorial.info_name.empty())
    ShowWindow<ImageTutorialWindow>(tutorial).Then(goOn);
  else
    ShowWindow<InfoWindow>(tutorial.info_name, goOn, {}, true, false);
}
void Common::ChangeSceneFromContentTutorial(std::string sceneName, std::string sceneParamOrigin) {
  auto changer = ScreenChanger::Current();
  auto* top = changer ? changer->CurrentTopScene() : nullptr;
  if (!top) return;
  auto parameters = TransitionSceneChanger::CreateSceneParameters(sceneParamOrigin);
  // The parameters are written into the scene being left, not passed to TransitionScene, so this
  // has to come before the change.
  for (auto& [key, value] : parameters.Parameters()) top->Parameters->SetValue(key, value);
  WindowManager->CloseAllWindow().Forget();
  TransitionSceneChanger().TransitionScene(top->Scene, sceneName);
}
