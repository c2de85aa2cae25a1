#include "Scripts/Common/Sound/SoundMusicHandle/AudioSourceMusicHandle.h"

using namespace Engine;

AudioSourceMusicHandle::AudioSourceMusicHandle(std::shared_ptr<SoundSource> first,
                                               std::shared_ptr<SoundSource> second, ClipRef clip)
    : _sources{std::move(first), std::move(second)}, _length(clip ? clip->Seconds() : 0) {
  for (auto& s : _sources) {
    s->SetClip(clip);
    s->SetLoop(false);
  }
}
// While a pause lasts, its clock stands still.
double AudioSourceMusicHandle::Now() const { return _isPause ? _pauseDspTime : Mixer::Main().Clock(); }

bool AudioSourceMusicHandle::IsPlaying() const {
  return _sources[0]->IsPlaying() || _sources[1]->IsPlaying();
}
bool AudioSourceMusicHandle::IsReservedLoop() const {
  return _loopEndDspClock != 0 && _loopEndDspClock >= Now();
}
double AudioSourceMusicHandle::PlayTime() {
  if (_loopEndDspClock != 0 && Now() >= _loopEndDspClock) {
    _startDspClock = _nextStartDspClock;
    _loopEndDspClock = 0;
  }
  return Now() - _startDspClock;
}

void AudioSourceMusicHandle::SetVolume(float volume) {
  _volume = volume;
  if (_isPrepareMute) return;
  for (auto& s : _sources) s->SetVolume(volume);
}
Task<> AudioSourceMusicHandle::Prepare() {
  _isPrepareMute = true;
  if (_volume == 0) _volume = _sources[0]->volume();
  for (auto& s : _sources) {
    s->SetVolume(0);
    s->Play();
  }
  co_await NextFrame();
  for (auto& s : _sources) s->Stop();
}
void AudioSourceMusicHandle::Play(double deltaTime) {
  _isPrepareMute = _isPause = false;
  SetVolume(_volume);
  auto hold = Mixer::Main().Together();
  double wait = PLAY_SCHEDULE_DELAY - deltaTime;
  auto& main = *_sources[_chMain];
  main.Stop();
  _startDspClock = Mixer::Main().Next() + wait;
  _loopEndDspClock = 0;
  if (wait >= 0)
    main.PlayAt(_startDspClock);
  else {
    main.SetSeconds(-wait);
    main.Play();
  }
  _sources[_chSub]->Stop();
}
void AudioSourceMusicHandle::Seek(double time) {
  auto hold = Mixer::Main().Together();
  auto& main = *_sources[_chMain];
  if (_loopEndDspClock != 0) {  // the next pass was waiting on this source: it takes over at once
    _loopEndDspClock = 0;
    _sources[_chSub]->Stop();
    main.Stop();
    main.SetSeconds(time);
    main.Play();
    if (_isPause) main.Pause();
  } else
    main.SetSeconds(time);
  _startDspClock = (_isPause ? _pauseDspTime : Mixer::Main().Next()) - time;
}
void AudioSourceMusicHandle::ReserveLoop(double startTime, double endTime) {
  if (_loopEndDspClock != 0 || _isPause) return;
  auto hold = Mixer::Main().Together();
  double jump = std::max(Mixer::Main().Next(), _startDspClock + endTime);
  _sources[_chMain]->EndAt(jump);
  std::swap(_chMain, _chSub);
  auto& next = *_sources[_chMain];
  next.Stop();
  next.SetSeconds(startTime);
  next.PlayAt(jump);
  _nextStartDspClock = jump - startTime;
  _loopEndDspClock = jump;
}
void AudioSourceMusicHandle::Pause() {
  if (_isPause) return;
  auto hold = Mixer::Main().Together();
  PlayTime();
  _pauseDspTime = Mixer::Main().Next();
  _isPause = true;
  for (auto& s : _sources) s->Pause();
}
void AudioSourceMusicHandle::PauseResume() {
  if (!_isPause) return;
  auto hold = Mixer::Main().Together();
  _isPause = false;
  for (auto& s : _sources) s->Resume();  // planned starts and ends move along
  double away = Mixer::Main().Next() - _pauseDspTime;
  _startDspClock += away;
  if (_loopEndDspClock == 0) return;
  _loopEndDspClock += away;
  _nextStartDspClock += away;
}
void AudioSourceMusicHandle::Stop() {
  for (auto& s : _sources) s->Stop();
}
// The next piece plays on the same sources: they are given up only once.
void AudioSourceMusicHandle::Dispose() {
  if (std::exchange(_disposed, true)) return;
  for (auto& s : _sources) s->SetClip(nullptr);
}
Task<> AudioSourceMusicHandle::FadeOut(float duration, Token token) {
  float from = _volume;
  for (float left = duration; left > 0 && from > 0; left -= World::current->unscaledDelta) {
    SetVolume(from * std::min(1.f, left / duration));
    co_await NextFrame(token);
  }
  SetVolume(0);
}
