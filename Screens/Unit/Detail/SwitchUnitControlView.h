// Steps through a list of the player's idols. It waits for each to be shown before it takes the next tap.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Detail/RoundRobin.h"

struct UserUnit;

class SwitchUnitControlView : public Engine::Component {
 public:
  HAS_FIELDS
  using ShowUnit = std::function<Engine::Task<>(int64_t userUnitRefId, int userUnitRefType)>;
  void Construct(const std::vector<std::shared_ptr<UserUnit>>& userUnits, int64_t userUnitRefId,
                 int userUnitRefType, ShowUnit showUnit);
  Engine::Task<> SlidePrev() { return Slide(false); }
  Engine::Task<> SlideNext() { return Slide(true); }

 private:
  using Reference = std::pair<int64_t, int>;  // id and type
  Engine::Task<> Slide(bool isNext);

  Engine::Ptr<Engine::Button> _prevUnitButton, _nextUnitButton;
  ShowUnit _showUnitTaskFactory;
  RoundRobin<Reference> _units;
  bool _isSliding = false;
};
