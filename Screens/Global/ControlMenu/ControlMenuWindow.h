// The menu of everything that has no button of its own. Which entries it holds is its template's business.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ControlMenuWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<Engine::SceneObject> _rootItemButtons;
  Engine::Ptr<Engine::Button> _buttonClose;
};
