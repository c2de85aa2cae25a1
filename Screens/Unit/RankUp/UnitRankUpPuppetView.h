// The portrait of a celebrated idol: always the moving figure, with her head in the middle of the picture.
#pragma once
#include "Screens/Unit/UnitVisualView.h"

class UnitRankUpPuppetView : public UnitVisualView {
 public:
  void Show(int unitId) { ShowWithAutoHeightAdjustment(unitId); }
};
