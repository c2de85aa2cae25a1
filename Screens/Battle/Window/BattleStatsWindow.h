// Both sides of one or several battles side by side: damage, healing and control of every unit, the best of
// each side, and the way to watch a stored battle again.
#pragma once
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Scripts/Common/Window/VantorWindow.h"

class BattleStatsWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::vector<BattleStatsParam> records, bool isClear);
  static Engine::Task<> PlayReplay(BattleStatsParam record);

 private:
  using VantorWindow::Init;
  void SetBattleStats(int page);
  std::vector<BattleStatsParam> _records;
  bool _isClear = false;
  int _pagerPageIndex = 0;
  Engine::Ptr<Engine::SceneObject> _page;
};
