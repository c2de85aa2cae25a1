#include "Screens/Unit/Trust/UnitTrustDetailConditionIcon.h"

#include "Scripts/Common/Icon/MemoryIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitTrustDetailConditionIcon)
FIELDS_IN(UnitTrustDetailConditionIcon, Component, _unitListIcon, _memoryIcon, _rootPoint, _imgTrust,
          _textCurrentPoint, _textMaxPoint)

void UnitTrustDetailConditionIcon::SetForUserUnit(const MstUnit& unit) {
  auto owned = UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, unit.unit_id);
  _unitListIcon->object()->SetActive(true);
  if (owned)
    _unitListIcon->Set(owned);
  else
    _unitListIcon->Set(unit.unit_id, int(AppConstData::Unit::BaseRank_Grade.GetOrDefault(unit.grade, {})), 0);
  _unitListIcon->SetBgGrayOut(!owned);
  _imgTrust->SetActive(owned != nullptr);
}
void UnitTrustDetailConditionIcon::SetForMemory(int memoryId) {
  _memoryIcon->object()->SetActive(true);
  _memoryIcon->Init(memoryId);
  _memoryIcon->ShowGrayObj(!MemoryDataModel().HasMemory(memoryId));
}
void UnitTrustDetailConditionIcon::SetText(int currentTrustPoint, int maxTrustPoint) {
  _rootPoint->SetActive(true);
  _textCurrentPoint->text = std::to_string(currentTrustPoint);
  _textMaxPoint->text = Format("/{0}", maxTrustPoint);
}
