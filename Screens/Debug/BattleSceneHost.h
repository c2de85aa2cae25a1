// Hosts the screens of a battle scene that stands alone, outside the game's main scene.
#pragma once
#include "Scripts/Common/BaseSceneManager.h"
#include "Scripts/Common/SceneTemplates/ScreenHostBase.h"

class BattleSceneHost : public ScreenHostBase {
 public:
  static Engine::Ptr<BattleSceneHost> Create(ScreenName firstScreen);

 protected:
  void OnCreate() override { Open().Forget(); }

 private:
  Engine::Task<> Open();
};

// Only uncovers the picture.
class BattleSceneManager : public BaseSceneManager {
 protected:
  bool IsInitApp() const override { return false; }
  Engine::Task<> Init() override { co_return; }
};
