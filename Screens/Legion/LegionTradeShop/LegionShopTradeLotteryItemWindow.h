// Asks before a lot is entered, and tells who leads it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

// Declarations are enough here, since these types appear only as references or behind Ptr; code
// that uses their members needs the full headers.
class CurrencyFluctuationView;
class FavoriteIcon;
struct ShopTradeLegionTrade;

class LegionShopTradeLotteryItemWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const ShopTradeLegionTrade& lot, int maxTradeScore, Engine::Action<int> lotteryProcess);

 private:
  // The lot's TopUserStatus is filled only if the reply carried a leader, so test it before
  // reading it.
  void SetTopUserInfo(const ShopTradeLegionTrade& lot);

  Engine::Ptr<Engine::SceneObject> _iconRoot, _rootNoTopUser, _rootTopUser;
  Engine::Ptr<Engine::Label> _textDescription, _textGoodsName, _textGoodsAmount, _textTopUserName,
      _textTopScore, _textRule;
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<CurrencyFluctuationView> _costItemView;
  Engine::Ptr<Engine::Button> _btnLottery, _btnClose;
};
