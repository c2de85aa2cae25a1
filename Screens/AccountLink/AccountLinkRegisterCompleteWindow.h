// Shows the transfer id that was issued on this device. The password is never shown, only its length.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class AccountLinkRegisterCompleteWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const APIResult& result, int lengthPasswd);
  void OnCopyAuthId();

 private:
  Engine::Ptr<Engine::Label> _txtAuthID, _txtPasswd;
  Engine::Ptr<Engine::Button> _btnOK, _btnCopyAuthId;
};
