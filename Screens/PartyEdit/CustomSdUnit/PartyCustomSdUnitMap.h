// Which look the small figure in each slot of each team has. A look is the unit id of another card of the
// same character; 0 and her own id both mean her own.
#pragma once
#include <array>
#include <map>
#include <string>
#include <vector>

#include "Scripts/Common/UserData/UserPartyVantor.h"

class PartyCustomSdUnitMap {
 public:
  static constexpr int PARTY_UNIT_MAX = 5;
  struct PartyCustomDressData {
    int SdUnitId = 0, Rank = 0;
    std::string DressName;
    bool IsAvailable = false;  // the player has that card
  };
  struct PartyCustomSdUnitData {
    int UnitId = 0, SdUnitId = 0;
    int Look() const { return SdUnitId ? SdUnitId : UnitId; }
  };

  PartyCustomSdUnitMap() = default;
  PartyCustomSdUnitMap(int battleCount, std::vector<int> availableUnitIdList,
                       StageConst::BattleDeckLayerOptions options);
  StageConst::BattleDeckLayerOptions Options{};
  bool IsCustom() const;
  void SetCustom(bool isOn);
  int BattleCount() const { return int(_teams.size()); }

  PartyCustomSdUnitData Get(int battleIndex, int slotId) const;  // empty outside of the teams
  void Set(int battleIndex, int slotId, int unitId);             // she brings her last look along
  void SetDress(int battleIndex, int slotId, int sdUnitId);
  std::vector<PartyCustomDressData> DressList(int unitId) const;  // every card of her character

 private:
  bool Contains(int battleIndex, int slotId) const;
  std::vector<std::array<PartyCustomSdUnitData, PARTY_UNIT_MAX>> _teams;
  std::vector<int> _availableUnitIdList;
  std::map<int, int> _lastSdUnitDic;  // by unit id
};
