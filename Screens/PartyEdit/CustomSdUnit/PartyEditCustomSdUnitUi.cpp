/*
 * Joins the teams, the saved parties and the window through one map. OnChangeUnits brings in the
 * units and TakeLooks the saved looks, in that order, because the map ignores a look for an empty
 * slot and remembers it under the unit that stands there. ApplyDeckLayerList writes the outcome
 * into a request.
 */
#include "Screens/PartyEdit/CustomSdUnit/PartyEditCustomSdUnitUi.h"

#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitWindow.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using RequestParams = BattleStartParams::RequestParams;

FIELDS_IN(PartyEditCustomSdUnitUi, Component, _btnSwitch)

void PartyEditCustomSdUnitUi::Init(const PartyTeams& teams, const RecordList<UserPartyVantor>& parties) {
  // Kept as a pointer, so the teams must outlive its use here.
  _teams = &teams;
  std::vector<int> unitIds;
  for (auto& unit : teams.Units()) unitIds.push_back(unit->unit_id);
  // The first party's options stand for all the teams.
  const auto options =
      parties.empty() ? StageConst::BattleDeckLayerOptions::NONE : parties[0]->Settings().Options();
  _map = PartyCustomSdUnitMap(teams.Count(), std::move(unitIds), options);
  OnChangeUnits(0);
  for (int team = 0; auto& party : parties) TakeLooks(team++, *party);
  _btnSwitch->SetSelectButton(_map.IsCustom());
  _btnSwitch->onClick().Add(this, [this] { OpenWindow(); });
}
void PartyEditCustomSdUnitUi::OnChangeUnits(int shownBattleIndex) {
  // The index tells which team the window opens on; the units of every team are set anew below.
  _battleIndex = shownBattleIndex;
  for (int team = 0; team < _teams->Count(); ++team)
    for (int slot = 0; slot < PartyTeams::PARTY_UNIT_MAX; ++slot) {
      auto unit = _teams->UnitAt(team, slot);
      // Team slots 0 to 4 become map slots 1 to 5, and an empty one becomes unit 0.
      _map.Set(team, slot + 1, unit ? unit->unit_id : 0);
    }
}
void PartyEditCustomSdUnitUi::OnChangeParty(int battleIndex, const UserPartyVantor& party) {
  _map.Options = party.Settings().Options();
  _btnSwitch->SetSelectButton(_map.IsCustom());
  OnChangeUnits(battleIndex);
  TakeLooks(battleIndex, party);
}
void PartyEditCustomSdUnitUi::TakeLooks(int battleIndex, const UserPartyVantor& party) {
  // A saved 0 is taken over too, and puts back her own look over a remembered one.
  for (auto& unit : party.GetPartyUnitList()) _map.SetDress(battleIndex, unit.SlotId, unit.SdUnitId);
}

void PartyEditCustomSdUnitUi::ApplyDeckLayerList(std::vector<RequestParams::DeckLayerParams>& layers) const {
  for (auto& layer : layers) {
    layer.Options = RequestParams::BattleDeckLayerOptions(_map.Options);
    // Looks are written even when the switch is off; Options carries that state. Without a choice
    // the id is 0.
    for (auto& slot : layer.DeckSlotList) slot.SdUnitId = GetSdUnitId(layer.BattleIndex, slot.SlotId);
  }
}
void PartyEditCustomSdUnitUi::SetInteractableButtonSwitch(bool isInteractable) {
  _btnSwitch->SetInteractable(isInteractable);
}
void PartyEditCustomSdUnitUi::OpenWindow() {
  ShowWindow<PartyCustomSdUnitWindow>(
      _map, _battleIndex, Action<PartyCustomSdUnitMap>(this, [this](const PartyCustomSdUnitMap& edited) {
        // Replaces options and remembered looks along with the slots, so the button is refreshed.
        _map = edited;
        _btnSwitch->SetSelectButton(_map.IsCustom());
      }));
}
