// The movie behind the logo: fades in over its cover, comes back some time after its end, and leaves the
// cover when it cannot be played.
#pragma once
#include "Engine/Engine.h"
#include "Engine/Video/VideoPlayer.h"

class TitleMovieController : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(FitControlType, FIT_AUTO = 1, FIT_HEIGHT = 2)
  FitControlType FitControl = FitControlType::FIT_HEIGHT;
  bool IsStopped = false, IsError = false;

  void Init(float fadeTime, float interval, std::function<void()> onStart, std::function<void()> onEnd);
  void Play();
  void Stop(bool withClose);
  void StopAsError();
  void SetVolume(float volume, bool isMute) { _videoPlayer->SetVolume(isMute ? 0 : volume); }
  void DisposeTexture();
  bool IsActiveVideoPlayer() const { return _videoPlayer->enabled(); }
  bool IsLoop() const { return _videoPlayer->loop; }
  static std::string TitleMovieUrl();

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void Fit();
  void OnEnd();
  Engine::Routine PlayAgain();

  Engine::Ptr<Engine::VideoPlayer> _videoPlayer;
  Engine::Ptr<Engine::RawImage> _rawImage;
  Engine::Ptr<Engine::Image> _imgCover;
  Engine::Ptr<Engine::Element> _rtf;
  bool _isLoop = true;
  bool _isPrepared = false, _isTriggerPlay = false, _isCalledOnStart = false, _isCloseOnEnd = false;
  float _fadeTime = 1, _interval = 5;
  std::function<void()> _onStart, _onEnd;
  Engine::Running _replay;
  Engine::Tween _fade, _coverFade;
};
