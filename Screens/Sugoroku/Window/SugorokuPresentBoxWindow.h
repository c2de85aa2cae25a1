// Two boxes to choose from. Both hold the same: the server has decided it with the roll.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class SugorokuPresentBoxWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<> Create(Engine::Token flow);  // until it closes

 protected:
  Engine::Task<> Prepare(Engine::Token) override;
  void OnOpenCompleted() override { _buttonBackground->interactable = false; }

 private:
  struct Box {
    FIELDS(button, check)
    Engine::Ptr<Engine::Button> button;
    Engine::Ptr<Engine::SceneObject> check;
  };
  std::vector<Box> _boxes;
  Engine::Ptr<Engine::Button> _buttonOK;
};
