#include "Screens/Galge/Top/GalgeProgressBadge.h"

using namespace Engine;

COMPONENT(GalgeProgressBadge)
FIELDS_IN(GalgeProgressBadge, Component, _image, _halfSprite, _finalSprite)

void GalgeProgressBadge::SetProgressUI(GalgeConst::ReceivedStatus status) {
  using enum GalgeConst::ReceivedStatus;
  _image->sprite = status == FINAL ? _finalSprite : status == HALF ? _halfSprite : Picture();
  object()->SetActive(bool(_image->sprite));
}
