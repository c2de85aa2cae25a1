// A battle of the sample world on its stage, without server and screens: for pages, tests and benchmarks.
#pragma once
#include "Screens/Battle/BattleManager.h"

class BattleUIManager;

namespace Sample {
struct WatchedBattle {
  enum Kind { FANS, BOSS, RIVALS, TUTORIAL };
  static std::shared_ptr<BattleStartParams> StartOf(Kind kind);  // always the same battle
  static void ProvideContent();                                  // where the program has not done so
  static WatchedBattle Open(Kind kind);                          // it loads over the next frames

  Engine::Ptr<Engine::SceneObject> Root;
  Engine::Ptr<BattleManager> Battle;
  Engine::Ptr<BattleUIManager> Ui;
};
}  // namespace Sample
