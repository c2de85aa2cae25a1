// Offers the skilled salesperson, who brings sales jobs of high rarity.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyView;

class DispatchBuyConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  Engine::Action<bool> OnCanBuyAction;  // hears of the purchase
  void Init(bool isReleasedHighRarity);

 private:
  void ShowReleased(bool isReleased);
  void ConfirmPurchase();
  Engine::Task<> BuyDispatchMissionHighRarity();

  Engine::Ptr<Engine::Button> _buyButton;
  Engine::Ptr<Engine::SceneObject> _releaseButton;
  Engine::Ptr<CurrencyView> _currencyView;
};
