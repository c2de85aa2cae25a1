// One box for each drawn interior: all drop in, then all open. It runs in real time.
#pragma once
#include "Engine/Engine.h"

class InteriorGachaIcon;

class InteriorGachaDrawEffectSequence : public Engine::Component {
 public:
  HAS_FIELDS
  // In place of the boxes before. It ends while the last ones are still opening.
  Engine::Task<> PlayAsync(Engine::Ptr<Engine::SceneObject> root, std::vector<int> interiorIds);

 private:
  void ResetMono();

  Engine::Ptr<InteriorGachaIcon> _boxTemplate;
  float _delayArrangeBoxFrame = 2, _delayOpenBoxFrame = 5, _openTime = .6f;
  Engine::PtrList<InteriorGachaIcon> _effects;
  Engine::CancelSource _presentation;
};
