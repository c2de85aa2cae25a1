/*
 * Draws the head of a pass and one row for each of its levels from the pass data and a set of
 * callbacks. It keeps no pass of its own, so a changed pass is shown by calling Show again with
 * fresh data.
 */
#include "Screens/GiftPack/Reward/GiftPackRewardBoard.h"

#include "Screens/GiftPack/Card/GiftPackPurchaseButton.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/Reward/RewardPass.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/SaleCountdown.h"

using namespace Engine;

COMPONENT(GiftPackRewardBoard)
FIELDS_IN(GiftPackRewardBoard, Component, _icon, _textName, textVipAmount, _countdown, currencyView,
          buttonPurchase, buttonReceiveAll, buttonPremiumInfo, _vip, _rowTemplate)

void GiftPackRewardBoard::Show(const MstGiftPack& pass, const Actions& actions, bool canReceiveAll,
                               int64_t points) {
  auto& detail = pass.GetRewardDetailData();
  const bool isOpenPremium = RewardPass::IsOpenPremium(pass);
  const int64_t vipPoints = GiftPackGifts::VipPointsOf(pass.GetGiftSetList());
  _textName->text = pass.name;
  _vip->SetActive(vipPoints > 0);
  textVipAmount->text = std::to_string(vipPoints);
  // Without an item id there is nothing to set the view up with, so it is hidden.
  currencyView->object()->SetActive(detail.item_id > 0);
  if (detail.item_id > 0) CurrencyViewExtensions::SetupByItem(currencyView, detail.item_id, points);

  buttonPurchase->SetPrice(pass);
  // An open premium track cannot be bought again from here.
  buttonPurchase->Btn()->interactable = !isOpenPremium;
  buttonPurchase->Btn()->OnlyOnClick(this, actions.OnClickPrice);
  buttonReceiveAll->interactable = canReceiveAll;
  buttonReceiveAll->OnlyOnClick(this, actions.OnReceiveAll);
  buttonPremiumInfo->OnlyOnClick(this, [name = actions.InfoWindowName] { ShowWindow<InfoWindow>(name); });

  // Rows of an earlier Show are hidden first; otherwise a pass with 20 levels drawn after one with
  // 30 would leave ten old rows below.
  _rows.HideAll();
  for (auto& level : detail.LevelList) _rows.Next(_rowTemplate)->Init(detail, level, isOpenPremium, actions);
}

// Hides only the icon and the purchase button; rows that are already drawn stay.
void GiftPackRewardBoard::ShowSalesEnded() {
  _icon->SetEnabled(false);
  buttonPurchase->object()->SetActive(false);
}
