// The new rank in the middle of its celebration: word and stars over a glow and sparks in the rank's colours.
#pragma once
#include "Engine/Engine.h"

class UIParticle;
class UnitRarityView;

class UnitRankUpLogoEffect : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Init(int rank);

 private:
  Engine::Ptr<UnitRarityView> _word;
  Engine::Ptr<UIParticle> _particleSystem;
  Engine::Ptr<Engine::Image> _imgAdd;
  // From the lowest rank on; the last pair serves all above it.
  std::vector<Engine::Color> _oneColors, _twoColors;
  float _burstScale = 1, _burstSeconds = 0;
};
