// Its object is shown only in the scene of one name.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"

class InactiveBehaviour : public Engine::Component {
 public:
  HAS_FIELDS
 protected:
  void OnCreate() override;

 private:
  std::string _currentSceneName;
};
