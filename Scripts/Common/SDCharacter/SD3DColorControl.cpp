/*
 * Writes colour effects into the look of the renderer and does nothing to one that is gone. A
 * flash runs on its own as a forgotten task, and its token is renewed for each new one.
 */
#include "Scripts/Common/SDCharacter/SD3DColorControl.h"

using namespace Engine;

static Task<> Flash(FigureRenderer& view, Engine::Color color, float duration, Token token) {
  view.look.glow = color;
  // Runs however the coroutine ends, also when the wait is cancelled, so the glow does not stay
  // on.
  Finally end([&] { view.look.glow = {0, 0, 0, 0}; });
  // Unscaled time, so a slowed or stopped game does not stretch the flash.
  co_await Seconds(duration, Clock::UNSCALED, token);
}

void SD3DColorControl::SetFillColor(Engine::Color color) {
  FillColor = color;
  if (_skeletonAnimation) _skeletonAnimation->look.fill = color;
}
void SD3DColorControl::SetSaturation(float saturation) {
  if (_skeletonAnimation) _skeletonAnimation->look.saturation = saturation;
}
void SD3DColorControl::SetBrightness(float brightness) {
  if (_skeletonAnimation) _skeletonAnimation->look.brightness = brightness;
}
void SD3DColorControl::SetGradation(bool enable, float sdHeight) {
  if (!_skeletonAnimation) return;
  _skeletonAnimation->look.fades = enable;
  _skeletonAnimation->look.fadeHeight = sdHeight / FigureRenderer::UNIT;
}
void SD3DColorControl::PlayFlashEffect(Engine::Color overlayColor, float duration) {
  if (_skeletonAnimation)
    Flash(*_skeletonAnimation, overlayColor, duration,
          _recoverColorTrigger.Renew(_skeletonAnimation->token()))
        .Forget();
}
