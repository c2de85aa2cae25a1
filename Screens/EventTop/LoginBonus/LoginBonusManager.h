// The login bonus of new players, which has no end.
#pragma once
#include "Screens/EventTop/LoginBonus/LoginBonusPageBase.h"

class LoginBonusManager : public LoginBonusPageBase {
 public:
  void Init() override;
};
