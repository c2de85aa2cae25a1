// After a lost battle: the ways to a stronger party.
#pragma once
#include "Screens/Labyrinth/BattleResult/LabyrinthResultContentBase.h"

class LabyrinthLoseContent : public LabyrinthResultContentBase {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/Labyrinth/BattleResult/LabyrinthBattleLoseContent.template";
  void Setup(const APIResult& apiResult, Engine::Action<> onChangeScene) override;

 private:
  Engine::Ptr<Engine::Button> _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop;
};
