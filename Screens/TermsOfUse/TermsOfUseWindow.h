// The terms of use, to be agreed to once by each account before the game starts.
#pragma once
#include "Screens/TermsOfUse/LegalTextWindow.h"

class TermsOfUseWindow : public LegalTextWindow {
 public:
  HAS_FIELDS
  struct Texts {
    std::string TermsOfUse, PrivacyPolicy;
  };
  void Init(Engine::Ptr<Engine::Button> onStartBtn);  // pressed again after the agreement
  static Engine::Task<Texts> Load(Engine::Token token = {});

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetAgreement(bool isAgreement);

  Engine::Ptr<Engine::Button> _closeButton, _privacyPolicyBtn, _agreementBtn, _okBtn;
  Engine::Ptr<Engine::SceneObject> _agreenmentCheck, _maskOkBtn;
  bool _isAgreement = false;
};
