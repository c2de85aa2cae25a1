#include "Scripts/Common/Icon/GoodsIcon.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(GoodsIcon)
FIELDS_IN(GoodsIcon, Component, _txtItemName, _txtPaymentAmount, _txtBuyAmount, _txtSaleValue, _goodsIconRoot,
          _saleRoot, _boughtRoot, _imgPaymentIcon, _badge, _btnPay)

void GoodsIcon::Build(const std::string&) {
  auto root = object();
  auto e = root->GetOrAdd<Element>();
  e->size = e->wish = {236, 344};
  e->across = Place::CENTRE;
  root->GetOrAdd<Image>()->look = Make::CardLook();
  auto at = [](Ptr<Element> part, float top, float height, float side = 14) {
    part->loose = true;
    part->SetAnchors(0, 1, 1, 1);
    part->pivot = {.5f, 1};
    part->size = {-2 * side, height};
    part->position = {0, -top};
  };
  _txtItemName =
      Make::Text("ItemName", root, "",
                 {.size = 24, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
  at(_txtItemName->Get<Element>(), 12, 36);
  auto icon = Make::Node("GoodsIconRoot", root);
  at(icon, 52, 160);
  icon->object()->Add<Flow>()->direction = Direction::STACK;
  _goodsIconRoot = icon->object();
  _txtBuyAmount = Make::Text("BuyAmount", root, "", {.size = 23, .align = Align::CENTRE});
  at(_txtBuyAmount->Get<Element>(), 216, 32);

  auto pay = Make::Line("Pay", root, Direction::ROW, 8, Sides::Of(18, 0));
  pay->along = Place::CENTRE;
  at(pay->Get<Element>(), 256, 70, 16);
  pay->object()->Add<Image>()->look = Make::FaceOf(Make::Face::PINK, 35);
  _btnPay = pay->object()->Add<Button>();
  _imgPaymentIcon = Make::Box("PaymentIcon", pay->object(), BoxStyle::Flat({}), {44, 44});
  _imgPaymentIcon->color = {0, 0, 0, 0};
  _imgPaymentIcon->preserveAspect = true;
  _imgPaymentIcon->Get<Element>()->across = Place::CENTRE;
  _txtPaymentAmount = Make::Text("PaymentAmount", pay->object(), "",
                                 {.size = 29, .weight = Weight::EXTRA, .color = ConstUIColor::STRING_WHITE});

  auto sale = Make::Box(
      "Sale", root,
      {.top = {255, 208, 70}, .bottom = {250, 150, 30}, .radius = 12, .border = 3, .line = Palette::WHITE},
      {104, 40});
  auto s = sale->Get<Element>();
  s->loose = true;
  s->anchorMin = s->anchorMax = {0, 1};
  s->position = {46, -64};
  s->rotation = 8;
  _txtSaleValue = Make::Text("Text", sale->object(), "",
                             {.size = 24,
                              .weight = Weight::EXTRA,
                              .color = {150, 40, 20},
                              .align = Align::CENTRE,
                              .lineSpacing = 1});
  _txtSaleValue->Get<Element>()->Fill();
  _saleRoot = sale->object();
  auto bought = Make::Box("Bought", root, BoxStyle::Flat({45, 40, 50, 165}, 18));
  bought->Get<Element>()->loose = true;
  bought->Get<Element>()->Fill();
  Make::Text("Text", bought->object(), "交換済み",
             {.size = 34, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE})
      ->Get<Element>()
      ->Fill();
  _boughtRoot = bought->object();
  _badge = Make::Dot(root)->Get<Image>();
  for (auto& part : {_saleRoot, _boughtRoot, _badge->object()}) part->SetActive(false);
}

Task<> GoodsIcon::SetPaymentIcon(int paymentItemId) {
  return ImageAttach::Show(_imgPaymentIcon, ImageAttach::Hide::COLOR, [paymentItemId](Token latest) {
    return Common::Inst()->AssetLoader->Item.LoadNoframeIconAsync(paymentItemId, {}, latest);
  });
}
void GoodsIcon::SetPaymentAmountText(int paymentItemId, int64_t paymentAmount, bool isExistStock) {
  _txtPaymentAmount->text = VantorTextFormat::ToRoundedItemAmountText(paymentAmount);
  if (isExistStock) return;
  bool isEnough = UserItemManager::GetAmount(paymentItemId, true) >= paymentAmount;
  _txtPaymentAmount->color = isEnough ? ConstUIColor::STRING_WHITE : ConstUIColor::SHOP_NOT_ENOUGH;
}
void GoodsIcon::SetLimitText(int remainCount, int paymentMaxCount) {
  _txtBuyAmount->text = Format("{0}<color=#6e647dbf>/{1}</color>", remainCount, paymentMaxCount);
}
void GoodsIcon::SetSaleView(int saleValue) {
  _txtSaleValue->text = saleValue < 1 ? "" : std::to_string(saleValue);
  _saleRoot->SetActive(saleValue >= 1);
}
void GoodsIcon::SetSaleView(bool isExistStock, int saleValue) {
  if (isExistStock) _txtSaleValue->text = std::to_string(saleValue);
  _saleRoot->SetActive(isExistStock && saleValue > 0);
}
void GoodsIcon::SetPayButtonEvent(std::function<void()> onSelectPayButton) {
  _btnPay->OnlyOnClick(this, [action = std::move(onSelectPayButton)] {
    if (action) action();
  });
}
