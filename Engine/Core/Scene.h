// World, SceneObject, Component, frame waits, events.
#pragma once
#include <tuple>

#include "Engine/Core/Fields.h"
#include "Engine/Core/Task.h"

namespace Engine {
class SceneObject;
class Component;
class World;

struct Hooked {
  static void Guard(auto&& f) noexcept {
    try {
      f();
    } catch (...) {
      Errors::Report(std::current_exception());
    }
  }
};

// ---------------------------------------------------------------- the frame
enum class Clock { GAME, UNSCALED, REAL };
enum class Phase { FIXED, UPDATE, END_OF_FRAME };

// Something of the engine that moves once per frame, between the waits and the late updates.
struct Mover : Link {
  enum Kind { TWEENS, ANIMATORS, FIGURES };  // in this order
  virtual void Move() = 0;

 protected:
  ~Mover() = default;
};

class World {
 public:
  static inline World* current = nullptr;
  World();
  ~World();
  void Step(float dt);  // fixed steps, first frames, updates, waits, late updates, end of frame, burials
  void Reset();         // next safe point: everything is destroyed and every frame freed
  double now[3] = {0.5, 0.5, 0.5};
  float timeScale = 1, fixedStep = 0.02f, delta = 0;
  int frame = 0;

  // engine side
  Link waits[3], movers[3];
  std::vector<Component*> components;  // in creation order
  std::vector<std::unique_ptr<SceneObject>> roots;
  std::vector<SceneObject*> doomed;  // destroyed this frame: hooks still to run
  std::vector<Component*> doomedComponents;
  std::vector<std::unique_ptr<Object>> buried;  // hooks have run; memory still in use
  void Poll(Phase);
  void Bury();
  bool _reset = false;

 private:
  float _fixed = 0;
  template <class F>
  void Each(F f) {
    for (size_t i = 0, n = components.size(); i < n; ++i)
      if (components[i]) Hooked::Guard([&] { f(*components[i]); });
  }
};

struct FrameWait : Wait {  // base of all waits that are asked once per frame
  Phase phase;
  explicit FrameWait(Phase p = Phase::UPDATE, Token t = {}) : Wait(std::move(t)), phase(p) {}
  bool await_ready() { return cancelled; }
  template <class P>
  void await_suspend(std::coroutine_handle<P> h) {
    Suspend(h.promise(), World::current->waits[int(phase)]);
  }
  void await_resume() { Check(); }
};
inline FrameWait NextFrame(Token t = {}) { return FrameWait(Phase::UPDATE, std::move(t)); }
inline FrameWait NextFixedStep(Token t = {}) { return FrameWait(Phase::FIXED, std::move(t)); }
inline FrameWait EndOfFrame(Token t = {}) { return FrameWait(Phase::END_OF_FRAME, std::move(t)); }

struct Seconds : FrameWait {  // ends on the first frame at which the whole time has passed
  Clock clock;
  double end;
  explicit Seconds(double s, Token t = {}) : Seconds(s, Clock::GAME, std::move(t)) {}
  Seconds(double s, Clock c, Token t = {})
      : FrameWait(Phase::UPDATE, std::move(t)), clock(c), end(World::current->now[int(c)] + s) {}
  bool Ready() override { return World::current->now[int(clock)] >= end; }
  bool await_ready() { return cancelled || Ready(); }
};
template <class F>
struct Until : FrameWait {  // tested at once, then once per frame
  F test;
  explicit Until(F f, Token t = {}) : FrameWait(Phase::UPDATE, std::move(t)), test(std::move(f)) {}
  bool Ready() override { return test(); }
  bool await_ready() { return cancelled || test(); }
};

// ---------------------------------------------------------------- components
class Running {  // handle of a routine that a component runs
 public:
  bool done() const { return !_s || _s->ended.done(); }
  void Stop() {
    if (_s) {
      _s->drive.Stop();
      _s->ended.Cancel();
    }
  }
  Completion<>::Awaiter operator co_await() const { return _s->ended.operator co_await(); }

 private:
  friend class Component;
  struct State {
    Task<> drive;
    Completion<> ended{nullptr};
  };
  std::shared_ptr<State> _s;
};
struct ComponentKind {
  Component* (*make)();
};

class Component : public Object {
 public:
  Component();
  Ptr<SceneObject> object() const { return _object; }
  bool enabled() const { return _enabled; }
  void SetEnabled(bool on);
  bool running() const;  // alive, enabled and active in the tree
  void Destroy();        // this component only
  template <class T>
  Ptr<T> Get() const;
  virtual Fields GetFields() const {
    static const FieldTable none;
    return {&none, (void*)this};
  }

  Running Run(Routine r);  // starts at once; stops with this component or when hidden
  void StopRoutines();

 protected:
  virtual void OnCreate() {}  // once, when first active in the tree
  virtual void OnEnable() {}
  virtual void OnStart() {}  // before the first update
  virtual void OnFixedUpdate() {}
  virtual void OnUpdate() {}
  virtual void OnLateUpdate() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}

 private:
  friend class SceneObject;
  friend class World;
  void Refresh();  // runs the hooks that the present state asks for
  void End();
  SceneObject* _object;
  const ComponentKind* _kind = nullptr;
  bool _enabled = true, _created = false, _on = false, _started = false;
  std::vector<Running> _routines;
};

// ---------------------------------------------------------------- the tree
class SceneObject : public Object {
 public:
  std::string name;
  float x = 0, y = 0;  // stands for the transform
  static Ptr<SceneObject> Create(std::string name, Ptr<SceneObject> parent = {});
  Ptr<SceneObject> Clone(Ptr<SceneObject> parent) const;
  void Destroy();  // none at once, out of the tree at once; hooks at end of frame

  template <class T>
  Ptr<T> Add();
  template <class T>
  Ptr<T> Get() const;
  template <class T>
  Ptr<T> GetInChildren(bool inactive = false) const;
  template <class T>
  Ptr<T> GetInParents() const;
  Ptr<SceneObject> Find(std::string_view name) const;

  void SetActive(bool on);
  bool active() const { return _active; }
  bool activeInTree() const { return !destroyed() && _active && (!_parent || _parent->activeInTree()); }
  Ptr<SceneObject> parent() const { return _parent; }
  int childCount() const { return int(_children.size()); }
  Ptr<SceneObject> child(int i) const { return _children.at(i).get(); }
  int siblingIndex() const;
  void SetSiblingIndex(int i);
  void SetParent(Ptr<SceneObject> parent);

 private:
  friend class World;
  friend class Component;
  std::unique_ptr<SceneObject> Leave();
  void Kill();
  void End();
  void Refresh();
  SceneObject* CopyTree(Copies&) const;
  void Attach(std::unique_ptr<Component> c, const ComponentKind* kind);
  SceneObject* _parent = nullptr;
  bool _active = true;
  std::vector<std::unique_ptr<SceneObject>> _children;
  std::vector<std::unique_ptr<Component>> _components;
  static inline SceneObject* building = nullptr;  // object of the component under construction
};

template <class T>
Ptr<T> SceneObject::Add() {
  static const ComponentKind kind{[]() -> Component* { return new T; }};
  building = this;
  auto* c = new T;
  Attach(std::unique_ptr<Component>(c), &kind);
  return Ptr<T>(c);
}
template <class T>
void AddPart(void* field, SceneObject& on) {
  if constexpr (std::is_same_v<T, SceneObject>)
    *static_cast<Ptr<T>*>(field) = Ptr<T>(&on);
  else if constexpr (std::is_base_of_v<Component, T> && std::is_default_constructible_v<T>)
    *static_cast<Ptr<T>*>(field) = on.Add<T>();
}
template <class T>
Ptr<T> SceneObject::Get() const {
  for (auto& c : _components)
    if (!c->destroyed())
      if (auto* t = dynamic_cast<T*>(c.get())) return Ptr<T>(t, c->life());
  return {};
}
template <class T>
Ptr<T> SceneObject::GetInChildren(bool inactive) const {
  if (!inactive && !_active) return {};
  if (auto t = Get<T>()) return t;
  for (auto& c : _children)
    if (auto t = c->GetInChildren<T>(inactive)) return t;
  return {};
}
template <class T>
Ptr<T> SceneObject::GetInParents() const {
  for (auto* o = this; o; o = o->_parent)
    if (auto t = o->Get<T>()) return t;
  return {};
}
template <class T>
Ptr<T> Component::Get() const {
  return _object ? _object->Get<T>() : Ptr<T>();
}

// ---------------------------------------------------------------- callbacks and events
using Arguments = const void* const*;
struct Listener {  // a function with its owner; kept while its task runs
  Ptr<Object> owner;
  bool bound = false, on = true;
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
  void Clear();
  EventBase();
  EventBase(const EventBase&) = delete;
  ~EventBase();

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
