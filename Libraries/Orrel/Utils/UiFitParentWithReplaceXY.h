// Makes its element as wide as the parent is high and the other way round, for content on its side.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Element.h"

class UiFitParentWithReplaceXY : public Engine::Component {
 protected:
  void OnLateUpdate() override;
};
