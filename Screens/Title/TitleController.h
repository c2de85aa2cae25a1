// The title: logs the player in, shows the movie and the menu, and after a tap passes the terms of use and
// the choice of graphics. Then it loads everything that the game needs and hands over to the first tutorial
// or the main scene.
#pragma once
#include "Engine/Engine.h"
#include "Engine/Sound/Mixer.h"

class TitleMovieController;
class TitleTutorialDispatcher;

class TitleController : public Engine::Component {
 public:
  HAS_FIELDS
  TitleController();
  ~TitleController() override;
  static constexpr float WaitSecondOfStartSE = 2;  // the start sound is heard out
  void OnTapStart();

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  Engine::Task<> Flow();
  static Engine::Task<> SetupEnv();
  Engine::Task<> SetupAccount();
  void SetupTitleUI();
  Engine::Task<> PlayMusic();
  void FadeMusic(float part);  // to so much of its volume
  void FadeIn();
  Engine::Task<> OrStartOver(Engine::Task<> step);
  Engine::Task<> StartLoadingProcWithProgressBar();
  void ClearScreen();
  void FadeoutMedia();

  Engine::Ptr<Engine::Image> _titleLogo;
  Engine::Ptr<Engine::CanvasGroup> _titleLogoCanvasGroup;
  Engine::Ptr<Engine::Button> _btnStart;
  Engine::Ptr<Engine::Label> _txtStart;
  Engine::Ptr<Engine::Image> _tapToStartBg;
  Engine::Ptr<Engine::Button> _titleMenu;
  Engine::Ptr<Engine::CanvasGroup> _titleMenuCanvas;
  Engine::Ptr<Engine::Button> _serverSelectButton;
  Engine::Ptr<Engine::CanvasGroup> _serverSelectCanvas;
  Engine::Ptr<Engine::Label> _textVersion;
  Engine::Ptr<Engine::Image> _puppetLogo;
  Engine::Ptr<Engine::Label> _textServerName;
  Engine::Ptr<TitleMovieController> _titleMovie;
  std::unique_ptr<Engine::SoundSource> _bgmSource;
  Engine::CancelSource _music;
  bool _followsVolume = false;  // else a fade moves the music's volume
  Engine::Tween _tweenBlink, _barAppears, _menuAppears, _bgmFade;
  Engine::Ptr<TitleTutorialDispatcher> _tutorialDispatcher;
};
