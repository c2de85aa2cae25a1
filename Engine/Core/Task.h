// Tasks, routines, tokens and waits. One thread. Only templates live here; the rest is in Task.cpp.
#pragma once
#include <coroutine>
#include <exception>
#include <optional>
#include <string_view>

#include "Engine/Core/Errors.h"
#include "Engine/Core/Object.h"

namespace Engine {

struct Cancelled {};  // thrown out of a cancelled wait; deliberately not a std::exception

// ---------------------------------------------------------------- tokens
struct CancelNode : Link {
  virtual void Fire() = 0;

 protected:
  ~CancelNode() = default;
};

class Token {  // copyable; an empty token never fires
 public:
  Token();
  explicit Token(std::shared_ptr<CancelState> s);
  Token(const Token&);
  Token(Token&&) noexcept;
  Token& operator=(Token) noexcept;
  ~Token();
  bool cancelled() const;
  bool CanFire() const { return _s != nullptr; }
  bool orphaned() const;  // the object that it comes from is destroyed
  void Check() const;     // throws Cancelled when it has fired
  void Watch(CancelNode& n) const;

 private:
  friend class CancelSource;
  std::shared_ptr<CancelState> _s;
};

class CancelSource {  // copies are the same source
 public:
  explicit CancelSource(Token parent = {}, Token other = {});
  Token token() const { return Token(_s); }
  void Cancel();                                     // returns when every wait under it has unwound
  Token Renew(Token parent = {}, Token other = {});  // newest wins: cancels the old run, gives the new token
 private:
  std::shared_ptr<CancelState> _s;
};

// ---------------------------------------------------------------- frames
// A coroutine's frame belongs to the task that its call gives back, and goes with it once it has ended. If
// the task is dropped before that,
//   a `Task` goes on by itself, and frees its frame when it ends. `Forget` says that this is meant.
//   a `Routine` and a lambda with captures go no further than their next wait. `World::Bury`, at the end of
//   each of the world's frames, frees what has been stopped.
// A cancelled wait throws, so its coroutine ends as if it had failed; only that this is not reported.
//
// A member function runs on its object. A scene object or component that is destroyed fires its token in
// `World::Bury`; what waits without the token goes on, and the object keeps its memory until nothing runs on
// it any more. Any other object frees what runs on it when it is destroyed, and nobody who awaits that is
// woken.
struct Wait;
struct TaskBase;

struct Frame : Link {  // base of every promise; linked into the list of its owner
  std::coroutine_handle<> self;
  Frame* outer = nullptr;    // the coroutine that awaits this routine
  TaskBase* task = nullptr;  // the handle that owns it; none = runs on its own
  Link waiters;              // the Wait of who awaits it
  std::exception_ptr error;
  bool started = false, waits = false, done = false, stopped = false, closure = false, lazy = false;
  static Link unowned;   // frames of free functions
  static Link doomed;    // stopped routines; freed at the next safe point
  static bool dropping;  // true while frames that never go on are freed
  Frame();
  explicit Frame(const Object& owner);
  ~Frame();
  bool Finish() noexcept;
  void Drop();  // frees it and all that await it; none of their code runs
  void Free();
  void Stop();  // it may be running: it stands still at its next wait
  bool StandsStill() const;
  static void DropAll(Link& frames);
};

struct TaskBase {
  Frame* frame = nullptr;
  TaskBase() = default;
  explicit TaskBase(Frame* f) : frame(f) { f->task = this; }
  TaskBase(TaskBase&& o) noexcept { Take(o); }
  TaskBase& operator=(TaskBase&& o) noexcept {
    if (this != &o) {
      LetGo();
      Take(o);
    }
    return *this;
  }
  ~TaskBase() {
    if (frame) LetGo();
  }
  explicit operator bool() const { return frame; }
  bool done() const { return frame && frame->done; }
  void Forget();  // starts without waiting; errors go to Errors
  // An unfinished task goes on by itself. A routine ends, and so does a lambda: its captures are going.
  void LetGo() noexcept;
  void Stop();

 private:
  void Take(TaskBase& o) {
    frame = std::exchange(o.frame, nullptr);
    if (frame) frame->task = this;
  }
};

void Resume(std::coroutine_handle<> h);

// The node that a suspended coroutine leaves with what it waits for. It sits in the coroutine's own
// frame and unlinks itself, so a frame can be freed at any time while it is suspended.
struct Wait : Link {
  struct OnCancel final : CancelNode {
    Wait* wait = nullptr;
    void Fire() override;
  };
  Frame* frame = nullptr;
  Token token;
  OnCancel onCancel;
  std::exception_ptr error;
  bool cancelled = false;
  explicit Wait(Token t = {});
  Wait(const Wait& o);
  virtual ~Wait();
  virtual bool Ready();                     // polled waits: asked once per frame
  virtual std::coroutine_handle<> Ended();  // the awaited task has finished
  void Suspend(Frame& waiting, Link& source);
  std::coroutine_handle<> Take();  // ends the wait, gives who must go on
  void Wake();
  void Check() const;  // throws what ended the wait, if anything did
};

// Runs its function when the scope ends: by success, failure or cancellation, but not when the frame
// is freed without going on. Its own failure is reported and ends nothing else.
template <class F>
struct Finally {
  F f;
  explicit Finally(F g) : f(std::move(g)) {}
  Finally(const Finally&) = delete;
  ~Finally() {
    if (Frame::dropping) return;
    try {
      f();
    } catch (...) {
      Errors::Report(std::current_exception());
    }
  }
};

// ---------------------------------------------------------------- Task
template <class T>
class Task;
class Routine;

// What a coroutine may take: values. References and views die before it goes on.
template <class A>
concept SafeParameter =
    !std::is_reference_v<A> && !std::is_same_v<std::remove_cv_t<A>, std::string_view> &&
    !std::is_same_v<std::remove_cv_t<A>, const char*> &&
    !(std::is_pointer_v<A> && std::is_base_of_v<Object, std::remove_cv_t<std::remove_pointer_t<A>>>);
template <class A>
constexpr bool IsLambda() {
  constexpr std::string_view name = __PRETTY_FUNCTION__;  // "... [A = const (lambda at ...) &]"
  return name.find("A = (lambda") != name.npos || name.find("A = const (lambda") != name.npos;
}
template <class A>
constexpr bool IsObject() {  // a closure type is still incomplete here, so it is asked first
  if constexpr (IsLambda<A>())
    return false;
  else
    return std::is_base_of_v<Object, std::remove_cvref_t<A>>;
}

struct StartNow {
  Frame* f;
  bool await_ready() noexcept { return f->started = true; }
  void await_suspend(std::coroutine_handle<>) noexcept {}
  void await_resume() noexcept {}
};
struct StartLater {
  Frame* f;
  bool await_ready() noexcept { return false; }
  void await_suspend(std::coroutine_handle<>) noexcept {}
  void await_resume() noexcept { f->started = true; }
};
struct End {
  Frame* f;
  bool await_ready() noexcept { return f->Finish(); }
  void await_suspend(std::coroutine_handle<>) noexcept {}
  void await_resume() noexcept {}
};

struct PromiseBase : Frame {
  PromiseBase() = default;
  template <class Self, class... A>
    requires(IsObject<Self>())
  explicit PromiseBase(Self& self, A&...) : Frame(self) {}  // member function: keeps the memory of *this
  StartNow initial_suspend() noexcept { return {this}; }
  End final_suspend() noexcept { return {this}; }
  void unhandled_exception() noexcept { error = std::current_exception(); }
};
template <class T>
struct Promise : PromiseBase {
  using PromiseBase::PromiseBase;
  std::optional<T> value;
  void return_value(T v) { value.emplace(std::move(v)); }
  Task<T> get_return_object();
};
template <>
struct Promise<void> : PromiseBase {
  using PromiseBase::PromiseBase;
  void return_void() noexcept {}
  Task<void> get_return_object();
};
// That of a lambda: the compiler tells only its type, and only here, what it belongs to.
template <class P, class Lambda>
struct LambdaPromise : P {
  LambdaPromise() { this->closure = !std::is_empty_v<std::remove_cvref_t<Lambda>>; }
};
template <class P, class... A>
struct PromiseOf {
  using type = P;
};
template <class P, class Self, class... A>
  requires(IsLambda<Self>() && std::is_reference_v<Self>)  // a value is a parameter
struct PromiseOf<P, Self, A...> {
  using type = LambdaPromise<P, Self>;
};
struct RoutinePromise : PromiseBase {
  using PromiseBase::PromiseBase;
  void return_void() noexcept {}
  StartLater initial_suspend() noexcept {
    lazy = true;
    return {this};
  }
  Routine get_return_object();
};

struct TaskWait : Wait {
  TaskBase task;
  TaskWait(TaskBase&& t, Token k);
  bool await_ready();
  template <class P>
  void await_suspend(std::coroutine_handle<P> h) {
    Begin(h.promise());
  }
  void Begin(Frame& waiting);
  TaskBase Result();  // rethrows its failure
};

// After a wait, is the page still there? One rule answers it: what concerns the player's data runs to its
// end, and whatever touches the page comes after `co_await work.With(token())`, which ends the flow together
// with its page. Nobody needs to ask `destroyed()`.
template <class T = void>
class [[nodiscard]] Task : public TaskBase {
 public:
  using TaskBase::TaskBase;
  Task() = default;
  template <class U>
    requires(std::is_void_v<T> && !std::is_void_v<U>)
  Task(Task<U>&& o) : TaskBase(std::move(o)) {}  // drops the result
  struct Awaiter : TaskWait {
    using TaskWait::TaskWait;
    T await_resume() {
      TaskBase t = Result();
      if constexpr (!std::is_void_v<T>) return std::move(*static_cast<Promise<T>*>(t.frame)->value);
    }
  };
  Awaiter operator co_await() { return Awaiter(std::move(*this), {}); }
  Awaiter With(Token t) { return Awaiter(std::move(*this), std::move(t)); }  // cancels the wait, not the work
};

class [[nodiscard]] Routine : public Task<void> {
 public:
  using Task::Task;
};

template <class T>
Task<T> Promise<T>::get_return_object() {
  self = std::coroutine_handle<Promise>::from_promise(*this);
  return Task<T>(static_cast<Frame*>(this));
}

template <class Self, class... A>
constexpr bool CheckThese() {
  static_assert(
      (SafeParameter<A> && ...),
      "coroutine parameters: take values (std::string, Ptr<T>), no references, views or raw pointers");
  static_assert(SafeParameter<Self> || IsObject<Self>() || IsLambda<Self>(),
                "coroutine parameters: take values; and a class with coroutine members derives from Object");
  return true;
}
template <class... A>
constexpr bool CheckParameters() {
  if constexpr (sizeof...(A) == 0)
    return true;
  else
    return CheckThese<A...>();
}
}  // namespace Engine

template <class T, class... A>
struct std::coroutine_traits<Engine::Task<T>, A...> {
  static_assert(Engine::CheckParameters<A...>());
  using promise_type = Engine::PromiseOf<Engine::Promise<T>, A...>::type;
};
template <class... A>
struct std::coroutine_traits<Engine::Routine, A...> {
  static_assert(Engine::CheckParameters<A...>());
  using promise_type = Engine::RoutinePromise;
};

namespace Engine {
// ---------------------------------------------------------------- one-shot answers
struct AnswerState : CancelNode {
  bool set = false, cancelled = false;
  Link waits;
  void Fire() override;
  void WakeAll();
  virtual ~AnswerState() = default;
};
struct AnswerWait : Wait {
  std::shared_ptr<AnswerState> s;
  AnswerWait(std::shared_ptr<AnswerState> x, Token t);
  bool await_ready();
  template <class P>
  void await_suspend(std::coroutine_handle<P> h) {
    Suspend(h.promise(), s->waits);
  }
};
struct Unit {};

// Set once, awaited by any number. Cancelled when its owner is destroyed.
template <class T = void>
class Completion {
  using Value = std::conditional_t<std::is_void_v<T>, Unit, T>;
  struct State final : AnswerState {
    std::optional<Value> value;
  };
  std::shared_ptr<State> _s = std::make_shared<State>();

 public:
  explicit Completion(Object* owner) {
    if (owner) owner->token().Watch(*_s);
  }
  bool Set(Value v = {}) const {  // false when it was set before
    auto s = _s;
    if (s->set || s->cancelled) return false;
    s->value.emplace(std::move(v));
    s->set = true;
    s->WakeAll();
    return true;
  }
  void Cancel() const {
    auto s = _s;
    s->Fire();
  }
  bool done() const { return _s->set || _s->cancelled; }
  struct Awaiter : AnswerWait {
    using AnswerWait::AnswerWait;
    T await_resume() {
      if (!s->set || token.orphaned()) Check();
      if constexpr (!std::is_void_v<T>) return *static_cast<State&>(*s).value;
    }
  };
  Awaiter operator co_await() const { return Awaiter(_s, {}); }
  Awaiter With(Token t) const { return Awaiter(_s, std::move(t)); }
};

// ---------------------------------------------------------------- lambdas as coroutines
Task<> Keep(std::shared_ptr<void> held, Task<> t);
Task<> Keep(Object& owner, std::shared_ptr<void> held, Task<> t);
// Runs a lambda coroutine. Its captures and the memory of `owner` live until it ends.
template <class F, class... A>
Task<> Start(Object* owner, F f, A... a) {
  auto held = std::make_shared<F>(std::move(f));
  Task<> t = (*held)(std::move(a)...);
  return Keep(*owner, std::move(held), std::move(t));
}

Task<> Done();  // for who has nothing to wait for

// ---------------------------------------------------------------- groups
template <class W>
auto AsTask(W w) -> Task<decltype(w.await_resume())> {
  co_return co_await w;
}
template <class W>
Task<> Ended(W w) {
  co_await w;
}  // drops the result

struct Group : Wait {  // waits for several running tasks; gives the index of the first that ended it
  struct Member;
  std::vector<TaskBase*> tasks;
  bool any;
  int first = -1;
  std::vector<std::unique_ptr<Member>> members;
  Group(std::vector<TaskBase*> t, bool any, Token k);
  Group(const Group&) = delete;
  ~Group();
  bool Enough();
  bool await_ready() { return cancelled || Enough(); }
  template <class P>
  void await_suspend(std::coroutine_handle<P> h) {
    Begin(h.promise());
  }
  void Begin(Frame& waiting);
  int await_resume();
};
template <class T>
std::vector<TaskBase*> Pointers(std::vector<Task<T>>& v) {
  std::vector<TaskBase*> p;
  for (auto& t : v) p.push_back(&t);
  return p;
}

// Results in the order of the tasks. The first failure ends the wait; the others go on.
template <class T>
auto WhenAll(std::vector<Task<T>> tasks, Token token = {}) -> Task<std::vector<T>> {
  auto all = Pointers(tasks);
  int failed = co_await Group(all, false, token);
  if (failed >= 0) co_await tasks[failed];
  std::vector<T> results;
  for (auto& t : tasks) results.push_back(co_await t);
  co_return results;
}
Task<> WhenAll(std::vector<Task<>> tasks, Token token = {});
template <class... W>
Task<> WhenAll(W... waits) {
  std::vector<Task<>> tasks;
  (tasks.push_back(Ended(std::move(waits))), ...);
  return WhenAll(std::move(tasks));
}
// Index of the first to end; the others are cancelled through `race`, whose token they were given.
Task<int> FirstOf(CancelSource race, std::vector<Task<>> tasks);
template <class... W>
Task<int> WhenAny(CancelSource race, W... waits) {
  std::vector<Task<>> tasks;
  (tasks.push_back(Ended(std::move(waits))), ...);
  return FirstOf(std::move(race), std::move(tasks));
}
template <class T>
Task<std::pair<int, T>> WhenAny(CancelSource race, std::vector<Task<T>> tasks) {
  auto all = Pointers(tasks);
  int first = co_await Group(all, true, race.token());
  race.Cancel();
  T value = co_await tasks[first];
  co_return std::pair<int, T>(first, std::move(value));
}
}  // namespace Engine
