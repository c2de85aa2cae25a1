// The five idols of a team as a row of small icons.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;
struct UserPartyVantor;

class PartyIconRow : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int PARTY_UNIT_MAX_COUNT = 5;
  Engine::Ptr<UnitListIcon> Icon(int slotIndex);
  void SetParty(const UserPartyVantor& party);  // idols whom the player no longer has leave their slots empty
  void SetUnit(int slotIndex, int unitId, int rank, int level, bool isSupport = false, int skinId = 0);
  // Of anything with a UnitId, a Rank and a Level.
  template <class Units>
  void SetUnits(const Units& units) {
    Clear();
    for (int i = 0; i < std::min(PARTY_UNIT_MAX_COUNT, int(units.size())); ++i)
      SetUnit(i, units[size_t(i)].UnitId, units[size_t(i)].Rank, units[size_t(i)].Level);
  }
  void Clear();

 private:
  float _iconScale = .5f;
  bool _areIconsTouchable = false;  // else a tap goes to the plate below them
  std::vector<Engine::Ptr<UnitListIcon>> _icons;
};
