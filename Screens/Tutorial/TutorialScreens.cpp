#include "Screens/Tutorial/TutorialScreens.h"

#include "Screens/Adv/AdvObjectReferenceBase.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Unit/NewUnitSequence.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

Ptr<SceneObject> TutorialScreens::Root(ScreenName screen) {
  return AdvObjectReferenceBase::GetScreenInstanceObj(int(screen));
}
bool TutorialScreens::IsOnTop(ScreenName screen) {
  auto changer = ScreenChanger::Current();
  auto* top = changer ? changer->CurrentTopScene() : nullptr;
  return top && top->SceneID == int(screen);
}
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

Task<> TutorialScreens::OpenNewUnit(NewUnit unit, Token token) {
  SceneParameters parameters{{"unitID", unit.unit_id},
                             {"rank", unit.rank},
                             {"level", unit.level},
                             {"serif", unit.serif},
                             {"voice_path", unit.voice_path}};
  auto operation = ScreenChanger::Current()->Add(ScreenName::NewUnitSequence, std::move(parameters));
  co_await operation->AwaitInstantiateFinished(token);
}
Task<> TutorialScreens::UntilNewUnitWasSeen(Token token) {
  auto sequence = Find<NewUnitSequence>(ScreenName::NewUnitSequence);
  co_await Until([sequence] { return !sequence || sequence->IsEnd(); }, token);
}
void TutorialScreens::RemoveNewUnit() { ScreenChanger::Current()->Remove(ScreenName::NewUnitSequence); }
