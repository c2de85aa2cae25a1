// A balloon with the icons of rewards; it can fade away.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"

class GiftBalloon : public Engine::Component {
 public:
  HAS_FIELDS
  void InitView(const std::vector<GiftData>& giftDataList, float iconScale);  // beside those that are there
  void FadeBallon();
  void ResetBalloon();

 private:
  Engine::Ptr<Engine::SceneObject> _rootGiftIcon;
  Engine::Ptr<Engine::CanvasGroup> _canvasBallon;
  float _fadeDelay = 2, _fadeSpeed = 0.5f;
  Engine::Tween _ballonTweener;
};
