#include "Engine/Sound/Song.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <map>
#include <sstream>

#include "Engine/Sound/Sound.h"
#include "Engine/Sound/Tables.h"
namespace Engine::Synth {

namespace {
using Words = std::vector<std::string>;
struct Style {
  int slow, fast;
  Words form;
  std::map<char, std::map<std::string, Words>> parts;
};
struct Book {
  std::map<std::string, Style> styles;
  std::map<std::string, std::vector<Words>> lines;
};  // lines by "kind name"

Words Split(const std::string& text, char by = ' ') {
  Words words;
  std::istringstream in(text);
  for (std::string w; std::getline(in, w, by);)
    if (!w.empty()) words.push_back(w);
  return words;
}

int Number(const std::string& word, const TableLine& at) {
  int n = 0;
  if (std::from_chars(word.data(), word.data() + word.size(), n).ec != std::errc()) at.Fail("a number", word);
  return n;
}
const Book& Read() {
  static const Book book = [] {
    Book b;
    Style* style = nullptr;
    for (auto& line : ReadTable("music.txt")) {
      Words w = Split(line.text);
      const size_t name = w[0] == "piece" ? 3 : 2;
      if (line.indented) {
        if (!style) line.Fail("a style first", line.text);
        for (size_t i = 1; i < w.size(); ++i) {
          const size_t eq = w[i].find('=');
          if (eq == w[i].npos) line.Fail("ROLE=HOW", w[i]);
          style->parts[w[0][0]][w[i].substr(0, eq)] = Split(w[i].substr(eq + 1), ':');
        }
      } else if (w.size() <= name)
        line.Fail("more words", line.text);
      else if (w[0] == "style") {
        if (w.size() < 5) line.Fail("name, slowest and fastest tempo, and sections", line.text);
        style =
            &(b.styles[w[1]] = {Number(w[2], line), Number(w[3], line), Words(w.begin() + 4, w.end()), {}});
      } else
        b.lines[w[0] + ' ' + w[1] + (name == 3 ? ' ' + w[2] : "")].push_back(
            Words(w.begin() + std::ptrdiff_t(name), w.end()));
    }
    return b;
  }();
  return book;
}
const std::vector<Words>& Lines(const std::string& name) {
  auto found = Read().lines.find(name);
  if (found == Read().lines.end()) throw SoundError("music.txt has no line \"" + name + "\"");
  return found->second;
}

const Patch* Instrument(const std::string& name) {
  const Patch* p = FindPatch(name);
  if (!p) throw SoundError("music.txt asks for an unknown instrument " + name);
  return p;
}

constexpr int kScale[] = {0, 2, 4, 5, 7, 9, 11};
struct Chord {
  int tones[4], count;  // semitones above the key note; root first
  bool plus;
  explicit Chord(const std::string& name) : count(3), plus(name.size() > 1) {
    const int step = name[0] - '1';
    for (int k = 0; k < 4; ++k) tones[k] = kScale[(step + 2 * k) % 7];
    if (plus) ++tones[1];
    if (step == 1 || step == 2 || step == 5) count = 4;  // a soft seventh on the minor ones
  }
  bool Has(int tone) const { return std::find(tones, tones + 3, tone) != tones + 3; }
  bool Rubs(int tone) const {
    return std::any_of(tones, tones + 3, [&](int t) { return (tone - t + 12) % 12 == 1; });
  }
  bool Allows(int tone) const {
    return Has(tone) || (std::find(kScale, kScale + 7, tone) != kScale + 7 && !(plus && tone == 7));
  }
};

// The tune of up to eight bars: rhythms repeat, each with its own small shape; then the cheapest path through
// all notes of the key is searched, where chord notes on the beat, small steps and the shape are cheap.
std::vector<Song::Sung> Sing(Dice dice, const std::vector<Chord>& chords, const std::vector<Words>& rhythms,
                             int middle, int key) {
  struct Onset {
    int bar, step, length;
    float aim;
  };
  constexpr int kArch[3][8] = {{0, 1, 0, 2, 0, 1, 3, 0}, {2, 1, 0, 1, 2, 3, 1, -1}, {0, 1, 2, 3, 1, 3, 2, 0}};
  const int* arch = kArch[dice.Of(3)];
  const int last = int(rhythms.size()) - 1, a = dice.Of(last),
            b = (a + 1 + dice.Of(std::max(1, last - 1))) % last;
  const int plan[] = {a, b, a, last, a, b, a == 0 ? b : 0, last};
  float shape[8][16];
  for (auto& row : shape) {
    float at = 0;
    for (float& s : row) {
      s = at;
      at += float(dice.Of(5) - 2) * 1.2f;
      at *= .8f;
    }
  }
  std::vector<Onset> onsets;
  for (int bar = 0; bar < int(chords.size()); ++bar) {
    const std::string& r = rhythms[plan[bar % 8]][0];
    for (int step = 0, n = 0; step < 16; ++step)
      if (r[step] == 'x') {
        const int end = int(std::min(r.find_first_not_of('-', step + 1), r.size()));
        onsets.push_back({bar, step, end - step,
                          float(middle) + shape[plan[bar % 8]][n++] * 1.4f + float(arch[bar % 8]) * 1.5f});
      }
  }
  constexpr int kLow = -9, kNotes = 18;
  const float kLeap[] = {1.1f, 0, 0, .5f, .7f, 1.2f, 4, 1.8f, 2.6f, 3, 5, 6, 3.5f};
  std::vector<std::array<float, kNotes>> cost(onsets.size());
  std::vector<std::array<int, kNotes>> from(onsets.size());
  for (size_t i = 0; i < onsets.size(); ++i)
    for (int n = 0; n < kNotes; ++n) {
      const Onset& o = onsets[i];
      const int pitch = middle + kLow + n, tone = ((pitch - key) % 12 + 12) % 12;
      const Chord& chord = chords[o.bar];
      const bool strong = o.step % 4 == 0 || o.length >= 4, end = i + 1 == onsets.size();
      float c = std::fabs(float(pitch) - o.aim) * .35f + dice.Unit() * .3f;
      if (!chord.Allows(tone)) c += 1000;
      if (!chord.Has(tone))
        c += (strong ? 2.5f : .3f) + (chord.Rubs(tone) && o.length > 1 ? (strong ? 4 : 1) : 0);
      if (end && tone != chord.tones[0])
        c += tone == chord.tones[1] && !chord.Rubs(tone) ? 5 : 50;  // come home
      float best = i ? 1e9f : 0;
      for (int m = 0; i && m < kNotes; ++m) {
        const int leap = std::abs(m - n);
        const float way = cost[i - 1][m] + (leap > 12 ? 9 : kLeap[leap]);
        if (way < best) {
          best = way;
          from[i][n] = m;
        }
      }
      cost[i][n] = c + best;
    }
  std::vector<Song::Sung> tune(onsets.size());
  int n = int(std::min_element(cost.back().begin(), cost.back().end()) - cost.back().begin());
  for (size_t i = onsets.size(); i-- > 0; n = from[i][n])
    tune[i] = {onsets[i].bar, onsets[i].step, onsets[i].length, middle + kLow + n, false};
  return tune;
}
}  // namespace

Song Compose(const std::string& kind, int number, int bpm) {
  Song song;
  Dice dice{Seed(kind) + uint64_t(number) * 7919};
  const auto own = Read().lines.find("piece " + kind + ' ' + std::to_string(number));
  const Words& styles = own != Read().lines.end() ? own->second[0] : Lines("piece " + kind + " *")[0];
  song.style = styles[dice.Of(int(styles.size()))];
  const Style& style = Read().styles.at(song.style);
  constexpr int kKeys[] = {0, 5, 7, 2, 9, 10, 3};  // background music: C, F, G, where effects in C fit
  song.key = kKeys[dice.Of(kind == "song" ? 7 : 3)];
  song.bpm = style.slow + 2 * dice.Of((style.fast - style.slow) / 2 + 1);
  if (bpm) song.bpm = bpm;
  song.bar = std::llround(240. * kSoundRate / song.bpm);
  const uint64_t theme = dice.Next();

  float lift = 1;  // verses step back, so that the chorus opens up
  const auto add = [&](int bar, int step, const std::string& patch, int pitch, int length, float level) {
    const float seconds = float(length) * float(song.bar) / (16.f * kSoundRate) * .94f;
    song.notes.push_back({bar * song.bar + step * song.bar / 16, Instrument(patch), float(pitch),
                          float(pitch), seconds, level * lift});
  };
  const auto drum = [&](int bar, int step, const std::string& patch, float level) {
    const int pitch = patch == "kick" ? 32 : patch == "snare" ? 55 : 50 - step / 2;
    song.notes.push_back({bar * song.bar + step * song.bar / 16, Instrument(patch), float(pitch),
                          float(pitch), patch == "crash" ? .8f : .15f, level * lift});
  };
  for (const std::string& word : style.form) {
    const char kindOf = word[0];
    const size_t plus = word.find('+');
    Song::Part part{kindOf, song.bars, std::stoi(word.substr(1)),
                    plus == word.npos ? 0 : std::stoi(word.substr(plus + 1))};
    const auto& roles = style.parts.at(kindOf);
    Dice own{theme + uint64_t(kindOf)};  // the same section is the same music each time
    const std::vector<Words>& choice = Lines("chords " + roles.at("on")[0]);
    const Words& names = choice[own.Of(int(choice.size()))];
    std::vector<Chord> chords;
    const int skip = std::max(
        0, int(names.size()) - part.bars);  // a short section takes the end of the line, which leads on
    for (int bar = 0; bar < part.bars; ++bar) {
      song.chords.push_back(names[(skip + bar) % names.size()]);
      chords.emplace_back(song.chords.back());
    }
    lift = kindOf == 'a' ? .8f : kindOf == 'b' ? .9f : 1;
    const int key = song.key + part.shift;
    for (const auto& [role, how] : roles) {
      if (role == "on" || role == "second") continue;
      if (role == "beat") {
        for (int bar = 0; bar < part.bars; ++bar) {
          const bool fill = kindOf != 'e' && how[0] != "calm" && bar % 8 == (part.bars < 8 ? 3 : 7);
          const Words& line = Lines("beat " + (fill ? "fill" : how[0]))[0];
          for (size_t d = 0; d + 1 < line.size(); d += 2)
            for (int step = 0; step < 16; ++step) {
              const char hit = line[d + 1][(bar * 16 + step) % line[d + 1].size()];
              const float base = line[d] == "kick"    ? 1.5f
                                 : line[d] == "snare" ? .75f
                                 : line[d] == "clap"  ? .45f
                                 : line[d] == "tom"   ? .8f
                                                      : .3f;
              if (hit != '.') drum(part.bar + bar, step, line[d], base * (hit == 'x' ? 1 : .5f));
            }
        }
        if (how[0] != "calm" && kindOf != 'e') drum(part.bar, 0, "crash", .55f);
      } else if (role == "lead") {
        const int high = std::stoi(how[2]);
        for (int from = 0; from < part.bars; from += 8) {
          const int count = std::min(8, part.bars - from);
          for (Song::Sung s : Sing(Dice{theme + uint64_t(kindOf) * 31},
                                   {chords.begin() + from, chords.begin() + from + count},
                                   Lines("tune " + how[0]), high, song.key)) {
            const Chord& chord = chords[from + s.bar];
            const int voices = roles.count("second") ? 2 : 1;
            for (int v = 0; v < voices; ++v) {
              if (v) {  // the second voice: the next fitting note a third or more below
                int below = s.pitch - 3;
                while (!((s.length >= 4 || s.step % 4 == 0) ? chord.Has((below - song.key + 120) % 12)
                                                            : chord.Allows((below - song.key + 120) % 12)))
                  --below;
                s.pitch = below;
              }
              song.tune.push_back({part.bar + from + s.bar, s.step, s.length, s.pitch + part.shift, v > 0});
              add(part.bar + from + s.bar, s.step, v ? roles.at("second")[0] : how[1], s.pitch + part.shift,
                  s.length, (v ? .45f : .95f) * (kind == "song" ? 1 : .65f));
            }
          }
        }
      } else {  // chords in a rhythm, each role in its own octave
        const std::string& r = Lines("rhythm " + how[0])[0][0];
        const int low = role == "bass" ? 31 : role == "pad" ? 55 : role == "arp" ? 72 : 57;
        const float level = role == "bass"  ? (how[1] == "round" ? .6f : .9f)
                            : role == "pad" ? .25f
                            : role == "arp" ? .3f
                                            : .36f;
        for (int bar = 0; bar < part.bars; ++bar) {
          const Chord& chord = chords[bar];
          std::vector<int> tones;
          if (role == "bass") {
            const int root = low + (key + chord.tones[0] - low + 120) % 12;
            tones = {root, root + 7, root + 12};
          } else {
            for (int k = 0; k < (role == "keys" ? chord.count : 3); ++k)
              tones.push_back(low + (key + chord.tones[k] - low + 120) % 12);
            std::sort(tones.begin(), tones.end());
          }
          for (int step = 0; step < 16; ++step) {
            const size_t at = (bar * 16 + step) % r.size();
            if (r[at] == '.' || r[at] == '-') continue;
            const int length = int(std::min(r.find_first_not_of('-', at + 1), r.size()) - at),
                      n = r[at] - '1';
            const float accent = step % 8 == 0 ? 1 : step % 4 == 0 ? .85f : .75f;
            if (r[at] != 'x')
              add(part.bar + bar, step, how[1], tones[n % tones.size()] + 12 * (n / int(tones.size())),
                  length, level * accent);
            else
              for (size_t k = 0; k < (role == "bass" ? 1 : tones.size()); ++k)
                add(part.bar + bar, step, how[1], tones[k], length, level * accent);
          }
        }
      }
    }
    song.bars += part.bars;
    if (kindOf == 'i') (song.loopFrom ? song.loopTo : song.loopFrom) = song.bars;
    song.parts.push_back(part);
  }
  return song;
}
}  // namespace Engine::Synth
