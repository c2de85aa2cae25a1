// A label with the chance of drawing it.
#pragma once
#include "Engine/Engine.h"

class CampBonusProbabilityView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int NO_CAMP = -1;
  void Show(int campId, std::string campName, float probability);

 private:
  Engine::Ptr<Engine::Label> _textCampName, _textProbability;
  Engine::Ptr<Engine::Image> _campIcon;
};
