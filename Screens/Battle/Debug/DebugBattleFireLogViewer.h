// A panel over a battle that lists what its state effects do: all of it, filtered and following the newest
// entry, or the thread of one effect as a tree.
#pragma once
#include "Screens/Battle/Debug/DebugBattleFireLog.h"

class BattleSimulation;
class DebugBattleFireLogItemUI;

class DebugBattleFireLogViewer : public Engine::Component {
 public:
  HAS_FIELDS
  void OnBattleInit(const BattleSimulation& battle);  // from now on that battle is recorded
  void SetDisplay(bool isOn) { object()->SetActive(isOn); }
  void Clean();
  void OnButtonEvent(int64_t threadId);  // 0 leads back to the whole list

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  using Log = DebugBattleFireLog::Log;
  void SetUpFilters(const BattleSimulation& battle);
  bool PassesFilters(const Log& log) const;
  void UpdateLayout(bool isAnotherList);
  void ScrollToNewest();
  void FillRow(int index, Engine::Ptr<Engine::SceneObject> row);
  void SetDetail(const Log& log, float rowHeightOnScreen);
  void CloseDetail();

  Engine::Ptr<Engine::RowList> _list;
  Engine::Ptr<Engine::Dropdown> _ownerFilter, _fireFilter, _targetFilter, _cateFilter;
  Engine::Ptr<Engine::Button> _buttonClearLog, _buttonCloseThread;
  Engine::Ptr<Engine::Toggle> _toggleTrace;
  Engine::Ptr<DebugBattleFireLogItemUI> _detailBox;

  DebugBattleFireLog _fireLog;
  DebugBattleFireLog::Logs _currentLogList;
  std::vector<int> _unitFilterList;                         // battle unit ids, from the second option on
  std::vector<StateEffectConst::Category> _cateFilterList;  // likewise
  int64_t _threadId = 0;
  int _selectedId = 0;
  bool _hasNewLogs = false;
  float _timeToLayout = 0, _prevY = 0;
};
