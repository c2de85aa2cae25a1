// Both sides of one or several battles side by side, and the way to watch a stored battle again.
#pragma once
#include "Screens/Battle/BattleResultOrder.h"
#include "Scripts/Common/Window/VantorWindow.h"

class BattleStatsPanel;
class PagerSpaceListView;

class BattleStatsWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `isClear`: the left side has won. The procedures end a replay.
  static void Create(std::vector<BattleStatsParam> records, bool isClear, BattleResultProcs procs = {});
  void Init(std::vector<BattleStatsParam> records, bool isClear, BattleResultProcs procs = {});
  // For histories, which know whether the player who looks at them has won.
  static bool IsLeftWinByHistory(int64_t leftUserId, bool isWin);
  static std::shared_ptr<BattleStartParams> ReplayOf(const BattleStatsParam& record,
                                                     const BattleResultProcs& procs);
  static Engine::Task<> PlayReplay(BattleStatsParam record, BattleResultProcs procs = {});

 private:
  void SetupPager();
  void ShowPage(int index);
  void SetBattleStats(const BattleStatsParam& record);

  Engine::Ptr<BattleStatsPanel> _panelLeft, _panelRight;
  Engine::Ptr<Engine::Button> _buttonReplay, _buttonLeft, _buttonRight, _buttonClose;
  Engine::Ptr<Engine::Label> _textReplay;
  Engine::Ptr<PagerSpaceListView> _pager;
  std::vector<BattleStatsParam> _records;
  BattleResultProcs _procs;
  bool _isClear = false;
  int _pagerPageIndex = 0;
};
