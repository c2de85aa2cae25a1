// The look of a hammer.
#pragma once
#include "Screens/Dungeon/Gimmick/TP_Aimed.h"

class TP_Hammer : public TP_Aimed {
 public:
  void PlayHammerAnimation() { _animator->Play("Shoot"); }
};
