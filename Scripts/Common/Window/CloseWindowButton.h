// Makes the button of its object close the window that it lies in.
#pragma once
#include "Engine/Engine.h"

class CloseWindowButton : public Engine::Component {
 protected:
  void OnStart() override;
};
