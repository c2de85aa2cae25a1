// The catalysts that the player has gathered in this run, the best first.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LabyrinthCatalystWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<Engine::SceneObject> content, _objNotExistIndicator;
};
