// Beside the party's power on the party screen: how tired the idols are, and whether it tells.
#pragma once
#include "Engine/Engine.h"

class GalgePartyEditStatusIcon : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Galge/Template/GalgeStatusBuffIcon.template";
  void SetImageIcon(float staminaRatio);
  void SetDownArrow(bool isShow) { _downIcon->SetActive(isShow); }

 private:
  Engine::Ptr<Engine::SceneObject> _downIcon;
  Engine::Ptr<Engine::Image> _staminaIcon;
  std::vector<Engine::Picture> _staminaStatusIcons;  // from the lowest level
};
