// Knows which of the tutorials of newly released contents point at something.
#pragma once
#include "Screens/Tutorial/MainStoryTutorialAdvObjectReference.h"
#include "Scripts/Common/AppConstData.h"

struct ContentTutorialAdvObjectReferenceProvider {
  static std::unique_ptr<AdvObjectReferenceBase> Provide(int contentId) {  // may be none
    if (contentId != AppConstData::ContentRelease::ContentID::CONTENT_ID_END_OF_FIRST_TUTORIAL)
      return nullptr;
    return std::make_unique<MainStoryTutorialAdvObjectReference>();
  }
};
