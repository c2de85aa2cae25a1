// The last question before the account is deleted. After a yes the client does nothing any more.
#pragma once
#include "Screens/SystemMenu/AccountDeleteWindow.h"

class AccountDeleteConfirmWindow : public AccountDeleteWindow {
  Engine::Task<> LoadPlayers() override;
  void OnYes() override;
};
