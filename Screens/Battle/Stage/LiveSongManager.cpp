#include "Screens/Battle/Stage/LiveSongManager.h"

#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/SoundMusicHandle/ISoundMusicHandle.h"

using namespace Engine;
COMPONENT(LiveSongManager)

Task<> LiveSongManager::InitAsync(int songId) {
  if (Handle) Handle->Dispose();
  Handle = co_await SoundManager::Inst()->LoadSong(songId).With(token());
  Length = _loopEndTime = Handle->Length();
}
Task<> LiveSongManager::Prepare() { co_await Handle->Prepare().With(token()); }
void LiveSongManager::Play(double deltaTime, TimeEvent onPlay, TimeEvent onPauseResume,
                           TimeEvent onLoopBack) {
  Handle->Play(deltaTime);
  IsPlaying = true;
  _onPauseResumeEvent = std::move(onPauseResume);
  _onLoopBackEvent = std::move(onLoopBack);
  _prevPlayTime = Handle->PlayTime();
  if (onPlay) onPlay(_prevPlayTime);
}
void LiveSongManager::Stop() {
  if (Handle) Handle->Stop();
  IsLoop = IsPlaying = false;
}
void LiveSongManager::Pause() {
  if (Handle) Handle->Pause();
  IsPause = true;
}
void LiveSongManager::PauseResume() {
  if (Handle) {
    Handle->PauseResume();
    if (_onPauseResumeEvent) _onPauseResumeEvent(Handle->PlayTime());
  }
  IsPause = false;
}
void LiveSongManager::Dispose() {
  if (Handle) Handle->Dispose();
  Handle.reset();
  _onLoopBackEvent = {};
}
void LiveSongManager::SetLoop(double startTime, double endTime, int loopCount) {
  _loopStartTime = startTime;
  _loopEndTime = endTime;
  _loopCount = loopCount;
  IsLoop = endTime > startTime && endTime > 0;
}
void LiveSongManager::SetSongTemporaryVolume(float volume) {
  SoundManager::Inst()->SetSongTemporaryVolume(volume);
}
void LiveSongManager::CleanSongTemporaryVolume() { SoundManager::Inst()->CleanSongTemporaryVolume(); }
double LiveSongManager::PlayTime() const { return IsPlaying && Handle ? Handle->PlayTime() : 0; }
double LiveSongManager::StartDspClock() const { return IsPlaying && Handle ? Handle->StartDspClock() : 0; }

void LiveSongManager::OnUpdate() {
  if (!IsPlaying || IsPause || !Handle) return;
  const double t = Handle->PlayTime();
  if (t < _prevPlayTime && _onLoopBackEvent) _onLoopBackEvent(t);
  _prevPlayTime = t;
  if (_loopCoolTime > 0) {
    _loopCoolTime -= World::current->unscaledDelta;
  } else if (IsLoop && t >= _loopEndTime - RESERVE_LOOP_TIME) {
    Handle->ReserveLoop(_loopStartTime, _loopEndTime);
    _loopCoolTime = RESERVE_LOOP_TIME;
    if (_loopCount != 0 && --_loopCount <= 0) IsLoop = false;
  }
}
