// The normal league's panel after a loss.
#pragma once
#include "Screens/Pvp/Normal/PvpResultContentBase.h"

class PvpResultLoseContent : public PvpResultContentBase {
 public:
  void Setup(int sceneID, const Engine::Value& apiResult, bool isSkip) override;
};
