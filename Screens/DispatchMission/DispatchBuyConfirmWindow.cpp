/*
 * Sells the high-rarity jobs for gems. Init shows either the buy button with its price or the
 * release button. A purchase goes through a confirmation to the server request; after the reply
 * the window switches to its released look and tells its opener through _onBought. Init must run
 * before a click, since it stores that callback and connects the button.
 */
#include "Screens/DispatchMission/DispatchBuyConfirmWindow.h"

#include "Screens/DispatchMission/DispatchMissionLineup.h"
#include "Screens/DispatchMission/DispatchMissionTopWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(DispatchBuyConfirmWindow)
FIELDS_IN(DispatchBuyConfirmWindow, VantorWindow, _buyButton, _releaseButton, _currencyView)

static constexpr int PRICE = GiftPackConst::CONSUME_DISPATCH_MISSION_HIGH_RARITY;

void DispatchBuyConfirmWindow::Init(bool isReleasedHighRarity, Action<bool> onBought) {
  _onBought = std::move(onBought);
  ShowReleased(isReleasedHighRarity);
  CurrencyViewExtensions::SetupByItem(_currencyView, int(DispatchMissionLineup::GEM), PRICE);
  // Exactly PRICE gems are enough. The amount is read here once and not again while the window
  // stays open.
  _buyButton->interactable = UserItemManager::GetTotalGemAmount() >= PRICE;
  _buyButton->OnlyOnClick(this, &DispatchBuyConfirmWindow::ConfirmPurchase);
}
void DispatchBuyConfirmWindow::ShowReleased(bool isReleased) {
  _buyButton->object()->SetActive(!isReleased);
  _currencyView->object()->SetActive(!isReleased);
  _releaseButton->SetActive(isReleased);
}
void DispatchBuyConfirmWindow::ConfirmPurchase() {
  const Action<> buy(this, &DispatchBuyConfirmWindow::BuyDispatchMissionHighRarity);
  ShowWindow<CostConfirmWindow>(Format("{0}ジェムを消費して\n凄腕営業マンを呼びますか？", PRICE),
                                int(DispatchMissionLineup::GEM), PRICE, buy);
}
Task<> DispatchBuyConfirmWindow::BuyDispatchMissionHighRarity() {
  co_await Server::Change("DispatchMission", "setDispatchMissionHighRarity").With(token());
  // The message is not awaited, so the lines below run without waiting for it; the top window is
  // reopened from its continuation.
  Tell("購入完了", "凄腕営業マンを呼びました").Then([] { DispatchMissionTopWindow::Reopen().Forget(); });
  ShowReleased(true);
  _onBought(true);
}
