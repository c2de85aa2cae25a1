// Draws what lies on its object in front of the interface round it.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class UIEffectController : public Engine::Component {
 public:
  static constexpr int SORTING_ORDER = 1000;
  void CopyLayerToChild() { object()->SetLayer(object()->layer); }

 protected:
  void OnEnable() override;
};
