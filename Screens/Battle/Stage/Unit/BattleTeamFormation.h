// The figures of one side.
#pragma once
#include "Screens/Battle/Stage/Unit/BattleUnit2D.h"

class BattleTeamFormation : public Engine::Component {
 public:
  std::vector<Engine::Ptr<BattleUnit2D>> TeamUnitList;
  std::map<int, Engine::Ptr<BattleUnit2D>> TeamUnitDic;  // by slot
  void Init(std::vector<Engine::Ptr<BattleUnit2D>> teamUnitList);
  void ChangeFormationStatus(int forwardOffset, int forwardSpace, int sideOffset, int sideShift,
                             int sideSpace, bool isQuick);
  Engine::Ptr<BattleUnit2D> FindSlot(int slotId) const;
  Engine::Ptr<BattleUnit2D> FindColumn(int x) const;
  Engine::Ptr<BattleUnit2D> Find(const BattleUnit& unit) const;
};
