// Mixes any number of sources on one output clock. Knows nothing of music, effects or voices.
#pragma once
#include <cstdint>
#include <limits>
#include <memory>
#include <mutex>
#include <vector>

namespace Engine {
constexpr int SOUND_RATE = 48000;  // of every clip and of the output: nothing is resampled while it plays

struct SoundClip {
  int channels = 2;
  std::vector<int16_t> pcm;
  int64_t Frames() const { return int64_t(pcm.size()) / channels; }
  double Seconds() const { return double(Frames()) / SOUND_RATE; }
};
using ClipRef = std::shared_ptr<const SoundClip>;

class Mixer;

// One thing that can sound: clip, place in the clip, volume, and when to start and to end.
class SoundSource {
 public:
  SoundSource();  // on Mixer::Main()
  explicit SoundSource(Mixer& mixer);
  ~SoundSource();
  SoundSource(const SoundSource&) = delete;

  void SetClip(ClipRef clip);  // stops
  const ClipRef& clip() const { return _clip; }
  bool loop() const { return _loop; }
  void Play();                // from its place, at once
  void PlayAt(double clock);  // ... at this clock time, to the sample; what a late call missed is skipped
  void EndAt(double clock);   // to the sample, too
  void Stop();                // and back to the start
  void Pause();
  void Resume();           // planned starts and ends move by the length of the pause
  bool IsPlaying() const;  // also while it waits for its start
  bool IsPaused() const;
  int64_t Place() const;  // in samples
  double Seconds() const { return double(Place()) / SOUND_RATE; }
  void SetPlace(int64_t sample);
  void SetSeconds(double seconds);  // rounded up to a whole sample
  void SetVolume(float volume);     // glides while it sounds, so a fade stepped once a frame is smooth
  float volume() const { return _volume; }
  void SetMute(bool mute);
  void SetLoop(bool loop);
  void Recent(float (&samples)[256]) const;  // the last output of the left side, after volume; for lip sync

 private:
  friend class Mixer;
  static constexpr int64_t NEVER = std::numeric_limits<int64_t>::max();
  void Begin(int64_t frame, bool soft);
  void Cut();
  void Glide();
  void MixInto(float* out, int64_t head, int count);

  Mixer& _mixer;
  ClipRef _clip;
  bool _playing = false, _begun = false, _paused = false, _loop = false, _mute = false, _soft = false;
  int64_t _place = 0, _start = 0, _end = NEVER, _pausedAt = 0;
  float _volume = 1, _gain = 1, _step = 0, _last[2] = {};
  int _gliding = 0;
  float _ring[256] = {};
  int64_t _ringFrom = 0, _ringTo = 0;
};

class Mixer {
 public:
  static Mixer& Main();  // what the player hears
  Mixer() = default;
  ~Mixer() { Close(); }
  Mixer(const Mixer&) = delete;

  bool Open(int blockFrames = 512);  // the sound device; false when there is none
  void Close();
  // Moves the silent clock on while no device is open, and looks for one that has gone. Called every frame.
  void Advance(double seconds);
  void Mix(float* out, int frames);  // what the device calls
  double Clock() const;              // seconds since the start, always a whole sample, never backwards
  double Next() const;               // the clock at which calls made now take effect
  void SetVolume(float volume);      // of everything
  struct Census {
    int sources = 0, playing = 0;
  };
  Census Count() const;
  // Calls made while this is held take effect at the same sample.
  std::unique_lock<std::recursive_mutex> Together() const { return std::unique_lock(_mutex); }

 private:
  friend class SoundSource;
  mutable std::recursive_mutex _mutex;
  std::vector<SoundSource*> _sources;
  int64_t _head = 0;   // next frame to be mixed
  float _pop[2] = {};  // what a hard cut left hanging; dies away in some milliseconds
  float _volume = 1, _gain = 1;
  double _carry = 0;
  unsigned _device = 0;
  int _block = 0;
  uint64_t _mixedAt = 0;
};
}  // namespace Engine
