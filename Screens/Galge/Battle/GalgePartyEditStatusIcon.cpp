/*
 * Picks the picture that stands for the current stamina level.
 */
#include "Screens/Galge/Battle/GalgePartyEditStatusIcon.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Scripts/Const/GalgeConst.h"

using namespace Engine;

COMPONENT(GalgePartyEditStatusIcon)
FIELDS_IN(GalgePartyEditStatusIcon, Component, _downIcon, _staminaIcon, _staminaStatusIcons)
REGISTER TemplateAddress(GalgePartyEditStatusIcon::Address, "GalgePartyEditStatusIcon");

void GalgePartyEditStatusIcon::SetImageIcon(float staminaRatio) {
  // at() throws for an index outside the list, so the template needs a picture for every index
  // that GetCurrentStaminaIndex can return.
  _staminaIcon->sprite = _staminaStatusIcons.at(GalgeConst::GetCurrentStaminaIndex(staminaRatio));
}
