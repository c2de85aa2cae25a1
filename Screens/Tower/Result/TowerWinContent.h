// The tower's panel after the last battle of a stage: its rewards, and the way to the next stage.
#pragma once
#include "Screens/Tower/Result/TowerResultContentBase.h"

class TowerWinContent : public TowerResultContentBase {
 public:
  HAS_FIELDS
  void Setup(int campId, int sceneID, const APIResult& apiResult) override;

 private:
  void ShowRewards(const APIResult& rewardList);

  Engine::Ptr<Engine::SceneObject> _rootReward, _textEmptyOnReplay;
};
