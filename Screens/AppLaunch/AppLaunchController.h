// The launch scene: logos and the caution text, one after the other. A tap ends the present one.
#pragma once
#include "Engine/Engine.h"
#include "Engine/Motion/Tween.h"

class AppLaunchController : public Engine::Component {
 public:
  HAS_FIELDS
  static std::vector<std::string> GetTitleText();
  static std::vector<std::string> GetAppLaunchLogoPath();  // an empty one is a step without a logo

 protected:
  void OnStart() override;

 private:
  Engine::Task<> Flow();
  Engine::Task<> Initialize();
  Engine::Task<> LogoPlay(std::string text, Engine::Picture logo);
  Engine::Ptr<Engine::Image> _fadeImage, _logoImage;
  Engine::Ptr<Engine::Label> _attentionText;
  bool _isSkipTitleMovie = true;  // nobody was in a hurry
};
