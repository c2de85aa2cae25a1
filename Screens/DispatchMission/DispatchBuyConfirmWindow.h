// Offers the skilled salesperson, who brings sales jobs of high rarity.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyView;

class DispatchBuyConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(bool isReleasedHighRarity, Engine::Action<bool> onBought);

 private:
  void ShowReleased(bool isReleased);
  void ConfirmPurchase();
  Engine::Task<> BuyDispatchMissionHighRarity();

  Engine::Ptr<Engine::Button> _buyButton;
  Engine::Ptr<Engine::SceneObject> _releaseButton;
  Engine::Ptr<CurrencyView> _currencyView;
  Engine::Action<bool> _onBought;
};
