// Changes the order of the saved parties: every two taps are one request.
#pragma once
#include "Screens/PartyEdit/PartyEditAPI.h"
#include "Screens/PartyEdit/PartyPlate.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PartyStockExchangeItem : public PartyPlate {
 public:
  void Setup(const UserPartyStockVantor& stock);
};

class PartyStockExchangeWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnClose = std::function<void(const PartyEditAPI::Stocks& reordered)>;
  static Showing<> Create(PartyEditAPI::Stocks stocks, OnClose onClose);
  void Init(PartyEditAPI::Stocks stocks);

 private:
  static constexpr int NONE = -1;
  void UpdateView();
  Engine::Task<> Select(int partyId);

  Engine::Ptr<PartyStockExchangeItem> _stockItem;
  Engine::Ptr<Engine::SceneObject> _content;
  Engine::Ptr<Engine::Button> _buttonClose;
  std::vector<Engine::Ptr<PartyStockExchangeItem>> _partyStockView;
  PartyEditAPI::Stocks _userPartyList;
  int _selectedPartyId = NONE;
};
