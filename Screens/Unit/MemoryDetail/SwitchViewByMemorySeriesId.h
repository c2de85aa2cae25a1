// Steps through a list of series of memories.
#pragma once
#include "Screens/Unit/Detail/SwitchUnitControlViewByUnitId.h"

class SwitchViewByMemorySeriesId : public SwitchUnitControlViewByUnitId {
 public:
  void SetEnable(bool enable) {
    for (auto& button : object()->GetAll<Engine::Button>()) button->interactable = enable;
  }
};
