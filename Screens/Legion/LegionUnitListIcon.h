// The icon of an idol slot of the tour: its idol, or that it is empty or locked, and its energy.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;
struct UserLegionUnitSlot;

class LegionUnitListIcon : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/Legion/Prefab/LegionUnitListIcon.prefab";
  Engine::Ptr<::UnitListIcon> UnitListIcon() const { return _unitIcon; }
  Engine::Ptr<Engine::Button> Btn() const;

  // Every idol shows the level of the tour.
  void SetUnitSlot(const UserLegionUnitSlot& slot, int unitLevel, Engine::Action<> onClick = {});
  void SetEmptySlot(const UserLegionUnitSlot* slot, Engine::Action<> onClick = {});
  void SetLockSlot(Engine::Action<> onClick = {});
  void SetStamina(const UserLegionUnitSlot* slot);
  void SetGrayOut(bool isGray);         // it still takes taps, to tell why
  void SetRefusal(std::string reason);  // in a word

 private:
  void ShowBlank(bool isLocked, int stamina, Engine::Action<> onClick);

  Engine::Ptr<::UnitListIcon> _unitIcon;
  Engine::Ptr<Engine::Label> _txtStaminaAmount, _textRefusal;
};
