#include "Screens/PartyEdit/Stock/PartyLoadWindow.h"

#include "Screens/PartyEdit/Stock/PartyLoadStock.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using RequestParams = BattleStartParams::RequestParams;

COMPONENT(PartyLoadWindow)
FIELDS_IN(PartyLoadWindow, VantorWindow, _scrollBase, _notExistObj, _currentParty, _btnYes, _btnClose)

bool PartyLoadWindow::CurrentPartyUnitParams::IsSupport() const {
  return UserId > 0 && UserId != UserData::Inst().USER_STATUS->user_id;
}
RequestParams::DeckLayerParams PartyLoadWindow::CurrentPartyParams::ToDeckLayerParams() const {
  RequestParams::DeckLayerParams layer{.Options = RequestParams::BattleDeckLayerOptions(Options)};
  for (int slotId = 1; auto& unit : UnitParamsList)
    layer.DeckSlotList.push_back({slotId++, RequestParams::UnitRefType::SELF, unit.UserUnitId, unit.SdUnitId,
                                  std::max(unit.FollowIndex + 1, 0)});
  return layer;
}

void PartyLoadWindow::Init(CurrentPartyParams currentParty, OnSelectParty onSelectParty) {
  _onSelectParty = onSelectParty;
  _currentParty->SetFromUserUnitIds(currentParty);
}
Task<> PartyLoadWindow::Prepare(Token token) {
  _btnYes->interactable = false;
  _btnYes->OnlyOnClick(this, [this] { Confirm(); });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _userPartyList = co_await PartyEditAPI::Index(false).With(token);
  SetTeamView();
}
void PartyLoadWindow::SetTeamView() {
  _notExistObj->SetActive(_userPartyList.empty());
  for (auto& stock : _userPartyList) {
    auto plate = Templates::Create<PartyLoadStock>("PartyLoadStock", _scrollBase);
    plate->Set(stock);
    plate->Btn()->OnlyOnClick(this, [this, id = stock.party_id] { OnSelectedPartyStock(id); });
    _partyStockList.push_back(plate);
  }
}
void PartyLoadWindow::OnSelectedPartyStock(int partyId) {
  SoundManager::Inst()->PlayButtonSE();
  _selectedUserParty = &*std::ranges::find(_userPartyList, partyId, &UserPartyStockVantor::party_id);
  for (auto& plate : _partyStockList) plate->UpdateView(plate->PartyId() == partyId);
  _btnYes->interactable = true;
}
void PartyLoadWindow::Confirm() {
  if (_selectedUserParty && _onSelectParty) _onSelectParty(*_selectedUserParty);
  Close();
}
