#include "Screens/Title/TitleMovieController.h"

#include "Engine/Motion/FadeAlpha.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/Network/NetManager.h"

using namespace Engine;

FIELDS_IN(TitleMovieController, Component, _videoPlayer, _rawImage, _imgCover, _rtf, FitControl, _isLoop)

std::string TitleMovieController::TitleMovieUrl() {
  return Environment::SourceMovieDataURL + "title/" + NetManager::GetImageHashName("title.mp4") + ".mp4";
}

void TitleMovieController::OnCreate() {
  _rawImage->SetEnabled(false);
  _imgCover->SetEnabled(true);
  _videoPlayer->loop = _isLoop;
  Fit();
}
// The movie is 16 to 9; it fills the height of the screen, or always the whole screen.
void TitleMovieController::Fit() {
  const Vector2 screen =
      _rtf->parent() ? _rtf->parent()->RectSize() : Vector2{Interface::WIDTH, Interface::HEIGHT};
  const float aspect = screen.x / screen.y, wide = 16.f / 9 / aspect;
  if (FitControl == FitControlType::FIT_AUTO && aspect > 16.f / 9) {
    const float over = (1 / wide - 1) / 2;
    _rtf->SetAnchors(0, -over, 1, 1 + over);
  } else if (FitControl == FitControlType::FIT_AUTO || FitControl == FitControlType::FIT_HEIGHT) {
    const float over = (wide - 1) / 2;
    _rtf->SetAnchors(-over, 0, 1 + over, 1);
  } else
    return;
  _rtf->SetOffsets({0, 0}, {0, 0});
}

void TitleMovieController::Init(float fadeTime, float interval, std::function<void()> onStart,
                                std::function<void()> onEnd) {
  _fadeTime = fadeTime;
  _interval = interval;
  _onStart = std::move(onStart);
  _onEnd = std::move(onEnd);
  _videoPlayer->url = TitleMovieUrl();
  _videoPlayer->screen = _rawImage;
  _videoPlayer->prepared.Add(this, [this] {
    _isPrepared = true;
    _rawImage->color = {};
    _rawImage->SetEnabled(true);
  });
  _videoPlayer->failed.Add(this, [this](std::string why) {
    Log::Write(LogType::WARNING, "[Title] movie: " + why);
    StopAsError();
  });
  if (!IsLoop()) _videoPlayer->ended.Add(this, &TitleMovieController::OnEnd);
  _videoPlayer->Prepare();
}
void TitleMovieController::Play() {
  if (IsError) return;
  _isTriggerPlay = true;
  IsStopped = false;
}
void TitleMovieController::Stop(bool withClose) {
  if (IsError) return;
  IsStopped = true;
  if (_isPrepared) _videoPlayer->Pause();
  _isCloseOnEnd |= withClose;
  OnEnd();
}
void TitleMovieController::StopAsError() {
  IsError = true;
  _videoPlayer->Stop();
  OnEnd();
}
void TitleMovieController::OnUpdate() {
  if (!_isPrepared || !_isTriggerPlay) return;
  _isTriggerPlay = false;
  if (_onStart) _onStart();
  _isCalledOnStart = true;
  _fade.Kill();
  _coverFade.Kill();
  _rawImage->SetEnabled(true);
  _fade = FadeAlpha(this, _rawImage, 1, _fadeTime);
  if (_imgCover->enabled())
    _coverFade =
        FadeAlpha(this, _imgCover, 0, _fadeTime).OnComplete([this] { _imgCover->SetEnabled(false); });
  _videoPlayer->Play();
}
void TitleMovieController::DisposeTexture() {
  _videoPlayer->screen = {};
  _rawImage->texture = {};
  _coverFade.Kill();  // the cover is seen until the title is
  _imgCover->color = {};
  _imgCover->SetEnabled(true);
}
void TitleMovieController::OnEnd() {
  _isTriggerPlay = false;
  _replay.Stop();
  _fade.Kill();
  _coverFade.Kill();
  // Behind a movie that has ended or failed stands its cover.
  _imgCover->SetEnabled(true);
  _coverFade = FadeAlpha(this, _imgCover, 1, _fadeTime);
  _fade = FadeAlpha(this, _rawImage, 0, _fadeTime).OnComplete([this] {
    _rawImage->SetEnabled(false);
    if (IsError) return;
    _videoPlayer->SetTime(0);
    if (_isCloseOnEnd) _videoPlayer->SetEnabled(true);
  });
  if (!_isCalledOnStart && _onStart) _onStart();
  if (_onEnd) _onEnd();
  if (!IsError) _replay = Run(PlayAgain());
}
Routine TitleMovieController::PlayAgain() {
  co_await Seconds(_interval, Clock::REAL);
  if (!IsError) Play();
}
