// The idols who have joined in this story. A tap tells more of one.
#pragma once
#include "Screens/Galge/Data/UserGalgeUserUnit.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GalgeUnitListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(UserGalgeUserUnit::List showUserUnitList);

 private:
  void SetCharaStatusListScrollView(const UserGalgeUserUnit::List& copies);

  Engine::Ptr<Engine::SceneObject> _root;
  float _iconScale = 1;
};
