// Lets the player change which team fights which battle: two taps swap two teams.
#pragma once
#include "Screens/Battle/Data/UnitParams.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PartyExchangeStock;

class PartyExchangeWindowS : public VantorWindow {
 public:
  HAS_FIELDS
  using Teams = std::vector<std::vector<UnitParams::Record>>;
  using OnExchange = std::function<void(const std::vector<int>& oldIndexes)>;  // for each new place
  // The first `foughtCount` teams stay where they are.
  void Init(const Teams& teams, int foughtCount, OnExchange onExchangeParty);

 protected:
  using Plates = std::vector<Engine::Ptr<PartyExchangeStock>>;
  static Plates CreatePlates(const Teams& teams, Engine::Ptr<Engine::SceneObject> parent);

 private:
  void Tap(int partyId);
  void Swap(int partyId, int otherPartyId);
  std::vector<int> Order() const;

  Engine::Ptr<Engine::SceneObject> _rootPlayerList;
  Engine::Ptr<Engine::Button> _btnOk, _btnCancel;
  Plates _userPartyExchangeStock;
  int _selectedUserPartyId = 0, _foughtCount = 0;
};
