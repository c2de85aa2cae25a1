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
  _verticalList->Init(UnitListIcon::Template()->object(), _objNone);
  _unitFilterManager->SetFilter(filterKey, {this, &OwnedIdolGrid::SetUnitIconScrollView});
}
void OwnedIdolGrid::SetUnitIconScrollView() {
  auto units = _unitFilterManager->Filter().GetUserUnitListAfterFiltering(false, false);
  SortBy(
      units, &UserUnit::CampId, [](auto& unit) { return unit->MstUnit()->character_id; }, &UserUnit::unit_id);
  _verticalList->Show<UnitListIcon>(std::move(units), [this](UnitListIcon& icon, auto& unit) {
    icon.SetScale(_iconScale);
    icon.Set(unit);
    _dress(Ptr(&icon));
  });
}
void OwnedIdolGrid::DressAgain() {
  _verticalList->ForEach<UnitListIcon>([this](auto icon) { _dress(icon); });
}
