// The normal league's panel after a loss.
#pragma once
#include "Screens/Pvp/Normal/PvpResultContentBase.h"

class PvpResultLoseContent : public PvpResultContentBase {
 public:
  void Setup(int sceneID, const APIResult& apiResult, bool isSkip) override;
};
