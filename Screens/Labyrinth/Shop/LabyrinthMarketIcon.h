// One good of the labyrinth's shops. Paying opens the window that asks; the purchase itself is the owner's.
#pragma once
#include "Engine/Engine.h"

class GiftIcon;
class GoodsIcon;
struct MstLabyrinthMarketData;
struct UserLabyrinthEventShopGoods;

class LabyrinthMarketIcon : public Engine::Component {
 public:
  HAS_FIELDS
  enum class PageIndex { RESALE_SHOP, UNIT_MEMORY_SHOP };  // which catalogue describes the good
  void Init(const UserLabyrinthEventShopGoods& goods, PageIndex index, bool canPurchase,
            Engine::Action<> onClickExecute);

 private:
  static void OpenBuyWindow(const MstLabyrinthMarketData& line, int64_t price, Engine::Action<> buyProcess);

  Engine::Ptr<GoodsIcon> _goodsIcon;
  Engine::Ptr<Engine::SceneObject> _grayOutObject;
  Engine::Ptr<GiftIcon> _giftIcon;
};
