// A held area that the search has found.
#pragma once
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Screens/PvpSurvival/AreaInfo.h"

class PvpSurvivalSearchOccupiedAreaView : public PvpPlayerRow {
 public:
  HAS_FIELDS
  void Init(const AreaInfo& area, int64_t holderPower, Engine::Action<> onClick);

 private:
  Engine::Ptr<Engine::Label> _areaName;
  Engine::Ptr<Engine::Button> _moveAreaButton;
};
