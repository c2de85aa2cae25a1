// The idols who have joined in this story. A tap tells more of one.
#pragma once
#include "Screens/Galge/Data/UserGalgeUserUnit.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GalgeUnitListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const UserGalgeUserUnit::List& copies);

 private:
  Engine::Ptr<Engine::SceneObject> _root;
  float _iconScale = 1;
};
