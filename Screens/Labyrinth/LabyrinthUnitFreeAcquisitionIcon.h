// An idol who can be borrowed, with her power.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/UserUnit.h"

class UnitListIcon;

struct UserUnit;

class LabyrinthUnitFreeAcquisitionIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const UserUnit& unit, int64_t totalPower);
  void SetButtonEvent(std::function<void()> onPress, std::function<void()> onLongPress);
  void SetSelectedView(bool isSelected);

 private:
  Engine::Ptr<UnitListIcon> _icon;
  Engine::Ptr<Engine::Label> _textPower;
};
