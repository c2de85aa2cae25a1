// Explains how an account is moved to another device.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class AccountLinkDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  void OnStart() override;

 private:
  Engine::Ptr<Engine::Button> _btnOk;
};
