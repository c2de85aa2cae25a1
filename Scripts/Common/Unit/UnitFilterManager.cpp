/*
 * Connects the buttons of a panel to the filter shared under a key, and keeps the marks and the
 * folded state in step with it. A click sets the choice in the filter, whose event comes back here
 * to redraw the marks and run the caller's `showList`. SetFilter therefore has to come before
 * anything that relies on the key. Both ways of opening share `_isExpand`; the side panel adds an
 * animated width that pushes its neighbours.
 */
#include "Scripts/Common/Unit/UnitFilterManager.h"

#include "Scripts/Common/Unit/FilterButton.h"

using namespace Engine;
using Camp = UnitFilter::Camp;
using Job = UnitFilter::Job;

COMPONENT(UnitFilterManager)
FIELDS_IN(UnitFilterManager, Component, IsSideExpand, _unitFilter, _obj_unitTypeFilterButtons,
          _obj_jobFilterButtons, _btns_filter_camp, _btns_filter_unitType, _btns_filter_job,
          _btn_filter_job_subRole, _img_bg_shrink, _img_bg_expand, _img_btn_changeExpandState, _img_scrollBar,
          _btn_changeExpandState, _scrollbar, _buttonSideExpand, _root, _rootObjExpandGroup,
          _hiddenChoiceMark, _neighbours, _widthExpand, _beginExpanded, _isCampOnly, _isSetFilterOnAwake)

static constexpr float WIDEN_SECONDS = .15f;

void UnitFilterManager::OnCreate() {
  // A key that is already set wins, so this default does not reset a filter that a screen has
  // bound earlier.
  if (_isSetFilterOnAwake && _filterKeyName.empty()) SetFilter(World::current->scenes.active());
  SetupExpandButton();
  UpdateUnitFilterWindowView();
  // SetupExpandButton has stored the folded width by now; opening sooner would leave no width to
  // return to.
  if (IsSideExpand && _beginExpanded) ChangeExpandStateSide();
}

void UnitFilterManager::SetFilter(const std::string& keyName, Action<> showList) {
  Bind(keyName);
  // Binding raises no event, so the marks and the first list are brought up by hand.
  UpdateSelectMarkers(keyName);
  _showList = std::move(showList);
  _showList();
}
void UnitFilterManager::SetFilterKeepingChoice(const std::string& keyName, Action<> showList) {
  // The tie refers to the filter's own fields, so the same lambda reads them before Bind and
  // writes them after. The references stay valid because the cache still owns the filter.
  auto choice = [&] {
    auto filter = GlobalUnitFilterCache::Inst().GetFilter(keyName, true);
    return std::tie(filter->CurrentFilterCamp, filter->CurrentFilterJob, filter->CurrentFilterUnitType);
  };
  // The type is spelled out to copy the values. With `auto` this would hold references, and Bind
  // would reset them too.
  const std::tuple<Camp, Job, UnitFilter::Type> before = choice();
  Bind(keyName);
  choice() = before;
  UpdateSelectMarkers(keyName);
  _showList = std::move(showList);
  _showList();
}
void UnitFilterManager::Bind(const std::string& keyName) {
  // The old filter is let go while `_markerListener` still holds its id, which is overwritten
  // below.
  Unbind();
  _filterKeyName = keyName;
  auto filter = GlobalUnitFilterCache::Inst().CreateFilter(_filterKeyName);
  auto bind = [&]<class Choice>(const Ptr<FilterButton>& button, void (UnitFilter::*set)(Choice),
                                int number) {
    // The handler copies the shared pointer and so keeps the filter alive, whereas the panel's own
    // `_filter` is weak.
    if (button) button->Button()->OnlyOnClick(this, [=] { (*filter.*set)(Choice(number)); });
  };
  auto bindAll = [&](const Choices& choices, auto set) {
    // The place in the list is the number of the choice: a click on choices[2] sets Choice(2).
    for (size_t i = 0; i < choices.size(); ++i) bind(choices[i], set, int(i));
  };
  bindAll(_btns_filter_camp, &UnitFilter::SetCampFilter);
  bindAll(_btns_filter_unitType, &UnitFilter::SetUnitTypeFilter);
  bindAll(_btns_filter_job, &UnitFilter::SetJobFilter);
  bind(_btn_filter_job_subRole, &UnitFilter::SetJobFilter, int(Job::SUB_ROLE));
  _filter = filter;
  _markerListener = filter->Subscribe(this, [this] {
    UpdateSelectMarkers(_filterKeyName);
    _showList();
  });
}
// Only its own listener goes: the next screen may have bound the same key already.
void UnitFilterManager::Unbind() {
  // Emptying `_filter` first makes a second call do nothing, and a filter that has already died is
  // passed over.
  auto filter = std::exchange(_filter, {}).lock();
  if (!filter) return;
  filter->UserUnitCache.Clear();
  filter->Unsubscribe(_markerListener);
}

void UnitFilterManager::ResetAllSelectMarkers() {
  for (auto* choices : {&_btns_filter_camp, &_btns_filter_unitType, &_btns_filter_job})
    for (auto& choice : *choices) choice->SetSelected(false);
  if (_btn_filter_job_subRole) _btn_filter_job_subRole->SetSelected(false);
}
void UnitFilterManager::UpdateSelectMarkers(const std::string& keyName) {
  auto filter = GlobalUnitFilterCache::Inst().GetFilter(keyName, false);
  if (!filter) return;
  ResetAllSelectMarkers();
  auto select = [](const Choices& choices, auto chosen) {
    // A choice beyond the list marks nothing here: with 5 buttons, that is 5 and above.
    if (size_t(chosen) < choices.size()) choices[size_t(chosen)]->SetSelected(true);
  };
  select(_btns_filter_camp, filter->CurrentFilterCamp);
  select(_btns_filter_unitType, filter->CurrentFilterUnitType);
  select(_btns_filter_job, filter->CurrentFilterJob);
  if (_btn_filter_job_subRole)
    _btn_filter_job_subRole->SetSelected(filter->CurrentFilterJob == Job::SUB_ROLE);
  ShowHiddenChoice();
}
// While the panel is folded, a mark tells that a job or type narrows the list, too.
void UnitFilterManager::ShowHiddenChoice() {
  if (!_hiddenChoiceMark) return;
  const UnitFilter& filter = Filter();
  _hiddenChoiceMark->SetActive(!_isExpand && (filter.CurrentFilterJob != Job::ALL ||
                                              filter.CurrentFilterUnitType != UnitFilter::Type::ALL));
}
void UnitFilterManager::LockCampFilter(const std::string& keyName, Camp lockedCamp) {
  // An unknown key or ALL changes nothing. Call this after SetFilter, which creates the filter and
  // would clear an earlier lock.
  auto filter = GlobalUnitFilterCache::Inst().GetFilter(keyName, false);
  if (lockedCamp == Camp::ALL || !filter) return;
  filter->LockCampFilter(lockedCamp);
  for (size_t i = 0; i < _btns_filter_camp.size(); ++i)
    _btns_filter_camp[i]->Button()->interactable = Camp(i) == lockedCamp;
  UpdateSelectMarkers(keyName);
}
void UnitFilterManager::SetActiveCampFilter(Camp camp, bool active) {
  // ALL is refused, so the way back to the full list cannot be hidden here.
  if (camp != Camp::ALL && size_t(camp) < _btns_filter_camp.size())
    _btns_filter_camp[size_t(camp)]->object()->SetActive(active);
}

void UnitFilterManager::SetupExpandButton() {
  if (!IsSideExpand) {
    if (_btn_changeExpandState) _btn_changeExpandState->OnlyOnClick(this, [this] { ChangeExpandState(); });
    return;
  }
  _widthInit = _root->size.x;
  _buttonSideExpand->object()->SetActive(!_isCampOnly);
  _rootObjExpandGroup->SetActive(false);
  _buttonSideExpand->OnlyOnClick(this, [this] { ChangeExpandStateSide(); });
}
void UnitFilterManager::ChangeExpandState() {
  _isExpand = !_isExpand;
  UpdateUnitFilterWindowView();
}
void UnitFilterManager::ChangeExpandStateSide() {
  ChangeExpandState();
  // A second click may come while the panel is still moving. The running animation is stopped so
  // that two do not set the width at once, and the new one starts from the present width.
  _widen.Kill();
  _widen = Animate(this, _root->size.x, _isExpand ? _widthExpand : _widthInit, WIDEN_SECONDS,
                   [this](float width) { SetWidth(width); });
  _widen.SetEase(Ease::OUT_QUINT);
  _buttonSideExpand->Get<Element>()->rotation = _isExpand ? 180 : 0;
  _rootObjExpandGroup->SetActive(_isExpand);
}
void UnitFilterManager::SetWidth(float width) {
  // This is the growth since the last step, so it must be taken before `_root` gets its new width.
  // From 200 to 230 at scale .5 it is 15: the left edge of each neighbour moves 15 to the right
  // and its right edge stays.
  const float more = (width - _root->size.x) * Get<Element>()->scale.x;
  for (auto& neighbour : _neighbours)
    neighbour->SetOffsets(neighbour->offsetMin() + Vector2{more, 0}, neighbour->offsetMax());
  _root->size.x = width;
}
void UnitFilterManager::UpdateUnitFilterWindowView() {
  if (_img_bg_shrink) _img_bg_shrink->object()->SetActive(!_isExpand);
  if (_img_bg_expand) _img_bg_expand->object()->SetActive(_isExpand);
  if (_img_scrollBar) _img_scrollBar->object()->SetActive(_isExpand);
  if (_img_btn_changeExpandState) _img_btn_changeExpandState->element()->scale.y = _isExpand ? -1 : 1;
  UnitTypeFilterButtonsSetActive(_isExpand);
  JobFilterButtonsSetActive(_isExpand);
  if (_scrollbar) _scrollbar->SetVerticalNormalizedPosition(_isExpand ? 1 : 0);
  ShowHiddenChoice();
}
