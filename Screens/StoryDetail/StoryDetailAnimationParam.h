// The timing of the book in which one chapter gives way to the next. Times are seconds.
#pragma once
#include "Engine/Motion/Ease.h"

struct StoryDetailAnimationParam {
  using Ease = Engine::Ease;
  struct AnimationParam {
    Ease Curve;
    float Time;
  };
  float BgFadeTime = .3f, BookAppearInterval = .1f;
  AnimationParam BookAppearAnime{Ease::OUT_BACK, .6f};
  float BeforeBookThumbInterval = .3f;
  AnimationParam BeforeBookThumbAnime{Ease::OUT_CUBIC, .4f};
  float BeforeBookStampInterval = .4f;
  AnimationParam BeforeBookStampAnime{Ease::OUT_CUBIC, .3f};
  float BeforeBookSuccessInterval = .2f, BeforeBookSuccessScale = 2.4f;
  AnimationParam BeforeBookSuccessAnime{Ease::IN_CUBIC, .25f};
  float PageHideInterval = 1.4f;
  AnimationParam PageHideAnime{Ease::IN_SINE, .7f};
  float PageShowInterval = 0;
  AnimationParam PageShowAnime{Ease::LINEAR, .6f};
  float AfterBookTextInterval = .2f, FooterInterval = .2f;
};
