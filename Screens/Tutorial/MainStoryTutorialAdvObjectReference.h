// What the tutorial that follows the first one can point at: the home screen's way into the main quest.
#pragma once
#include "Screens/Adv/AdvObjectReferenceBase.h"

class MainStoryTutorialAdvObjectReference : public AdvObjectReferenceBase {
 public:
  Lookup GetReference(int id) override;  // the same for all
};
