// The coin that an area pays in a minute, and the player's VIP share beside it.
#pragma once
#include "Engine/Engine.h"

class PvpSurvivalPBMCoinView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetText(double pbm, float vipBonus, bool isLimitedBoost);
  static std::string VipText(float ratio);

 private:
  Engine::Ptr<Engine::Label> _text;
};
