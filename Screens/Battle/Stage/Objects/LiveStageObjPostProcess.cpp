/*
 * Makes a camera's vignette rise and fall for as long as it runs. Play saves the value it finds,
 * OnUpdate overwrites it in each frame, and Stop puts the saved one back.
 */
#include "Screens/Battle/Stage/Objects/LiveStageObjPostProcess.h"

using namespace Engine;
COMPONENT(LiveStageObjPostProcess)

// ---------------------------------------------------------------- vignette
void LiveStageObjPostProcess::Play() {
  // A second Play returns here, so a value from the middle of a beat is not saved as the original.
  if (std::exchange(_isRunning, true) || !Volume || !Volume->grade) return;
  _before = Volume->grade->vignette;
}
void LiveStageObjPostProcess::Stop() {
  if (!std::exchange(_isRunning, false) || !Volume || !Volume->grade || !_before) return;
  Volume->grade->vignette = *_before;
}
float LiveStageObjPostProcess::Intensity() const {
  const auto& v = _vignetteSettings;
  // p runs from 0 to 2, up and then down. With the defaults, times .25 and .75 give p = .5 and
  // 1.5, and both give .25.
  const float p = 2 * (v.Duration > 0 ? std::clamp(_time / v.Duration, 0.f, 1.f) : 0);
  return p < 1 ? v.MinVal + (v.MaxVal - v.MinVal) * p : v.MaxVal + (v.MinVal - v.MaxVal) * (p - 1);
}
void LiveStageObjPostProcess::OnUpdate() {
  if (!_isRunning) return;
  constexpr float STRENGTH = 3;  // what this renderer needs for the same darkness
  if (Volume && Volume->grade) Volume->grade->vignette = Intensity() * STRENGTH;
  _time += World::current->delta;
  // Subtracting keeps the remainder, so the beat does not drift. A Duration of 0 would never end
  // this loop, hence the check.
  while (_vignetteSettings.Duration > 0 && _time > _vignetteSettings.Duration)
    _time -= _vignetteSettings.Duration;
}
