// After a lost friend battle: the way back, and the screens where the player can grow stronger.
#pragma once
#include "Screens/Friend/FriendBattleResultContentBase.h"

class FriendBattleResultLoseContent : public FriendBattleResultContentBase {
 public:
  HAS_FIELDS
  void Setup(ScreenName returnScreen) override;

 private:
  Engine::Ptr<Engine::Button> _buttonGacha, _buttonIdol, _buttonReinforce, _buttonShop;
};
