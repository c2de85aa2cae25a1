// One thing that a select box offers: an idol to tap, an item to count, or either only to look at.
#pragma once
#include "Engine/Engine.h"

struct MstItemLot;
class SelectableGiftIcon;
class UnitListIcon;

class BagSelectBoxItemParts : public Engine::Component {
 public:
  HAS_FIELDS
  void SetDisplayOnly(const MstItemLot& targetItem);
  void Init(const MstItemLot& targetItem, Engine::Action<> onSelectUnit, Engine::Action<> onCountChanged);
  void UpdateUnitIconView(int selectedGiftId);
  void SetCanAddAndUpdateView(bool canAdd);

  int GiftId() const { return _giftId; }
  int UseItemAmount() const { return _useItemAmount; }

 private:
  void CreateUnitListIcon(const MstItemLot& lot, Engine::Action<> onSelect);
  void SetObtainedTextActive(const MstItemLot& lot);

  Engine::Ptr<Engine::SceneObject> rootIcon, textMessage;
  Engine::Ptr<SelectableGiftIcon> selectableGiftIcon;

  Engine::Ptr<UnitListIcon> _unitListIcon;
  int _giftId = 0, _useItemAmount = 0;
  bool _isObtained = false;
};
