// Moves an account to this device: an explanation, the question for its id and password, the players that it
// has, and what the old device shows once a password was issued.
#pragma once
#include "Engine/Data/Map.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/Window/VantorWindow.h"

using AccountUserServerDic = Engine::Map<int, UserAccount::UserServerData>;  // by server

class AccountLinkDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::Button> _btnOk;
};

class AccountLinkAuthenticationWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  void OnCreate() override;

 private:
  Engine::Task<> AuthenticatePassword();
  bool HandleErrorAccountLink(ResultCode code);
  void TellInputError(std::string message);
  Engine::Ptr<Engine::InputField> _inputUserID, _inputPassword;
  Engine::Ptr<Engine::Button> _btnAuth;
};

class AccountLinkServerUserStatusListUI : public Engine::Component, public Engine::SelfBuilt {
 public:
  void Init(const AccountUserServerDic& accountUserServerDic);
  void Build(const std::string&) override;
};

class AccountLinkConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int64_t accountID, std::string pass, AccountUserServerDic accountUserServerDic);
  void InitWindow(int64_t accountID, std::string pass, const AccountUserServerDic& accountUserServerDic);

 private:
  Engine::Task<> LinkAccount(int64_t accountID, std::string pass);
  Engine::Ptr<Engine::Button> _btnOK;
  Engine::Ptr<Engine::Label> _txtAccountID;
  Engine::Ptr<AccountLinkServerUserStatusListUI> _serverUserStatusListUI;
};

class AccountLinkRegisterCompleteWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(APIResult result, int lengthPasswd);
  void InitWindow(const APIResult& result, int lengthPasswd);
  void OnCopyAuthId();

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::Label> _txtAuthID, _txtPasswd;
  Engine::Ptr<Engine::Button> _btnOK, _btnCopyAuthId;
};
