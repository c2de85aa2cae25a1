// An entry of the exchange with its limit, or a lot of the lottery with its state.
#pragma once
#include "Screens/Legion/LegionTradeShop/ShopTradeViewPartsData.h"

class Countdown;
class FavoriteIcon;
class GiftIcon;
class GoodsIcon;

// The two Init overloads share Setup, which has to run before ShowRunning or ShowFinished, because
// it switches off the parts they switch on.
class LegionShopTradeGoodsIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const ShopTradeExchange& entry, const ShopTradeActions& actions);
  void Init(const ShopTradeLegionTrade& lot, const ShopTradeActions& actions);

 private:
  // With isInStock false the bought view is shown over the goods' common parts.
  void Setup(const MstShopTrade& goods, bool isBadge, bool isInStock);
  void ShowRunning(const ShopTradeLegionTrade& lot);
  void ShowFinished(const ShopTradeLegionTrade& lot);

  Engine::Ptr<GoodsIcon> _goodsIcon;
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Countdown> _timer;
  Engine::Ptr<Engine::Label> _textLimitLabel, _textLotteryNumber, _textUserName;
  Engine::Ptr<Engine::Button> _buttonResult;
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  // Hidden by Setup until a state calls for them; leading and losing exclude each other.
  Engine::Ptr<Engine::SceneObject> _objLimit, _objBuy, _objLeading, _objLose, _objTopUser, _objNoEntry,
      _objFinished;
};
