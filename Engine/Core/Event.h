// Callbacks with an owner, events, and values that tell of their changes.
#pragma once
#include <tuple>

#include "Engine/Core/Task.h"

namespace Engine {
using Arguments = const void* const*;
struct Listener {  // a function with its owner; kept while its task runs
  Ptr<Object> owner;
  bool bound = false, on = true;
  bool kept = false;  // bound by the template: `Clear` leaves it
  virtual ~Listener() = default;
  virtual Task<> Call(Arguments a) = 0;
  static void Run(std::shared_ptr<Listener> l,
                  Arguments a);  // not when its owner is destroyed; errors go to Errors
  static std::shared_ptr<Listener> Own(Object* owner, Listener* l);
};
template <class F, class... A>
struct Function final : Listener {
  F f;
  explicit Function(F g) : f(std::move(g)) {}
  Task<> Call(Arguments a) override { return Go(a, std::index_sequence_for<A...>{}); }
  template <size_t... I>
  Task<> Go([[maybe_unused]] Arguments a, std::index_sequence<I...>) {
    if constexpr (std::is_void_v<decltype(f(*static_cast<const A*>(a[I])...))>) {
      f(*static_cast<const A*>(a[I])...);
      return {};
    } else
      return f(*static_cast<const A*>(a[I])...);
  }
};

// A callback to hand around. Its function may be a lambda, a lambda coroutine or a member function of
// the owner. Calling none, or one whose owner is destroyed, does nothing.
template <class... A>
class Action {
 public:
  Action() = default;
  template <class O, class F>
  Action(const Ptr<O>& owner, F f) : Action(owner.get(), std::move(f)) {
    if (owner.life() && !owner) _l->on = false;  // one that has gone already is not none
  }
  template <class O, class F>
  Action(O* owner, F f) {
    if constexpr (std::is_member_function_pointer_v<F>)
      *this = Action(owner, [owner, f](const A&... a) { return (owner->*f)(a...); });
    else
      _l = Listener::Own(owner, new Function<F, A...>(std::move(f)));
  }
  template <class F>
  Action(std::nullptr_t, F f) : _l(Listener::Own(nullptr, new Function<F, A...>(std::move(f)))) {}
  explicit operator bool() const { return _l != nullptr; }
  void operator()(const A&... a) const {
    const void* all[] = {&a..., nullptr};
    if (_l) Listener::Run(_l, all);
  }
  const std::shared_ptr<Listener>& listener() const { return _l; }

 private:
  std::shared_ptr<Listener> _l;
};

class EventBase {
 public:
  using Id = std::weak_ptr<Listener>;
  void Remove(const Id& id);
  void Clear();  // all but those that the template bound
  bool HasListeners() const;
  EventBase() = default;
  EventBase(const EventBase&) = delete;

 protected:
  using List = std::vector<std::shared_ptr<Listener>>;
  struct NextWait : Wait {
    using Wait::Wait;
    virtual void Deliver(Arguments) = 0;
  };
  Id Listen(std::shared_ptr<Listener> l);
  void Raise(Arguments a);
  std::shared_ptr<const List> _list;
  Link _waits;
};

template <class... A>
class Event : public EventBase {
  struct Next : NextWait {
    Link* source;
    std::optional<std::tuple<A...>> value;
    Next(Link* s, Token t) : NextWait(std::move(t)), source(s) {}
    template <size_t... I>
    void Copy(Arguments a, std::index_sequence<I...>) {
      value.emplace(*static_cast<const A*>(a[I])...);
    }
    void Deliver(Arguments a) override { Copy(a, std::index_sequence_for<A...>{}); }
    bool await_ready() { return cancelled; }
    template <class P>
    void await_suspend(std::coroutine_handle<P> h) {
      Suspend(h.promise(), *source);
    }
    auto await_resume() {
      Check();
      if constexpr (sizeof...(A) == 1)
        return std::get<0>(*value);
      else
        return *value;
    }
  };

 public:
  template <class O, class F>
  Id Add(O owner, F f) {
    return Listen(Action<A...>(owner, std::move(f)).listener());
  }  // ends with its owner
  template <class O, class F>
  Id Bind(O owner, F f) {  // as the template does it: `Clear` leaves it
    Id id = Add(owner, std::move(f));
    id.lock()->kept = true;
    return id;
  }
  void operator()(const A&... a) {
    const void* all[] = {&a..., nullptr};
    Raise(all);
  }
  Next Once(Token t = {}) { return Next(&_waits, std::move(t)); }  // the next value after now
};

template <class T>
class Reactive {  // publishes changes only; tells a new listener the present value
 public:
  explicit Reactive(T v = {}) : _value(std::move(v)) {}
  const T& value() const { return _value; }
  void Set(T v) {
    if (v == _value) return;
    _value = std::move(v);
    changed(T(_value));
  }
  template <class O, class F>
  auto Watch(O* owner, F f) {
    f(T(_value));
    return changed.Add(owner, std::move(f));
  }
  Event<T> changed;  // for listeners that skip the present value
 private:
  T _value;
};
}  // namespace Engine
