// What the labyrinth adds to both result screens: the cell, the player's experience, and the way back.
#pragma once
#include "Engine/Engine.h"

class BattleResultPlayerExpView;

class LabyrinthResultContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  virtual void Setup(const APIResult& apiResult, Engine::Action<> onChangeScene);

 protected:
  Engine::Ptr<Engine::Button> BtnHome;

 private:
  Engine::Ptr<Engine::Label> _textStage;
  Engine::Ptr<BattleResultPlayerExpView> _playerExpView;
};
