// The ways that lead from the idol screens to their neighbours. A content that is still locked says what
// opens it instead.
#pragma once
#include "Screens/Unit/UnitSceneContentSwitcher.h"

struct UserUnit;

class UnitNavigation {
 public:
  static Engine::Task<> GotoLessonRoom(std::shared_ptr<UserUnit> selected);
  static Engine::Task<> GotoLevelSync();
  static Engine::Task<> GotoTheaterRoom(SceneParameters parameters);
  static Engine::Task<> GotoEpisodes(int characterId, int showUnitId = 0);
  // From a page of one of its tabs; the back key does not lead to that page again.
  static Engine::Task<> ReturnToUnitScreen(UnitSceneContentVariety content);

  // A page that has the screen to itself: no side buttons, no footer, and its own help.
  static void ClearFrame(std::string helpPage);
};
