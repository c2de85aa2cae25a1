// The high league's panel after a won match, which gives its ticket back.
#pragma once
#include "Screens/Pvp/High/PvpHighResultContentBase.h"

class PvpHighResultWinContent : public PvpHighResultContentBase {
 public:
  void Setup(int sceneID, const APIResult& reply, bool isSkip, int canBattleCount) override;
};
