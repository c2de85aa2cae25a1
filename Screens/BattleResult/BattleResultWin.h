// The screen after a won battle: the idols who stood out, or one who comments on it.
#pragma once
#include "Screens/BattleResult/BattleResultBase.h"

class BattleResultUnitActivityUI;
class BattleResultUnitPuppet;

class BattleResultWin : public BattleResultBase {
 public:
  HAS_FIELDS

 private:
  void SetupUI(const BattleResultOrder& order) override;
  void OnDestroy() override;
  Engine::Ptr<BattleResultUnitActivityUI> _unitActivityUI;
  Engine::Ptr<BattleResultUnitPuppet> _unitPuppet;
  int _musicBelow = 0;  // of the screen that stays open below a live that nobody watched
};
