// The memorial story's panel after a win: what it has brought.
#pragma once
#include "Screens/Galge/Battle/GalgeResultContentBase.h"

class GalgeWinContent : public GalgeResultContentBase {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Galge/BattleResult/GalgeBattleWinContent.template";
  void Setup(const APIResult& apiResult, const GalgeBattleReadyData& battleReadyData) override;

 private:
  Engine::Ptr<Engine::SceneObject> _rootReward, _rewardNotShowObj, _textEmptyOnReplay;
  Engine::Ptr<Engine::Label> _rewardTitleText;
};
