// Shows whose account is about to move to this device. After the move the game starts anew.
#pragma once
#include "Screens/AccountLink/AccountLinkServerUserStatusListUI.h"
#include "Scripts/Common/Window/VantorWindow.h"

class AccountLinkConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int64_t accountID, std::string pass, const AccountUserServerDic& accountUserServerDic);

 private:
  Engine::Task<> LinkAccount(int64_t accountID, std::string pass);

  Engine::Ptr<Engine::Button> _btnOK;
  Engine::Ptr<Engine::Label> _txtAccountID;
  Engine::Ptr<AccountLinkServerUserStatusListUI> _serverUserStatusListUI;
};
