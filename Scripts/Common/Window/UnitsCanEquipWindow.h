// Shows the player's idols who can wear something.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct UserUnit;

class UnitsCanEquipWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<std::shared_ptr<UserUnit>>& userUnits);

 private:
  Engine::Ptr<Engine::SceneObject> _createRoot, _notExistIndicator;
};
