#include "Screens/Home/PlayerInfo/OwnedIdolGrid.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(OwnedIdolGrid)
FIELDS_IN(OwnedIdolGrid, Component, _verticalList, _unitFilterManager, _objNone, _iconScale)

void OwnedIdolGrid::Init(const std::string& filterKey, Action<Icon> dress) {
  _dress = std::move(dress);
  _verticalList->Init(UnitListIcon::Template()->object());
  _verticalList->OnShowItem.Add(this, &OwnedIdolGrid::OnShowItem);
  _unitFilterManager->SetFilter(filterKey);
  _unitFilter = GlobalUnitFilterCache::Inst().GetFilter(filterKey, true);
  _unitFilter->Subscribe(this, &OwnedIdolGrid::SetUnitIconScrollView);
  SetUnitIconScrollView();
}
void OwnedIdolGrid::SetUnitIconScrollView() {
  _filterUserUnitList = _unitFilter->GetUserUnitListAfterFiltering(false, false);
  std::ranges::stable_sort(_filterUserUnitList, {}, [](auto& unit) {
    return std::tuple(unit->CampId(), unit->MstUnit()->character_id, unit->unit_id);
  });
  _objNone->SetActive(_filterUserUnitList.empty());
  _verticalList->SetItemCount(int(_filterUserUnitList.size()));
}
void OwnedIdolGrid::OnShowItem(Ptr<Element> item, int index) {
  auto icon = item->Get<UnitListIcon>();
  icon->SetScale(_iconScale);
  icon->Set(_filterUserUnitList[index]);
  _dress(icon);
}
void OwnedIdolGrid::DressAgain() {
  _verticalList->ForEach<UnitListIcon>([this](auto icon) { _dress(icon); });
}
