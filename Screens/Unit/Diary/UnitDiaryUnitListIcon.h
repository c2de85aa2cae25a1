// An idol who can be posted, with the name of her producer.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;
struct UserUnitDiaryEntryUnit;

class UnitDiaryUnitListIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const UserUnitDiaryEntryUnit& entry, std::function<void()> onClick);
  void SetSelectIndicatorActive(bool isActive);

 private:
  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Ptr<Engine::Label> _userName;
};
