#include "Screens/TermsOfUse/TermsOfUseWindow.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

COMPONENT(TermsOfUseWindow)
FIELDS_IN(TermsOfUseWindow, VantorWindow, _scrollRect, _closeButton, _privacyPolicyBtn, _agreementBtn,
          _agreenmentCheck, _okBtn, _maskOkBtn, _text)
COMPONENT(PrivacyPolicyWindow)
FIELDS_IN(PrivacyPolicyWindow, VantorWindow, _scrollRect, _text)

static void ShowText(Ptr<ScrollView> scroll, Ptr<Label> label, std::string text) {
  label->text = std::move(text);
  label->wrap = true;
  label->vertical = VerticalAlign::TOP;
  scroll->object()->Get<Element>()->LayOut();
  scroll->SetVerticalNormalizedPosition(1);
}

void TermsOfUseWindow::Init(Ptr<Button> onStartBtn) {
  Make::Icon("Mark", _agreenmentCheck, "check_box", 40)->element()->Fill();
  Show(false);
  _privacyPolicyBtn->object()->SetActive(false);
  _agreementBtn->interactable = false;  // nobody agrees to what is not there yet
  _agreementBtn->clicked.Add(this, [this] { Show(!_isAgreement); });
  _okBtn->clicked.Add(this, [this, onStartBtn] {
    AppData::CheckTermsOfUse(true);
    Close();
    if (onStartBtn) onStartBtn->Press();
  });
  _closeButton->clicked.Add(this, [this] { Close(); });
  Load(
      [this](std::string termsOfUse, std::string privacyPolicy) {
        _termsOfUse = std::move(termsOfUse);
        _privacyPolicy = std::move(privacyPolicy);
        ShowText(_scrollRect, _text, _termsOfUse);
        _agreementBtn->interactable = !_termsOfUse.empty();
      },
      token())
      .Forget();
}
void TermsOfUseWindow::Show(bool isAgreement) {
  _isAgreement = isAgreement;
  _okBtn->interactable = isAgreement;
  _maskOkBtn->SetActive(!isAgreement);
  _agreenmentCheck->SetActive(isAgreement);
}
Task<> TermsOfUseWindow::Load(OnResult onResult, Token token) {
  auto reply = co_await Common::Inst()->NetManager->LoadAsync("TermsOfUse", "index", {}, token);
  auto text = [&](const char* key) {
    return StringExtensions::ConvertSpaceNoWrap(reply.GetValue<std::string>(key));
  };
  if (onResult) onResult(text("TermsOfUse"), text("PrivacyPolicy"));
}

void PrivacyPolicyWindow::Init(std::string text) { ShowText(_scrollRect, _text, std::move(text)); }
