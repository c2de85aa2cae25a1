/*
 * Fills a balloon with reward icons and fades it out after a delay, after which its object is
 * inactive.
 */
#include "Scripts/Common/Reward/GiftBalloon.h"

#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(GiftBalloon)
FIELDS_IN(GiftBalloon, Component, _rootGiftIcon, _canvasBallon, _fadeDelay, _fadeSpeed)

void GiftBalloon::InitView(const std::vector<GiftData>& giftDataList, float iconScale) {
  for (auto& gift : giftDataList) GiftIcon::Create(_rootGiftIcon)->Init(gift, iconScale);
}

void GiftBalloon::FadeBallon() {
  // An earlier fade would go on writing the alpha and switch the object off in the middle of this
  // one.
  _ballonTweener.Kill();
  _canvasBallon->alpha = 1;
  _ballonTweener = Animate(this, 1.f, 0.f, _fadeSpeed, [this](float a) { _canvasBallon->alpha = a; });
  _ballonTweener.SetDelay(_fadeDelay).SetEase(Ease::LINEAR).OnComplete([this] {
    object()->SetActive(false);  // what nobody sees takes no taps
  });
}

// Does not switch the object on again; after a finished fade the caller has to do that.
void GiftBalloon::ResetBalloon() {
  _ballonTweener.Kill();
  _canvasBallon->alpha = 1;
  _rootGiftIcon->DestroyChildren();
}
