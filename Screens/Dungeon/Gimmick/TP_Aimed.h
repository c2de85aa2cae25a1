// Base of the looks that point in one of the six directions.
#pragma once
#include "Engine/Engine.h"

class TP_Aimed : public Engine::Component {
 public:
  FIELDS(_aim, _animator)
  void Init(int direction);

 protected:
  Engine::Ptr<Engine::Animator> _animator;

 private:
  Engine::Ptr<Engine::Element> _aim;  // points to the right in the template
};
