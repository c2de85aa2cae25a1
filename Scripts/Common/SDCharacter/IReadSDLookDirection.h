// Knows which way a small figure's motions have turned her.
#pragma once
#include "Engine/Engine.h"

class IReadSDLookDirection {
 public:
  virtual bool IsLookNowRight() const = 0;
  virtual Engine::Event<bool>& OnLookChanged() = 0;  // changes only

 protected:
  ~IReadSDLookDirection() = default;
};
