// What the state effects of a battle have done: in the order of time, and linked into the chains of who set
// off whom.
#pragma once
#include <deque>

#include "Engine/Engine.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"

class DebugBattleFireLog {
 public:
  enum class LogType { NONE, EVENT_TRIGGER, BASIC_EFFECT, BASIC_EFFECT_DOT, BASIC_EFFECT_END };
  struct BattleLogUnit {
    int BattleUnitId = 0;
    UnitConst::TeamType Team{};
    int SlotId = 0, UnitId = 0;
  };
  struct Log;
  using Logs = std::vector<Log*>;
  struct Log {
    int Id = 0;
    LogType Type{};
    int64_t ChainKey = 0;  // the same for the start, the ticks and the end of one effect; 0 for a trigger
    int64_t ParentChainKey = 0;
    int IntervalCount = 0, ParentIntervalCount = 0;  // its own tick, and the parent's that set it off
    int InvokeCallNumber = 0;
    float UpTime = 0;
    std::optional<BattleLogUnit> OwnerUnit, FireUnit, TargetUnit;  // a trigger has none
    StateEffectConst::Category Cate{};
    std::string Title, Joint, SubTitle, Detail;

    Log* Parent = nullptr;
    Logs TailList, ChildList;         // its ticks and its end; what it has set off
    std::map<int, Logs> LostTailDic;  // what its ticks have set off, until these are there
    int Indent = 0;                   // in the thread that was made last
  };
  static const char* GetLogTypeText(LogType type);

  Log& AddLog(Log log);
  void Clean();
  std::deque<Log>& LogList() { return _logList; }
  // The whole tree that an effect belongs to, from the top; empty when its start was not logged.
  Logs CreateThreadLogList(int64_t chainKey);

 private:
  Log* FindChain(int64_t chainKey) const;
  void LinkToRelatives(Log& log);
  static void AddChildLog(Log& parent, Log& child);
  static void AppendThread(Log& root, int indent, Logs& list);

  std::deque<Log> _logList;
  std::unordered_map<int64_t, Log*> _logMap;         // the start of each chain
  std::unordered_map<int64_t, Logs> _lostParentMap;  // by the chain that they wait for
  int _lastLogId = 0;
};
