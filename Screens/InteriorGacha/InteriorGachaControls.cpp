/*
 * Fills in the draw buttons and counters and passes a press on to the owner's callback together
 * with the draw's id. Init stores the prices and wires the buttons, then UpdateView refreshes
 * whatever depends on what the player owns. UpdateView has to be called again after coins or
 * storage change, as nothing here watches them.
 */
#include "Screens/InteriorGacha/InteriorGachaControls.h"

#include "Screens/Hotel/Parts/HotelTotalInteriorPanel.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using HotelConst::InteriorGacha;

COMPONENT(InteriorGachaControls)
FIELDS_IN(InteriorGachaControls, Component, _drawButtons, _totalInteriorPanel, _currencyView)

bool InteriorGachaPrices::Price::IsAffordable() const {
  // The exact price is enough: 100 owned pays for a price of 100.
  return UserItemManager::GetAmount(ItemId, true) >= Amount;
}
InteriorGachaPrices::Price InteriorGachaPrices::Of(InteriorGacha gachaId) const {
  // Any id other than the single draw gets the price of ten.
  if (gachaId == InteriorGacha::GACHA_ID_ONCE) return {draw_once_payment_item_id, draw_once_price};
  return {draw_ten_times_payment_item_id, draw_ten_times_price};
}

// Being static, it needs no controls object, which matters because the windows that hold them are
// closed on the way.
Task<> InteriorGachaControls::LeaveFor(ScreenName screen) {
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  co_await ScreenFlows::Open(screen);
}

void InteriorGachaControls::Init(const InteriorGachaPrices& prices, Action<InteriorGacha> drawGacha) {
  _prices = prices;
  _totalInteriorPanel->Init();
  // The ids follow from the position, 1 for the first button and 2 for the second, so reordering
  // the buttons in the layout changes what they draw. UpdateView counts in the same way.
  for (int id = 1; auto& [button, costImage, costText] : _drawButtons) {
    const auto gachaId = InteriorGacha(id++);
    button->OnlyOnClick(this, [=] { drawGacha(gachaId); });
    Common::Inst()->AssetLoader->Item.AttachNoframeIcon(costImage, prices.Of(gachaId).ItemId);
    costText->text = std::to_string(prices.Of(gachaId).Amount);
  }
  UpdateView();
}
void InteriorGachaControls::UpdateView() {
  _totalInteriorPanel->UpdateView();
  CurrencyViewExtensions::SetupByItem(_currencyView, _prices.draw_once_payment_item_id,
                                      CurrencyViewExtensions::OWNED,
                                      [] { LeaveFor(ScreenName::GiftPack).Forget(); });
  for (int id = 1; auto& draw : _drawButtons)
    draw.CostText->color =
        _prices.Of(InteriorGacha(id++)).IsAffordable() ? Palette::WHITE : ConstUIColor::STRING_ATTENTION;
}
