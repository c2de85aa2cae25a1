// Shows the privacy policy.
// Offered: nothing here uses it.
#pragma once
#include "Screens/TermsOfUse/LegalTextWindow.h"

class PrivacyPolicyWindow : public LegalTextWindow {
 public:
  void Init(std::string text);
};
