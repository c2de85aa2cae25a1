// The normal league's panel after a win, with what it has brought.
#pragma once
#include "Screens/Pvp/Normal/PvpResultContentBase.h"

class PvpResultWinContent : public PvpResultContentBase {
 public:
  HAS_FIELDS
  void Setup(int sceneID, const APIResult& apiResult, bool isSkip) override;

 private:
  Engine::Ptr<Engine::SceneObject> _rootReward;
  float _iconScale = 1;
};
