// A plain notice that the day's login bonus has come. The bonus itself belongs to the events.
// Offered: nothing here uses it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LoginBonusWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<Engine::Button> _buttonClose;
};
