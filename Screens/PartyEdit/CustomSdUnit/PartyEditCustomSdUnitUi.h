// Keeps the looks of the small figures in step with the teams of the party screen. Its button shows whether
// they are in force, and opens the window in which they are chosen.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitMap.h"
#include "Screens/PartyEdit/PartyTeams.h"

class CommonUIButton;

class PartyEditCustomSdUnitUi : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const PartyTeams& teams, const RecordList<UserPartyVantor>& parties);  // the teams hold them
  void OnChangeUnits(int shownBattleIndex);                                        // in any of the teams
  void OnChangeParty(int battleIndex, const UserPartyVantor& party);               // it was loaded there
  void ApplyDeckLayerList(std::vector<BattleStartParams::RequestParams::DeckLayerParams>& layers) const;
  int GetSdUnitId(int battleIndex, int slotId) const { return _map.Get(battleIndex, slotId).SdUnitId; }
  StageConst::BattleDeckLayerOptions Options() const { return _map.Options; }
  void SetInteractableButtonSwitch(bool isInteractable);

 private:
  void TakeLooks(int battleIndex, const UserPartyVantor& party);
  void OpenWindow();

  Engine::Ptr<CommonUIButton> _btnSwitch;
  const PartyTeams* _teams = nullptr;
  PartyCustomSdUnitMap _map;
  int _battleIndex = 0;
};
