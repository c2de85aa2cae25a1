// An idol whose costume can be rented: her power, and how much of her exchange item the player has.
#pragma once
#include "Engine/Engine.h"

class ContentClickListener;
class UnitListIcon;
struct UserUnit;

class LabyrinthUnitFreeAcquisitionIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const UserUnit& unit, int64_t totalPower);
  void SetButtonEvent(std::function<void()> onPress, std::function<void()> onLongPress);
  void SetSelectedView(bool isSelected) { _selectedMark->SetActive(isSelected); }
  void ShowRecommendView(bool isShow) { _recommendMark->SetActive(isShow); }
  void ShowExchangeItem(bool isShow, bool isGuest, int64_t amount, int itemId);

 private:
  Engine::Ptr<UnitListIcon> _unitListIcon;
  Engine::Ptr<ContentClickListener> _touch;
  Engine::Ptr<Engine::Button> _checkBoxButton, _exchangeItemButton;
  Engine::Ptr<Engine::SceneObject> _selectedMark, _recommendMark, _exchangeItemRoot, _guestRoot;
  Engine::Ptr<Engine::Image> _exchangeItemIcon;
  Engine::Ptr<Engine::Label> _textDressName, _textName, _textPower, _exchangeAmount;
};
