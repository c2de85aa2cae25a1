/*
 * Shows one of two marks by attack type; a value that is neither PHYSICS nor MAGIC hides both.
 */
#include "Screens/Battle/UI/Unit/AppealTypeUI.h"

COMPONENT(AppealTypeUI)
FIELDS_IN(AppealTypeUI, Engine::Component, _objAppealTypeVo, _objAppealTypeDa)

void AppealTypeUI::SetValue(UnitConst::AttackType value) {
  _value = value;
  _objAppealTypeVo->SetActive(value == UnitConst::AttackType::PHYSICS);
  _objAppealTypeDa->SetActive(value == UnitConst::AttackType::MAGIC);
}
