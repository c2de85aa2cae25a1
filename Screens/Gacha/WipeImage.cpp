/*
 * Grows the image's fill frame by frame until _time reaches _timeMax, or Skip puts it there, and
 * then sets it full.
 */
#include "Screens/Gacha/WipeImage.h"

using namespace Engine;

COMPONENT(WipeImage)

Task<> WipeImage::Play() {
  while (_time < _timeMax) {
    Image()->fillAmount = _time / _timeMax;
    co_await NextFrame(token());
    _time += World::current->unscaledDelta;
  }
  Image()->fillAmount = 1;
}
