#include "Screens/PartyRegister/PartyStockExchangeWindow.h"

#include "Screens/PartyEdit/PartyIconRow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(PartyStockExchangeWindow)
FIELDS_IN(PartyStockExchangeWindow, VantorWindow, _stockItem, _content, _buttonClose)

void PartyStockExchangeItem::Setup(const UserPartyStockVantor& stock) {
  Show(stock.party_id, stock.party_name, stock.Settings().total_power);
  _icons->SetParty(stock);
}

Showing<> PartyStockExchangeWindow::Create(PartyEditAPI::Stocks stocks, OnClose onClose) {
  auto window = co_await ShowWindow<PartyStockExchangeWindow>(stocks);
  if (window) onClose(window->_userPartyList);
}
void PartyStockExchangeWindow::Init(PartyEditAPI::Stocks stocks) {
  _userPartyList = std::move(stocks);
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  for (int place = 1; place <= int(_userPartyList.size()); ++place) {
    auto item = _stockItem->object()->Clone(_content)->Get<PartyStockExchangeItem>();
    item->object()->name = Format("StockItem{0}", place);
    item->Btn()->OnlyOnClick(this, [this, item] { return Select(item->PartyId()); });
    _partyStockView.push_back(item);
  }
  UpdateView();
}
void PartyStockExchangeWindow::UpdateView() {
  for (size_t place = 0; place < _partyStockView.size(); ++place) {
    auto& item = *_partyStockView[place];
    item.object()->SetActive(place < _userPartyList.size());
    if (place < _userPartyList.size()) item.Setup(_userPartyList[place]);
    item.UpdateView(item.PartyId() == _selectedPartyId);
  }
}
Task<> PartyStockExchangeWindow::Select(int partyId) {
  const int first = std::exchange(_selectedPartyId, _selectedPartyId == NONE ? partyId : NONE);
  UpdateView();
  if (first == NONE || first == partyId) co_return;
  _userPartyList = co_await PartyEditAPI::ExchangePartyStockOrder(first, partyId).With(token());
  UpdateView();
}
