// Drives the costume area of a page: fills it for an idol and opens its window.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Equipment/GearAccess.h"

class UnitExclusiveEquipmentView;
struct UserUnit;

class UnitReinforceExclusiveEquipmentEntryProcess : public Engine::Component {
 public:
  Engine::Event<bool> OnNoticeBadgeEnableChanged;  // after every fill
  void Construct(Engine::Ptr<UnitExclusiveEquipmentView> view, Engine::Action<> onExEquipmentUpdated,
                 GearAccess access);
  void EntryNewUnit(std::shared_ptr<UserUnit> userUnit);
  static bool CanReinforceExEquipment(const UserUnit& userUnit);

 private:
  Engine::Ptr<UnitExclusiveEquipmentView> _exEquipmentView;
  Engine::Action<> _onExEquipmentUpdated;
  GearAccess _access = GearAccess::VIEW;
};
