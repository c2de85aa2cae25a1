/*
 * Pairs an idol's icon with a charm's under one click action, and leaves it to the caller to say
 * through SetSelectView which entry is selected.
 */
#include "Screens/Artifact/ArtifactUnitSelectIcon.h"

#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(ArtifactUnitSelectIcon)
FIELDS_IN(ArtifactUnitSelectIcon, Component, _unitIcon, _artifactIcon, _button, _bgImage)

void ArtifactUnitSelectIcon::Set(int64_t userUnitId, int artifactId, Action<> onClick) {
  _unitIcon->Set(userUnitId);
  _artifactIcon->SetUserArtifactIcon(artifactId);
  // Turns off the charm icon's own button, so that the click is left to _button.
  _artifactIcon->SetButtonEnabled(false);
  _button->OnlyOnClick(this, onClick);
}

void ArtifactUnitSelectIcon::SetSelectView(bool isSelected) {
  _unitIcon->SetSelectIndicatorActive(isSelected);
  _bgImage->color =
      isSelected ? ConstUIColor::SQUARE_BUTTON_SELECTED : ConstUIColor::TABLE_COMMON_WHITE_NORMAL;
}
