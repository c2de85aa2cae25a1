// A thing for sale in an exchange shop. It shows what its owner says; the owner puts the thing's own icon in.
#pragma once
#include "Engine/Engine.h"

class GoodsIcon : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::SceneObject> GoodsIconRoot() const { return _goodsIconRoot; }
  Engine::Ptr<Engine::Button> BtnPay() const { return _btnPay; }
  void SetItemNameText(std::string itemName) { _txtItemName->text = std::move(itemName); }
  Engine::Task<> SetPaymentIcon(int paymentItemId);
  void SetPaymentAmountText(int paymentItemId, int64_t paymentAmount, bool isExistStock);
  void SetLimitText(int remainCount, int paymentMaxCount);
  void SetInfinityLimitText() { _txtBuyAmount->text = "∞/∞"; }
  void ShowBadgeView(bool isView) { _badge->object()->SetActive(isView); }
  void ShowRootBoughtView(bool isView) { _boughtRoot->SetActive(isView); }
  void SetSaleView(int saleValue);
  void SetSaleView(bool isExistStock, int saleValue);
  void SetPayButtonEvent(std::function<void()> onSelectPayButton);

 private:
  Engine::Ptr<Engine::Label> _txtItemName, _txtPaymentAmount, _txtBuyAmount, _txtSaleValue;
  Engine::Ptr<Engine::SceneObject> _goodsIconRoot, _saleRoot, _boughtRoot;
  Engine::Ptr<Engine::Image> _imgPaymentIcon, _badge;
  Engine::Ptr<Engine::Button> _btnPay;
};
