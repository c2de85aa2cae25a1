// Steps through a list of idols, round and round. It waits for each to be shown before it takes the next tap.
#pragma once
#include "Engine/Engine.h"

struct UserUnit;

class SwitchUnitControlView : public Engine::Component {
 public:
  HAS_FIELDS
  using ShowUnit = std::function<Engine::Task<>(int64_t userUnitRefId, int userUnitRefType)>;
  void Construct(const std::vector<std::shared_ptr<UserUnit>>& userUnits, int64_t userUnitRefId,
                 int userUnitRefType, ShowUnit showUnit);
  Engine::Task<> Slide(int step);
  static Engine::Ptr<SwitchUnitControlView> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  Engine::Ptr<Engine::Button> _prevUnitButton, _nextUnitButton;
  ShowUnit _showUnit;
  std::vector<std::pair<int64_t, int>> _refs;  // id and type
  int _nowShowUnitIndex = -1;                  // -1: she is not in the list
  bool _isSliding = false;
};
