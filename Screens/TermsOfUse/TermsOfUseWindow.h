// The terms of use, to be agreed to once by each account before the game starts.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class TermsOfUseWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnResult = std::function<void(std::string termsOfUse, std::string privacyPolicy)>;
  void Init(Engine::Ptr<Engine::Button> onStartBtn);  // pressed again after the agreement
  static Engine::Task<> Load(OnResult onResult, Engine::Token token = {});

 private:
  using VantorWindow::Init;
  void Show(bool isAgreement);

  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<Engine::Button> _closeButton, _privacyPolicyBtn, _agreementBtn;
  Engine::Ptr<Engine::SceneObject> _agreenmentCheck;
  Engine::Ptr<Engine::Button> _okBtn;
  Engine::Ptr<Engine::SceneObject> _maskOkBtn;
  Engine::Ptr<Engine::Label> _text;
  std::string _termsOfUse, _privacyPolicy;
  bool _isAgreement = false;
};

class PrivacyPolicyWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::string text);

 private:
  using VantorWindow::Init;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<Engine::Label> _text;
};
