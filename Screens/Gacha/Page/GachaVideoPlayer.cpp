#include "Screens/Gacha/Page/GachaVideoPlayer.h"

#include "Screens/Gacha/Page/GachaPortrait.h"
#include "Screens/Gacha/PrepareMovie.h"

using namespace Engine;

COMPONENT(GachaVideoPlayer)
FIELDS_IN(GachaVideoPlayer, Component, _videoPlayer, _rawImageVideo, _videoGroup, _unitVisualView,
          _loadingIcon)

static constexpr const char* VIDEO_FILE_NAME_FORMAT = "gacha_movie_{0:D6}.mp4";
static constexpr float FADE_SECONDS = 0.25f;

void GachaVideoPlayer::OnCreate() { _videoPlayer->screen = _rawImageVideo; }

Task<> GachaVideoPlayer::PlayAsync(int unitID, Action<> onError) {
  const bool isShown = _videoPlayer->IsPlaying() || _unitVisualView->object()->active();
  if (std::exchange(_currentUnitID, unitID) == unitID && isShown) co_return;
  Stop();
  _unitVisualView->object()->SetActive(false);
  _loadingIcon->SetActive(true);
  const Token latest = _currentCts.Renew(token());
  if (!co_await PrepareMovie(_videoPlayer, "introduction/", Format(VIDEO_FILE_NAME_FORMAT, unitID), latest)) {
    ShowPuppet(unitID);
    co_return onError();
  }
  _loadingIcon->SetActive(false);
  _videoPlayer->loop = true;
  _videoPlayer->Play();
  Animate(this, 0.f, 1.f, FADE_SECONDS, [this](float alpha) { _videoGroup->alpha = alpha; }).SetToken(latest);
}
void GachaVideoPlayer::ShowPuppet(int unitID) {
  Stop();
  _currentUnitID = unitID;
  _unitVisualView->object()->SetActive(true);
  _unitVisualView->Show(unitID).Forget();
}
void GachaVideoPlayer::Stop() {
  _currentCts.Cancel();
  _videoPlayer->Stop();
  _videoGroup->alpha = 0;
  _loadingIcon->SetActive(false);
}
