// Shows which players a deletion of the account would take with it, and leads to the last question.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class AccountLinkServerUserStatusListUI;
class AccountDeleteWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  void OnStart() override { Begin().Forget(); }
  virtual Engine::Task<> LoadPlayers();  // nothing can be answered before it has ended
  virtual void OnYes();
  void ShowPlayers();

 private:
  Engine::Task<> Begin();

  Engine::Ptr<AccountLinkServerUserStatusListUI> _serverUserStatusListUI;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
};
