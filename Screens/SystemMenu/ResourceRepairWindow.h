// Throws away everything that was downloaded, and starts the client anew.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ResourceRepairWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  void OnCreate() override;

 private:
  static Engine::Task<> ModifyResource(Engine::Token token);

  Engine::Ptr<Engine::Button> _executionButton, _cancelButton;
};
