// The star stage's panel after a lost match.
#pragma once
#include "Screens/PvpGlory/Ladder/PvpGloryResultContentBase.h"

class PvpGloryResultLoseContent : public PvpGloryResultContentBase {
 public:
  void Setup(const Outcome& outcome, bool isWin) override;
};
