// Shows the privacy policy.
#pragma once
#include "Screens/TermsOfUse/LegalTextWindow.h"

class PrivacyPolicyWindow : public LegalTextWindow {
 public:
  void Init(std::string text);
};
