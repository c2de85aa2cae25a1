// The main quest's panel after a loss: another try, or the screens where the player can grow stronger.
#pragma once
#include "Screens/BattleResult/MainQuest/MainQuestContentBase.h"

class MainQuestLoseContent : public MainQuestContentBase {
 public:
  HAS_FIELDS
  void Setup(int sceneID, Engine::Value apiResult) override;

 private:
  void LockUnlessReleased(Engine::Ptr<Engine::Button> button, Engine::Ptr<Engine::SceneObject> lock,
                          int contentId);

  Engine::Ptr<Engine::Button> _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop;
  Engine::Ptr<Engine::SceneObject> _rootDisableReinforce, _rootDisableShop;
};
