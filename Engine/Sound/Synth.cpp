#include "Engine/Sound/Synth.h"

#include <algorithm>
#include <array>
#include <atomic>
#include <thread>
namespace Engine::Synth {

namespace {
const Patch PATCHES[] = {
    {.name = "bright",
     .voices = 2,
     .detune = 12,
     .attack = .012f,
     .decay = .25f,
     .sustain = .75f,
     .release = .12f,
     .open = 10,
     .close = 6,
     .vibrato = .22f,
     .room = .3f},
    {.name = "soft",
     .wave = 'p',
     .voices = 2,
     .detune = 7,
     .attack = .018f,
     .decay = .4f,
     .sustain = .7f,
     .release = .15f,
     .open = 8,
     .close = 4.5f,
     .noise = .02f,
     .vibrato = .18f,
     .room = .35f},
    {.name = "choir",
     .voices = 3,
     .detune = 22,
     .attack = .05f,
     .decay = .5f,
     .sustain = .85f,
     .release = .2f,
     .vibrato = .2f,
     .vowel = 'a',
     .room = .45f},
    {.name = "piano",
     .wave = 'f',
     .voices = 1,
     .detune = 5,
     .attack = .002f,
     .decay = .7f,
     .release = .12f,
     .ratio = 1,
     .bend = 2.3f,
     .dull = .4f,
     .pan = -.2f,
     .room = .2f},
    {.name = "bell",
     .wave = 'f',
     .attack = .001f,
     .decay = .45f,
     .release = .35f,
     .ratio = 4,
     .bend = .7f,
     .dull = .08f,
     .pan = .25f,
     .room = .4f},
    {.name = "glass",
     .wave = 'f',
     .voices = 1,
     .detune = 8,
     .attack = .001f,
     .decay = .35f,
     .release = .4f,
     .ratio = 3,
     .bend = 1.2f,
     .dull = .2f,
     .room = .5f},
    {.name = "pluck",
     .voices = 1,
     .detune = 8,
     .attack = .002f,
     .decay = .16f,
     .release = .08f,
     .open = 14,
     .close = 3,
     .turn = .06f,
     .pan = -.35f,
     .room = .25f},
    {.name = "stab",
     .voices = 3,
     .detune = 24,
     .attack = .004f,
     .decay = .3f,
     .sustain = .25f,
     .release = .09f,
     .open = 14,
     .close = 4,
     .turn = .09f,
     .room = .25f},
    {.name = "brass",
     .voices = 2,
     .detune = 12,
     .attack = .025f,
     .decay = .3f,
     .sustain = .7f,
     .release = .09f,
     .open = 2,
     .close = 9,
     .turn = .05f,
     .room = .25f},
    {.name = "strings",
     .voices = 4,
     .detune = 26,
     .attack = .09f,
     .decay = .5f,
     .sustain = .9f,
     .release = .3f,
     .open = 5,
     .close = 5,
     .room = .4f},
    {.name = "bass",
     .wave = 'p',
     .attack = .004f,
     .decay = .25f,
     .sustain = .6f,
     .release = .04f,
     .open = 14,
     .close = 5,
     .turn = .07f,
     .room = 0},
    {.name = "round",
     .wave = 'f',
     .attack = .006f,
     .decay = .6f,
     .sustain = .5f,
     .release = .08f,
     .ratio = 1,
     .bend = .8f,
     .dull = .2f,
     .room = .04f},
    {.name = "kick",
     .wave = 'f',
     .attack = .001f,
     .decay = .085f,
     .release = .02f,
     .noise = .03f,
     .air = 3000,
     .drop = 26,
     .fall = .018f,
     .room = .02f},
    {.name = "snare",
     .wave = 't',
     .attack = .001f,
     .decay = .07f,
     .release = .03f,
     .noise = .8f,
     .air = 1700,
     .drop = 6,
     .room = .18f},
    {.name = "clap",
     .attack = .001f,
     .decay = .05f,
     .release = .03f,
     .noise = 1,
     .air = 1300,
     .pan = .15f,
     .room = .35f},
    {.name = "hat",
     .attack = .001f,
     .decay = .022f,
     .release = .015f,
     .noise = 1,
     .air = 8500,
     .pan = .3f,
     .room = .05f},
    {.name = "ride",
     .attack = .001f,
     .decay = .09f,
     .release = .05f,
     .noise = 1,
     .air = 7500,
     .pan = .3f,
     .room = .08f},
    {.name = "shaker",
     .attack = .018f,
     .decay = .03f,
     .release = .02f,
     .noise = 1,
     .air = 6500,
     .pan = -.4f,
     .room = .1f},
    {.name = "crash", .attack = .001f, .decay = .45f, .release = .5f, .noise = 1, .air = 5000, .room = .3f},
    {.name = "tom",
     .wave = 'f',
     .attack = .001f,
     .decay = .12f,
     .release = .05f,
     .noise = .05f,
     .air = 900,
     .drop = 9,
     .fall = .05f,
     .room = .25f},
    {.name = "pop",
     .wave = 'f',
     .attack = .001f,
     .decay = .05f,
     .release = .02f,
     .drop = -7,
     .fall = .012f,
     .room = .06f},
    {.name = "hollow",
     .wave = 'p',
     .attack = .004f,
     .decay = .3f,
     .sustain = .5f,
     .release = .08f,
     .open = 5,
     .close = 3,
     .room = .2f},
    {.name = "wind", .attack = .08f, .decay = .4f, .sustain = .6f, .release = .15f, .noise = 1, .room = .25f},
    {.name = "thud", .attack = .001f, .decay = .07f, .release = .04f, .noise = 1, .room = .1f},
    {.name = "hands",
     .attack = .12f,
     .decay = 2,
     .sustain = .8f,
     .release = .6f,
     .open = 11,
     .close = 11,
     .noise = 1,
     .air = 900,
     .grain = 90,
     .room = .35f},
    {.name = "crowd",
     .voices = 4,
     .detune = 190,
     .attack = .16f,
     .decay = 2,
     .sustain = .8f,
     .release = .5f,
     .noise = .12f,
     .vibrato = .5f,
     .vowel = 'a',
     .room = .6f},
    {.name = "murmur",
     .voices = 4,
     .detune = 260,
     .attack = .3f,
     .decay = 2,
     .sustain = .8f,
     .release = .6f,
     .noise = .2f,
     .vibrato = .7f,
     .vowel = 'o',
     .room = .6f},
};

float Sine(float turns) {  // by two parabolas, good to a thousandth
  const float x = 2 * (turns - std::floor(turns)) - 1, y = 4 * x * (std::fabs(x) - 1);
  return .225f * (y * std::fabs(y) - y) + y;
}
float Saw(float t, float dt) {  // with its corner rounded, so that high notes do not ring false
  float v = 2 * t - 1;
  if (t < dt) {
    const float x = t / dt;
    v -= x + x - x * x - 1;
  } else if (t > 1 - dt) {
    const float x = (t - 1) / dt;
    v -= x * x + x + x + 1;
  }
  return v;
}

// One note in stereo, every instrument equally strong; the last samples are silent.
std::vector<float> Tone(const Patch& p, float pitch, float to, float seconds) {
  const int hold = int(seconds * SOUND_RATE), total = hold + int(p.release * SOUND_RATE),
            tail = std::min(total, 240);
  std::vector<float> out(size_t(total) * 2);
  const bool twin = p.voices == 1 && p.detune == 0 && p.noise < .5f;
  Random dice{Seed(p.name)};
  for (int side = 0; side < (twin ? 1 : 2); ++side) {
    std::array<float, 4> phase{}, speed{};
    for (int v = 0; v < p.voices; ++v) {
      if (p.voices > 1) phase[v] = dice.Unit();
      speed[v] =
          std::exp2(p.detune / 1200 * (float(2 * v + side) / float(std::max(1, 2 * p.voices - 1)) - .5f));
    }
    Filter main, air, top, mouth[3];
    top.Set(10000, .6f);  // plain noise is too sharp for hats
    if (p.vowel)
      for (int k = 0; k < 3; ++k) mouth[k].Set(FindVowel(p.vowel).hertz[k], 7);
    if (p.air) air.Set(p.air, .8f);
    const float fade = std::exp(-1 / (p.decay * SOUND_RATE)),
                leave = std::exp(-6.9f / (p.release * SOUND_RATE));
    float env = 0, grain = 0, base = 0, second = 0, bend = p.bend;
    for (int i = 0; i < total; ++i) {
      const float t = float(i) / SOUND_RATE;
      if (i % 16 == 0) {
        float now = pitch + (to - pitch) * std::min(1.f, t / seconds) + p.drop * std::exp(-t / p.fall);
        if (p.vibrato && t > .25f) now += p.vibrato * Sine(t * 5.6f) * std::min(1.f, (t - .25f) * 4);
        base = Hertz(now) / SOUND_RATE;
        if (p.open) main.Set(Hertz(now) * (p.close + (p.open - p.close) * std::exp(-t / p.turn)), .8f);
        if (p.noise && !p.air) air.Set(Hertz(now), 1.6f);
        bend = p.bend * std::exp(-t / p.dull);
      }
      float x = 0;
      for (int v = 0; v < p.voices && p.noise < 1; ++v) {
        const float dt = base * speed[v];
        float& at = phase[v] += dt;
        at -= float(int(at));
        if (p.wave == 's')
          x += Saw(at, dt);
        else if (p.wave == 'p')
          x += Saw(at, dt) - Saw(at < .6f ? at + .4f : at - .6f, dt);
        else if (p.wave == 't')
          x += std::fabs(4 * at - 2) - 1;
        else {
          second += dt * p.ratio;
          second -= float(int(second));
          x += Sine(at + bend * .159f * Sine(second));
        }
      }
      if (p.noise) {
        air.Run(dice.Unit() * 2 - 1);
        if (p.air) top.Run(air.high);
        float hiss = p.air ? top.low : air.band * 2;
        if (p.grain) {
          if (dice.Unit() * SOUND_RATE < p.grain) grain = 1;
          hiss *= grain;
          grain *= .993f;
        }
        x = x * (1 - p.noise) + hiss * p.noise;
      }
      if (p.vowel) {
        float sung = 0;
        for (int k = 0; k < 3; ++k) {
          mouth[k].Run(x);
          sung += mouth[k].band / float(1 + k);
        }
        x = sung;
      }
      if (p.open) {
        main.Run(x);
        x = main.low;
      }
      if (i >= hold)
        env *= leave;
      else if (t < p.attack)
        env = t / p.attack;
      else
        env = p.sustain + (env - p.sustain) * fade;
      out[2 * i + side] = x * env * std::min(1.f, float(total - 1 - i) / float(tail));
    }
  }
  if (twin)
    for (int i = 0; i < total; ++i) out[2 * i + 1] = out[2 * i];
  float power = 0, most = 1e-9f;
  for (float x : out) {
    power += (x * x - power) / 2400;
    most = std::max(most, power);
  }
  for (size_t i = 0; i < out.size(); ++i) out[i] *= .2f / std::sqrt(most) * (1 + (i & 1 ? p.pan : -p.pan));
  return out;
}

// Eight echoes that feed each other.
class Room {
 public:
  Room() {
    for (int k = 0; k < 8; ++k) {
      _line[k].resize(LENGTH[k]);
      _gain[k] = std::pow(10.f, -3.f * float(LENGTH[k]) / (1.1f * SOUND_RATE));
    }
  }
  void Run(const float* in, int64_t frames, float* out) {  // without out it only fills the room
    for (int64_t i = 0; i < frames; ++i) {
      float echo[8], sum = 0;
      for (int k = 0; k < 8; ++k) sum += echo[k] = _dark[k] += (_line[k][_at[k]] - _dark[k]) * .7f;
      for (int k = 0; k < 8; ++k) {
        _line[k][_at[k]] = in[i] + (echo[k] - sum * .25f) * _gain[k] + 1e-20f;
        if (++_at[k] == LENGTH[k]) _at[k] = 0;
      }
      if (!out) continue;
      out[2 * i] += (echo[0] - echo[2] + echo[4] - echo[6]) * .4f;
      out[2 * i + 1] += (echo[1] - echo[3] + echo[5] - echo[7]) * .4f;
    }
  }

 private:
  static constexpr int LENGTH[] = {1423, 1597, 1777, 1999, 2237, 2503, 2797, 3121};
  std::vector<float> _line[8];
  float _gain[8], _dark[8] = {};
  int _at[8] = {};
};

// Integrated loudness after ITU-R BS.1770, of interleaved stereo.
class Loudness {
 public:
  void Hear(float sample) {
    if (_heard % TENTH == 0) _tenth.push_back(0);
    auto& [shelf, high] = _ears[_heard++ & 1];
    const double y = high.Run(shelf.Run(sample));
    _tenth.back() += y * y / (TENTH / 2);
  }
  double Level() const {
    std::vector<double> block;
    for (size_t i = 0; i + 3 < std::max<size_t>(4, _tenth.size()); ++i) {
      double sum = 0;
      for (size_t k = i; k < std::min(i + 4, _tenth.size()); ++k) sum += _tenth[k] / 4;
      block.push_back(sum);
    }
    double gate = 1e-7, mean = 0;  // -70, then 10 below the mean of what is left
    for (int pass = 0; pass < 2; ++pass) {
      double sum = 0, count = 0;
      for (double b : block)
        if (b > gate) {
          sum += b;
          ++count;
        }
      mean = count ? sum / count : 1e-9;
      gate = mean / 10;
    }
    return -.691 + 10 * std::log10(mean);
  }

 private:
  struct Stage {
    double b0, b1, b2, a1, a2, x1 = 0, x2 = 0, y1 = 0, y2 = 0;
    double Run(double x) {
      const double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
      x2 = x1;
      x1 = x;
      y2 = y1;
      y1 = y;
      return y;
    }
  };
  struct Ear {
    Stage shelf{1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, .73248077421585};
    Stage high{1, -2, 1, -1.99004745483398, .99007225036621};
  };
  static constexpr size_t TENTH = SOUND_RATE / 5;  // samples in a tenth of a second
  Ear _ears[2];
  std::vector<double> _tenth;  // the power of each
  size_t _heard = 0;
};

// Sound that waits for its loudness, in no more memory than the clip that it becomes.
class Draft {
 public:
  Draft(int channels, int64_t frames) : _clip{channels, {}} { _clip.pcm.reserve(size_t(frames * channels)); }
  void Add(const float* sound, size_t count) {
    float most = 1e-6f;
    for (size_t i = 0; i < count; ++i) {
      most = std::max(most, std::fabs(sound[i]));
      for (int side = _clip.channels; side <= 2; ++side) _loudness.Hear(sound[i]);
    }
    const float scale = std::exp2(std::ceil(std::log2(most))) / 32767;  // powers of two: passages that are
    for (size_t i = 0; i < count; ++i)                                  // alike stay so
      _clip.pcm.push_back(int16_t(std::lrint(sound[i] / scale)));
    _pieces.push_back({_clip.pcm.size(), scale});
  }
  SoundClip Master(double loudness) && {
    const float gain = float(std::pow(10, (loudness - _loudness.Level()) / 20));
    auto sample = _clip.pcm.begin();
    for (auto& [end, scale] : _pieces)
      for (; sample != _clip.pcm.begin() + int64_t(end); ++sample) {  // peaks are bent, never cut
        const float x = float(*sample) * scale * gain, a = std::fabs(x);
        *sample = int16_t(
            std::lrint(32767 * std::copysign(a < .6f ? a : .6f + .3f * std::tanh((a - .6f) / .3f), x)));
      }
    return std::move(_clip);
  }

 private:
  struct Piece {
    size_t end;
    float scale;
  };
  SoundClip _clip;
  std::vector<Piece> _pieces;
  Loudness _loudness;
};
}  // namespace

void Filter::Set(float hertz, float q) {
  const float g = std::tan(3.14159f * std::min(hertz, .45f * SOUND_RATE) / SOUND_RATE);
  k = 1 / q;
  a1 = 1 / (1 + g * (g + k));
  a2 = g * a1;
  a3 = g * a2;
}
const Vowel& FindVowel(char name) {
  static const Vowel VOWELS[] = {{'a', {900, 1450, 2900}},
                                 {'i', {330, 2750, 3400}},
                                 {'u', {390, 1350, 2700}},
                                 {'e', {560, 2250, 3000}},
                                 {'o', {540, 980, 2850}}};
  return *std::find_if(VOWELS, VOWELS + 4, [&](const Vowel& v) { return v.name == name; });
}
const Patch* FindPatch(std::string_view name) {
  const Patch* p =
      std::find_if(std::begin(PATCHES), std::end(PATCHES), [&](const Patch& q) { return q.name == name; });
  return p == std::end(PATCHES) ? nullptr : p;
}
uint64_t Seed(std::string_view text) {
  uint64_t h = 1469598103934665603u;
  for (char c : text) h = (h ^ uint8_t(c)) * 1099511628211u;
  return h;
}

SoundClip Render(std::vector<Note> notes, int64_t frames, float loudness, bool wrap, int64_t stretch) {
  if (!stretch || wrap) stretch = frames;
  auto order = [stretch](const Note& note) { return std::pair(note.at / stretch, note.Tone()); };
  std::ranges::stable_sort(notes, {}, order);
  std::vector<float> out, room;  // this stretch, and what rings on after it
  const auto add = [&](const Note& note, int64_t at, const std::vector<float>& tone) {
    int64_t length = int64_t(tone.size()) / 2;
    if (!wrap && at + length > int64_t(room.size())) {
      room.resize(size_t(at + length));
      out.resize(2 * room.size());
    }
    for (int64_t from = 0; from < length; at = 0) {
      const int64_t run = std::min(length - from, int64_t(room.size()) - at);
      const float send = note.level * note.patch->room * .5f;
      const float* s = &tone[2 * from];
      for (int64_t i = 0; i < 2 * run; ++i) out[2 * at + i] += s[i] * note.level;
      if (send)
        for (int64_t i = 0; i < run; ++i) room[at + i] += (s[2 * i] + s[2 * i + 1]) * send;
      from += run;
    }
  };
  Draft draft(2, frames);
  Room echoes;
  auto next = notes.begin();
  for (int64_t from = 0; from < frames; from += stretch) {
    const int64_t length = std::min(stretch, frames - from);
    room.resize(std::max(room.size(), size_t(length)));
    out.resize(2 * room.size());
    const auto end =
        std::ranges::find_if(next, notes.end(), [&](auto& note) { return note.at >= from + stretch; });
    std::vector<std::vector<Note>> alike;  // a song has 4000 notes, but 230 different ones
    for (; next != end; ++next) {
      if (alike.empty() || alike.back()[0].Tone() != next->Tone()) alike.emplace_back();
      alike.back().push_back(*next);
    }
    // All tones of a stretch together would take more memory than the stretch.
    constexpr size_t AT_ONCE = 24;
    for (size_t begin = 0; begin < alike.size(); begin += AT_ONCE) {
      std::vector<std::vector<float>> tones(std::min(AT_ONCE, alike.size() - begin));
      std::atomic<size_t> job = 0;
      const auto work = [&] {
        for (size_t k; (k = job++) < tones.size();) {
          const Note& n = alike[begin + k][0];
          tones[k] = Tone(*n.patch, n.pitch, n.to, n.seconds);
        }
      };
      {
        std::vector<std::jthread> helpers;
        for (int k = 0; k < 3 && alike.size() > 40; ++k) helpers.emplace_back(work);
        work();
      }
      for (size_t k = 0; k < tones.size(); ++k)
        for (const Note& note : alike[begin + k]) add(note, note.at - from, tones[k]);
    }
    if (wrap) echoes.Run(room.data(), length, nullptr);  // what is to loop begins in a room full of its end
    echoes.Run(room.data(), length, out.data());
    if (!wrap && from + length == frames)
      for (int64_t i = 0; i < std::min<int64_t>(length, 2400); ++i)  // ends in silence
        for (int c = 0; c < 2; ++c) out[2 * (length - 1 - i) + c] *= float(i) / 2400;
    draft.Add(out.data(), size_t(length) * 2);
    out.erase(out.begin(), out.begin() + 2 * length);
    room.erase(room.begin(), room.begin() + length);
  }
  return std::move(draft).Master(loudness);
}
SoundClip Master(const std::vector<float>& voice, float loudness) {
  Draft draft(1, int64_t(voice.size()));
  draft.Add(voice.data(), voice.size());
  return std::move(draft).Master(loudness);
}
}  // namespace Engine::Synth
