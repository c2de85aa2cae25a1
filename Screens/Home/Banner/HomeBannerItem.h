// One banner of the carousel, with the words that say how long it lasts.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Home/Banner/MstHomeBanner.h"

class HomeBannerItem : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> Button() const { return _button; }
  void UpdateUI(const MstHomeBanner& banner, Engine::Picture picture);
  static std::string PeriodText(const MstHomeBanner& banner, Engine::DateTime now);  // may be empty

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _image;
  Engine::Ptr<Engine::SceneObject> _timeRoot;
  Engine::Ptr<Engine::Label> _timeText;
};
