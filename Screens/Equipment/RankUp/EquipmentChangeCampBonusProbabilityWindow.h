// The odds of the label lottery: all candidates are alike.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CampBonusProbabilityView;

class EquipmentChangeCampBonusProbabilityWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int currentCampId);

 private:
  std::vector<Engine::Ptr<CampBonusProbabilityView>> _views;
};
