/*
 * Starts one endless tween that fades the image's alpha up and down again, in time that ignores
 * time scaling.
 */
#include "Screens/Hotel/EntryPoints/HotelPostProcess.h"

using namespace Engine;

COMPONENT(HotelPostProcess)

void HotelPostProcess::OnStart() {
  Animate(this, _minAlpha, _maxAlpha, _flashDuration,
          [this](float alpha) { _renderer->color = _renderer->color.Alpha(alpha); })
      .SetEase(Ease::IN_CUBIC)
      .SetRepeat(-1, Repeat::BACK_AND_FORTH)
      .SetClock(Clock::UNSCALED);
}
