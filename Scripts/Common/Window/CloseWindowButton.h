// Makes the button of its object close the window that it lies in.
#pragma once
#include "Engine/Engine.h"

class CloseWindowButton : public Engine::Component {
 protected:
  void OnStart() override;
};

// Lets the panel round it close the window, too, wherever nothing else takes the tap.
class TapToClose : public Engine::Component {
 protected:
  void OnStart() override;
};
