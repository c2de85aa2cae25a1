// Sells a chosen count of an item for gold.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class BagItemHeadView;
class ItemCountSlider;
struct MstItem;

class BagItemSellWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int SELL_AMOUNT_MIN = 1;
  void Init(const MstItem& targetItem, Engine::Action<> onClick);  // `onClick` runs after a sale

 private:
  Engine::Task<> Sell(int itemId, Engine::Action<> onClick);

  Engine::Ptr<BagItemHeadView> _head;
  Engine::Ptr<ItemCountSlider> _slider;
  Engine::Ptr<Engine::Label> _textGold;
  Engine::Ptr<Engine::Button> _buttonSell;
};
