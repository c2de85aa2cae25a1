#include "Libraries/Orrel/Skerry/Scripts/Controller/TutorialArrowAnim.h"

using namespace Engine;

COMPONENT(TutorialArrowAnim)
FIELDS_IN(TutorialArrowAnim, Component, _rtOffset, _rtArrow)

void TutorialArrowAnim::SetPosAndAngle(float offsetX, float angle) {
  auto rect = Get<Element>();
  rect->position = {};
  rect->rotation = angle;
  _rtOffset->position = {offsetX, 0};
}

void TutorialArrowAnim::OnStart() {
  constexpr float SWING_PIXELS = 26, SWING_SECONDS = .45f;
  Animate(this, 0.f, SWING_PIXELS, SWING_SECONDS, [this](float x) { _rtArrow->position.x = x; })
      .SetClock(Clock::UNSCALED)
      .SetRepeat(-1, Repeat::BACK_AND_FORTH);
}
