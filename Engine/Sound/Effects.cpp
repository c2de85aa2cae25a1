#include "Engine/Sound/Effects.h"

#include <algorithm>
#include <sstream>

#include "Engine/Data/Text.h"
#include "Engine/Sound/Sound.h"
#include "Engine/Sound/Tables.h"
namespace Engine::Synth {

namespace {
struct Kind {
  std::string name;
  float loudness;
  bool loop;
  std::vector<std::pair<std::string, int>> words;
  std::vector<Note> score;
};

float Pitch(const std::string& name, const TableLine& at) {  // "C5", "F#4"
  static const std::string NAMES = "C D EF G A B";
  const size_t octave = name.size() > 1 && name[1] == '#' ? 2 : 1,
               note = name.empty() ? name.npos : NAMES.find(name[0]);
  if (note == name.npos || name[0] == ' ' || name.size() <= octave || !std::isdigit(uint8_t(name[octave])))
    at.Fail("a pitch such as C5 or F#4", name);
  return float(note) + float(octave - 1) + 12 * float(name[octave] - '0' + 1);
}

const std::vector<Kind>& Kinds() {
  static const std::vector<Kind> kinds = [] {
    std::vector<Kind> all;
    for (auto& line : ReadTable("effects.txt")) {
      std::istringstream in(line.text);
      if (line.indent) {
        if (all.empty()) line.Fail("the name of an effect first", line.text);
        for (std::string one; std::getline(in, one, ',');) {
          std::istringstream words(one);
          std::string patch, pitch;
          float start, length, level;
          if (!(words >> patch >> pitch >> start >> length >> level))
            line.Fail("instrument, pitch, start, length and level", one);
          if (!FindPatch(patch)) line.Fail("an instrument", patch);
          const size_t to = pitch.find('>');
          all.back().score.push_back(
              {std::llround(start * SOUND_RATE), FindPatch(patch), Pitch(pitch.substr(0, to), line),
               Pitch(pitch.substr(to == pitch.npos ? 0 : to + 1), line), length, level});
        }
        continue;
      }
      Kind& kind = all.emplace_back();
      if (!(in >> kind.name >> kind.loudness)) line.Fail("a name and its loudness", line.text);
      for (std::string w; in >> w;) {
        const size_t plus = w.find('+');
        if (w == "loop")
          kind.loop = true;
        else
          kind.words.emplace_back(w.substr(0, plus), plus == w.npos ? 0 : std::atoi(w.c_str() + plus));
      }
    }
    if (all.empty()) throw SoundError("effects.txt lists no effects");
    return all;
  }();
  return kinds;
}

// ---- speech. How each consonant begins a syllable: closed for a while, then hiss, while the voice hums at
// this strength
struct Sound {
  char name;
  float closed, hiss, hertz, hum, f1, f2;
};
constexpr Sound CONSONANTS[] = {{'k', .035f, .018f, 2000, 0, 400, 1900},
                                {'g', .03f, .008f, 1900, .25f, 300, 1900},
                                {'s', 0, .075f, 6500, 0, 400, 1700},
                                {'z', .015f, .05f, 6000, .25f, 300, 1700},
                                {'t', .035f, .014f, 4500, 0, 400, 1800},
                                {'d', .028f, .006f, 4000, .25f, 300, 1800},
                                {'n', .05f, 0, 0, .4f, 270, 1700},
                                {'h', 0, .05f, 1700, 0, 600, 1500},
                                {'b', .03f, .004f, 900, .25f, 250, 1000},
                                {'p', .035f, .01f, 1000, 0, 400, 1000},
                                {'m', .055f, 0, 0, .4f, 250, 1100},
                                {'y', .045f, 0, 0, .8f, 300, 2700},
                                {'r', .022f, 0, 0, .35f, 400, 1600},
                                {'w', .045f, 0, 0, .8f, 320, 800},
                                {'N', .11f, 0, 0, .45f, 270, 1300},
                                {'q', .1f, 0, 0, 0, 300, 1500},
                                {',', .2f, 0, 0, 0, 300, 1500}};
// Hiragana from U+3041 on: consonant and vowel of each.
constexpr char ROWS[] =
    "          kgkgkgkgkgszszszszsztdtdqtdtdtdnnnnnhbphbphbphbphbpmmmmmyyyyyyrrrrrwwwwwN  ";
constexpr char VOWELS[] =
    "aaiiuueeooaaiiuueeooaaiiuueeooaaii-uueeooaiueoaaaiiiuuueeeoooaiueoaauuooaiueoaaieo-uae";
struct Syllable {
  char consonant, vowel;
  float stretch;
};

std::vector<Syllable> Syllables(std::string_view text, bool& asks, bool& cries) {
  std::vector<Syllable> out;
  while (!text.empty()) {
    char32_t code = TakeCharacter(text);
    if (code >= 0x30a1 && code <= 0x30f6) code -= 0x60;  // katakana
    if (code == '?' || code == 0xff1f) asks = true;
    if (code == '!' || code == 0xff01) cries = true;
    if ((code == 0x30fc || code == 0x301c || code == 0xff5e) && !out.empty())
      out.back().stretch += .8f;
    else if ((code == 0x3083 || code == 0x3085 || code == 0x3087) && !out.empty())
      out.back().vowel = VOWELS[code - 0x3041];
    else if (code >= 0x3041 && code <= 0x3096)
      out.push_back({ROWS[std::min<size_t>(code - 0x3041, sizeof ROWS - 2)], VOWELS[code - 0x3041], 1});
    else if (code >= 0x4e00 || (code < 0x80 && std::isalnum(int(code)))) {
      // Anything else that is read: one or two made-up ones.
      Random dice{code};
      for (int n = code >= 0x4e00 && code < 0xa000 ? 2 : 1; n > 0; --n)
        out.push_back({"kstnhmyrgb"[dice.Range(0, 10)], "aiueo"[dice.Range(0, 5)], 1});
    } else if (!out.empty() && out.back().consonant != ',')
      out.push_back({',', '-', 1});
  }
  while (!out.empty() && out.back().consonant == ',') out.pop_back();
  return out;
}
}  // namespace

SoundClip Effect(std::string name) {
  std::ranges::transform(name, name.begin(), [](unsigned char c) { return char(std::tolower(c)); });
  const Kind* kind = &Kinds()[0];
  size_t longest = 0;
  int higher = 0;
  for (const Kind& k : Kinds())
    for (const auto& [word, up] : k.words)
      if (word.size() > longest && name.find(word) != name.npos) {
        kind = &k;
        longest = word.size();
        higher = up;
      }
  std::vector<Note> score = kind->score;
  double end = 0;
  for (Note& n : score) {
    if (!n.patch->drop && n.patch->noise < .5f) {
      n.pitch += float(higher);
      n.to += float(higher);
    }
    end = std::max(end, double(n.at) / SOUND_RATE + n.seconds +
                            (kind->loop ? 0 : n.patch->release + n.patch->room * .9f));
  }
  return Render(score, int64_t(end * SOUND_RATE), kind->loudness, kind->loop);
}

SoundClip Speak(uint64_t speaker, std::string_view text) {
  Random dice{speaker * 977 + 5};
  const float base = 58 + 7 * dice.Unit(), size = 1.08f + .14f * dice.Unit(), pace = .85f + .3f * dice.Unit(),
              lively = 1.5f + 2 * dice.Unit(), breath = .02f + .05f * dice.Unit();
  bool asks = false, cries = false;
  const std::vector<Syllable> syllables = Syllables(text, asks, cries);
  std::vector<float> out;
  Filter mouth[4], hiss;
  float f[3] = {500, 1500, 2900}, voice = 0, noise = 0, pitch = base, phase = 0, tilt = 0;
  const auto say = [&](float seconds, const float(&aim)[3], float voiceAim, float noiseAim, float hertz,
                       float pitchAim) {
    for (int i = 0, n = int(seconds * SOUND_RATE); i < n; ++i) {
      if (i % 32 == 0) {  // everything glides, as a mouth does
        for (int k = 0; k < 3; ++k) {
          f[k] += (std::max(aim[k] * size, Hertz(pitch) * 1.2f) - f[k]) * .06f;
          mouth[k].Set(f[k], 3 + 2 * float(k));
        }
        voice += (voiceAim - voice) * .09f;
        noise += (noiseAim - noise) * .2f;
        pitch += (pitchAim - pitch) * .025f;
        if (hertz) hiss.Set(hertz, 1.2f);
      }
      const float dt = Hertz(pitch) / SOUND_RATE;
      phase += dt;
      phase -= float(int(phase));
      float x = 2 * phase - 1;
      if (phase < dt) {
        const float t = phase / dt;
        x -= t + t - t * t - 1;
      } else if (phase > 1 - dt) {
        const float t = (phase - 1) / dt;
        x -= t * t + t + t + 1;
      }
      tilt += (x - tilt) * .35f;  // a softer throat
      const float white = dice.Unit() * 2 - 1;
      const float throat = (tilt + white * breath) * voice;
      hiss.Run(white * noise);
      float sum = hiss.band * .35f;
      for (int k = 0; k < 3; ++k) {
        mouth[k].Run(throat);
        sum += mouth[k].band * (k == 0 ? 1.f : k == 1 ? .7f : .35f);
      }
      out.push_back(sum);
    }
  };
  const int count = int(syllables.size());
  for (int n = 0, inPhrase = 0; n < count; ++n, ++inPhrase) {
    const Syllable& s = syllables[n];
    if (s.consonant == ',') inPhrase = -1;
    const float along = float(n) / float(std::max(1, count - 1));
    float tune =
        base + lively * ((inPhrase == 0 ? -.6f : .8f) - 1.6f * along + (dice.Unit() - .5f)) + (cries ? 2 : 0);
    if (asks && n >= count - 1) tune = base + 6;
    if (const auto c = std::find_if(std::begin(CONSONANTS), std::end(CONSONANTS),
                                    [&](const Sound& k) { return k.name == s.consonant; });
        c != std::end(CONSONANTS)) {
      const float aim[3] = {c->f1, c->f2, 2700};
      say(c->closed * pace, aim, c->hum, 0, 0, tune);
      if (c->hiss) say(c->hiss * pace, aim, c->hum, 1, c->hertz, tune);
    }
    if (s.vowel != '-')
      say((.085f * s.stretch + (n == count - 1 ? .09f : 0)) * pace, FindVowel(s.vowel).hertz, 1, 0, 0, tune);
  }
  say(.09f, FindVowel('a').hertz, 0, 0, 0, pitch);
  for (size_t i = 0, n = std::min<size_t>(out.size(), 480); i < n; ++i)
    out[out.size() - 1 - i] *= float(i) / float(n);
  return Master(out, -15);
}

}  // namespace Engine::Synth
