// What the scripts of the first tutorial can point at. They name it by a path; each step has its own.
#pragma once
#include "Screens/Adv/AdvObjectReferenceBase.h"

class FirstTutorialAdvObjectReference : public AdvObjectReferenceBase {
 public:
  Lookup GetReference(int tutorialProgress) override;  // none for steps that point at nothing
};
