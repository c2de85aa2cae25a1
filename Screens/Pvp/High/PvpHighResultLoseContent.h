// The high league's panel after a lost match.
#pragma once
#include "Screens/Pvp/High/PvpHighResultContentBase.h"

class PvpHighResultLoseContent : public PvpHighResultContentBase {
 public:
  void Setup(int sceneID, const APIResult& reply, bool isSkip, int canBattleCount) override;
};
