// A stone for each idol of a draw falls from the night sky.
#pragma once
#include "Engine/Engine.h"

class GachaResultLookUpSky : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int GACHA_TYPE_ONE = 1, GACHA_TYPE_TEN = 2, GACHA_TYPE_KEEP = 5;
  static constexpr int STONE_TYPE_NORMAL = 0, STONE_TYPE_RARE = 1;
  void Init(int gachaType, bool rare);
  bool HasPlayed() const { return _animatorLookUpSky->Current().normalized >= 1; }

 private:
  Engine::Ptr<Engine::Animator> _animatorLookUpSky;
  std::vector<Engine::Ptr<Engine::Image>> _objGachaStone;
  std::vector<std::string> _spriteStone;  // by type
};
