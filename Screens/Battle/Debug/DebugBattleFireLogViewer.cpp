/*
 * Shows the fire log as a filtered list or as the tree of one effect, with a box for a single
 * entry. The recorder set in OnBattleInit appends to _fireLog and raises a flag; OnUpdate answers
 * the flag with UpdateLayout, which rebuilds _currentLogList, and FillRow draws the rows from
 * that. _currentLogList points into _fireLog, so the log must not be emptied without a new layout.
 */
#include "Screens/Battle/Debug/DebugBattleFireLogViewer.h"

#include "Screens/Battle/Debug/DebugBattleFireLogItemUI.h"
#include "Screens/Battle/Debug/DebugBattleFireLogRecorder.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectText.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using StateEffectConst::Category;

COMPONENT(DebugBattleFireLogViewer)
FIELDS_IN(DebugBattleFireLogViewer, Component, _list, _ownerFilter, _fireFilter, _targetFilter, _cateFilter,
          _buttonClearLog, _buttonCloseThread, _toggleTrace, _detailBox)

static constexpr float LAYOUT_INTERVAL = 0.1f, DETAIL_SWITCH_HEIGHT = 540;
static constexpr Vector2 DETAIL_ABOVE{-10, 250}, DETAIL_BELOW{-10, -300};

void DebugBattleFireLogViewer::OnCreate() {
  _list->shown.Add(this, &DebugBattleFireLogViewer::FillRow);
  for (auto& filter : {_ownerFilter, _fireFilter, _targetFilter, _cateFilter})
    filter->changed.Add(this, [this](int) { UpdateLayout(true); });
  _buttonClearLog->OnlyOnClick(this, &DebugBattleFireLogViewer::Clean);
  _buttonCloseThread->OnlyOnClick(this, [this] { OnButtonEvent(0); });
  _detailBox->SetOnDetail({this, &DebugBattleFireLogViewer::CloseDetail});
  // Set before the handler is added and silently, so following is on from the start without a
  // scroll.
  _toggleTrace->SetSilently(true);
  _toggleTrace->changed.Add(this, [this](bool) { ScrollToNewest(); });
}
void DebugBattleFireLogViewer::OnBattleInit(const BattleSimulation& battle) {
  Clean();
  SetUpFilters(battle);
  battle.StateEffectGlobal->Trace =
      std::make_unique<DebugBattleFireLogRecorder>(Action<Log>(this, [this](const Log& log) {
        // Only stores and marks, so a burst of entries in one frame costs a single layout.
        _fireLog.AddLog(log);
        _hasNewLogs = true;
      }));
}
void DebugBattleFireLogViewer::Clean() {
  CloseDetail();
  _fireLog.Clean();
  // Needed at once, as _currentLogList still points at the entries just removed.
  UpdateLayout(true);
}

// ---------------------------------------------------------------- filters
void DebugBattleFireLogViewer::SetUpFilters(const BattleSimulation& battle) {
  auto offer = [](Dropdown& filter, const std::vector<std::string>& labels) {
    filter.ClearOptions();
    filter.AddOptions(labels);
    // Silent, or each filter would start a layout while the others are still being refilled.
    filter.SetSilently(0);
  };
  std::vector<std::string> units{"すべて"}, categories = units;
  _unitFilterList.clear();
  // The labels have an extra first option for all units, so option n stands for _unitFilterList[n
  // - 1].
  for (auto* unit : battle.BattleUnitList) {
    auto& status = unit->Status;
    _unitFilterList.push_back(status.BattleUnitId);
    units.push_back(
        Format("{0}{1}:{2}", Value(status.Team).ToText().substr(0, 1), status.SlotId, status.UnitName));
  }
  _cateFilterList.clear();
  for (auto& [name, number] : NamesOf(Category{}).items)
    categories.push_back(GetCategoryText(_cateFilterList.emplace_back(Category(number))));
  for (auto& filter : {_ownerFilter, _fireFilter, _targetFilter}) offer(*filter, units);
  offer(*_cateFilter, categories);
}
bool DebugBattleFireLogViewer::PassesFilters(const Log& log) const {
  auto admits = [this](const Dropdown& filter, const auto& unit) {
    // Option 0 admits everything, and option 2 compares with index 1. An entry without that unit
    // fails any other choice, so triggers vanish once a unit is chosen.
    return filter.value() < 1 || (unit && unit->BattleUnitId == _unitFilterList.at(filter.value() - 1));
  };
  return admits(*_ownerFilter, log.OwnerUnit) && admits(*_fireFilter, log.FireUnit) &&
         admits(*_targetFilter, log.TargetUnit) &&
         (_cateFilter->value() < 1 || log.Cate == _cateFilterList.at(_cateFilter->value() - 1));
}

// ---------------------------------------------------------------- the list
void DebugBattleFireLogViewer::OnUpdate() {
  // A step back of more than 1 since the last frame counts as the player's own scrolling.
  // UpdateLayout records the position after its own scroll so that this is not mistaken for one.
  if (_list->scrollView->content->position.y < _prevY - 1) _toggleTrace->Set(false);  // pulled back by hand
  // Unscaled time keeps the list refreshing at the same pace whatever the speed of the battle.
  _timeToLayout -= World::current->unscaledDelta;
  if (_hasNewLogs && _timeToLayout <= 0) UpdateLayout(false);
  _prevY = _list->scrollView->content->position.y;
}
void DebugBattleFireLogViewer::UpdateLayout(bool isAnotherList) {
  _hasNewLogs = false;
  _timeToLayout = LAYOUT_INTERVAL;
  // Empty for thread 0, where the filters then decide what is listed; an open thread ignores them.
  _currentLogList = _fireLog.CreateThreadLogList(_threadId);
  if (!_threadId)
    for (Log& log : _fireLog.LogList())
      if (PassesFilters(log)) _currentLogList.push_back(&log);
  _list->SetCount(int(_currentLogList.size()), isAnotherList);
  ScrollToNewest();
  _prevY = _list->scrollView->content->position.y;
}
void DebugBattleFireLogViewer::ScrollToNewest() {
  // Position 0 is the bottom, where the newest entry stands. A tree is not in order of time
  // throughout, so it is left where it is.
  if (!_threadId && _toggleTrace->isOn()) _list->scrollView->SetVerticalNormalizedPosition(0);
}
void DebugBattleFireLogViewer::FillRow(int index, Ptr<SceneObject> row) {
  const Log& log = *_currentLogList.at(index);
  auto item = row->Get<DebugBattleFireLogItemUI>();
  item->Set(log, _threadId ? log.Indent : 0);
  // A trigger has chain key 0, so its button leads back to the whole list.
  item->SetOnEvent({this, [this, threadId = log.ChainKey] { OnButtonEvent(threadId); }});
  // Looks the entry up at the click instead of keeping a reference, which would dangle after the
  // log is cleaned.
  item->SetOnDetail({this, [this, index, row] {
                       SetDetail(*_currentLogList.at(index), row->Get<Element>()->worldPosition().y);
                     }});
}
void DebugBattleFireLogViewer::OnButtonEvent(int64_t threadId) {
  if (std::exchange(_threadId, threadId) == threadId) return;
  _buttonCloseThread->object()->SetActive(threadId != 0);
  UpdateLayout(true);
}

// ---------------------------------------------------------------- one entry
void DebugBattleFireLogViewer::SetDetail(const Log& log, float rowHeightOnScreen) {
  // A second click on the same entry closes the box, and CloseDetail resets the id so that a third
  // opens it again.
  if (std::exchange(_selectedId, log.Id) == log.Id) return CloseDetail();
  // Stops following, so that new entries do not carry the chosen row away.
  _toggleTrace->Set(false);
  _detailBox->object()->SetActive(true);
  // Keeps the box off the clicked row: a row at height 300 gets it at y 250, one at 800 at y -300.
  _detailBox->Get<Element>()->position =
      rowHeightOnScreen < DETAIL_SWITCH_HEIGHT ? DETAIL_ABOVE : DETAIL_BELOW;
  _detailBox->Set(log, 0);
  _detailBox->SetOnEvent({this, [this, threadId = log.ChainKey] { OnButtonEvent(threadId); }});
}
void DebugBattleFireLogViewer::CloseDetail() {
  _selectedId = 0;
  _detailBox->object()->SetActive(false);
}
