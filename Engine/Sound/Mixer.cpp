#include "Engine/Sound/Mixer.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <filesystem>

namespace Engine {
namespace {
constexpr int GLIDE = 800;   // frames a volume change takes: one game frame
constexpr float KNEE = .8f;  // quieter output passes bit by bit, louder is bent below 1

float Bend(float x) {
  const float a = std::fabs(x);
  if (a <= KNEE) return x;
  const float over = (a - KNEE) / (1 - KNEE);
  return std::copysign(KNEE + (1 - KNEE) * over / (1 + over), x);
}
}  // namespace

SoundSource::SoundSource() : SoundSource(Mixer::Main()) {}
SoundSource::SoundSource(Mixer& mixer) : _mixer(mixer) {
  auto hold = _mixer.Together();
  _mixer._sources.push_back(this);
}
SoundSource::~SoundSource() {
  auto hold = _mixer.Together();
  Cut();
  std::erase(_mixer._sources, this);
}

// Takes the sound away at once; the step this leaves in the output is handed to the mixer to be smoothed.
void SoundSource::Cut() {
  for (int c = 0; c < 2; ++c) {
    _mixer._pop[c] += _last[c];
    _last[c] = 0;
  }
}

void SoundSource::Begin(int64_t frame, bool soft) {
  Cut();
  _playing = _clip != nullptr;
  _begun = _paused = false;
  _soft = soft;
  _start = frame;
  _end = NEVER;
}

void SoundSource::SetClip(ClipRef clip) {
  auto hold = _mixer.Together();
  Stop();
  _clip = std::move(clip);
}
void SoundSource::Play() {
  auto hold = _mixer.Together();
  Begin(_mixer._head, true);
}
void SoundSource::PlayAt(double clock) {
  auto hold = _mixer.Together();
  Begin(std::llround(clock * SOUND_RATE), false);
}
void SoundSource::EndAt(double clock) {
  auto hold = _mixer.Together();
  _end = std::llround(clock * SOUND_RATE);
}
void SoundSource::Stop() {
  auto hold = _mixer.Together();
  Cut();
  _playing = _paused = false;
  _place = 0;
}

void SoundSource::Pause() {
  auto hold = _mixer.Together();
  if (!_playing || _paused) return;
  Cut();
  _paused = true;
  _pausedAt = _mixer._head;
}

void SoundSource::Resume() {
  auto hold = _mixer.Together();
  if (!_paused) return;
  _paused = false;
  _soft = _begun;
  const int64_t away = _mixer._head - _pausedAt;
  _start += away;
  if (_end != NEVER) _end += away;
}

bool SoundSource::IsPlaying() const {
  auto hold = _mixer.Together();
  return _playing && !_paused;
}
bool SoundSource::IsPaused() const {
  auto hold = _mixer.Together();
  return _paused;
}
int64_t SoundSource::Place() const {
  auto hold = _mixer.Together();
  return _place;
}
void SoundSource::SetSeconds(double seconds) {
  if (_clip) SetPlace(int64_t(std::ceil(seconds / _clip->Seconds() * double(_clip->Frames()))));
}
void SoundSource::SetPlace(int64_t sample) {
  auto hold = _mixer.Together();
  if (sample == _place) return;
  Cut();
  _soft = _begun;
  _place = std::clamp<int64_t>(sample, 0, _clip ? _clip->Frames() : 0);
}

void SoundSource::Glide() {
  const float target = _mute ? 0 : _volume;
  if (_playing && _begun) {
    _gliding = GLIDE;
    _step = (target - _gain) / GLIDE;
  } else {
    _gliding = 0;
    _gain = target;
  }
}
void SoundSource::SetVolume(float volume) {
  auto hold = _mixer.Together();
  if (volume != _volume) {
    _volume = volume;
    Glide();
  }
}
void SoundSource::SetMute(bool mute) {
  auto hold = _mixer.Together();
  if (mute != _mute) {
    _mute = mute;
    Glide();
  }
}
void SoundSource::SetLoop(bool loop) {
  auto hold = _mixer.Together();
  _loop = loop;
}

void SoundSource::Recent(float (&samples)[256]) const {
  auto hold = _mixer.Together();
  for (int i = 0; i < 256; ++i) {
    const int64_t frame = _mixer._head - 256 + i;
    samples[i] = frame >= _ringFrom && frame < _ringTo ? _ring[frame & 255] : 0;
  }
}

void SoundSource::MixInto(float* out, int64_t head, int count) {
  if (!_playing || _paused || _start >= head + count) return;
  int i = int(std::max<int64_t>(0, _start - head));
  if (!_begun) {
    _begun = true;
    _gliding = 0;
    _gain = _mute ? 0 : _volume;
    _place += std::max<int64_t>(0, head - _start);
  }
  if (_ringTo != head + i) _ringFrom = head + i;
  const int stop = int(std::clamp<int64_t>(_end - head, 0, count));
  const int64_t frames = _clip->Frames();
  while (i < stop) {
    if (_place >= frames) {
      if (!_loop || frames == 0) break;
      _place %= frames;
    }
    int run = int(std::min<int64_t>(stop - i, frames - _place));
    if (_gliding) run = std::min(run, _gliding);
    const int16_t* from = _clip->pcm.data() + _place * _clip->channels;
    const int right = _clip->channels - 1, stride = _clip->channels;
    const float gain = _gain / 32768, step = _gliding ? _step / 32768 : 0;
    float* to = out + 2 * i;
    if (_soft)  // an unplanned entry in the middle of a wave: start from silence, not with a step
      for (int c = 0; c < 2; ++c) _mixer._pop[c] -= float(from[c ? right : 0]) * gain;
    _soft = false;
    if (stride == 2)
      for (int k = 0; k < 2 * run; ++k) to[k] += float(from[k]) * (gain + step * float(k / 2));
    else
      for (int k = 0; k < run; ++k) {
        const float s = float(from[k]) * (gain + step * float(k));
        to[2 * k] += s;
        to[2 * k + 1] += s;
      }
    for (int k = std::max(0, run - 256); k < run; ++k)
      _ring[(head + i + k) & 255] = float(from[k * stride]) * (gain + step * float(k));
    _last[0] = float(from[(run - 1) * stride]) * gain;
    _last[1] = float(from[(run - 1) * stride + right]) * gain;
    if (_gliding && !(_gliding -= run))
      _gain = _mute ? 0 : _volume;
    else if (_gliding)
      _gain += _step * float(run);
    _place += run;
    i += run;
  }
  _ringTo = head + i;
  if (i < count) {  // reached its planned end or the end of the clip: exact, nothing to smooth
    _playing = false;
    _place = 0;
    _last[0] = _last[1] = 0;
  }
}

void Mixer::Mix(float* out, int frames) {
  auto hold = Together();
  std::fill_n(out, 2 * frames, 0.f);
  for (SoundSource* source : _sources) source->MixInto(out, _head, frames);
  const float step = (_volume - _gain) / float(std::max(frames, GLIDE));
  for (int i = 0; i < 2 * frames; ++i) {
    float& pop = _pop[i & 1];
    out[i] = Bend((out[i] + pop) * _gain);
    pop = std::fabs(pop) < 1e-6f ? 0 : pop * .995f;
    if (i & 1) _gain += step;
  }
  _head += frames;
  _mixedAt = SDL_GetPerformanceCounter();
}

bool Mixer::Open(int blockFrames) {
  SDL_AudioSpec want{};
  want.freq = SOUND_RATE;
  want.format = AUDIO_F32SYS;
  want.channels = 2;
  want.samples = Uint16(blockFrames);
  want.userdata = this;
  want.callback = [](void* self, Uint8* out, int bytes) {
    static_cast<Mixer*>(self)->Mix(reinterpret_cast<float*>(out), bytes / int(2 * sizeof(float)));
  };
  if (!SDL_WasInit(SDL_INIT_AUDIO) && SDL_InitSubSystem(SDL_INIT_AUDIO)) return false;
  // The driver that only pretends to play runs too fast: the silent clock is better.
  const char* driver = SDL_GetCurrentAudioDriver();
  if (!driver || !std::strcmp(driver, "dummy") || !std::strcmp(driver, "disk")) return false;
  if (!std::strcmp(driver, "alsa") && !std::filesystem::exists("/dev/snd"))
    return false;  // it would complain
  if (!(_device = SDL_OpenAudioDevice(nullptr, 0, &want, nullptr, 0))) return false;
  _block = blockFrames;
  SDL_PauseAudioDevice(_device, 0);
  return true;
}

void Mixer::Close() {
  if (_device) SDL_CloseAudioDevice(_device);
  _device = 0;
}

Mixer::Census Mixer::Count() const {
  auto hold = Together();
  return {int(_sources.size()), int(std::ranges::count_if(_sources, &SoundSource::IsPlaying))};
}
void Mixer::SetVolume(float volume) {
  auto hold = Together();
  _volume = volume;
}
Mixer& Mixer::Main() {
  static Mixer mixer;
  return mixer;
}

double Mixer::Next() const {
  auto hold = Together();
  return double(_head) / SOUND_RATE;
}

REGISTER OnStage(Stage::INPUT, [] { Mixer::Main().Advance(World::current->unscaledDelta); });

void Mixer::Advance(double seconds) {
  // A device can go, with its plug or with the sound server, and come back.
  if (_block && SDL_GetAudioDeviceStatus(_device) == SDL_AUDIO_STOPPED) {
    const double clock = Clock();  // it may be within a block: the silent clock goes on from there
    Close();
    seconds += std::max(0., clock - Next());
    if (std::fmod(Next(), 2) + seconds >= 2) Open(_block);  // looks for it every two seconds
  }
  if (_device) return;
  if (_pop[0] == 0 && _pop[1] == 0 &&
      std::ranges::none_of(_sources, [](auto* s) { return s->_playing && !s->_paused; })) {
    _carry += seconds * SOUND_RATE;  // nothing can be heard
    int64_t whole = int64_t(_carry);
    _head += whole;
    _carry -= double(whole);
    return;
  }
  float scratch[2 * 512];
  _carry += seconds * SOUND_RATE;
  for (int n; (n = int(std::min(_carry, 512.))) > 0; _carry -= n) Mix(scratch, n);
}

// Between two callbacks the time since the last one is added, but never more than a block.
double Mixer::Clock() const {
  auto hold = Together();
  int64_t now = _head;
  if (_device && _mixedAt) {
    const double since =
        double(SDL_GetPerformanceCounter() - _mixedAt) / double(SDL_GetPerformanceFrequency());
    now += std::min<int64_t>(_block, int64_t(since * SOUND_RATE));
  }
  return double(now) / SOUND_RATE;
}
}  // namespace Engine
