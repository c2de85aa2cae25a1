/*
 * Each Update advances the tracks, blends their motions into pose, derives shown from it and
 * places the bones in _world. Drawing reads shown, _world and _worn, and hit tests read _world, so
 * both answer for the last Update or Settle. Springs keep their state from call to call, while
 * pose and shown are built anew by each Update. Notices run in the middle of stepping and may play
 * other motions, so Step checks whether its entry still holds the track.
 */
#include "Engine/Figure/Figure.h"

namespace Engine {
using BodyPart = FigureModel::Part;

// The rest pose is read through the member model, which is declared first, because m has been
// moved from by then. Update(0) places the bones but takes no spring steps, so Settle must still
// put the springs on their goals.
Figure::Figure(std::shared_ptr<const FigureModel> m, std::shared_ptr<FigureMotions> t)
    : model(std::move(m)),
      motions(std::move(t)),
      pose(model->rest),
      shown(model->rest),
      _world(model->bones.size()),
      _springs(model->bones.size()) {
  Wear({});
  Update(0);
  Settle();
}
void Figure::Wear(const std::vector<std::string>& skins) {
  auto rank = [&](const BodyPart& p) {  // 0 without a skin, -1 for one that is not worn
    if (p.skin.empty()) return 0;
    for (int i = int(skins.size()); i-- > 0;)
      if (skins[i] == p.skin) return i + 1;
    return -1;
  };
  // The best rank starts at 0, so a name whose parts all have unworn skins shows nothing: their -1
  // never matches. With {a, b} worn, skin a ranks 1 and skin b ranks 2, and b shows.
  std::map<std::string, int> best;
  for (auto& p : model->parts) {
    auto [b, fresh] = best.try_emplace(p.name, 0);
    b->second = std::max(b->second, rank(p));
  }
  _worn.clear();
  for (auto& p : model->parts) _worn.push_back(rank(p) == best[p.name]);
}

// ---------------------------------------------------------------- tracks
const FigureMotion* Figure::Find(const std::string& motion) const {
  const auto own = model->manners.find(motion);
  return motions->Find(own == model->manners.end() ? motion : own->second);
}
FigureEntryPtr Figure::Play(int track, const FigureMotion* motion, bool loop, float mix) {
  if (track >= int(_tracks.size())) _tracks.resize(track + 1);
  auto e = std::make_shared<FigureEntry>(), old = _tracks[track];
  e->track = track;
  e->motion = motion;
  e->loop = loop;
  e->mix = mix;
  // An empty entry has no motion of its own, so it hands on the one it was fading out; otherwise
  // those channels would jump when a new motion cuts in.
  if (old) e->before = old->motion ? old->motion : old->before;
  if (!_fresh) e->from = pose;
  _tracks[track] = e;
  // The new entry is in place before the old one's notices run, so a notice may replace it in
  // turn. The list is copied because a notice may change it.
  if (old)
    for (auto& f : std::vector(old->ended)) f(*old);
  return e;
}
FigureEntryPtr Figure::Clear(int track, float mix) {
  auto e = Play(track, nullptr, false, mix);
  e->last = mix;
  return e;
}
void Figure::Step(int track, float seconds) {
  FigureEntryPtr e = _tracks[track];
  if (!e) return;
  auto tell = [&](const std::vector<FigureEntry::Notice>& list) {
    for (auto& f : std::vector(list)) f(*e);
  };
  // A notice may put another entry on this track, and then the old one's further cues and
  // completions are dropped. The track is looked up anew since _tracks may have grown.
  auto still = [&] { return _tracks[track] == e; };
  // Moments after was and up to the new time count, so none is told twice. Starting a little
  // before zero lets a cue at 0 seconds count too.
  const float was = e->begun ? e->time : e->time - 1e-4f;
  e->time += seconds * e->scale;
  e->mixed += seconds;
  if (!std::exchange(e->begun, true)) tell(e->started);
  const FigureMotion* m = e->motion;
  if (!m) {
    if (e->time >= e->last && still()) {
      _tracks[track] = nullptr;
      tell(e->ended);
    }
    return;
  }
  const float end = m->length;
  // Visits every round from the one in which was lies, so a long frame skips nothing. With a
  // length of 2, going from 1.9 to 4.2 tells a cue at 0.1 twice, at 2.1 and 4.1, and completed
  // twice, at 2 and 4.
  for (float base = e->loop ? std::floor(std::max(0.f, was) / end) * end : 0; base <= e->time && still();
       base += end) {
    for (auto& c : m->cues)
      if (still() && base + c.time > was && base + c.time <= e->time)
        for (auto& f : std::vector(e->cue)) f(*e, c);
    if (still() && base + end > was && base + end <= e->time) tell(e->completed);
    if (!e->loop) break;
  }
}
static bool Owns(const FigureModel& model, const FigureMotion* m, int channel) {
  if (!m) return false;
  return model.owner[channel] == m->layer ||
         std::ranges::find(m->rows, channel, &FigureMotion::Row::channel) != m->rows.end();
}
void Figure::Mix() {
  pose = model->rest;
  // A face track always wins over the face that a body motion brings along.
  for (bool faces : {false, true})
    for (auto& e : _tracks) {
      const FigureMotion* kind = !e ? nullptr : e->motion ? e->motion : e->before;
      if (!kind || (kind->layer != FigureLayer::BODY) != faces) continue;
      float w = e->mix > 0 && !e->from.empty() ? std::min(1.f, e->mixed / e->mix) : 1;
      w = w * w * (3 - 2 * w);
      _target = pose;
      if (const FigureMotion* m = e->motion) {
        // Channels of the motion's layer that have no row return to rest instead of keeping what a
        // lower track set.
        for (size_t c = 0; c < _target.size(); ++c)
          if (model->owner[c] == m->layer) _target[c] = model->rest[c];
        float t =
            e->loop ? std::fmod(std::max(0.f, e->time), m->length) : std::clamp(e->time, 0.f, m->length);
        for (auto& r : m->rows) _target[r.channel] = r.At(t, m->length, e->loop && m->loop);
      }
      // While mixing, channels that only the former motion moved are blended too, so they glide to
      // what lies below; at full weight they are let go. From 10 towards 20, a w of .25 gives
      // 12.5, and alpha sets how much of that counts.
      for (int c = 0; c < int(_target.size()); ++c)
        if (Owns(*model, e->motion, c) || (w < 1 && Owns(*model, e->before, c))) {
          float v = w < 1 ? e->from[c] + (_target[c] - e->from[c]) * w : _target[c];
          pose[c] += (v - pose[c]) * e->alpha;
        }
    }
}
void Figure::Update(float seconds) {
  seconds *= timeScale;
  for (size_t i = 0; i < _tracks.size(); ++i) Step(int(i), seconds);
  Mix();
  if (seconds > 0) _fresh = false;
  // Starting over from pose keeps late and the drives from adding up frame after frame, and from
  // leaking into the next mix.
  shown = pose;
  if (late) late(shown);
  for (auto& d : model->drives) shown[d.to] += shown[d.from] * d.gain;
  _rest += seconds * 60;  // springs swing alike at every frame rate
  // Takes whole steps of 1/60 second and keeps the remainder: at 144 frames a second each frame
  // adds about .417, so from 0 the first step comes with the third. Steps beyond 12 are dropped,
  // which bounds the work after a long pause.
  int steps = int(_rest);
  _rest -= float(steps);
  Bones(std::min(steps, 12));
}

// ---------------------------------------------------------------- bones and springs
void Figure::Settle() {
  for (auto& s : _springs) s.speed = {0, 0};
  Bones(-1);
}
void Figure::Carry(Vector2 by) {
  // Spring points lie in the figure's own space, so shifting them back by the same amount keeps
  // them where they were outside it.
  for (auto& s : _springs) s.at = s.at - by;
}
static float Angle(Vector2 v) { return std::atan2(v.y, v.x); }
void Figure::Bones(int steps) {
  // A parent has a lower index than its children, so its _world entry is already up to date here.
  for (size_t i = 0; i < _world.size(); ++i) {
    const auto& b = model->bones[i];
    const float* c = &shown[b.channel];
    Affine parent = b.parent < 0 ? Affine{} : _world[b.parent];
    Vector2 arm = (b.parent < 0 ? b.at : b.at - model->bones[b.parent].at) + Vector2{c[0] * b.out, c[1]};
    const float turn = c[2] * b.turn * DEGREE;
    Vector2 at = parent(arm);
    auto turned = [&](float r, Vector2 t) {
      return Affine{std::cos(r) * c[3], std::sin(r) * c[3], -std::sin(r) * c[4], std::cos(r) * c[4], t};
    };
    if (b.pull <= 0) {
      _world[i] = Affine{parent.a, parent.b, parent.c, parent.d, at} * turned(turn, {0, 0});
      continue;
    }
    // A point on a spring: it is pulled to its place, swings past it, and never comes nearer or farther than
    // its arm.
    Spring& s = _springs[i];
    Vector2 rigid = at - parent.t;
    const float l = Length(rigid), reach = std::max(.001f, Length(arm));
    // It hangs less the more the figure lies down.
    float hang = b.hang * std::max(0.f, (rigid.x * arm.x + rigid.y * arm.y) / std::max(.001f, l * reach));
    // hang was scaled by the cosine between the carried arm and the resting one: all of it when
    // upright, none from 90 degrees on. At 1 the goal ignores the parent's turn and keeps the
    // resting direction.
    Vector2 to = parent.t + rigid * (1 - hang) + arm * (hang * l / reach);
    if (steps < 0) s.at = to;
    for (int k = 0; k < steps; ++k) {
      s.speed = (s.speed + (to - s.at) * (b.pull / 60)) * std::exp(-b.damp / 60);
      s.at = s.at + s.speed * (1 / 60.f);
    }
    const float base = Angle(to - parent.t), limit = std::max(.001f, b.limit * DEGREE);
    // remainder takes the short way round. tanh hardly changes small swings but keeps large ones
    // under the limit: with a limit of 30 degrees, being 30 off becomes about 22.8.
    float swing = limit * std::tanh(std::remainder(Angle(s.at - parent.t) - base, TURN) / limit);
    at = parent.t + Vector2{std::cos(base + swing), std::sin(base + swing)} * l;
    // Stored only after a step, because storing the softened point on frames without one would
    // shrink the swing again each time.
    if (steps > 0) s.at = at;
    // The arm's direction already contains the parent's turn, so this starts from a fresh
    // transform and not from the parent's.
    _world[i] = turned(Angle(at - parent.t) - Angle(arm) + turn, at);
  }
}
static bool Inside(Rect r, Vector2 p) {
  return p.x >= r.x && p.y >= r.y && p.x < r.x + r.w && p.y < r.y + r.h;
}
std::vector<std::string> Figure::HitsAt(Vector2 p) const {
  std::vector<std::string> out;
  for (auto& h : model->hits)
    if (Inside(h.at, _world[h.bone].Back(p) + model->bones[h.bone].at)) out.push_back(h.name);
  return out;
}
Rect Figure::HitArea(std::string_view name) const {
  for (auto& h : model->hits)
    if (h.name == name) {
      // The box encloses all four moved corners, so on a turned bone it is larger than the area
      // HitsAt tests.
      Vector2 a{1e9f, 1e9f}, b{-1e9f, -1e9f};
      for (float x : {h.at.x, h.at.x + h.at.w})
        for (float y : {h.at.y, h.at.y + h.at.h}) {
          Vector2 p = _world[h.bone](Vector2{x, y} - model->bones[h.bone].at);
          a = {std::min(a.x, p.x), std::min(a.y, p.y)};
          b = {std::max(b.x, p.x), std::max(b.y, p.y)};
        }
      return {a.x, a.y, b.x - a.x, b.y - a.y};
    }
  return {};
}

// ---------------------------------------------------------------- triangles
float Figure::Product(const FigureModel::Factors& factors) const {
  float product = 1;
  for (int f : factors) product *= f < 0 ? 1 - shown[~f] : shown[f];
  return product;
}
void Figure::Points(const FigureModel::Line& line, std::vector<Vector2>& out) const {
  static thread_local std::vector<Vector2> p;
  p = line.points;
  for (auto& k : line.keys) {
    const float w = Product(k.factors);
    if (w != 0)
      for (size_t i = 0; i < p.size(); ++i) p[i] = p[i] + k.move[i] * w;
  }
  out.clear();
  const Affine& m = _world[line.bone];
  const Vector2 at = model->bones[line.bone].at;
  const int n = int(p.size());
  // Three samples a span plus the last point: five points give 13. The curve passes through its
  // points, and an end point doubles as its own missing neighbour.
  for (int i = 0; i + 1 < n; ++i)
    for (int k = 0; k < 3; ++k) {
      Vector2 a = p[std::max(0, i - 1)], b = p[i], d = p[i + 1], e = p[std::min(n - 1, i + 2)];
      float t = float(k) / 3, t2 = t * t, t3 = t2 * t;
      out.push_back(
          m((b * 2 + (d - a) * t + (a * 2 - b * 5 + d * 4 - e) * t2 + (b * 3 - a - d * 3 + e) * t3) * .5f -
            at));
    }
  out.push_back(m(p.back() - at));
}

namespace {
struct Spine {  // a curve through joints, measured by the lengths at rest
  Vector2 p[8];
  float l[8], total = 0, give = .5f;
  int n = 0;
  float Bend() const {  // the sum of its angles
    float bend = 0;
    for (int i = 1; i + 1 < n; ++i) {
      Vector2 a = p[i] - p[i - 1], b = p[i + 1] - p[i];
      bend += std::fabs(std::atan2(a.x * b.y - a.y * b.x, a.x * b.x + a.y * b.y));
    }
    return bend;
  }
  void At(float s, Vector2& at, Vector2& along) const {
    float joint = 0;  // how far down it lies
    for (int i = 1;; ++i) {
      const float before = l[i - 1];
      const Vector2 way = p[i] - p[i - 1];
      joint += before;
      if (i + 1 == n || s <= joint - before * give) {
        along = way * (1 / std::max(.001f, before));
        at = p[i] + along * (s - joint);
        return;
      }
      if (s > joint + l[i] * give) continue;
      // t runs from 0 to 1 across the bend, and the joint pulls the curve without lying on it.
      // Limbs of 40 and 60 with a give of .5 bend from 20 to 70, so an s of 45 gives .5.
      const float t = (s - joint + before * give) / ((before + l[i]) * give);
      const Vector2 a = p[i] - way * give, b = p[i] + (p[i + 1] - p[i]) * give;
      at = a * ((1 - t) * (1 - t)) + p[i] * (2 * t * (1 - t)) + b * (t * t);
      along = (p[i] - a) * (1 - t) + (b - p[i]) * t;
      return;
    }
  }
};
// The way of a picture that hangs straight down along its joints and bends with them.
Spine SpineOf(const FigureModel& model, const std::vector<Affine>& world, const BodyPart& part) {
  Spine s;
  s.give = part.give;
  for (int bone : part.bones) {
    s.p[s.n] = world[bone].t;
    if (s.n) s.total += s.l[s.n - 1] = Length(model.bones[bone].at - model.bones[part.bones[s.n - 1]].at);
    ++s.n;
  }
  if (part.knee == 0) return s;
  // Two joints are given, the one between them follows from the length.
  const Vector2 way = s.p[1] - s.p[0];
  const float l = std::max(1.f, Length(way)), side = model.bones[part.bones[1]].out;
  // Moves the middle joint out until both halves keep their length. With a total of 100, ends 80
  // apart and a knee of 1 it is 30, since 40 and 30 make 50. Past full stretch it is 0.
  const float out = std::sqrt(std::max(0.f, s.total * s.total - l * l)) / 2 * part.knee * side;
  s.p[2] = s.p[1];
  s.p[1] = s.p[0] + way * .5f + Vector2{way.y / l, -way.x / l} * out;
  s.l[0] = s.l[1] = s.total / 2;
  s.n = 3;
  return s;
}

struct Row {  // of a bent picture: where its middle lies, and how far it reaches to both sides
  Vector2 on, across;
  float low, high;
  // In a sharp bend the rows of a wide picture would cross and fold it, so they end before.
  void EndBefore(const Row& next) {
    auto cross = [](Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; };
    const float turn = cross(across, next.across);
    if (std::fabs(turn) < 1e-6f) return;
    // Where this row's line meets the next one's, counted in lengths of across and held slightly
    // short. A negative x lies on the low side.
    const float x = cross(next.on - on, next.across) / turn * .998f;
    if (x < 0)
      low = std::max(low, x);
    else
      high = std::min(high, x);
  }
};
struct Ends {  // of one row across a part, with their places on the picture
  Vector2 a, ta, b, tb;
};
// A part's picture as a strip of triangles, from row to row.
struct Strip {
  std::vector<Vertex>& out;
  const Affine& place;
  Color color;
  const FigureModel::Image& image;

  Vector2 Corner(float x, float y) const {
    return {image.at.x + image.at.w * x, image.at.y + image.at.h * y};
  }
  Vector2 Texel(Vector2 p) const {
    const auto& [from, at] = image;
    return {from.x + (p.x - at.x) / at.w * from.w, from.y + (p.y - at.y) / at.h * from.h};
  }
  template <class F>
  void Add(int rows, F row) const {  // row(i): its ends
    Ends last;
    for (int i = 0; i < rows; ++i) {
      const Ends now = row(i);
      if (i) {
        const Vertex a{place(last.a), color, last.ta}, b{place(last.b), color, last.tb},
            c{place(now.a), color, now.ta}, d{place(now.b), color, now.tb};
        for (auto& v : {a, b, c, c, b, d}) out.push_back(v);
      }
      last = now;
    }
  }
};
}  // namespace

void Figure::Triangles(std::vector<Vertex>& out, const Affine& place, Color tint) const {
  for (size_t n = 0; n < model->parts.size(); ++n) {
    const BodyPart& p = model->parts[n];
    const float alpha = std::clamp(Product(p.alpha), 0.f, 1.f);
    if (alpha < .004f || !_worn[n]) continue;
    Color color = tint;
    color.a = uint8_t(color.a * alpha + .5f);
    const Strip strip{out, place, color, model->images[p.image]};
    if (p.kind == BodyPart::PIC) {
      const Affine& m = _world[p.bones[0]];
      const Vector2 o = model->bones[p.bones[0]].at;
      strip.Add(2, [&](int i) {
        Vector2 q = strip.Corner(0, float(i)), r = strip.Corner(1, float(i));
        return Ends{m(q - o), strip.Texel(q), m(r - o), strip.Texel(r)};
      });
    } else if (p.kind == BodyPart::BEND) {
      const Spine spine = SpineOf(*model, _world, p);
      const Vector2 top = model->bones[p.bones[0]].at;
      auto zoom = [&](int b) { return std::hypot(_world[b].a, _world[b].b); };
      const float z0 = zoom(p.bones.front()), z1 = zoom(p.bones.back());
      const Rect& at = strip.image.at;
      // A straight limb gets 4 rows and a right angle 4 + 21 = 25. The minimum of 4 also keeps
      // count - 3 from being zero in height.
      const int count = 4 + int(spine.Bend() * 14);  // more where there is more to bend
      static thread_local std::vector<Row> rows;
      rows.resize(count);
      // The ends are straight: all rows but the first and the last share the part that bends.
      const float from = top.y + spine.l[0] * (1 - spine.give),
                  to = top.y + spine.total - spine.l[spine.n - 2] * (1 - spine.give);
      auto height = [&](int i) {
        if (i == 0) return at.y;
        if (i == count - 1) return at.y + at.h;
        return std::clamp(from + (to - from) * float(i - 1) / float(count - 3), at.y, at.y + at.h);
      };
      for (int i = 0; i < count; ++i) {
        const float y = height(i) - top.y, z = z0 + (z1 - z0) * std::clamp(y / spine.total, 0.f, 1.f);
        Vector2 on, along;
        spine.At(y, on, along);
        rows[i] = {on, Vector2{along.y, -along.x} * (z / std::max(.001f, Length(along))), at.x - top.x,
                   at.x + at.w - top.x};
      }
      for (int i = 1; i < count; ++i) rows[i - 1].EndBefore(rows[i]), rows[i].EndBefore(rows[i - 1]);
      // Shortened ends move their places on the picture as well, so the picture is cut there and
      // not squeezed.
      strip.Add(count, [&](int i) {
        auto& [on, across, low, high] = rows[i];
        return Ends{on + across * low, strip.Texel({top.x + low, height(i)}), on + across * high,
                    strip.Texel({top.x + high, height(i)})};
      });
    } else if (p.kind == BodyPart::STROKE) {
      static thread_local std::vector<Vector2> line;
      Points(model->lines[p.line[0]], line);
      const int last = int(line.size()) - 1;
      strip.Add(last + 1, [&](int i) {
        Vector2 d = line[std::min(last, i + 1)] - line[std::max(0, i - 1)];
        Vector2 across = Vector2{-d.y, d.x} * (p.width / 2 / std::max(.001f, Length(d)));
        float t = float(i) / float(last);
        return Ends{line[i] - across, strip.Texel(strip.Corner(t, 0)), line[i] + across,
                    strip.Texel(strip.Corner(t, 1))};
      });
    } else {  // what shows between two lines: GAP cuts the picture, FIT squeezes it
      static thread_local std::vector<Vector2> up, low;
      Points(model->lines[p.line[0]], up);
      Points(model->lines[p.line[1]], low);
      const int bone = p.bones.empty() ? model->lines[p.line[0]].bone : p.bones[0], last = int(up.size()) - 1;
      const Vector2 o = model->bones[bone].at;
      strip.Add(last + 1, [&](int i) {
        Vector2 a = up[i], b = low[i];
        // y grows downward, so here the lower line has crossed the upper one. Both meet in the
        // middle, and the strip closes instead of turning over.
        if (b.y < a.y) a = b = (a + b) * .5f;
        float t = float(i) / float(last);
        if (p.kind == BodyPart::FIT)
          return Ends{a, strip.Texel(strip.Corner(t, 0)), b, strip.Texel(strip.Corner(t, 1))};
        // Points are looked up where they lie on the resting bone, so the picture stays put while
        // the lines cut it.
        return Ends{a, strip.Texel(_world[bone].Back(a) + o), b, strip.Texel(_world[bone].Back(b) + o)};
      });
    }
  }
}
}  // namespace Engine
