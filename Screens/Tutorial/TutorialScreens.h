// What the steps of the first tutorial ask of the game's screens.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

struct TutorialScreens {
  static Engine::Ptr<Engine::SceneObject> Root(ScreenName screen);  // none unless it is open
  template <class T>
  static Engine::Ptr<T> Find(ScreenName screen) {
    auto root = Root(screen);
    return root ? root->GetInChildren<T>(true) : nullptr;
  }
  static Engine::Task<> UntilOnTop(ScreenName screen, Engine::Token token);
  static bool IsOnTop(ScreenName screen);
  static void SlideOutFrame();  // the global menu and the footer
  // Hidden, a story lets all touches through to the game.
  static void SetActiveAdvCanvas(Engine::Ptr<Engine::SceneObject> objAdv, bool isActive);
};
