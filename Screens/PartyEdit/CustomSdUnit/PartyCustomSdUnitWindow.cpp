/*
 * Edits a private copy of the map, which Init stores before it sets up anything that reads it. A
 * tap on a slot moves the focus and rebuilds the list of looks; a pick in that list goes through
 * SetDress to the map, the figure and the mark. A change of team drops the focus. The copy goes
 * out through onYes.
 */
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitWindow.h"

#include "Screens/Help/InfoWindow.h"
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitDisplayItemUi.h"
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitDressListUi.h"
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSwitchControl.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(PartyCustomSdUnitWindow)
FIELDS_IN(PartyCustomSdUnitWindow, VantorWindow, _toggleTab, _displayItems, _dressListUI, _switchControl,
          _btnYes, _btnNo, _btnReset, _btnHelp)

static void PlayLightSE() { SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light"); }

void PartyCustomSdUnitWindow::Init(PartyCustomSdUnitMap map, int battleIndex, OnYes onYes) {
  _sdUnitMapEdit = std::move(map);
  _btnYes->OnlyOnClick(this, [this, onYes] {
    onYes(_sdUnitMapEdit);
    Close();
  });
  _btnNo->OnlyOnClick(this, [this] { Close(); });
  _btnReset->OnlyOnClick(this, [this] { ResetDressByDisplayParty(); });
  _btnHelp->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("PartyCustomSdUnit"); });
  _switchControl->OnClick().Add(this, [this] { FlipSwitch(); });
  _switchControl->SetOn(_sdUnitMapEdit.IsCustom());
  // The number is taken when the lambda is made, so the first button keeps 1, the second 2 and so
  // on.
  for (int slotId = 1; auto& item : _displayItems)
    item->Button()->OnlyOnClick(this, [this, id = slotId++] { TapSlot(id); });
  // The focused slot is read at the time of the tap, as it changes after Init.
  _dressListUI->OnSelect.Add(this, [this](int sdUnitId) {
    PlayLightSE();
    SetDress(_focusSlotId, sdUnitId);
  });
  SetupTabs(battleIndex);
  SetDisplayParty(battleIndex);
}
void PartyCustomSdUnitWindow::SetupTabs(int battleIndex) {
  const int count = _sdUnitMapEdit.BattleCount();
  _toggleTab->object()->SetActive(count > 1);
  // With three teams, tabs 0 to 2 are shown and the rest hidden.
  for (int team = 0; auto& tab : _toggleTab->Tabs()) tab->object()->SetActive(team++ < count);
  _toggleTab->SetCurrentTabIndex(battleIndex);
  _toggleTab->Initialize(true);
  // Attached after the setup, so that setting the first tab does not come back here; Init shows
  // the first team itself.
  _toggleTab->OnChangeTab = [this](int index) { SetDisplayParty(index); };
}

void PartyCustomSdUnitWindow::SetDisplayParty(int battleIndex) {
  _battleIndex = battleIndex;
  for (int slotId = 1; auto& item : _displayItems) item->Set(_sdUnitMapEdit.Get(battleIndex, slotId++));
  // The remembered slot belonged to the former team, and FlipSwitch would otherwise focus it in
  // this one.
  _lastFocusSlotId = SLOT_ID_INVALID;
  SetDisplayFocus(SLOT_ID_INVALID);
}
void PartyCustomSdUnitWindow::TapSlot(int slotId) {
  PlayLightSE();
  // Kept even when this tap takes the focus away, so that switching on later returns to this slot.
  _lastFocusSlotId = slotId;
  SetDisplayFocus(slotId == _focusSlotId ? SLOT_ID_INVALID : slotId);
}
void PartyCustomSdUnitWindow::SetDisplayFocus(int slotId) {
  _focusSlotId = slotId;
  for (int id = 1; auto& item : _displayItems) item->SetFocus(id++ == slotId);
  // For the invalid slot, Get returns empty data, and the list is built for unit 0.
  const auto data = _sdUnitMapEdit.Get(_battleIndex, slotId);
  _dressListUI->Build(data, _sdUnitMapEdit.DressList(data.UnitId));
}
void PartyCustomSdUnitWindow::SetDress(int slotId, int sdUnitId) {
  // Slot -1 would index outside of the items, and id 0 is what a reset passes for an empty slot.
  if (slotId == SLOT_ID_INVALID || sdUnitId == 0) return;
  _sdUnitMapEdit.SetDress(_battleIndex, slotId, sdUnitId);
  _displayItems[size_t(slotId - 1)]->SetDress(sdUnitId);
  if (slotId == _focusSlotId) _dressListUI->SetFocus(sdUnitId);
}
void PartyCustomSdUnitWindow::ResetDressByDisplayParty() {
  SoundManager::Inst()->PlayCommonSE("se_sys_button_go");
  // A unit's own id as the look means her own figure. Other teams keep theirs.
  for (int slotId = 1; slotId <= PartyCustomSdUnitMap::PARTY_UNIT_MAX; ++slotId)
    SetDress(slotId, _sdUnitMapEdit.Get(_battleIndex, slotId).UnitId);
}
void PartyCustomSdUnitWindow::FlipSwitch() {
  PlayLightSE();
  const bool isOn = !_sdUnitMapEdit.IsCustom();
  _sdUnitMapEdit.SetCustom(isOn);
  _switchControl->SetOn(isOn);
  // Switching off clears the focus but leaves _lastFocusSlotId alone.
  SetDisplayFocus(isOn ? _lastFocusSlotId : SLOT_ID_INVALID);
}
