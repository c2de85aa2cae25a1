#include "Screens/Tutorial/FirstTutorialScene.h"

#include "Screens/Tutorial/TutorialScreens.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

REGISTER ScreenTemplate<FirstTutorialScene>(ScreenName::FirstTutorial);

void FirstTutorialScene::Construct(Ptr<ScreenInstance>, SceneParametersPtr) {
  Common::Inst()->RefreshCameraList();
  TutorialScreens::SlideOutFrame();
  Appear().Forget();
}
Task<> FirstTutorialScene::Appear() {
  co_await NextFrame(token());  // coming from the title, the picture is not asked for earlier
  co_await Common::Inst()->Fade->Reveal(token());
}
