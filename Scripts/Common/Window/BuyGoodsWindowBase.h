// Base of the windows in which a shop asks before it sells goods for an item: what it is, and what is left of
// that item afterwards. The purchase itself is the caller's. Most templates begin with `buyGoodsWindow`.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;

class BuyGoodsWindowBase : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  // `buyProcess` runs after the window has begun to close.
  void Init(std::string title, std::string description, std::string goodsName, int64_t goodsAmount,
            int paymentItemId, int64_t paymentAmount, Engine::Action<> buyProcess);
  void SetLimitText(int64_t boughtCount, int64_t limitNum);                // a negative limit is none
  static std::string PriceText(int paymentItemId, int64_t paymentAmount);  // "1,200コイン"

  Engine::Ptr<Engine::Label> _title, _textDescription, _textGoodsName, _textGoodsAmount, _textCanBuyCount,
      _textLimitCount;
  Engine::Ptr<Engine::SceneObject> _iconRoot;
  Engine::Ptr<CurrencyFluctuationView> _costItemView;
  Engine::Ptr<Engine::Button> _btnBuy, _btnClose;
};
