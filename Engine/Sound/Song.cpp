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
      if (line.indent) {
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

constexpr int SCALE[] = {0, 2, 4, 5, 7, 9, 11};
struct Chord {
  int tones[4], count;  // semitones above the key note; root first
  bool plus;
  explicit Chord(const std::string& name) : count(3), plus(name.size() > 1) {
    const int step = name[0] - '1';
    for (int k = 0; k < 4; ++k) tones[k] = SCALE[(step + 2 * k) % 7];
    if (plus) ++tones[1];
    if (step == 1 || step == 2 || step == 5) count = 4;  // a soft seventh on the minor ones
  }
  bool Has(int tone) const { return std::find(tones, tones + 3, tone) != tones + 3; }
  bool Rubs(int tone) const {
    return std::any_of(tones, tones + 3, [&](int t) { return (tone - t + 12) % 12 == 1; });
  }
  bool Allows(int tone) const {
    return Has(tone) || (std::find(SCALE, SCALE + 7, tone) != SCALE + 7 && !(plus && tone == 7));
  }
};

// The tune of up to eight bars: rhythms repeat, each with its own small shape; then the cheapest path through
// all notes of the key is searched, where chord notes on the beat, small steps and the shape are cheap.
std::vector<Song::Sung> Sing(Random dice, const std::vector<Chord>& chords, const std::vector<Words>& rhythms,
                             int middle, int key) {
  struct Onset {
    int bar, step, length;
    float aim;
  };
  constexpr int ARCH[3][8] = {{0, 1, 0, 2, 0, 1, 3, 0}, {2, 1, 0, 1, 2, 3, 1, -1}, {0, 1, 2, 3, 1, 3, 2, 0}};
  const int* arch = ARCH[dice.Range(0, 3)];
  const int last = int(rhythms.size()) - 1, a = dice.Range(0, last),
            b = (a + 1 + dice.Range(0, std::max(1, last - 1))) % last;
  const int plan[] = {a, b, a, last, a, b, a == 0 ? b : 0, last};
  float shape[8][16];
  for (auto& row : shape) {
    float at = 0;
    for (float& s : row) {
      s = at;
      at += float(dice.Range(0, 5) - 2) * 1.2f;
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
  constexpr int LOW = -9, NOTES = 18;
  const float LEAP[] = {1.1f, 0, 0, .5f, .7f, 1.2f, 4, 1.8f, 2.6f, 3, 5, 6, 3.5f};
  std::vector<std::array<float, NOTES>> cost(onsets.size());
  std::vector<std::array<int, NOTES>> from(onsets.size());
  for (size_t i = 0; i < onsets.size(); ++i)
    for (int n = 0; n < NOTES; ++n) {
      const Onset& o = onsets[i];
      const int pitch = middle + LOW + n, tone = ((pitch - key) % 12 + 12) % 12;
      const Chord& chord = chords[o.bar];
      const bool strong = o.step % 4 == 0 || o.length >= 4, end = i + 1 == onsets.size();
      float c = std::fabs(float(pitch) - o.aim) * .35f + dice.Unit() * .3f;
      if (!chord.Allows(tone)) c += 1000;
      if (!chord.Has(tone))
        c += (strong ? 2.5f : .3f) + (chord.Rubs(tone) && o.length > 1 ? (strong ? 4 : 1) : 0);
      if (end && tone != chord.tones[0])
        c += tone == chord.tones[1] && !chord.Rubs(tone) ? 5 : 50;  // come home
      float best = i ? 1e9f : 0;
      for (int m = 0; i && m < NOTES; ++m) {
        const int leap = std::abs(m - n);
        const float way = cost[i - 1][m] + (leap > 12 ? 9 : LEAP[leap]);
        if (way < best) {
          best = way;
          from[i][n] = m;
        }
      }
      cost[i][n] = c + best;
    }
  std::vector<Song::Sung> tune(onsets.size());
  int n = int(std::ranges::min_element(cost.back()) - cost.back().begin());
  for (size_t i = onsets.size(); i-- > 0; n = from[i][n])
    tune[i] = {onsets[i].bar, onsets[i].step, onsets[i].length, middle + LOW + n, false};
  return tune;
}

// Writes a song part by part, as its style lists them.
class Composer {
 public:
  Composer(const std::string& kind, int number, int bpm)
      : _isSong(kind == "song"), _dice{Seed(kind) + uint64_t(number) * 7919} {
    const auto own = Read().lines.find("piece " + kind + ' ' + std::to_string(number));
    const Words& styles = own != Read().lines.end() ? own->second[0] : Lines("piece " + kind + " *")[0];
    _song.style = styles[_dice.Range(0, int(styles.size()))];
    const Style& style = Read().styles.at(_song.style);
    constexpr int KEYS[] = {0, 5, 7, 2, 9, 10, 3};  // background music: C, F, G, where effects in C fit
    _song.key = KEYS[_dice.Range(0, _isSong ? 7 : 3)];
    _song.bpm = style.slow + 2 * _dice.Range(0, (style.fast - style.slow) / 2 + 1);
    if (bpm) _song.bpm = bpm;
    _song.bar = std::llround(240. * SOUND_RATE / _song.bpm);
    _theme = _dice.Next();
    for (auto& word : style.form) AddPart(word, style);
  }
  Song Take() { return std::move(_song); }

 private:
  // "c8+2": the chorus, eight bars, two semitones higher.
  void AddPart(const std::string& word, const Style& style) {
    const size_t plus = word.find('+');
    _part = {word[0], _song.bars, std::stoi(word.substr(1)),
             plus == word.npos ? 0 : std::stoi(word.substr(plus + 1))};
    _lift = _part.kind == 'a' ? .8f : _part.kind == 'b' ? .9f : 1;
    const auto& roles = style.parts.at(_part.kind);
    ChooseChords(roles.at("on")[0]);
    const auto second = roles.find("second");
    for (const auto& [role, how] : roles) {
      if (role == "on" || role == "second") continue;
      if (role == "beat")
        AddBeat(how[0]);
      else if (role == "lead")
        AddTune(how, second == roles.end() ? "" : second->second[0]);
      else
        AddChords(role, how);
    }
    _song.bars += _part.bars;
    if (_part.kind == 'i') (_song.loopFrom ? _song.loopTo : _song.loopFrom) = _song.bars;
    _song.parts.push_back(_part);
  }
  void ChooseChords(const std::string& line) {
    Random dice{_theme + uint64_t(_part.kind)};  // the same section is the same music each time
    const std::vector<Words>& choice = Lines("chords " + line);
    const Words& names = choice[dice.Range(0, int(choice.size()))];
    // A short section takes the end of the line, which leads on.
    const int skip = std::max(0, int(names.size()) - _part.bars);
    _chords.clear();
    for (int bar = 0; bar < _part.bars; ++bar)
      _chords.emplace_back(_song.chords.emplace_back(names[(skip + bar) % names.size()]));
  }

  // ---------------------------------------------------------------- drums
  void AddBeat(const std::string& name) {
    const bool isLively = name != "calm" && _part.kind != 'e';
    for (int bar = 0; bar < _part.bars; ++bar) {
      const bool isFill = isLively && bar % 8 == (_part.bars < 8 ? 3 : 7);
      const Words& line = Lines("beat " + (isFill ? "fill" : name))[0];  // drums, each with its rhythm
      for (size_t d = 0; d + 1 < line.size(); d += 2) AddDrum(bar, line[d], line[d + 1]);
    }
    if (isLively) Hit(0, 0, "crash", .55f);
  }
  void AddDrum(int bar, const std::string& drum, const std::string& rhythm) {
    const float level = drum == "kick"    ? 1.5f
                        : drum == "snare" ? .75f
                        : drum == "clap"  ? .45f
                        : drum == "tom"   ? .8f
                                          : .3f;
    for (int step = 0; step < STEPS; ++step) {
      const char hit = rhythm[(bar * STEPS + step) % rhythm.size()];
      if (hit != '.') Hit(bar, step, drum, level * (hit == 'x' ? 1 : .5f));
    }
  }
  void Hit(int bar, int step, const std::string& drum, float level) {
    const int pitch = drum == "kick" ? 32 : drum == "snare" ? 55 : 50 - step / 2;
    Add(bar, step, drum, pitch, drum == "crash" ? .8f : .15f, level);
  }

  // ---------------------------------------------------------------- the tune
  // how: the tune's rhythms, its instrument and its height. Without a second instrument there is one voice.
  void AddTune(const Words& how, const std::string& second) {
    const Random theme{_theme + uint64_t(_part.kind) * 31};
    for (int from = 0; from < _part.bars; from += 8) {
      const int to = std::min(from + 8, _part.bars);
      for (Song::Sung note : Sing(theme, {_chords.begin() + from, _chords.begin() + to},
                                  Lines("tune " + how[0]), std::stoi(how[2]), _song.key)) {
        note.bar += from;
        AddVoice(note, how[1], .95f);
        if (second.empty()) continue;
        note.pitch = Below(note);
        note.second = true;
        AddVoice(note, second, .45f);
      }
    }
  }
  void AddVoice(Song::Sung note, const std::string& patch, float level) {
    note.pitch += _part.shift;
    Play(note.bar, note.step, patch, note.pitch, note.length, level * (_isSong ? 1 : .65f));
    note.bar += _part.bar;
    _song.tune.push_back(note);
  }
  // For the second voice: the next fitting note, a third or more below.
  int Below(const Song::Sung& note) const {
    const Chord& chord = _chords[note.bar];
    const bool isStrong = note.length >= 4 || note.step % 4 == 0;
    for (int pitch = note.pitch - 3;; --pitch) {
      const int tone = (pitch - _song.key + 120) % 12;
      if (isStrong ? chord.Has(tone) : chord.Allows(tone)) return pitch;
    }
  }

  // ---------------------------------------------------------------- chords in a rhythm
  // Each role has its own octave. In the rhythm, 'x' strikes the whole chord and a digit one of its tones.
  void AddChords(const std::string& role, const Words& how) {
    const std::string& rhythm = Lines("rhythm " + how[0])[0][0];
    const float level = role == "bass"  ? (how[1] == "round" ? .6f : .9f)
                        : role == "pad" ? .25f
                        : role == "arp" ? .3f
                                        : .36f;
    for (int bar = 0; bar < _part.bars; ++bar) {
      const std::vector<int> tones = TonesOf(role, _chords[bar]);
      for (int step = 0; step < STEPS; ++step) {
        const size_t at = (bar * STEPS + step) % rhythm.size();
        const char sign = rhythm[at];
        if (sign == '.' || sign == '-') continue;
        const int length = int(std::min(rhythm.find_first_not_of('-', at + 1), rhythm.size()) - at);
        const float accent = step % 8 == 0 ? 1 : step % 4 == 0 ? .85f : .75f;
        auto play = [&](int pitch) { Play(bar, step, how[1], pitch, length, level * accent); };
        if (const int n = sign - '1', count = int(tones.size()); sign != 'x')
          play(tones[n % count] + 12 * (n / count));
        else if (role == "bass")
          play(tones[0]);
        else
          std::ranges::for_each(tones, play);
      }
    }
  }
  std::vector<int> TonesOf(const std::string& role, const Chord& chord) const {
    const int low = role == "bass" ? 31 : role == "pad" ? 55 : role == "arp" ? 72 : 57;
    auto pitch = [&](int tone) { return low + (_song.key + _part.shift + tone - low + 120) % 12; };
    if (role == "bass") {
      const int root = pitch(chord.tones[0]);
      return {root, root + 7, root + 12};
    }
    std::vector<int> tones;
    for (int k = 0; k < (role == "keys" ? chord.count : 3); ++k) tones.push_back(pitch(chord.tones[k]));
    std::ranges::sort(tones);
    return tones;
  }

  // ---------------------------------------------------------------- notes
  // Bars count from the beginning of the part, lengths are in steps.
  void Play(int bar, int step, const std::string& patch, int pitch, int length, float level) {
    Add(bar, step, patch, pitch, float(length) * float(_song.bar) / (16.f * SOUND_RATE) * .94f, level);
  }
  void Add(int bar, int step, const std::string& patch, int pitch, float seconds, float level) {
    const int64_t at = (_part.bar + bar) * _song.bar + step * _song.bar / STEPS;
    _song.notes.push_back({at, Instrument(patch), float(pitch), float(pitch), seconds, level * _lift});
  }

  static constexpr int STEPS = 16;  // to a bar
  const bool _isSong;               // else music for the background
  Random _dice;
  uint64_t _theme = 0;
  Song _song;
  Song::Part _part{};
  std::vector<Chord> _chords;  // of the part, one a bar
  float _lift = 1;             // verses step back, so that the chorus opens up
};
}  // namespace

Song Compose(const std::string& kind, int number, int bpm) { return Composer(kind, number, bpm).Take(); }
}  // namespace Engine::Synth
