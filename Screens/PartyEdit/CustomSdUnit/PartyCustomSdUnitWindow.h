// Switches the chosen looks on or off, and lets the player choose one for each idol of a team. It works on a
// copy, which it gives back only when the player confirms.
#pragma once
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitMap.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PartyCustomSdUnitDisplayItemUi;
class PartyCustomSdUnitDressListUi;
class PartyCustomSwitchControl;
class ToggleTab;

class PartyCustomSdUnitWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int SLOT_ID_INVALID = -1;
  using OnYes = std::function<void(const PartyCustomSdUnitMap& edited)>;
  void Init(PartyCustomSdUnitMap map, int battleIndex, OnYes onYes);

 private:
  void SetupTabs(int battleIndex);
  void SetDisplayParty(int battleIndex);
  void TapSlot(int slotId);
  void SetDisplayFocus(int slotId);
  void SetDress(int slotId, int sdUnitId);
  void ResetDressByDisplayParty();
  void FlipSwitch();

  Engine::Ptr<ToggleTab> _toggleTab;
  std::vector<Engine::Ptr<PartyCustomSdUnitDisplayItemUi>> _displayItems;  // by slot
  Engine::Ptr<PartyCustomSdUnitDressListUi> _dressListUI;
  Engine::Ptr<PartyCustomSwitchControl> _switchControl;
  Engine::Ptr<Engine::Button> _btnYes, _btnNo, _btnReset, _btnHelp;
  PartyCustomSdUnitMap _sdUnitMapEdit;
  int _battleIndex = 0, _focusSlotId = SLOT_ID_INVALID, _lastFocusSlotId = SLOT_ID_INVALID;
};
