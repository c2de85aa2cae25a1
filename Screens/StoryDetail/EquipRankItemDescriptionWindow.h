// Tells that the automatic lessons of a chapter drop accessories of a rank.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ItemIcon;

class EquipRankItemDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Picture picture, int rank, std::string title, std::string detail);

 private:
  Engine::Ptr<Engine::Label> _textName, _textDetail;
  Engine::Ptr<ItemIcon> _itemIcon;
};
