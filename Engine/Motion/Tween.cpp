#include "Engine/Motion/Tween.h"

#include <limits>

namespace Engine {
struct Tween::State : std::enable_shared_from_this<Tween::State> {
  struct Part {  // of a sequence: a tween, or a call at a moment
    float at;
    std::shared_ptr<State> tween;
    Action<> call;
  };

  float seconds = 0, delay = 0, overshoot = 1.70158f;
  int times = 1;
  Repeat repeat = Repeat::RESTART;
  Ease ease = DEFAULT_EASE;
  std::optional<Curve> curve;
  Clock clock = Clock::GAME;
  Token token;
  Ptr<Object> owner;
  bool owned = false, sequence = false;
  std::function<void(float)> step;
  std::vector<Part> parts;  // by time; those of one time in the order in which they were put in
  float last = 0;           // where the part that was appended last begins
  std::vector<std::pair<Moment, Action<>>> listeners;

  double at = 0, seen = 0;  // seconds since it began, delay included; the clock when it last moved
  int round = 0;            // what was shown last: the round and the place in it, -1 before its first moment
  double place = -1;
  bool started = false, over = false, inside = false, finished = false;
  Completion<> ended{nullptr};

  void Raise(Moment moment) {
    for (size_t i = 0; i < listeners.size(); ++i)
      if (listeners[i].first == moment) Action<>(listeners[i].second)();
  }
  double Length() const {
    return times < 0 ? std::numeric_limits<double>::infinity() : delay + double(seconds) * times;
  }
  void Rewind() {
    round = 0;
    place = -1;
    started = finished = false;
    for (auto& p : parts)
      if (p.tween) p.tween->Rewind();
  }

  // Shows a moment. Calls of a sequence between the one shown last and this one run in their order.
  void Show(double to, bool calls) {
    if (to < delay && place < 0) return;
    if (!std::exchange(started, true) && calls) Raise(START);
    if (over) return;
    double end = std::max(0., to - delay), rest = seconds;
    int now = 0;
    if (seconds > 0) {  // the last moment belongs to the round it ends
      now = int(end / seconds);
      if (times > 0 && now >= times) now = times - 1;
      rest = std::min<double>(end - double(now) * seconds, seconds);
    }
    if (!sequence) {
      bool back = repeat == Repeat::BACK_AND_FORTH && now % 2;
      float t = seconds > 0 ? float(rest / seconds) : 1;
      if (back) t = 1 - t;
      float v = curve ? curve->Evaluate(t * curve->length()) : Eased(ease, t, overshoot);
      try {
        step(v + (repeat == Repeat::GO_ON ? float(now) : 0));
      } catch (...) {
        Errors::Report(std::current_exception());
      }
    } else if (now < round || (now == round && rest < place)) {
      Walk(place, rest, calls);  // sought backwards
    } else {
      for (int r = round; r <= now && !over; ++r) {
        bool back = repeat == Repeat::BACK_AND_FORTH && r % 2;
        double a = r == round ? place : -1, b = r == now ? rest : seconds;
        if (r > round && !back)
          for (auto& p : parts)
            if (p.tween) p.tween->Rewind();
        back ? Walk(seconds - a, seconds - b, calls) : Walk(a, b, calls);
      }
    }
    round = now;
    place = rest;
  }
  void Walk(double a, double b, bool calls) {  // through one round, forwards or backwards
    auto pass = [&](const Part& p) {
      if (!p.tween) {
        if (calls && (a <= b ? p.at > a && p.at <= b : p.at < a && p.at >= b)) Action<>(p.call)();
        return;
      }
      auto t = p.tween;
      double end = p.at + t->Length();
      if (t->over || (a <= b ? b < p.at || t->finished : a < p.at || b > end)) return;
      t->finished = b >= end;
      t->Show(std::clamp(b - p.at, 0., t->Length()), calls);
      if (t->finished && calls) t->Raise(COMPLETE);
      if (t->finished) t->ended.Set();
    };
    if (a <= b)
      for (size_t i = 0; i < parts.size() && !over; ++i) pass(Part(parts[i]));
    else
      for (size_t i = parts.size(); i-- > 0 && !over;) pass(Part(parts[i]));
  }
  void End(bool done) {
    if (std::exchange(over, true)) return;
    auto keep = shared_from_this();
    if (done) Raise(COMPLETE);
    Raise(KILL);
    ended.Set();
  }
  void Advance(double by) {
    auto keep = shared_from_this();
    double length = Length();
    at = std::min(at + by, length);
    Show(at, true);
    if (!over && at >= length) End(true);
  }
};

namespace {
using Shared = std::shared_ptr<Tween::State>;
double Now(Clock c) { return World::current->now[int(c)]; }
}  // namespace

// All tweens that run by themselves, in the order in which they were made.
namespace {
struct Player {
  World* world = nullptr;
  std::vector<Shared> all;
};
Player player;
void Forget() { player = {}; }
void Move() {
  if (player.world != World::current) return Forget();
  auto& all = player.all;
  for (size_t i = 0, n = all.size(); i < n && i < all.size(); ++i) {
    auto t = all[i];
    if (t->over || t->inside) continue;
    if ((t->owned && !t->owner) || t->token.cancelled()) {
      t->End(false);
      continue;
    }
    double now = Now(t->clock), by = std::max(0., now - std::exchange(t->seen, now));
    t->Advance(by);
  }
  std::erase_if(all, [](auto& t) { return t->over || t->inside; });
}
// Else what a tween moves would be seen for a frame as it lies there without it.
void ShowBeginnings() {
  if (player.world != World::current) return;
  for (size_t i = 0, n = player.all.size(); i < n && i < player.all.size(); ++i) {
    auto t = player.all[i];
    if (t->place >= 0 || t->over || t->inside || (t->owned && !t->owner) || t->token.cancelled()) continue;
    t->Show(t->at, true);
  }
}
REGISTER OnStage(Stage::TWEENS, Move);
REGISTER OnStage(Stage::LAST, ShowBeginnings);
REGISTER OnReset(Forget);
void Add(Shared t) {
  if (player.world != World::current) player = {World::current, {}};
  player.all.push_back(std::move(t));
}
}  // namespace

static Shared Begin(Object* owner, bool sequence) {
  auto s = std::make_shared<Tween::State>();
  s->owner = owner;
  s->owned = owner;
  s->sequence = sequence;
  s->seen = Now(s->clock);
  Add(s);
  return s;
}

Tween AnimatePart(Object* owner, float seconds, std::function<void(float)> step) {
  auto s = Begin(owner, false);
  s->seconds = std::max(0.f, seconds);
  s->step = std::move(step);
  return Tween(s);
}
Tween AnimatePath(Object* owner, std::vector<Vector3> points, float seconds,
                  std::function<void(Vector3)> set) {
  constexpr int PIECES = 10;
  std::vector<Vector3> line;
  std::vector<float> way;
  int last = int(points.size()) - 1;
  auto point = [&](int i) { return points[std::clamp(i, 0, last)]; };
  for (int i = 0; i <= last; ++i)
    for (int k = 0; k < (i == last ? 1 : PIECES); ++k) {
      float t = float(k) / PIECES, t2 = t * t, t3 = t2 * t;
      Vector3 a = point(i - 1), b = point(i), c = point(i + 1), d = point(i + 2);
      line.push_back((b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * t2 + (b * 3 - a - c * 3 + d) * t3) *
                     .5f);
      way.push_back(line.size() < 2 ? 0 : way.back() + Length(line.back() - line[line.size() - 2]));
    }
  return AnimatePart(owner, seconds, [=](float t) {
    if (line.empty()) return;
    float at = t * way.back();
    size_t i = std::upper_bound(way.begin(), way.end(), at) - way.begin();
    if (i == 0 || i >= line.size()) return set(i == 0 ? line.front() : line.back());
    set(Lerp(line[i - 1], line[i], (at - way[i - 1]) / (way[i] - way[i - 1])));
  });
}

Tween& Tween::SetEase(Ease ease, float overshoot) {
  if (_s) _s->ease = ease, _s->overshoot = overshoot, _s->curve.reset();
  return *this;
}
Tween& Tween::SetEase(Curve curve) {
  if (_s) _s->curve = std::move(curve);
  return *this;
}
Tween& Tween::SetDelay(float seconds) {
  if (_s) _s->delay = std::max(0.f, seconds);
  return *this;
}
Tween& Tween::SetRepeat(int times, Repeat repeat) {
  if (_s) _s->times = times == 0 ? 1 : times, _s->repeat = repeat;
  return *this;
}
Tween& Tween::SetClock(Clock clock) {
  if (_s) _s->clock = clock, _s->seen = Now(clock);
  return *this;
}
Tween& Tween::SetToken(Token token) {
  if (_s) _s->token = std::move(token);
  return *this;
}
Ptr<Object> Tween::owner() const { return _s ? _s->owner : nullptr; }
Tween& Tween::Listen(Moment m, Action<> a) {
  if (_s) _s->listeners.emplace_back(m, std::move(a));
  return *this;
}
void Tween::Kill() {
  if (_s) _s->End(false);
}
void Tween::Complete(bool withCallbacks) {
  if (!active()) return;
  auto s = _s;
  double end = s->times < 0 ? s->delay + s->seconds : s->Length();  // an endless one ends with a whole round
  s->at = end;
  s->Show(end, withCallbacks);
  s->End(true);
}
void Tween::Goto(float seconds) {
  if (!active()) return;
  auto s = _s;
  s->at = std::clamp(double(seconds) + s->delay, 0., s->Length());
  s->Show(s->at, false);
}
bool Tween::active() const { return _s && !_s->over; }
float Tween::elapsed() const { return _s ? float(std::max(0., _s->at - _s->delay)) : 0; }

static Completion<> OverAlready() {
  Completion<> done{nullptr};
  done.Set();
  return done;
}
Completion<>::Awaiter Tween::operator co_await() const {
  return (_s ? _s->ended : OverAlready()).operator co_await();
}
static Task<> Follow(Tween t, Completion<> ended, Token token, OnCancel how) {
  try {
    co_await ended.With(token);
  } catch (const Cancelled&) {
    how == OnCancel::COMPLETE ? t.Complete() : t.Kill();
    if (how == OnCancel::STOP) throw;
  }
}
Task<> Tween::With(Token token, OnCancel how) const {
  return Follow(*this, _s ? _s->ended : OverAlready(), std::move(token), how);
}

Sequence::Sequence(Object* owner) : Tween(Begin(owner, true)) {}
Sequence& Sequence::Insert(float at, Tween t) {
  struct Access : Tween {
    static Shared Of(Tween& t) { return static_cast<Access&>(t)._s; }
  };
  auto part = Access::Of(t);
  if (!part) return *this;
  part->inside = true;
  _s->last = at;
  auto place = std::ranges::upper_bound(_s->parts, at, {}, &State::Part::at);
  _s->parts.insert(place, {at, part, {}});
  double length = part->Length();
  if (std::isinf(length))
    length = part->delay + part->seconds;  // an endless one inside would never let it end
  if (part->times < 0) part->times = 1;
  _s->seconds = std::max(_s->seconds, at + float(length));
  return *this;
}
Sequence& Sequence::Append(Tween t) { return Insert(_s->seconds, std::move(t)); }
Sequence& Sequence::Join(Tween t) { return Insert(_s->last, std::move(t)); }
Sequence& Sequence::AppendInterval(float seconds) {
  _s->last = _s->seconds;
  _s->seconds += std::max(0.f, seconds);
  return *this;
}
Sequence& Sequence::InsertCall(float at, Action<> a) {
  if (at < 0) at = _s->seconds;
  _s->last = at;
  auto place = std::ranges::upper_bound(_s->parts, at, {}, &State::Part::at);
  _s->parts.insert(place, {at, nullptr, std::move(a)});
  _s->seconds = std::max(_s->seconds, at);
  return *this;
}
void Sequence::Restart() {
  auto s = _s;
  s->at = 0;
  s->Rewind();
  s->seen = Now(s->clock);
  if (std::exchange(s->over, false)) {
    s->ended = Completion<>(nullptr);
    Add(s);
  }
}
}  // namespace Engine
