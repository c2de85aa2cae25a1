#include "Screens/EventTop/PanelMission/EventPanelMissionExchangeListWindow.h"

#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/Exchange/EventExchangeWindow.h"
#include "Screens/EventTop/Exchange/EventOffer.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(EventPanelMissionExchangeListWindow)
FIELDS_IN(EventPanelMissionExchangeListWindow, VantorWindow, _coinBingoView, _templateExchangeItem)

void EventPanelMissionExchangeListWindow::Init(std::shared_ptr<EventPanelMissionAPI> eventAPI,
                                               Action<> onExchange) {
  _eventAPI = eventAPI;
  _onExchange = onExchange;
  UpdateUI();
}
void EventPanelMissionExchangeListWindow::UpdateUI() {
  const int itemId = _eventAPI->Info().use_item_id;
  _coinBingoView->SetItemIcon(itemId);
  _coinBingoView->SetAmountText(UserItemManager::GetAmount(itemId, true));
  _coinBingoView->SetViewEvent([itemId] { ItemDescriptionWindow::Create(itemId); });

  _exchangeItemList.HideAll();
  for (auto& record : _eventAPI->Exchanges()) {
    const EventOffer offer = _eventAPI->StateOf(record);
    const Action<int> exchange(
        this, [this, id = record.exchange_id](int count) { return ExchangeItem(id, count); });
    _exchangeItemList.Next(_templateExchangeItem)->Init(offer, {this, [=] {
                                                                  ShowWindow<EventExchangeWindow>.As(
                                                                      "EventPanelMissionExchangeWindow")(
                                                                      offer, exchange);
                                                                }});
  }
}
Task<> EventPanelMissionExchangeListWindow::ExchangeItem(int exchangeId, int exchangeAmount) {
  const auto grant = co_await EventRequest::Claim(
      "EventPanelMission", "exchangePanelMissionItem",
      {{"event_id", _eventAPI->Info().event_id}, {"exchange_id", exchangeId}, {"amount", exchangeAmount}});
  _eventAPI->SetAPIResult(grant.reply);
  _onExchange();
  if (!destroyed()) UpdateUI();
  grant.Present();
}
