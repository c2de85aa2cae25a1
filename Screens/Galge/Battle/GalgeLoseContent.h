// The memorial story's panel after a loss: the screens where the player can grow stronger.
#pragma once
#include "Screens/Galge/Battle/GalgeResultContentBase.h"

class GalgeLoseContent : public GalgeResultContentBase {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Galge/BattleResult/GalgeBattleLoseContent.template";
  void Setup(const APIResult& apiResult, const GalgeBattleReadyData& battleReadyData) override;

 private:
  Engine::Ptr<Engine::Button> _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop;
};
