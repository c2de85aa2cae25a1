// The star stage's panel after a won match, which gives its ticket back.
#pragma once
#include "Screens/PvpGlory/Ladder/PvpGloryResultContentBase.h"

class PvpGloryResultWinContent : public PvpGloryResultContentBase {
 public:
  void Setup(const Outcome& outcome, bool isWin) override;
};
