// What the steps of the first tutorial ask of the game's screens.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

struct TutorialScreens {
  struct NewUnit {
    FIELDS(unit_id, rank, level, serif, voice_path)
    int unit_id = 0, rank = 0, level = 0;
    std::string serif, voice_path;
  };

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

  // Her introduction is a screen on top of the others. It stays until it is removed.
  static Engine::Task<> OpenNewUnit(NewUnit unit, Engine::Token token);
  static Engine::Task<> UntilNewUnitWasSeen(Engine::Token token);
  static void RemoveNewUnit();
};
