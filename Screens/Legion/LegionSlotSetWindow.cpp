/*
 * Lists the idols it is given, narrowed by a job filter, and hands back the id of the one the
 * player confirms. Ask opens the window and waits, while Init fills it and starts with the filter
 * for all jobs. SelectJob rebuilds the filtered list, which OnShowItem then reads by index as rows
 * are drawn. A tap on an icon leads to SelectUnit, which enables the execute button, and only that
 * button marks the choice as decided.
 */
#include "Screens/Legion/LegionSlotSetWindow.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionSlotSetWindow)
FIELDS_IN(LegionSlotSetWindow, VantorWindow, _btnExecuteSetUnit, _verticalList, _iconTemplate, _notFoundTips,
          _textEnergy, _jobFilterButtonList)

Showing<std::optional<int64_t>> LegionSlotSetWindow::Ask(int stamina, Idols userUnitList) {
  const auto window = co_await ShowWindow<LegionSlotSetWindow>(stamina, userUnitList);
  // An idol may be picked and the window then closed by other means; _isDecided is still false, so
  // the pick is dropped.
  co_return window && window->_isDecided ? std::optional(window->_selectUserUnitId) : std::nullopt;
}
void LegionSlotSetWindow::Init(int stamina, Idols userUnitList) {
  _userUnitList = std::move(userUnitList);
  _textEnergy->text = std::to_string(stamina);
  _btnExecuteSetUnit->interactable = false;
  _btnExecuteSetUnit->OnlyOnClick(this, [this] {
    _isDecided = true;
    Close();
  });
  _verticalList->Init(_iconTemplate);
  _verticalList->OnShowItem.Add(
      this, [this](Ptr<Element> item, int index) { OnShowItem(*item->Get<UnitListIcon>(), index); });
  // job++ is captured by value, so each button keeps its own number: the first filters by 0, which
  // means all, the fourth by job 3.
  for (int job = ALL_JOBS; auto& filter : _jobFilterButtonList)
    filter->Button()->OnlyOnClick(this, [this, job = job++] { SelectJob(job); });
  SelectJob(ALL_JOBS);
}
void LegionSlotSetWindow::SelectJob(int job) {
  for (int each = ALL_JOBS; auto& filter : _jobFilterButtonList) filter->SetSelected(each++ == job);
  // Each filter starts again from the full list; otherwise going from job 1 to job 2 would leave
  // nothing.
  _filteredUserUnitList = _userUnitList;
  std::erase_if(_filteredUserUnitList,
                [job](auto& idol) { return job != ALL_JOBS && idol->MstUnit()->job != job; });
  _verticalList->SetItemCount(int(_filteredUserUnitList.size()));
  _notFoundTips->SetActive(_filteredUserUnitList.empty());
}
void LegionSlotSetWindow::SelectUnit(int64_t userUnitId) {
  // The id is kept and not the index, because another filter moves the same idol to another row.
  _selectUserUnitId = userUnitId;
  _btnExecuteSetUnit->interactable = true;
  // Redraws the rows so that the idol picked before loses its mark.
  _verticalList->UpdateItemList();
}
void LegionSlotSetWindow::OnShowItem(UnitListIcon& icon, int index) {
  const int64_t id = _filteredUserUnitList[index]->user_unit_id;
  icon.object()->name = Format("Candidate{0}", index + 1);
  icon.Set(id);
  icon.SetSelectIndicatorActive(id == _selectUserUnitId);
  icon.RegisterOnClickAction([this, id] { SelectUnit(id); });
}
