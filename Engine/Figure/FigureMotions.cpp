/*
 * Reads a table of motions, each a set of rows with keys for one channel, and evaluates such a row
 * at a given time. Lines build on a current motion, and a later row for a channel replaces an
 * earlier one, so a motion can borrow another's rows and then change some. Find looks a name up
 * directly, then as an alias, and otherwise has Make derive it from a related motion. What Make
 * derives is stored in the same table under the new name.
 */
#include "Engine/Figure/FigureMotions.h"

#include <cctype>

#include "Engine/Data/WordLine.h"

namespace Engine {
using Key = FigureMotion::Key;

// Smooth between keys and flat at turning points, so nothing overshoots.
float FigureMotion::Row::At(float t, float length, bool loop) const {
  const int n = int(keys.size());
  if (n == 1) return keys[0].value;
  // Outside the keys a loop wraps round and shifts the time to match: with 4 keys and a length of
  // 2, key -1 is the last one, 2 seconds earlier. Without a loop the end keys repeat.
  auto key = [&](int i) {
    if (!loop) return keys[std::clamp(i, 0, n - 1)];
    int r = (i % n + n) % n;
    Key k = keys[r];
    k.time += float((i - r) / n) * length;
    return k;
  };
  int i = int(std::ranges::upper_bound(keys, t, {}, &Key::time) - keys.begin()) - 1;
  Key a = key(i), b = key(i + 1), before = key(i - 1), after = key(i + 2);
  // Without a loop, a and b are the same key before the first and after the last, so the end value
  // holds there.
  if (a.hold || b.time <= a.time) return a.value;
  auto slope = [](Key p, Key q, Key r) {
    float l = q.time > p.time ? (q.value - p.value) / (q.time - p.time) : 0;
    float m = r.time > q.time ? (r.value - q.value) / (r.time - q.time) : 0;
    // The harmonic mean leans to the flatter side: slopes of 2 and 6 give 3. Opposite signs mean a
    // turning point and give 0.
    return l * m <= 0 ? 0 : 2 * l * m / (l + m);
  };
  float d = b.time - a.time, s = (t - a.time) / d, u = 1 - s;
  float m0 = slope(before, a, b) * d, m1 = slope(a, b, after) * d;
  return a.value * (1 + 2 * s) * u * u + m0 * s * u * u + b.value * s * s * (3 - 2 * s) - m1 * s * s * u;
}

static void Put(FigureMotion& to, int channel, std::vector<Key> keys) {
  for (auto& r : to.rows)
    if (r.channel == channel) {
      r.keys = std::move(keys);
      return;
    }
  to.rows.push_back({channel, std::move(keys)});
}
// Values evenly spaced over the length: "." no key here, "t:v" at t seconds, "v!" holds until the next.
static std::vector<Key> ReadKeys(const WordLine& w, const FigureMotion& m) {
  std::vector<Key> keys;
  const size_t n = w.size() - 1;
  for (size_t i = 1; i <= n; ++i) {
    if (w[i] == ".") continue;
    // A loop leaves room before its end, where the first value returns; a motion played once puts
    // its last value there. Four values over 2 seconds lie at 0, .5, 1 and 1.5 looped, but at 0,
    // .67, 1.33 and 2 played once.
    float time = m.length * float(i - 1) / float(std::max<size_t>(1, m.loop ? n : n - 1));
    size_t colon = w[i].find(':');
    if (colon != w[i].npos) time = ToNumber(w[i].substr(0, colon));
    keys.push_back({time, ToNumber(w[i].substr(colon == w[i].npos ? 0 : colon + 1)), w[i].back() == '!'});
  }
  return keys;
}

FigureMotions::FigureMotions(const std::string& text, std::shared_ptr<const FigureModel> shape)
    : model(std::move(shape)) {
  FigureMotion* m = nullptr;
  // Gives the upper and the lower half, the lower also with open and closed mouth.
  auto face = [&](const WordLine& w) {
    FigureMotion up, low;
    up.loop = low.loop = true;
    up.layer = FigureLayer::UP;
    low.layer = FigureLayer::LOW;
    for (size_t i = 2; i < w.size(); ++i) {
      size_t e = w[i].find('=');
      if (e == w[i].npos) w.Fail("name=value is needed");
      for (int c : model->Channels(w[i].substr(0, e)))
        Put(model->owner[c] == FigureLayer::LOW ? low : up, c, {{0, ToNumber(w[i].substr(e + 1)), false}});
    }
    auto keep = [&](const std::string& name, FigureMotion x) {
      x.name = name;
      _table[name] = std::move(x);
    };
    const std::string name = "fa_" + w[1];
    keep(name + "_up", up);
    keep(name + "_low", low);
    for (int mouth : model->Channels("mouth")) {
      // The plain lower half is already stored as a copy, so these changes reach only the two
      // variants.
      Put(low, mouth, {{0, .9f, false}});
      keep(name + "_low_open", low);
      Put(low, mouth, {{0, 0, false}});
      keep(name + "_low_close", low);
    }
    faces.push_back(w[1]);
  };
  EachWordLine(
      text,
      [&](const WordLine& w) {
        if (w[0] == "motion") {
          // Entries of a map stay in place when others are added, so m and the pointers that Find
          // returns remain valid.
          m = &_table[w[1]];
          *m = {};
          m->name = w[1];
          // Playing divides by the length and takes remainders of it, so it must not be zero.
          m->length = std::max(.01f, w.Number(2));
          m->loop = w.size() > 3 && w[3] == "loop";
        } else if (w[0] == "same") {
          for (size_t i = 2; i < w.size(); ++i) _same[w[i]] = w[1];
        } else if (w[0] == "style") {  // "arm *1.2" stretches its movement, "arm 5" adds to it
          for (size_t i = 2; i + 1 < w.size(); i += 2) {
            bool times = w[i + 1][0] == '*';
            float v = ToNumber(w[i + 1].substr(times));
            _styles.push_back({int(w.Number(1)), model->Channels(w[i]), times ? v : 1, times ? 0 : v});
          }
        } else if (w[0] == "face") {
          face(w);
        } else if (!m) {
          w.Fail("no motion yet");
        } else if (w[0] == "use") {
          auto from = _table.find(w[1]);
          if (from == _table.end()) w.Fail("unknown motion " + w[1]);
          for (auto row : from->second.rows) {
            // Times stretch with the length: a key at .5 of a 1 second motion lands at 1 in one of
            // 2 seconds.
            for (auto& k : row.keys) k.time *= m->length / from->second.length;
            Put(*m, row.channel, row.keys);
          }
        } else if (w[0] == "cue") {
          m->cues.push_back({w.Number(1), w[2]});
        } else if (w[0] == "face:") {
          for (auto half : {"_up", "_low"}) {
            auto from = _table.find("fa_" + w[1] + half);
            if (from == _table.end()) w.Fail("unknown face " + w[1]);
            for (auto& row : from->second.rows) Put(*m, row.channel, row.keys);
          }
        } else {
          auto channels = model->Channels(w[0]);
          if (channels.empty()) return;  // a row for a part that this kind of figure lacks
          std::vector<Key> keys;
          if (w.size() > 2 && w[1] == "like") {  // the same as another row, later by a part of the loop
            auto from = model->Channels(w[2]);
            if (from.empty()) return;
            float late = w.size() > 3 ? w.Number(3) * m->length : 0;
            for (auto& r : m->rows)
              if (r.channel == from[0]) keys = r.keys;
            // Keys pushed past the end come round to the start: with a length of 2 and a shift of
            // .25, a key at 1.8 moves to .3. At searches by time, so they must be sorted again.
            for (auto& k : keys) k.time = std::fmod(k.time + late, m->length);
            std::ranges::sort(keys, {}, &Key::time);
          } else {
            keys = ReadKeys(w, *m);
          }
          if (keys.empty()) w.Fail("no values");
          for (int c : channels) Put(*m, c, keys);
        }
      },
      false);
}

const FigureMotion* FigureMotions::Find(const std::string& name) {
  if (auto t = _table.find(name); t != _table.end()) return &t->second;
  if (auto s = _same.find(name); s != _same.end()) return Find(s->second);
  return Make(name);
}
const FigureMotion* FigureMotions::Make(const std::string& name) {
  // A missing start or end is made from the loop: "walk_in" goes from rest to the first key of
  // "walk_loop" in .6 seconds, and "walk_out" goes back.
  for (std::string end : {"_in", "_out"}) {
    if (!name.ends_with(end)) continue;
    const FigureMotion* loop = Find(name.substr(0, name.size() - end.size()) + "_loop");
    if (!loop) continue;
    FigureMotion m = *loop;
    m.name = name;
    m.length = .6f;
    m.loop = false;
    for (auto& r : m.rows) {
      float at = r.keys[0].value, rest = model->rest[r.channel];
      r.keys = {{0, end == "_in" ? rest : at, false}, {m.length, end == "_in" ? at : rest, false}};
    }
    return &(_table[name] = m);
  }
  // "wave_12" is "wave" with each style numbered 12 applied. Styles for the same channel add up in
  // table order, since each works on the result of the one before.
  if (name.size() > 3 && name[name.size() - 3] == '_' && std::isdigit(uint8_t(name.back())))
    if (const FigureMotion* base = Find(name.substr(0, name.size() - 3))) {
      FigureMotion m = *base;
      m.name = name;
      int number = std::atoi(name.c_str() + name.size() - 2);
      for (auto& s : _styles)
        for (auto& r : m.rows)
          if (s.number == number && std::ranges::find(s.channels, r.channel) != s.channels.end())
            for (auto& k : r.keys) k.value = k.value * s.gain + s.add;
      return &(_table[name] = m);
    }
  // The first word of a name only tells who uses it; the table may leave it out.
  for (auto first : {"cmn_", "live_", "dm_", "fa_", "ex_"})
    if (name.starts_with(first)) return nullptr;
  // Dropping one word at a time makes the name shorter with each call, so the search ends.
  size_t word = name.find('_');
  return word == name.npos ? nullptr : Find(name.substr(word + 1));
}
}  // namespace Engine
