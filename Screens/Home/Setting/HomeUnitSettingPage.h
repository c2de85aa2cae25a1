// The places of the home screen at one distance.
#pragma once
#include "Engine/Engine.h"

class HomeUnitSettingPart;

class HomeUnitSettingPage : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<int, int> OnSelectChangeUnit;  // the place, and who stands there
  void SetUnit(int slotIndex, int unitId);     // nothing where the page has no such place
  void SetLockUnitParts(bool isLock);          // those that only the best picture quality allows
  std::vector<int> UnitIds() const;

 protected:
  void OnCreate() override;

 private:
  std::vector<Engine::Ptr<HomeUnitSettingPart>> _unitParts;
};
