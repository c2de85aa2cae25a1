// Shows the crystal that a rank-up has made.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ItemIcon;

class ItemRankUpResultWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int itemId, std::string title);

 private:
  Engine::Ptr<ItemIcon> _itemIcon;
  Engine::Ptr<Engine::Label> _textTitle;
};
