// The one cover over the whole screen: it fades out and in around every change, and swallows touches while
// any of its holders asks for it. Windows of the OVERLAY layer lie above it.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Utils/MultiFlagsValue.h"

class FadeController : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float DefaultFadeTime = 0.1f, SceneFadeTime = 0.1f;
  static constexpr uint32_t FLAG_TOUCH_GUARD_SELF = 1, FLAG_TOUCH_GUARD_NET = 2, FLAG_TOUCH_GUARD_SCREEN = 4,
                            FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER = 8;
  ENUM_IN_CLASS(FadeImageType, NONE, NORMAL, SCREEN_SHOT, COLOR, SONG_LIST)

  // Uncovers the picture. Runs in real time; of several fades the newest decides where they end.
  Engine::Task<> In(float time = DefaultFadeTime, std::function<void()> onFinishFadeIn = {},
                    Engine::Token cancel = {});
  // The same for a page that is new. Its pictures are asked for when it is first painted, and come while it
  // is still covered; one that takes longer than these seconds misses it.
  Engine::Task<> Reveal(Engine::Token cancel, double longestWait = .3);
  // What is on show stays until what now takes its place has its pictures.
  Engine::Task<> FadeOver(Engine::Token cancel);
  // Covers it and stays. Choose the picture before.
  Engine::Task<> Out(float time = DefaultFadeTime, bool isShowNowLoading = false, bool isShowTips = false,
                     Engine::Token cancel = {});
  // A screen shot covers the screen at once with what it shows.
  Engine::Task<> SetupFadeImageType(FadeImageType type, Engine::Token cancel = {});
  void SetColor(Engine::Color color);
  Engine::Task<> LoadFadeBgImage(std::string path, Engine::Token cancel = {});

  void SetNowLoadingFlag(bool show);
  void ShowNowLoadingDelay(float delayTime);
  void SetTouchGuardArea(bool isActive, uint32_t defaultKey);
  // For those who may hold the same flag at the same time: the last one lowers it.
  void HoldTouchGuard(uint32_t key);
  void LetGoTouchGuard(uint32_t key);
  bool IsTouchGuardArea(uint32_t key) const { return _touchGuardValue.Check(key); }

  bool IsTouchGuard() const { return _fadeGroup->object()->active(); }  // the cover is up
  FadeImageType CurrentFadeType() const { return _currentFadeType; }
  bool IsShowTips() const { return _currentFadeType == FadeImageType::NORMAL; }
  float getAlpha() const { return _fadeGroup->alpha; }

 protected:
  void OnCreate() override;

 private:
  Engine::Task<bool> Fade(float from, float to, float time, Engine::Token cancel);
  Engine::Routine ShowNowLoadingLater(float delayTime);
  void SetScreenShot(Engine::Picture picture);

  Engine::Ptr<Engine::CanvasGroup> _fadeGroup;
  Engine::Ptr<Engine::Image> _imageFade, _colorFade, _imageSongBg, _imageTouchGuard;
  Engine::Ptr<Engine::RawImage> _rawImageFade;
  float _time = 0, _timeMax = 0, _startAlpha = 0, _endAlpha = 0;
  int _fades = 0, _frame = -1, _imageTypes = 0;  // which fade is the newest; when time last went on
  Engine::Running _nowLoadingRoutine;
  FadeImageType _currentFadeType = FadeImageType::NONE;
  MultiFlagsValue _touchGuardValue;
  std::map<uint32_t, int> _touchGuardHolders;
  std::function<void()> _onFinishFadeIn;
};

// Holds a flag of the touch guard as long as it lives.
class TouchGuardScope {
 public:
  explicit TouchGuardScope(uint32_t key = FadeController::FLAG_TOUCH_GUARD_SELF);
  ~TouchGuardScope() { Release(); }
  TouchGuardScope(const TouchGuardScope&) = delete;
  void Release();

 private:
  Engine::Ptr<FadeController> _fade;
  uint32_t _key;
};
