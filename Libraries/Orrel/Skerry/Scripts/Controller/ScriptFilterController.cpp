/*
 * Holds the values of the picture filters, fades them and draws them. The effect methods switch an
 * effect in the profile and hand each value to Interpolation, which sets it or queues a fade.
 * OnLateUpdate advances the queued fades, and Execute reads the profile when the target camera's
 * passes run. The fades point straight into the profile, so the two must be cleared together.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptFilterController.h"

#include "Engine/Draw/Filters.h"

using namespace Engine;

// Switches the effect and tells whether its values are to be set.
template <class T>
static bool Activate(std::optional<T>& effect, bool active) {
  // Made with its default values, from which the first fade starts. Switching off an effect that
  // was never on creates nothing.
  if (!effect && active) effect = T{};
  if (effect) effect->Active = active;
  return active;
}
template <class T>
static const T* IfActive(const std::optional<T>& effect) {
  // Null both for an effect never used and for one switched off, so the drawing needs a single
  // test.
  return effect && effect->Active ? &*effect : nullptr;
}

void ScriptFilterController::Bloom(bool active, float duration, float threshold, float intensity,
                                   float scatter, Tint tint, bool highQuality) {
  auto& effect = _profile.Bloom;
  // When switching off, the other arguments are ignored, while fades already under way go on
  // unseen.
  if (!Activate(effect, active)) return;
  Interpolation(effect->Threshold, threshold, duration);
  Interpolation(effect->Intensity, intensity, duration);
  Interpolation(effect->Scatter, scatter, duration);
  Interpolation(effect->TintColor, tint, duration);
  effect->HighQuality = highQuality;
}
void ScriptFilterController::ChromaticAberration(bool active, float duration, float intensity) {
  auto& effect = _profile.ChromaticAberration;
  if (Activate(effect, active)) Interpolation(effect->Intensity, intensity, duration);
}
void ScriptFilterController::SplitToning(bool active, float duration, Tint shadows, Tint highlights,
                                         float balance) {
  auto& effect = _profile.SplitToning;
  if (!Activate(effect, active)) return;
  Interpolation(effect->Shadows, shadows, duration);
  Interpolation(effect->Highlights, highlights, duration);
  Interpolation(effect->Balance, balance, duration);
}
void ScriptFilterController::DepthOfFieldGaussian(bool active, float duration, float start, float end,
                                                  float maxRadius, bool highQuality) {
  auto& effect = _profile.DepthOfField;
  Activate(effect, active);
  // Both kinds of blur share one effect, so the last call decides which is drawn. This happens
  // even when switching off, and the values of the other kind stay as they were.
  if (effect) effect->IsBokeh = false;
  if (!active) return;
  Interpolation(effect->GaussianStart, start, duration);
  Interpolation(effect->GaussianEnd, end, duration);
  Interpolation(effect->GaussianMaxRadius, maxRadius, duration);
  effect->HighQuality = highQuality;
}
void ScriptFilterController::DepthOfFieldBokeh(bool active, float duration, float focusDistance,
                                               float focalLength, float aperture, int bladeCount,
                                               float bladeCurvature, float bladeRotation) {
  auto& effect = _profile.DepthOfField;
  Activate(effect, active);
  if (effect) effect->IsBokeh = true;
  if (!active) return;
  Interpolation(effect->FocusDistance, focusDistance, duration);
  Interpolation(effect->FocalLength, focalLength, duration);
  Interpolation(effect->Aperture, aperture, duration);
  // Faded as a float, so it passes through fractions on the way from one count to another.
  Interpolation(effect->BladeCount, float(bladeCount), duration);
  Interpolation(effect->BladeCurvature, bladeCurvature, duration);
  Interpolation(effect->BladeRotation, bladeRotation, duration);
}
void ScriptFilterController::Clear() {
  // Goes before the profile is reset, since each fade points at a value inside an effect that the
  // reset removes.
  _interpolateList.clear();
  _profile = {};
}

// ---------------------------------------------------------------- fading
// An earlier fade of the same value goes on: the one that ends last decides.
void ScriptFilterController::Interpolation(Parameter& parameter, float to, float duration) {
  // Zero or negative durations set the value at once, so a queued fade has a duration above 0 and
  // Next can divide by it. A value already at its goal queues nothing.
  if (duration <= 0)
    parameter.Set(to);
  else if (parameter.Value != to)
    _interpolateList.push_back({&parameter, parameter.Value, to, duration});
}
void ScriptFilterController::Interpolation(ColorParameter& parameter, Tint to, float duration) {
  // Each channel fades on its own, and one that doesn't change queues nothing.
  Interpolation(parameter.r, to.r, duration);
  Interpolation(parameter.g, to.g, duration);
  Interpolation(parameter.b, to.b, duration);
}
void ScriptFilterController::InterpolateParameter::Next(float dt) {
  Elapsed += dt;
  // The last step goes through Set, so it lands on the goal itself, or on the nearest bound if the
  // goal is out of range. Before that, a fade from 0 to 1 in 2 seconds stands at .25 after half a
  // second.
  if (IsDone())
    Target->Set(To);
  else
    Target->Value = Between(From, To, Elapsed / Duration);
}
void ScriptFilterController::OnLateUpdate() {
  // Runs in the order of queueing: of two fades on one value, the later writes last for as long as
  // both run.
  for (auto& fade : _interpolateList) fade.Next(World::current->delta);
  std::erase_if(_interpolateList, [](auto& fade) { return fade.IsDone(); });
}

// ---------------------------------------------------------------- drawing
// The stage is flat, so all of it is equally far out of focus.
static float BlurRadius(const ScriptFilterController::DepthOfFieldEffect& effect, float distance) {
  constexpr float GAUSSIAN_PIXELS = 14, MOST_BOKEH_PIXELS = 32, MILLIMETRES = 1000;
  if (!effect.IsBokeh) {
    // At least .01, so that an equal start and end don't divide by zero.
    const float depth = std::max(.01f, effect.GaussianEnd.Value - effect.GaussianStart.Value);
    // Nothing is blurred up to the start, and the blur is full from the end on. With start 10, end
    // 30 and distance 20 the part is .5, which at a radius of 1 gives 7 pixels.
    const float part = std::clamp((distance - effect.GaussianStart.Value) / depth, 0.f, 1.f);
    return part * effect.GaussianMaxRadius.Value * GAUSSIAN_PIXELS;
  }
  // The focal length is in millimetres; the lens is the same length in the units of the distances.
  const float lens = effect.FocalLength.Value / MILLIMETRES, focus = effect.FocusDistance.Value;
  const float farthest =
      effect.FocalLength.Value / effect.Aperture.Value * lens / std::max(.01f, focus - lens);
  // With focal length 50, aperture 5.6 and focus 10, farthest is about .045; at distance 20 half
  // of it remains, about .7 pixels. The cap holds the blur to 32 pixels, and at the focus distance
  // it is 0.
  return std::min(1.f, farthest * std::abs(1 - focus / distance)) * MOST_BOKEH_PIXELS;
}

void ScriptFilterController::AddRenderPasses(PassQueue& queue) {
  renderPassEvent = PassQueue::FINISH;
  // Compares addresses, so the filters touch the picture of one camera only, and none while no
  // target is set.
  if (IsPostProcessing && &queue.camera == TargetCamera.get()) queue.Enqueue(*this);
}
void ScriptFilterController::Execute(Camera& camera, Picture& target) {
  constexpr float BLOOM_PIXELS = 120, MOST_SPREAD = .008f;
  // Each filter works on the result of the one before, so the order shows: blurring last would
  // also soften the colour fringes and the bloom. The distance is the camera's own z, which takes
  // the stage to lie at z 0.
  if (auto* blur = IfActive(_profile.DepthOfField))
    Filters::Blur(target, BlurRadius(*blur, std::abs(camera.object()->position.z)));
  if (auto* fringe = IfActive(_profile.ChromaticAberration); fringe && fringe->Intensity.Value > 0)
    Filters::SplitColours(target, fringe->Intensity.Value * MOST_SPREAD);
  if (auto* bloom = IfActive(_profile.Bloom); bloom && bloom->Intensity.Value > 0)
    Filters::Bloom(target, bloom->Threshold.Value, bloom->Scatter.Value * BLOOM_PIXELS,
                   bloom->TintColor.Value() * bloom->Intensity.Value);
  // Balance runs from -100 to 100 and is passed as -1 to 1, so 50 becomes .5.
  if (auto* tone = IfActive(_profile.SplitToning))
    Filters::SplitTone(target, tone->Shadows.Value(), tone->Highlights.Value(), tone->Balance.Value / 100);
}
