// Brings a navigator's picture onto the screen and then pops up her speech balloon.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class FadeInUnit : public Engine::Component {
 public:
  using Picture = Engine::Ptr<Engine::Image>;
  using OnEnd = std::function<void()>;
  // The balloon may be none; times are in game seconds.
  Engine::Routine FadeInUnitFromRight(Picture imageNaviUnit, Picture imageNaviSerif, float timeMax,
                                      float moveX, float serifFadeTime, OnEnd onEnd = {}) {
    return Slide(imageNaviUnit, imageNaviSerif, timeMax, moveX, serifFadeTime, onEnd);
  }
  Engine::Routine FadeInUnitFromLeft(Picture imageNaviUnit, Picture imageNaviSerif, float timeMax,
                                     float moveX, float serifFadeTime, OnEnd onEnd = {}) {
    return Slide(imageNaviUnit, imageNaviSerif, timeMax, -moveX, serifFadeTime, onEnd);
  }
  Engine::Routine FadeInUnitAlpha(Picture imageNaviUnit, Picture imageNaviSerif, float timeMax,
                                  float serifFadeTime, OnEnd onEnd = {});
  Engine::Routine FadeInNaviSerif(Picture imageNaviSerif, float timeMax, OnEnd onEnd = {});

 private:
  Engine::Routine Slide(Picture unit, Picture serif, float timeMax, float moveX, float serifFadeTime,
                        OnEnd onEnd);
};
