#include "Scripts/Common/Window/BuyGoodsWindowBase.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(BuyGoodsWindowBase)
FIELDS_IN(BuyGoodsWindowBase, VantorWindow, _title, _textDescription, _textGoodsName, _textGoodsAmount,
          _textCanBuyCount, _textLimitCount, _iconRoot, _costItemView, _btnBuy, _btnClose)

void BuyGoodsWindowBase::Init(std::string title, std::string description, std::string goodsName,
                              int64_t goodsAmount, int paymentItemId, int64_t paymentAmount,
                              Action<> buyProcess) {
  _title->text = std::move(title);
  _textDescription->text = std::move(description);
  _textGoodsName->text = std::move(goodsName);
  _textGoodsAmount->text = Format("{0:#,0}", goodsAmount);

  const int64_t owned = UserItemManager::GetAmount(paymentItemId, true);
  _costItemView->SetItemIcon(paymentItemId);
  _costItemView->Output(owned, owned - paymentAmount);
  _btnBuy->interactable = owned >= paymentAmount;
  _btnBuy->OnlyOnClick(this, [this, buyProcess] {
    Close();
    buyProcess();
  });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
}

void BuyGoodsWindowBase::SetLimitText(int64_t boughtCount, int64_t limitNum) {
  const bool isLimited = limitNum >= 0;
  _textCanBuyCount->text = isLimited ? Format("{0:#,0}", limitNum - boughtCount) : "∞";
  _textLimitCount->text = isLimited ? Format("/{0:#,0}", limitNum) : "/∞";
}

std::string BuyGoodsWindowBase::PriceText(int paymentItemId, int64_t paymentAmount) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(paymentItemId);
  return Format("{0:#,0}{1}", paymentAmount, item ? item->name : "");
}
