// Base of the windows that show rewards which the server offers a player once, and claim them.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class OneTimeRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  // With the operations of the controller "Home" that list and claim.
  OneTimeRewardWindow(std::string listOperation, std::string claimOperation)
      : _listOperation(std::move(listOperation)), _claimOperation(std::move(claimOperation)) {}
  Engine::Task<> Prepare(Engine::Token token) override;
  virtual void OnClaimed() = 0;  // something has arrived, if only in the mail box

 private:
  Engine::Task<> Receive();

  std::string _listOperation, _claimOperation;
  Engine::Ptr<Engine::SceneObject> _rootReward;
  Engine::Ptr<Engine::Button> _buttonCancel, _buttonReceive;
};
