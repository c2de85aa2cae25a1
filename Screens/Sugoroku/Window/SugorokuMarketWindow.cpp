#include "Screens/Sugoroku/Window/SugorokuMarketWindow.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Sugoroku/SugorokuAPI.h"
#include "Screens/Sugoroku/Window/SugorokuGoodsIcon.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuMarketWindow)
FIELDS_IN(SugorokuMarketWindow, VantorWindow, _templateSugorokuGoodsIcon, _rootSugorokuGoodsIcon,
          _rootNotExist)

Task<> SugorokuMarketWindow::Create(Goods goods, Action<Goods> onBuy, Token flow) {
  co_await ShowWindow<SugorokuMarketWindow>(goods, onBuy).With(flow);
}
void SugorokuMarketWindow::Init(Goods goods, Action<Goods> onBuy) {
  _onBuy = onBuy;
  UpdateView(goods);
}
void SugorokuMarketWindow::UpdateView(const Goods& goods) {
  _rootSugorokuGoodsIcon->DestroyChildren();
  _rootNotExist->SetActive(goods.empty());
  for (auto& offer : goods)
    CopyView(_templateSugorokuGoodsIcon, _rootSugorokuGoodsIcon)
        ->Init(offer, {this, [this, index = offer.goods_index] { return BuyGoods(index); }});
}
Task<> SugorokuMarketWindow::BuyGoods(int goodsIndex) {
  const APIResult reply = co_await SugorokuAPI::BuyGoods(goodsIndex);
  Common::Inst()->GlobalMenu()->UpdateView();
  const Goods left = ReadRecords<UserSugorokuMarketGoods>(reply["UserData"]["UserSugorokuMarketGoods"]);
  if (!destroyed()) UpdateView(left);
  _onBuy(left);
  auto gifts = GiftData::SetGiftDataAddAndSendList(reply, "AddGift", "SendGift");
  ShowRewards(gifts);
}
