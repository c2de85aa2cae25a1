#include "Screens/Tutorial/FirstTutorialScene.h"

#include "Screens/Tutorial/TutorialScreens.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

REGISTER ScreenTemplate<FirstTutorialScene>(ScreenName::FirstTutorial);

void FirstTutorialScene::Construct(Engine::Ptr<ScreenInstance>, SceneParametersPtr) {
  Common::Inst()->RefreshCameraList();
  TutorialScreens::SlideOutFrame();
}
