// The idols that the party screen offers, and what a tap on one of them does.
#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Screens/Unit/UnitFilterManager.h"
#include "Screens/Unit/UnitListIcon.h"
#include "Screens/Unit/UnitListSorter.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ContentClickListener.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Const/UnitSortConst.h"

using namespace Engine;

static std::string FilterKey() {
  return ScreenNameToPathConverter::ConvertEnumToSceneName(ScreenName::PartyEdit);
}

void PartyEditSceneManager::SortUnits() {
  if (_stageMode != StageMode::DEMO_BATTLE)
    _teams.SetUnits(UnitListSorter::GetSortedList(_teams.Units(), _sortType, _orderType));
}
void PartyEditSceneManager::SetupSort() {
  _sort->ConstructByStringList(UnitSortConst::GetSortNameToList({}));
  _sort->SetItemSelected(_sortType);
  _sort->Construct(_orderType);
  auto change = [this](int PartyEditSceneManager::* field, const char* key) {
    return [this, field, key](int value) {
      this->*field = value;
      _currentSceneParmeters->SetValue(key, value);
      SortUnits();
      UpdateScrollView();
    };
  };
  _sort->OnChangedValueBySortIndex = change(&PartyEditSceneManager::_sortType, "unit_sort_type");
  _sort->OnChangedValueByOrderIndex = change(&PartyEditSceneManager::_orderType, "unit_order_type");
}
void PartyEditSceneManager::SetupFilter() {
  const auto key = FilterKey();
  auto known = GlobalUnitFilterCache::Inst().GetFilter(key, true);
  const auto camp = known->CurrentFilterCamp;  // a panel begins with nothing selected
  const auto job = known->CurrentFilterJob;
  const auto type = known->CurrentFilterUnitType;
  _filter->SetFilter(key);
  auto filter = GlobalUnitFilterCache::Inst().GetFilter(key, true);
  auto take = [&](const char* name, auto& field, auto before) {
    field = Parameter(name, before);
    _currentSceneParmeters->Remove(name);
  };
  take(FILTER_KEY_CAMP, filter->CurrentFilterCamp, camp);
  take(FILTER_KEY_JOB, filter->CurrentFilterJob, job);
  take(FILTER_KEY_UNIT_TYPE, filter->CurrentFilterUnitType, type);
  _filter->UpdateSelectMarkers(key);
  SetupScrollCache();
  filter->ResetEventListener();
  filter->Subscribe(this, [this, key] {
    UpdateScrollView();
    _filter->UpdateSelectMarkers(key);
  });
}
void PartyEditSceneManager::SetupScrollCache() {
  auto row = Parameter<Ptr<SceneObject>>("scrollItem");
  row = row ? row->Clone(object()) : UnitListIcon::Create(object(), .77f)->object();
  row->SetActive(false);
  auto size = Parameter<Vector2>("scrollCellSize", {136, 136}),
       spacing = Parameter<Vector2>("scrollPadding", {9, 11});
  const float width = _list->Get<Element>()->width();
  auto list = _list->Get<CachedVerticalList>();
  list->Init(row, size, spacing, std::max(1, int((width + spacing.x) / (size.x + spacing.x))), 3);
  list->SetPadding(Sides::Of(2, 4));
  list->IsPlayingAnimation = true;
  list->OnShowItem.Add(this, [this](Ptr<Element> item, int index) { OnShowItem(item, index); });
}

void PartyEditSceneManager::UpdateScrollView() {
  UpdateFilterUserUnitList();
  _rootNoUnit->SetActive(_filterUserUnitList.empty());
}
void PartyEditSceneManager::UpdateFilterUserUnitList() {
  auto filter = GlobalUnitFilterCache::Inst().GetFilter(FilterKey(), true);
  auto before = std::exchange(_filterUserUnitList, filter->GetUserUnitListAfterFiltering(_teams.Units()));
  auto& bag = *_currentSceneParmeters;
  bag.SetValue(FILTER_KEY_CAMP, filter->CurrentFilterCamp);
  bag.SetValue(FILTER_KEY_JOB, filter->CurrentFilterJob);
  bag.SetValue(FILTER_KEY_UNIT_TYPE, filter->CurrentFilterUnitType);
  bag.SetValue("SortedUnitList", _filterUserUnitList);
  auto list = _list->Get<CachedVerticalList>();
  if (before == _filterUserUnitList)  // only the marks have changed
    list->UpdateItemList();
  else
    list->SetItemCount(int(_filterUserUnitList.size()));
}
void PartyEditSceneManager::OnShowItem(Ptr<Element> item, int index) {
  if (index < 0 || index >= int(_filterUserUnitList.size())) return;
  auto unit = _filterUserUnitList[size_t(index)];
  item->object()->SetActive(true);
  auto icon = item->object()->GetInChildren<UnitListIcon>(true);
  if (icon && icon->UserUnit() != unit) {
    icon->Set(unit);
    icon->SetBadgeActive(false);
    item->object()->name = "UnitListIcon_" + std::to_string(index);
    auto touch = icon->Btn()->object()->GetOrAdd<ContentClickListener>();
    touch->OnPointerUpAction = [this, unit] { TapUnit(unit); };
    touch->LongPressAction = [unit] { UnitDetailWindow::Create(unit->unit_id, unit->rank, unit->level); };
  }
  if (icon) UpdateUnitIcon(icon);
  if (_onUpdateScrollItem) _onUpdateScrollItem(item, unit);
}
void PartyEditSceneManager::UpdateUnitIcon(Ptr<UnitListIcon> icon) {
  auto unit = icon->UserUnit();
  const auto slot = PartyTeams::SlotOf(*unit);
  const bool isPartnerOnStage = _teams.IsGrowthSyncedUnitInParty(slot);
  bool isBound = isPartnerOnStage || unit->IsGrowthSyncBase();
  const auto place = _teams.Where(slot);
  if (place && !isBound)
    isBound = UserData::Inst().USER_UNIT_GROWTH_SYNC_LIST.Find(&UserUnitGrowthSync::link_user_unit_id,
                                                               slot.UserUnitRefId) != nullptr;
  icon->ShowLevelText(unit->ReferenceLevel());
  icon->SetOnGrowthSyncIndicatorActive(isBound);
  icon->SetOffGrowthSyncIndicatorActive(!isBound && unit->CampId() == AppConstData::Unit::Camp::PASCUE);
  icon->SetSamePartyIndicatorActive(place && place.team == _battleIndex);
  icon->SetOtherPartyIndicatorActive(place && place.team != _battleIndex ? place.team + 1 : 0);
  icon->SetBgGrayOut(isPartnerOnStage || _teams.IsAlreadyInParty(*unit));
}

void PartyEditSceneManager::TapUnit(const Unit& unit) {
  SoundManager::Inst()->PlayButtonSE();
  const auto slot = PartyTeams::SlotOf(*unit);
  const auto place = _teams.Where(slot);
  const bool isHere = place && place.team == _battleIndex;  // she can always go
  auto refuse = [](const char* reason) { MessageWindow::Create("確認", reason); };
  if (_partyEditMode == PartyEditModeOnceOnStartAndLose && place && place.team < _currentBattleIndex)
    return refuse("既にライブをしたアイドルは\n編成できません");
  if (!isHere && !place && _teams.IsAlreadyInParty(*unit))
    return refuse("同じ衣装のアイドルは編成できません");
  if (!isHere && _teams.IsGrowthSyncedUnitInParty(slot))
    refuse("絆を結んでいるアイドルは\n片方しか編成できません");
  else
    SetUserUnitID(slot);
  UpdateScrollView();
}
