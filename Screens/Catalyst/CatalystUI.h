// The card of a catalyst that can be chosen.
#pragma once
#include "Screens/Catalyst/BaseCatalystView.h"

class CatalystUI : public BaseCatalystView {
 public:
  HAS_FIELDS
  void SelectView(bool isSelected) { _selectImage->SetActive(isSelected); }

 private:
  Engine::Ptr<Engine::SceneObject> _selectImage;
};
