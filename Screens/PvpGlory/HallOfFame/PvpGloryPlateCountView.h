// A count beside its limit; it turns red when the limit is reached.
#pragma once
#include "Engine/Engine.h"

class PvpGloryPlateCountView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(int moleCount, int denoCount);

 private:
  Engine::Ptr<Engine::Label> _textMoleCount, _textDenoCount;
};
