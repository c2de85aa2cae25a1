// Writes a piece of music: always the same one for the same number and tempo.
#pragma once
#include <atomic>
#include <string>

#include "Engine/Sound/Synth.h"

namespace Engine::Synth {
struct Song {
  struct Part {
    char kind;
    int bar, bars, shift;
  };  // i intro, a verse, b rise, c chorus, e ending; shift in semitones
  struct Sung {
    int bar, step, length, pitch;
    bool second;
  };
  std::string style;
  int bpm = 0, key = 0, bars = 0, loopFrom = 0, loopTo = 0;  // key 0 = C; loop in bars
  int64_t bar = 0;                                           // samples: every bar is exactly alike
  std::vector<Part> parts;
  std::vector<std::string> chords;  // one a bar
  std::vector<Sung> tune;
  std::vector<Note> notes;

  // A quarter sample early: whoever rounds, up or to the nearest, meets the right sample.
  double LoopStart() const { return (double(loopFrom * bar) - .25) / SOUND_RATE; }
  double LoopEnd() const { return (double(loopTo * bar) - .25) / SOUND_RATE; }
  SoundClip Play(float loudness) const { return Render(notes, bars * bar, loudness, false, 4 * bar); }
};
Song Compose(const std::string& kind, int number,
             int bpm = 0);  // kind "song" or "bgm"; bpm 0 = the piece's own
// For runs that nobody hears: all generated sounds are silence of about their length.
inline std::atomic<bool> isSilent = false;
}  // namespace Engine::Synth
