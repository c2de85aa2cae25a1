#include "Scripts/Common/FadeController.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/Loading/TipsController.h"
#include "Scripts/Common/UI/AppearWhole.h"

using namespace Engine;

COMPONENT(FadeController)
FIELDS_IN(FadeController, Component, _fadeGroup, _imageFade, _colorFade, _rawImageFade, _imageSongBg,
          _imageTouchGuard)

static Ptr<TipsController> Tips() { return Common::Inst()->LoadingPanel->Tips(); }

void FadeController::OnCreate() {
  _fadeGroup->alpha = 0;
  _fadeGroup->object()->SetActive(false);
  _rawImageFade->object()->SetActive(false);
  _imageSongBg->object()->SetActive(false);
  _imageTouchGuard->object()->SetActive(false);
}

// Gives whether it is still the newest fade: only that one finishes what it was started for.
Task<bool> FadeController::Fade(float from, float to, float time, Token cancel) {
  int mine = ++_fades;
  _time = 0;
  _timeMax = time;
  _startAlpha = from;
  _endAlpha = to;
  while (!cancel.cancelled() && _time < _timeMax) {
    if (std::exchange(_frame, World::current->frame) != World::current->frame)
      _time += World::current->unscaledDelta;
    _fadeGroup->alpha =
        _time >= _timeMax ? _endAlpha
                          : _startAlpha + (_endAlpha - _startAlpha) * std::clamp(_time / _timeMax, 0.f, 1.f);
    if (_time < _timeMax) co_await NextFrame(cancel);
  }
  co_return mine == _fades;
}
Task<> FadeController::In(float time, std::function<void()> onFinishFadeIn, Token cancel) {
  CancelSource life(cancel, token());
  if (onFinishFadeIn) _onFinishFadeIn = std::move(onFinishFadeIn);
  _fadeGroup->object()->SetActive(time > 0);
  if (time <= 0) _fadeGroup->alpha = 0;
  Common::Inst()->LoadingPanel->NowLoadingText()->ShowLoadingText(false,
                                                                  NowLoadingText::WAIT_SCENE_TRANSITION);
  Tips()->ShowTips(false);
  if (!co_await Fade(_fadeGroup->alpha, 0, time, life.token())) co_return;
  _fadeGroup->object()->SetActive(false);
  co_await SetupFadeImageType(FadeImageType::NORMAL, life.token());
  Tips()->CanTouchNextPage = false;
  Tips()->ShowTips(false);
  if (auto finished = std::exchange(_onFinishFadeIn, {})) finished();
}
Task<> FadeController::Reveal(Token cancel, double longestWait) {
  const int newest = _fades;
  if (IsTouchGuard()) co_await PicturesCome(token(), longestWait);  // also when the page goes meanwhile
  // Who has closed it meanwhile, a story or the way to the title, opens it, too.
  if (newest == _fades && !Common::Inst()->IsReturningTitle()) co_await In();
  cancel.Check();  // nothing of the page goes on without it
}
Task<> FadeController::FadeOver(Token cancel) {
  constexpr double LONGEST_WAIT = .15;  // a tap wants its answer
  if (IsTouchGuard()) co_return;        // the screen is left meanwhile
  const TouchGuardScope guard;          // until the cover keeps touches off
  co_await SetupFadeImageType(FadeImageType::SCREEN_SHOT);
  Reveal({}, LONGEST_WAIT).Forget();  // also when the page has gone
  cancel.Check();
}
Task<> FadeController::Out(float time, bool, bool isShowTips, Token cancel) {
  CancelSource life(cancel, token());
  _onFinishFadeIn = {};
  bool isUp = time <= 0 || _fadeGroup->alpha >= 1;
  _fadeGroup->alpha = isUp ? 1 : 0;  // always from the clear picture
  _fadeGroup->object()->SetActive(true);
  Tips()->CanTouchNextPage = false;
  Tips()->ShowTips(isShowTips);
  if (isShowTips) Tips()->ExecuteLoadNextTips();
  co_await Fade(_fadeGroup->alpha, 1, isUp ? 0 : time, life.token());
}

void FadeController::SetScreenShot(Picture picture) { _rawImageFade->texture = std::move(picture); }
Task<> FadeController::SetupFadeImageType(FadeImageType type, Token cancel) {
  int mine = ++_imageTypes;
  _currentFadeType = type;
  _rawImageFade->object()->SetActive(type == FadeImageType::SCREEN_SHOT);
  _imageFade->object()->SetActive(type == FadeImageType::NORMAL);
  _colorFade->object()->SetActive(type == FadeImageType::COLOR);
  _imageSongBg->object()->SetActive(type == FadeImageType::SONG_LIST);
  SetScreenShot({});
  if (type != FadeImageType::SCREEN_SHOT) co_return;
  auto shot = co_await Common::Inst()->Capture(1);
  cancel.Check();
  if (mine != _imageTypes) co_return;  // another picture was chosen meanwhile
  SetScreenShot(shot);
  _fadeGroup->alpha = 1;
  _fadeGroup->object()->SetActive(true);
  co_await NextFrame(cancel);  // the picture was work enough for this one; a new screen is built behind it
}
void FadeController::SetColor(Color color) { _colorFade->color = color; }
Task<> FadeController::LoadFadeBgImage(std::string path, Token cancel) {
  try {
    _imageFade->sprite = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(path, cancel);
  } catch (const Cancelled&) {
    throw;
  } catch (const std::exception& e) {  // the one of the template stays
    Log::Write(LogType::WARNING, e.what());
  }
}

void FadeController::SetNowLoadingFlag(bool show) {
  if (!show) _nowLoadingRoutine.Stop();
  Common::Inst()->LoadingPanel->NowLoadingText()->ShowLoadingText(show,
                                                                  NowLoadingText::WAIT_SCENE_TRANSITION);
}
Routine FadeController::ShowNowLoadingLater(float delayTime) {
  co_await Seconds(delayTime);
  SetNowLoadingFlag(true);
}
void FadeController::ShowNowLoadingDelay(float delayTime) {
  _nowLoadingRoutine = Run(ShowNowLoadingLater(delayTime));
}

void FadeController::SetTouchGuardArea(bool isActive, uint32_t defaultKey) {
  isActive ? _touchGuardValue.Set(defaultKey) : _touchGuardValue.Clear(defaultKey);
  _imageTouchGuard->object()->SetActive(!_touchGuardValue.AllCleared());
  if (!isActive) _touchGuardHolders.erase(defaultKey);
}
void FadeController::HoldTouchGuard(uint32_t key) {
  ++_touchGuardHolders[key];
  SetTouchGuardArea(true, key);
}
void FadeController::LetGoTouchGuard(uint32_t key) {
  auto holders = _touchGuardHolders.find(key);
  if (holders != _touchGuardHolders.end() && --holders->second == 0) SetTouchGuardArea(false, key);
}

TouchGuardScope::TouchGuardScope(uint32_t key) : _fade(Common::Inst()->Fade), _key(key) {
  _fade->HoldTouchGuard(key);
}
void TouchGuardScope::Release() {
  if (_fade) _fade->LetGoTouchGuard(_key);
  _fade = nullptr;
}
