// The rewards of the demo battle, on its result screen.
#pragma once
#include "Screens/Tutorial/FirstTutorialContentBase.h"

class FirstTutorialWinContent : public FirstTutorialContentBase {
 public:
  HAS_FIELDS
  void Setup(int sceneID, const APIResult& apiResult) override;

 private:
  Engine::Ptr<Engine::SceneObject> _rootReward;
};
