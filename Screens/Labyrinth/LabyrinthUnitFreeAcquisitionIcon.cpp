#include "Screens/Labyrinth/LabyrinthUnitFreeAcquisitionIcon.h"

#include "Screens/Unit/UnitListIcon.h"
#include "Scripts/Common/UI/ContentClickListener.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(LabyrinthUnitFreeAcquisitionIcon)
FIELDS_IN(LabyrinthUnitFreeAcquisitionIcon, Component, _icon, _textPower)

void LabyrinthUnitFreeAcquisitionIcon::Set(const UserUnit& unit, int64_t totalPower) {
  _icon->SetScale(1);
  _icon->Set(unit.unit_id, unit.rank, unit.level);
  _textPower->text = VantorTextFormat::ToRoundedStatusText(totalPower);
}
void LabyrinthUnitFreeAcquisitionIcon::SetButtonEvent(std::function<void()> onPress,
                                                      std::function<void()> onLongPress) {
  const auto touch = _icon->object()->GetOrAdd<ContentClickListener>();
  touch->OnPointerUpAction = std::move(onPress);
  touch->LongPressAction = std::move(onLongPress);
}
void LabyrinthUnitFreeAcquisitionIcon::SetSelectedView(bool isSelected) {
  _icon->SetSelectIndicatorActive(isSelected);
}
