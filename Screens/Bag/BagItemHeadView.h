// The head of a window that uses an item: its icon, its name and how many the player has.
#pragma once
#include "Engine/Engine.h"

class ItemIcon;
struct MstItem;

class BagItemHeadView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const MstItem& item, int64_t amount);
  void SetDescriptionEvent();  // a tap on the icon tells of the item

 private:
  Engine::Ptr<ItemIcon> _icon;
  Engine::Ptr<Engine::Label> _textName, _textAmount;
};
