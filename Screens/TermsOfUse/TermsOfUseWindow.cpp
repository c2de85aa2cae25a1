#include "Screens/TermsOfUse/TermsOfUseWindow.h"

#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

COMPONENT(TermsOfUseWindow)
FIELDS_IN(TermsOfUseWindow, LegalTextWindow, _closeButton, _privacyPolicyBtn, _agreementBtn, _agreenmentCheck,
          _okBtn, _maskOkBtn)

void TermsOfUseWindow::Init(Ptr<Button> onStartBtn) {
  SetAgreement(false);
  _privacyPolicyBtn->object()->SetActive(false);
  _agreementBtn->clicked.Add(this, [this] { SetAgreement(!_isAgreement); });
  _okBtn->clicked.Add(this, [this, onStartBtn] {
    AppData::CheckTermsOfUse(true);
    Close();
    if (onStartBtn) onStartBtn->Press();
  });
  _closeButton->clicked.Add(this, [this] { Close(); });
}
// Nobody agrees to what is not there yet.
Task<> TermsOfUseWindow::Prepare(Token token) {
  const Texts texts = co_await Load(token);
  ShowText(texts.TermsOfUse);
  _agreementBtn->interactable = !texts.TermsOfUse.empty();
}
void TermsOfUseWindow::SetAgreement(bool isAgreement) {
  _isAgreement = isAgreement;
  _okBtn->interactable = isAgreement;
  _maskOkBtn->SetActive(!isAgreement);
  _agreenmentCheck->SetActive(isAgreement);
}

Task<TermsOfUseWindow::Texts> TermsOfUseWindow::Load(Token token) {
  auto reply = co_await Server::Ask("TermsOfUse", "index", {}, token);
  auto text = [&](const char* key) { return StringExtensions::ConvertSpaceNoWrap(reply[key].Or("")); };
  co_return Texts{text("TermsOfUse"), text("PrivacyPolicy")};
}
