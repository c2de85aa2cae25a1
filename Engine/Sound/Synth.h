// Turns a list of notes into a clip. One kind of instrument serves songs, drums and effects.
#pragma once
#include <cmath>
#include <cstdint>
#include <string_view>
#include <tuple>
#include <vector>

#include "Engine/Data/Random.h"
#include "Engine/Sound/Mixer.h"

namespace Engine::Synth {
struct Patch {
  const char* name;
  char wave = 's';  // s saw, p pulse, t triangle, f sine bent by a second sine
  int voices = 1;
  float detune = 0;  // voices a side; cents between the outermost
  float attack = .003f, decay = .3f, sustain = 0, release = .08f;
  float open = 0, close = 0, turn = .1f;  // low-pass in multiples of the note: at first, later; 0 = none
  float ratio = 1, bend = 0, dull = .2f;  // second sine: its pitch, its depth, how fast it fades
  float noise = 0, air = 0;     // share of noise; its lower edge in Hz, 0 = a band at the note's pitch
  float drop = 0, fall = .02f;  // starts so many semitones higher
  float vibrato = 0;            // semitones, after a quarter second
  float grain = 0;              // noise in so many random grains a second (clapping hands)
  char vowel = 0;               // sung
  float pan = 0, room = .2f;
};
const Patch* FindPatch(std::string_view name);

struct Note {
  int64_t at;  // sample
  const Patch* patch;
  float pitch, to;  // semitones, 69 = 440 Hz; slides from one to the other
  float seconds, level;
  auto Tone() const { return std::tuple(patch, pitch, to, seconds); }
};

// wrap: what rings on after the end is heard at the start, so the whole clip can loop. stretch: a long piece
// is made so many frames at a time; all at once it would take four times the memory of its clip.
SoundClip Render(std::vector<Note> notes, int64_t frames, float loudness, bool wrap = false,
                 int64_t stretch = 0);
SoundClip Master(const std::vector<float>& voice, float loudness);  // of one channel

uint64_t Seed(std::string_view text);
inline float Hertz(float pitch) { return 440 * std::exp2((pitch - 69) / 12); }

struct Filter {  // state-variable filter: low, band and high at once
  float a1 = 0, a2 = 0, a3 = 0, k = 1, c1 = 0, c2 = 0, low = 0, band = 0, high = 0;
  void Set(float hertz, float q);
  void Run(float x) {
    const float v3 = x - c2, v1 = a1 * c1 + a2 * v3, v2 = c2 + a2 * c1 + a3 * v3;
    c1 = 2 * v1 - c1;
    c2 = 2 * v2 - c2;
    low = v2;
    band = v1;
    high = x - k * v1 - v2;
  }
};
struct Vowel {
  char name;
  float hertz[3];
};
const Vowel& FindVowel(char name);
}  // namespace Engine::Synth
