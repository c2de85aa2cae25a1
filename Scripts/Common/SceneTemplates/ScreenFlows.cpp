#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

Task<> ScreenFlows::GoBack(ScreenName fallback, Token cancel) {
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(fallback, FadeHandler::TRANTION_TYPE_BACK_TO_STACKS,
                                                    cancel);
  if (auto changer = ScreenChanger::Current()) changer->BackToStackedScene(fallback);
}

Task<> ScreenFlows::Reopen(ScreenName screen, SceneParameters parameters) {
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen);
  if (auto changer = ScreenChanger::Current())
    changer->Execute(screen, std::move(parameters), LoadSceneMode::Single);
}
