// Steps through a list of idols that the player need not own.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Detail/RoundRobin.h"

class SwitchUnitControlViewByUnitId : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct(std::vector<int> unitIds, int unitId, Engine::Action<int> showUnit);
  void SlidePrev();
  void SlideNext();

 private:
  Engine::Ptr<Engine::Button> _prevUnitButton, _nextUnitButton;
  Engine::Action<int> _showUnitAction;
  RoundRobin<int> _unitIds;
};
