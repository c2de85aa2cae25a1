#include "Screens/MusicList/MusicPlayerView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

FIELDS_IN(MusicPlayerView, Component, _rootDisc, _txtState, _txtPlayingMusicTitle, _txtMusicProgress,
          _repeatIcon, _imgMusicProgress, _btnRestart, _btnPause, _btnUnPause, _btnRepeat, _objRepeatOn)

static constexpr float CROSS_FADE = .25f, RESTART_GUARD_SECONDS = .2f;

static std::string ProgressText(double played, double total) {
  return TimeSpanExtensions::ToClockString(TimeSpan::FromSeconds(played)) + "/" +
         TimeSpanExtensions::ToClockString(TimeSpan::FromSeconds(total));
}

void MusicPlayerView::OnCreate() {
  _btnRestart->OnlyOnClick(this, [this] { return Restart(); });
  _btnRepeat->OnlyOnClick(this, [this] { SetRepeat(!_isRepeat); });
  _btnPause->OnlyOnClick(this, [this] {
    SetPaused(true);
    SoundManager::Inst()->PauseBGM();
  });
  _btnUnPause->OnlyOnClick(this, [this] {
    SetPaused(false);
    SoundManager::Inst()->UnPauseBGM();
  });
  SetRepeat(false);
  SetPlaying(0);
}
// Other screens expect music that goes round.
void MusicPlayerView::OnDestroy() {
  if (!SoundManager::HasInstance()) return;
  auto sound = SoundManager::Inst();
  sound->SetLoopBGM(sound->CurrentBGMMusicID(), true);
  if (_isPaused) sound->UnPauseBGM();
}

// ---------------------------------------------------------------- playing
void MusicPlayerView::PlayMusic(int musicId, MusicCatalog::MusicType type) {
  _musicType = type;
  if (MusicCatalog::Find(musicId)) PlayFrom(musicId, _playback.Renew(token())).Forget();
}
Task<> MusicPlayerView::PlayFrom(int musicId, Token token) {
  while (CheckIsMusicOpened(musicId)) {
    co_await StartPlaying(musicId, token);
    co_await Until([this] { return !_isPaused && !SoundManager::Inst()->IsPlayingBGM(); }, token);
    if (!_isRepeat) musicId = MusicCatalog::NextMusicId(_musicType, musicId);
    co_await NextFrame(token);
  }
}
Task<> MusicPlayerView::StartPlaying(int musicId, Token token) {
  auto sound = SoundManager::Inst();
  SetPlaying(musicId);
  sound->PlayBGM(musicId, 1, CROSS_FADE, false);
  sound->SetLoopBGM(musicId, false);
  auto sounds = [sound, musicId] {
    return sound->CurrentBGMMusicID() == musicId && sound->IsPlayingBGM() && sound->PlayTimeBGM() >= 0;
  };
  co_await Until(sounds, token);
  SetPreparing(false);
}
bool MusicPlayerView::CheckIsMusicOpened(int musicId) {
  auto* music = MusicCatalog::Find(musicId);
  if (music && ServerTimeKeeper::Inst().IsCheckOpen(music->open, music->close)) return true;
  _playback.Cancel();
  SoundManager::Inst()->StopBGM(CROSS_FADE);
  SetPlaying(0);
  OnPeriodOver();
  return false;
}
Task<> MusicPlayerView::Restart() {
  TouchGuardScope guard;
  SoundManager::Inst()->SeekPlayingBGM(0);
  ResetProgress();
  co_await Seconds(RESTART_GUARD_SECONDS, Clock::UNSCALED, token());
}

// ---------------------------------------------------------------- what it shows
void MusicPlayerView::SetPlaying(int musicId) {
  auto* music = MusicCatalog::Find(musicId);
  _playingMusicId = musicId;
  _txtPlayingMusicTitle->text = music ? music->title : "再生中の曲はありません";
  SetPreparing(true);
  SetPaused(false);
  ResetProgress();
  OnMusicChanged();
}
void MusicPlayerView::SetPreparing(bool isPreparing) {
  _isPreparingPlayMusic = isPreparing;
  for (auto& button : {_btnRestart, _btnPause, _btnUnPause}) button->interactable = !isPreparing;
}
void MusicPlayerView::SetPaused(bool isPaused) {
  _isPaused = isPaused;
  _txtState->text = isPaused ? "PAUSE" : "NOW PLAYING";
  _btnPause->object()->SetActive(!isPaused);
  _btnUnPause->object()->SetActive(isPaused);
}
void MusicPlayerView::SetRepeat(bool isRepeat) {
  _isRepeat = isRepeat;
  _objRepeatOn->SetActive(isRepeat);
  _repeatIcon->color = isRepeat ? ConstUIColor::ICON_SELECTED : ConstUIColor::ICON_NORMAL;
}
void MusicPlayerView::ResetProgress() {
  _shownSecond = -1;
  _imgMusicProgress->fillAmount = 0;
  _txtMusicProgress->text = ProgressText(0, 0);
}
void MusicPlayerView::OnUpdate() {
  if (_isPreparingPlayMusic || _isPaused || !SoundManager::Inst()->IsPlayingBGM()) return;
  _rootDisc->rotation =
      std::fmod(_rootDisc->rotation - 360 * World::current->delta / ROTATE_DISC_TIME, 360.f);
  UpdateProgress();
}
void MusicPlayerView::UpdateProgress() {
  const double played = SoundManager::Inst()->PlayTimeBGM(), total = SoundManager::Inst()->TotalLengthBGM();
  if (played < 0 || total <= 0) return;
  _imgMusicProgress->fillAmount = float(played / total);
  const bool isNewSecond = std::exchange(_shownSecond, int(played)) != int(played);
  if (isNewSecond && CheckIsMusicOpened(_playingMusicId))
    _txtMusicProgress->text = ProgressText(played, total);
}
