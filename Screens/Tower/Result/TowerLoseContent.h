// The tower's panel after a loss: another try, or the screens where the player can grow stronger.
#pragma once
#include "Screens/Tower/Result/TowerResultContentBase.h"

class TowerLoseContent : public TowerResultContentBase {
 public:
  HAS_FIELDS
  void Setup(int campId, int sceneID, const APIResult& apiResult) override;

 private:
  Engine::Ptr<Engine::Button> _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop;
};
