// Registers the password with which another device can take over this account.
#pragma once
#include "Scripts/Common/Common.h"

class AccountLinkPasswordForm : public Engine::Component {
 public:
  HAS_FIELDS

 protected:
  void OnCreate() override;
  void OnDisable() override { ShowForm(false); }

 private:
  void ShowForm(bool isShown);
  Engine::Task<> RegisterPass();
  static bool HandleErrorAccountLink(const NetManager::ResultInfo& result);

  Engine::Ptr<Engine::SceneObject> _panelAccountLink1, _panelAccountLink2;
  Engine::Ptr<Engine::InputField> _inputPass, _inputPassConfirm;
  Engine::Ptr<Engine::Button> _btnBegin, _btnOk;
};
