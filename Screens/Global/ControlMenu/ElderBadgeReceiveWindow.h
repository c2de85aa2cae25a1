// Shows the elder badges that a player is offered once, and claims them.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ElderBadgeReceiveWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(Engine::Action<> onClose = {});

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  Engine::Task<> Receive();

  Engine::Ptr<Engine::SceneObject> _rootReward;
  Engine::Ptr<Engine::Button> _buttonCancel, _buttonReceive;
};
