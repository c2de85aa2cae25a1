#include "Screens/PartyEdit/PartyEditUnitList.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ContentClickListener.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using namespace Engine;

FIELDS_IN(PartyEditUnitList, Component, _list, _filter, _textNoUnit, _scrollCellSize, _scrollSpacing,
          _iconScale)

static constexpr int VISIBLE_ROWS = 3;

static std::string FilterKey() {
  return ScreenNameToPathConverter::ConvertEnumToSceneName(ScreenName::PartyEdit);
}

void PartyEditUnitList::Init(const PartyTeams& teams, const Rows& rows, SceneParametersPtr parameters) {
  _teams = &teams;
  _parameters = std::move(parameters);
  _onUpdateScrollItem = rows.onShow;
  if (teams.Units().empty() && !rows.nobody.empty()) _textNoUnit->text = rows.nobody;
  SetupFilter();
  SetupScrollCache(rows);
}
void PartyEditUnitList::SetupFilter() {
  auto last = GlobalUnitFilterCache::Inst().GetFilter(FilterKey(), true);
  last->CurrentFilterCamp = _parameters->GetValue(FILTER_KEY_CAMP, last->CurrentFilterCamp);
  last->CurrentFilterJob = _parameters->GetValue(FILTER_KEY_JOB, last->CurrentFilterJob);
  last->CurrentFilterUnitType = _parameters->GetValue(FILTER_KEY_UNIT_TYPE, last->CurrentFilterUnitType);
  _filter->SetFilterKeepingChoice(FilterKey(), {this, [this] {
                                                  if (_shownTeam) UpdateScrollView(*_shownTeam);
                                                }});
}
void PartyEditUnitList::SetupScrollCache(const Rows& rows) {
  auto item = rows.item ? rows.item->Clone(object()) : UnitListIcon::Create(object(), _iconScale)->object();
  item->SetActive(false);
  const auto size = rows.size.value_or(_scrollCellSize);
  auto spacing = rows.spacing.value_or(_scrollSpacing);
  const float width = _list->Get<Element>()->width();
  const int columns = std::max(1, int((width + spacing.x) / (size.x + spacing.x)));
  if (columns > 1) spacing.x = (width - float(columns) * size.x) / float(columns - 1);  // to the right edge
  _list->Init(item, size, spacing, columns, VISIBLE_ROWS);
  _list->IsPlayingAnimation = true;
  _list->NotExist = _textNoUnit->object();
}

void PartyEditUnitList::UpdateScrollView(int shownTeam) {
  _shownTeam = shownTeam;
  auto& filter = _filter->Filter();
  _parameters->SetValue(FILTER_KEY_CAMP, filter.CurrentFilterCamp);
  _parameters->SetValue(FILTER_KEY_JOB, filter.CurrentFilterJob);
  _parameters->SetValue(FILTER_KEY_UNIT_TYPE, filter.CurrentFilterUnitType);
  auto before = std::exchange(_filterUserUnitList, filter.GetUserUnitListAfterFiltering(_teams->Units()));
  _list->KeepsPlace = before == _filterUserUnitList;  // only the marks have changed
  _list->Show(_filterUserUnitList, this, &PartyEditUnitList::OnShowItem);
}

void PartyEditUnitList::OnShowItem(Element& item, const Unit& unit, int index) {
  auto icon = item.object()->GetInChildren<UnitListIcon>(true);
  item.object()->name = Format("UnitListIcon_{0}", index);
  if (icon->UserUnit() != unit) {
    icon->Set(unit);
    icon->SetBadgeActive(false);
    auto touch = icon->Btn()->object()->GetOrAdd<ContentClickListener>();
    touch->OnPointerUpAction = [this, unit] { OnTap(unit); };
    touch->LongPressAction = [unit] { UnitDetailWindow::Create(unit); };
  }
  UpdateUnitIcon(*icon, *unit);
  if (_onUpdateScrollItem) _onUpdateScrollItem(Ptr(&item), unit);
}
void PartyEditUnitList::UpdateUnitIcon(UnitListIcon& icon, const UserUnit& unit) const {
  const auto slot = PartyTeams::SlotOf(unit);
  const auto place = _teams->Where(slot);
  const bool isPartnerFormed = _teams->IsGrowthSyncedUnitInParty(slot);
  const bool isBound = isPartnerFormed || unit.IsGrowthSyncBase();
  const bool isFormedLink = place && UserData::Inst().USER_UNIT_GROWTH_SYNC_LIST.Find(
                                         &UserUnitGrowthSync::link_user_unit_id, unit.user_unit_id);
  icon.ShowLevelText(unit.ReferenceLevel());
  icon.SetOnGrowthSyncIndicatorActive(isBound || isFormedLink);
  icon.SetOffGrowthSyncIndicatorActive(!isBound && unit.CampId() == AppConstData::Unit::Camp::PASCUE);
  icon.SetSamePartyIndicatorActive(bool(place));
  icon.SetOtherPartyIndicatorActive(place && place.team != *_shownTeam ? place.team + 1 : 0);
  icon.SetBgGrayOut(isPartnerFormed || _teams->IsAlreadyInParty(unit));
}
