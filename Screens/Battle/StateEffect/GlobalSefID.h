// Names a state-effect definition within one battle: the unit that it belongs to and its id. Ids below 1 are
// shared by all units.
#pragma once
#include <string>

#include "Screens/Battle/StateEffect/StateEffectID.h"

struct GlobalSefID {
  int BattleUnitID = 0, SefID = 0;
  constexpr GlobalSefID() = default;
  constexpr GlobalSefID(int battleUnitID, int sefID)
      : BattleUnitID(sefID > 0 ? battleUnitID : 0), SefID(sefID) {}
  constexpr GlobalSefID(int battleUnitID, StateEffectConst::StateEffectID id)
      : GlobalSefID(battleUnitID, int(id)) {}
  bool operator==(const GlobalSefID&) const = default;
  std::string ToString() const { return std::to_string(BattleUnitID) + "#" + std::to_string(SefID); }
};
