#include "Scripts/Common/Window/UnitsCanEquipWindow.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitsCanEquipWindow)
FIELDS_IN(UnitsCanEquipWindow, VantorWindow, _createRoot, _notExistIndicator)

void UnitsCanEquipWindow::Init(const std::vector<std::shared_ptr<UserUnit>>& userUnits) {
  for (auto& unit : userUnits) UnitListIcon::Create(_createRoot, 1)->Set(unit);
  _notExistIndicator->SetActive(userUnits.empty());
}
