// Values that change over time, alone or in sequences.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Data/Vector.h"
#include "Engine/Motion/Ease.h"

namespace Engine {
enum class Repeat { RESTART, BACK_AND_FORTH, GO_ON };  // GO_ON adds the whole way again: an endless turn
enum class OnCancel {
  STOP,
  KILL,
  COMPLETE
};  // STOP: the wait ends as cancelled. The others end it as done:
    // the value stays where it stands, or jumps to its end

// A handle of a running change. It runs from the moment it is made, unless it is put into a Sequence. It dies
// with its owner and never because another one moves the same thing.
class Tween {
 public:
  struct State;
  Tween() = default;  // none: over
  explicit Tween(std::shared_ptr<State> s) : _s(std::move(s)) {}

  Tween& SetEase(Ease ease, float overshoot = 1.70158f);
  Tween& SetEase(Curve curve);
  Tween& SetDelay(float seconds);
  Tween& SetRepeat(int times, Repeat repeat = Repeat::RESTART);  // -1: endless
  Tween& SetClock(Clock clock);                                  // game time unless said otherwise
  Tween& SetToken(Token token);                                  // kills it when it fires
  // Called with the owner alive. Killing is not completing.
  template <class F>
  Tween& OnStart(F f) {
    return Listen(START, Make(std::move(f)));
  }
  template <class F>
  Tween& OnComplete(F f) {
    return Listen(COMPLETE, Make(std::move(f)));
  }
  template <class F>
  Tween& OnKill(F f) {
    return Listen(KILL, Make(std::move(f)));
  }  // at every end: done, completed or killed

  void Kill();  // where it stands
  void Complete(
      bool withCallbacks = false);  // jumps to its end; it completes. Callbacks on the way only if asked
  void Goto(float seconds);
  bool active() const;  // neither done nor killed
  float elapsed() const;

  // Ends when it is done or killed.
  Completion<>::Awaiter operator co_await() const;
  Task<> With(Token token, OnCancel how = OnCancel::STOP) const;

 protected:
  enum Moment { START, COMPLETE, KILL };
  template <class F>
  Action<> Make(F f) const {
    return Action<>(owner(), std::move(f));
  }
  Ptr<Object> owner() const;
  Tween& Listen(Moment m, Action<> a);
  std::shared_ptr<State> _s;
};

template <class T>
T Between(const T& a, const T& b, float t) {
  if constexpr (std::is_integral_v<T>)
    return T(a + T(std::llround(double(b - a) * t)));
  else if constexpr (requires { a.a + a.r; } && sizeof(T) == 4) {
    auto mix = [t](int x, int y) { return uint8_t(std::clamp(x + (y - x) * t, 0.f, 255.f) + .5f); };
    return T{mix(a.r, b.r), mix(a.g, b.g), mix(a.b, b.b), mix(a.a, b.a)};
  } else
    return T(a + (b - a) * t);
}

Tween AnimatePart(Object* owner, float seconds, std::function<void(float)> step);
// Moves a value from one to the other. `set` gets each new value.
template <class T, class F>
Tween Animate(Object* owner, T from, T to, float seconds, F set) {
  return AnimatePart(owner, seconds, [=](float t) mutable { set(Between(from, to, t)); });
}
// From what `get` gives when it starts.
template <class G, class F, class T>
Tween AnimateTo(Object* owner, G get, F set, T to, float seconds) {
  return AnimatePart(owner, seconds, [=, from = std::optional<T>()](float t) mutable {
    if (!from) from = T(get());
    set(Between(*from, to, t));
  });
}
// Along a soft curve through the points, at an even pace; 10 straight pieces from point to point.
Tween AnimatePath(Object* owner, std::vector<Vector3> points, float seconds,
                  std::function<void(Vector3)> set);

// Tweens, calls and pauses one after the other or together. Starts by itself, empty ones end at once.
class Sequence : public Tween {
 public:
  explicit Sequence(Object* owner);
  Sequence& Append(Tween t);
  Sequence& Join(Tween t);  // together with what was appended last
  Sequence& Insert(float at, Tween t);
  Sequence& AppendInterval(float seconds);
  template <class F>
  Sequence& AppendCallback(F f) {
    return InsertCall(-1, Make(std::move(f)));
  }
  template <class F>
  Sequence& InsertCallback(float at, F f) {
    return InsertCall(at, Make(std::move(f)));
  }
  void Restart();  // a kept sequence can play again

 private:
  Sequence& InsertCall(float at, Action<> a);
};

}  // namespace Engine
