// What a won battle has brought: rewards, and idols in rented costumes.
#pragma once
#include "Screens/Labyrinth/BattleResult/LabyrinthResultContentBase.h"

class LabyrinthWinContent : public LabyrinthResultContentBase {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/Labyrinth/BattleResult/LabyrinthBattleWinContent.template";
  void Setup(const APIResult& apiResult, Engine::Action<> onChangeScene) override;

 private:
  Engine::Ptr<Engine::SceneObject> _rootReward, _textReplay;
  Engine::Ptr<Engine::Label> _textRewardTitle;
  std::string _itemTitle = "ライブ報酬", _unitTitle = "レンタル衣装";
};
