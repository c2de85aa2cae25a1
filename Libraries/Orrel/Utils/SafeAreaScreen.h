// Puts its element into the part of the screen that nothing covers.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Element.h"

class SafeAreaScreen : public Engine::Component {
 protected:
  void OnStart() override;
};
