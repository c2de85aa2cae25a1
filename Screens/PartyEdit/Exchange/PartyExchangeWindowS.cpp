/*
 * Exchanges teams by tapping two plates in turn. The order of _userPartyExchangeStock is the order
 * of the teams, while each plate keeps the id it got at the start, so plates are looked up by id.
 * The result goes out through onExchangeParty on OK; cancelling just closes.
 */
#include "Screens/PartyEdit/Exchange/PartyExchangeWindowS.h"

#include "Screens/PartyEdit/Exchange/PartyExchangeStock.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(PartyExchangeWindowS)
FIELDS_IN(PartyExchangeWindowS, VantorWindow, _rootPlayerList, _btnOk, _btnCancel)

PartyExchangeWindowS::Plates PartyExchangeWindowS::CreatePlates(const Teams& teams, Ptr<SceneObject> parent) {
  Plates plates;
  for (int index = 0; auto& team : teams) {
    plates.push_back(Templates::Create<PartyExchangeStock>("PartyExchangeStock", parent));
    plates.back()->Set(index++, team);
  }
  return plates;
}
void PartyExchangeWindowS::Init(const Teams& teams, int foughtCount, OnExchange onExchangeParty) {
  _btnCancel->OnlyOnClick(this, [this] { Close(); });
  _btnOk->OnlyOnClick(this, [this, onExchangeParty] {
    onExchangeParty(Order());
    Close();
  });
  _foughtCount = foughtCount;
  _userPartyExchangeStock = CreatePlates(teams, _rootPlayerList);
  for (auto& plate : _userPartyExchangeStock) {
    plate->object()->name = Format("Team{0}", plate->PartyId());
    plate->Btn()->OnlyOnClick(this, [this, id = plate->PartyId()] { Tap(id); });
  }
}

void PartyExchangeWindowS::Tap(int partyId) {
  SoundManager::Inst()->PlayButtonSE();
  // Cleared up front, so a refused tap or a finished exchange leaves nothing selected.
  const int selected = std::exchange(_selectedUserPartyId, 0);
  // Ids start at 1, so a count of 2 refuses plates 1 and 2.
  if (partyId <= _foughtCount)
    Tell("確認", "既にライブをしたユニットは\n入れ替えられません");
  else if (selected == 0)
    _selectedUserPartyId = partyId;
  else
    Swap(selected, partyId);
  for (auto& plate : _userPartyExchangeStock) plate->UpdateView(plate->PartyId() == _selectedUserPartyId);
}
void PartyExchangeWindowS::Swap(int partyId, int otherPartyId) {
  auto find = [this](int id) {
    return std::ranges::find_if(_userPartyExchangeStock,
                                [id](auto& plate) { return plate->PartyId() == id; });
  };
  // Both ids come from existing plates, so both are found. Tapping the selected plate again swaps
  // it with itself, which just deselects it.
  std::iter_swap(find(partyId), find(otherPartyId));
  // Sending the plates to the end one by one brings the display into the vector's order.
  for (auto& plate : _userPartyExchangeStock) plate->object()->SetAsLastSibling();
}
std::vector<int> PartyExchangeWindowS::Order() const {
  std::vector<int> oldIndexes;
  // Each place holds the old index of the team now there: plates 2, 3, 1 give 1, 2, 0.
  for (auto& plate : _userPartyExchangeStock) oldIndexes.push_back(plate->PartyId() - 1);
  return oldIndexes;
}
