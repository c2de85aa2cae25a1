// The offers for which the item of a panel event is spent.
#pragma once
#include "Screens/EventTop/Exchange/EventExchangeContent.h"
#include "Screens/EventTop/PanelMission/EventPanelMissionAPI.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyView;

class EventPanelMissionExchangeListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::shared_ptr<EventPanelMissionAPI> eventAPI, Engine::Action<> onExchange);

 private:
  void UpdateUI();
  Engine::Task<> ExchangeItem(int exchangeId, int exchangeAmount);

  Engine::Ptr<CurrencyView> _coinBingoView;
  Engine::Ptr<EventExchangeContent> _templateExchangeItem;
  ViewPool<EventExchangeContent> _exchangeItemList;
  std::shared_ptr<EventPanelMissionAPI> _eventAPI;
  Engine::Action<> _onExchange;
};
