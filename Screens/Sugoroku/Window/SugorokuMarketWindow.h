// The offers that the clerk on the board has made. Each lasts for a while, and can be taken once.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

class SugorokuGoodsIcon;

class SugorokuMarketWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Goods = std::vector<UserSugorokuMarketGoods>;
  // Until it closes. `onBuy` hears of the offers that are left after each purchase.
  static Engine::Task<> Create(Goods goods, Engine::Action<Goods> onBuy, Engine::Token flow);
  void Init(Goods goods, Engine::Action<Goods> onBuy);

 private:
  void UpdateView(const Goods& goods);
  Engine::Task<> BuyGoods(int goodsIndex);

  Engine::Ptr<SugorokuGoodsIcon> _templateSugorokuGoodsIcon;
  Engine::Ptr<Engine::SceneObject> _rootSugorokuGoodsIcon, _rootNotExist;
  Engine::Action<Goods> _onBuy;
};
