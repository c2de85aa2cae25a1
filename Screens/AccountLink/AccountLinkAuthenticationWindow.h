// Asks for the transfer id and password of the account that is to move to this device.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

enum class ResultCode;

class AccountLinkAuthenticationWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  void OnStart() override;

 private:
  Engine::Task<> AuthenticatePassword();
  bool HandleErrorAccountLink(ResultCode code);
  void TellInputError(std::string message);

  Engine::Ptr<Engine::InputField> _inputUserID, _inputPassword;
  Engine::Ptr<Engine::Button> _btnAuth, _btnDescription;
};
