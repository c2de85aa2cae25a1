/*
 * Stores the entries in order and links them by raw pointers into trees. AddLog hangs ticks and
 * ends on the start with the same chain key, and a start on the effect that set it off;
 * CreateThreadLogList climbs to the top of a tree and flattens it. The pointers stay good because
 * appending to a deque moves no element, and they all end with Clean.
 */
#include "Screens/Battle/Debug/DebugBattleFireLog.h"

using enum DebugBattleFireLog::LogType;

const char* DebugBattleFireLog::GetLogTypeText(LogType type) {
  constexpr const char* TEXTS[] = {"不明", "トリガー", "開始", "ドット", "終了"};
  return TEXTS[size_t(type) < std::size(TEXTS) ? size_t(type) : 0];
}

DebugBattleFireLog::Log* DebugBattleFireLog::FindChain(int64_t chainKey) const {
  const auto start = _logMap.find(chainKey);
  return start == _logMap.end() ? nullptr : start->second;
}
DebugBattleFireLog::Log& DebugBattleFireLog::AddLog(Log added) {
  Log& log = _logList.emplace_back(std::move(added));
  log.Id = ++_lastLogId;
  if (log.Type == BASIC_EFFECT_DOT || log.Type == BASIC_EFFECT_END) {
    log.Parent = FindChain(log.ChainKey);
    if (log.Parent) log.Parent->TailList.push_back(&log);
  } else if (log.Type == BASIC_EFFECT) {
    // Keeps the first start if a key comes twice.
    _logMap.try_emplace(log.ChainKey, &log);
    LinkToRelatives(log);
  }
  return log;
}
// What an effect does at its start may be logged before the effect itself.
void DebugBattleFireLog::LinkToRelatives(Log& log) {
  if (Log* parent = FindChain(log.ParentChainKey))
    AddChildLog(*parent, log);
  else if (log.ParentChainKey)
    _lostParentMap[log.ParentChainKey].push_back(&log);
  // Taking the waiting children out of the map ensures that they are linked only once.
  if (auto waiting = _lostParentMap.extract(log.ChainKey))
    for (Log* child : waiting.mapped()) AddChildLog(log, *child);
}
void DebugBattleFireLog::AddChildLog(Log& parent, Log& child) {
  // A child set off by tick 3 is parked under 3; one with count 0 belongs to the start itself.
  auto& siblings =
      child.ParentIntervalCount < 1 ? parent.ChildList : parent.LostTailDic[child.ParentIntervalCount];
  siblings.push_back(&child);
  child.Parent = &parent;
}
// The id counter runs on, so ids from before are not given out again.
void DebugBattleFireLog::Clean() {
  _logMap.clear();
  _lostParentMap.clear();
  _logList.clear();
}

DebugBattleFireLog::Logs DebugBattleFireLog::CreateThreadLogList(int64_t chainKey) {
  Logs list;
  Log* top = FindChain(chainKey);
  while (top && top->Parent) top = top->Parent;
  if (top) AppendThread(*top, 0, list);
  return list;
}
void DebugBattleFireLog::AppendThread(Log& root, int indent, Logs& list) {
  root.Indent = indent;
  list.push_back(&root);
  for (Log* tail : root.TailList) {
    // Moves the parked children to their tick for good, so a later call finds them there.
    if (auto ofTick = root.LostTailDic.extract(tail->IntervalCount))
      for (Log* child : ofTick.mapped()) tail->ChildList.emplace_back(child)->Parent = tail;
    AppendThread(*tail, indent + 1, list);
  }
  std::ranges::stable_sort(root.ChildList, {}, &Log::UpTime);
  for (Log* child : root.ChildList) AppendThread(*child, indent + 1, list);
  // Children whose tick has not been logged yet are still listed, directly under the start.
  for (auto& [tick, children] : root.LostTailDic)
    for (Log* child : children) AppendThread(*child, indent + 1, list);
}
