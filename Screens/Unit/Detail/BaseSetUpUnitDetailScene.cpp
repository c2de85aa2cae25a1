#include "Screens/Unit/Detail/BaseSetUpUnitDetailScene.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

Task<> BaseSetUpUnitDetailScene::Back(Ptr<ScreenInstance> host, ScreenName fallback) {
  auto changer = host->SceneChanger;
  if (int screen = 0; host->Parameters->TryGetValue("backSceneIdFromDetail", screen)) {
    co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName(screen));
    changer->Execute(screen);
  } else {
    co_await FadeHandler::SetupFadeOutAndSetFadeImage(fallback, FadeHandler::TRANTION_TYPE_BACK_TO_STACKS);
    changer->BackToStackedScene(fallback);
  }
}
