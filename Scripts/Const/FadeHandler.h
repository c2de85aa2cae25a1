// Covers the picture before a change inside the main scene: heavy screens get a background with tips, every
// other change freezes the screen and so looks instant. Await it, then change the screen.
#pragma once
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class FadeHandler {
 public:
  static constexpr int TRANTION_TYPE_EXECUTE = 1,  // opens the screen
      TRANTION_TYPE_BACK_TO_STACKS = 2;            // goes back; the screen is only the fallback
  enum class FadeImageTransitionType { CURRENT = 1, NEXT, BOTH };

  static bool IsShowTipsFade(ScreenName nowScreen, ScreenName nextScreen);
  static Engine::Task<FadeController::FadeImageType> SetupFadeImage(ScreenName nextScreen,
                                                                    int sceneTransitionMode,
                                                                    Engine::Token cancel = {});
  static Engine::Task<> SetupFadeOutAndSetFadeImage(ScreenName nextScreen,
                                                    int sceneTransitionMode = TRANTION_TYPE_EXECUTE,
                                                    Engine::Token cancel = {});
};
