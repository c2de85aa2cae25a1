// What the scripts of the tutorials can point at. They name it by its path in the game's tree of objects.
#pragma once
#include <memory>

#include "Screens/Adv/AdvObjectReferenceBase.h"

class FirstTutorialAdvObjectReference : public AdvObjectReferenceBase {
 public:
  Lookup GetReference(int tutorialProgress) override;  // none for steps that point at nothing
};

class MainStoryTutorialAdvObjectReference : public AdvObjectReferenceBase {
 public:
  Lookup GetReference(int) override;  // the same for all
};

class ContentTutorialAdvObjectReferenceProvider {
 public:
  std::unique_ptr<AdvObjectReferenceBase> Provide(int contentId) const;
};
