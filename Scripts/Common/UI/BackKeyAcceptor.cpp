#include "Scripts/Common/UI/BackKeyAcceptor.h"

#include "Engine/Ui/Input.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/OldWindowManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

// Its steps wait for their screens: none of them may be left.
static bool IsInFirstTutorial() {
  auto& user = UserData::Inst();
  return user.USER_STATUS && user.USER_STATUS->user_id &&
         user.TutorialProgress() < int(AppConstData::Tutorial::Progress::Finish);
}

// While the player types, the key only ends that.
void BackKeyAcceptor::OnCreate() {
  Input::back().Add(this, [this] {
    if (BackKeyEnabled()) InputAccept();
  });
}
void BackKeyAcceptor::InputAccept() {
  double now = World().now[int(Clock::REAL)];
  if (now < _nextPress) return;
  _nextPress = now + BACK_TIME_SPAN;
  auto hub = Common::Inst();
  if (auto top = hub->WindowManager->GetTopWindow(LayerName::OVERLAY)) return CloseWindow(top->object());
  // The key reaches no further than a touch.
  if (hub->IsTapGuardEnabled() || hub->WindowManager->IsWindowGuardEnabled() || hub->Fade->IsTouchGuard() ||
      hub->Fade->IsTouchGuardArea(~0u))
    return;
  if (auto earlier = hub->OldWindowManager->TopWindow()) return earlier->Close();
  // A window may hide while a screen shows that it has opened.
  if (auto top = hub->WindowManager->GetTopWindow(LayerName::MAIN); top && top->object()->active())
    return CloseWindow(top->object());
  if (!ProcessInEachScene()) AskToQuit();
}
void BackKeyAcceptor::CloseWindow(Ptr<SceneObject> window) {
  if (window->childCount())
    if (auto button = window->child(0)->Get<Button>()) button->Press();
}
bool BackKeyAcceptor::ProcessInEachScene() {
  auto changer = ScreenChanger::Current();
  if (changer && changer->IsChangingScene()) return true;
  const ScreenName screen = ScreenFlows::Current();
  if (screen == ScreenName::Invalid || IsInFirstTutorial()) return false;
  if (auto front = changer->AliveSceneInstances().back().Scene->object()->GetInChildren<IBackKeyScreen>()) {
    front->OnBackKey();
    return true;
  }
  if (screen == ScreenName::Home) return false;
  ScreenFlows::GoBack(ScreenName::Home).Forget();
  return true;
}
void BackKeyAcceptor::AskToQuit() {
  if (!AssetCatalogManager::Inst()->IsInitialized()) return;  // the launch has no windows yet
  AskYesNo({.Title = "ゲーム終了", .Message = "ゲームを終了しますか？"}).IfYes(this, [] {
    World().quit = true;
  });
}
