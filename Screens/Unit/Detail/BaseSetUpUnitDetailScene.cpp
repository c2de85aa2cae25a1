#include "Screens/Unit/Detail/BaseSetUpUnitDetailScene.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

using namespace Engine;

Task<> BaseSetUpUnitDetailScene::Back(Ptr<ScreenInstance> host, ScreenName fallback) {
  int screen = 0;
  return host->Parameters->TryGetValue("backSceneIdFromDetail", screen)
             ? ScreenFlows::Open(ScreenName(screen))
             : ScreenFlows::GoBack(fallback);
}
