// Explains which label has the advantage over which, and what the types and jobs of idols are.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CampCompatibilityInfoWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init();

 private:
  Engine::Ptr<Engine::Label> _campBonusText;
  std::vector<Engine::Ptr<Engine::Label>> _equipTypeViews,
      _jobViews;  // in the order of their numbers, from 1
  Engine::Ptr<Engine::Button> _buttonClose;
};
