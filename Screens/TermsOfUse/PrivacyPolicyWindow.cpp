#include "Screens/TermsOfUse/PrivacyPolicyWindow.h"

COMPONENT(PrivacyPolicyWindow)

void PrivacyPolicyWindow::Init(std::string text) { ShowText(std::move(text)); }
