#include "Screens/Tutorial/TutorialScreens.h"

#include "Screens/Adv/AdvObjectReferenceBase.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

using namespace Engine;

Ptr<SceneObject> TutorialScreens::Root(ScreenName screen) {
  return AdvObjectReferenceBase::GetScreenInstanceObj(int(screen));
}
bool TutorialScreens::IsOnTop(ScreenName screen) { return ScreenFlows::Current() == screen; }
Task<> TutorialScreens::UntilOnTop(ScreenName screen, Token token) {
  // On the way to another one a screen may be on top for a frame.
  co_await Until([screen] { return IsOnTop(screen) && !ScreenChanger::Current()->IsChangingScene(); }, token);
}
void TutorialScreens::SlideOutFrame() {
  if (auto menu = Common::Inst()->GlobalMenu()) menu->SlideOutWithFooter();
}
void TutorialScreens::SetActiveAdvCanvas(Ptr<SceneObject> objAdv, bool isActive) {
  if (!objAdv) return;
  for (auto& child : objAdv->children())
    if (child->Get<Canvas>()) child->SetActive(isActive);
}
