// Tells of a piece of furniture: its size, its effect and how many the player has.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class InteriorDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int interiorId);

 private:
  Engine::Ptr<Engine::Label> _textHeaderName;
  Engine::Ptr<Engine::SceneObject> _rootInteriorIcon;
  Engine::Ptr<Engine::Label> _textAmount, _textSize, _textStatus, _textRoute;
};
