#include "Engine/Core/Task.h"
namespace Engine {
// ---------------------------------------------------------------- objects
int Object::bodies;
static int last = 1000;  // small numbers have meanings of their own where objects key a cache
Object::Object() : _life(new Life), _number(++last) { ++bodies; }
// Objects of the tree are told first and freed when nothing runs on them (World::Bury). Any other object
// frees what still runs on it.
Object::~Object() {
  --bodies;
  Frame::DropAll(_frames);
  _life->alive = false;
  FireToken();
  if (--_life->handles == 0) delete _life;
}
void NoTarget(const Life* l) { throw DestroyedError(l ? "destroyed object used" : "none used"); }

// ---------------------------------------------------------------- tokens
struct CancelState : std::enable_shared_from_this<CancelState> {
  struct Up final : CancelNode {
    CancelState* to = nullptr;
    void Fire() override { to->Fire(); }
  };
  bool fired = false;
  Link nodes;
  Up up[2];
  // An object is gone for others at once, while its token fires only at the end of the frame.
  Ptr<Object> owner;
  std::shared_ptr<CancelState> parents[2];
  bool Orphaned() const {
    return (owner.life() && !owner) || (parents[0] && parents[0]->Orphaned()) ||
           (parents[1] && parents[1]->Orphaned());
  }
  void Fire() {
    if (std::exchange(fired, true)) return;
    auto keep = shared_from_this();  // a coroutine that ends here may have held the last source
    while (!nodes.Alone()) {
      auto* n = static_cast<CancelNode*>(nodes.next);
      n->Unlink();
      n->Fire();
    }
  }
};
Token Object::token() {
  if (!_cancel) {
    _cancel = std::make_shared<CancelState>();
    _cancel->fired = _tokenFired;
    _cancel->owner = this;
  }
  return Token(_cancel);
}
void Object::FireToken() {
  _tokenFired = true;
  if (auto keep = _cancel) keep->Fire();
}

Token::Token() = default;
Token::Token(std::shared_ptr<CancelState> s) : _s(std::move(s)) {}
Token::Token(const Token&) = default;
Token::Token(Token&&) noexcept = default;
Token& Token::operator=(Token o) noexcept {
  _s.swap(o._s);
  return *this;
}
Token::~Token() = default;
bool Token::cancelled() const { return _s && (_s->fired || _s->Orphaned()); }
bool Token::orphaned() const { return _s && _s->Orphaned(); }
void Token::Check() const {
  if (cancelled()) throw Cancelled{};
}
void Token::Watch(CancelNode& n) const {
  if (_s) _s->nodes.Append(n);
}

CancelSource::CancelSource(Token a, Token b) : _s(std::make_shared<CancelState>()) {
  const Token* parents[] = {&a, &b};
  for (int i = 0; i < 2; ++i) {
    _s->up[i].to = _s.get();
    _s->parents[i] = parents[i]->_s;
    parents[i]->Watch(_s->up[i]);
    if (parents[i]->cancelled()) _s->fired = true;
  }
}
void CancelSource::Cancel() {
  auto keep = _s;
  keep->Fire();
}
Token CancelSource::Renew(Token a, Token b) {
  CancelSource old(std::move(a), std::move(b));
  std::swap(_s, old._s);
  old.Cancel();
  return token();
}

// ---------------------------------------------------------------- frames
Link Frame::unowned, Frame::doomed;
bool Frame::dropping;
namespace {
std::coroutine_handle<> following;  // the waiter of a coroutine that has just finished
int depth;
Link late;  // waits woken too deep in the stack; resumed by the outermost
}  // namespace
Frame::Frame() { unowned.Append(*this); }
Frame::Frame(const Object& o) { o.frames().Append(*this); }
Frame::~Frame() {
  if (task) task->frame = nullptr;
}
void Frame::Free() {
  bool was = std::exchange(dropping, true);
  self.destroy();
  dropping = was;
}
void Frame::Stop() {
  stopped = true;
  doomed.Append(*this);
}
bool Frame::StandsStill() const {
  for (auto* f = this; f; f = f->outer)
    if (f->stopped) return true;
  return false;
}
void Frame::DropAll(Link& frames) {
  while (!frames.Alone()) static_cast<Frame*>(frames.next)->Free();
}
void Frame::Drop() {
  for (Frame* f = this; f;) {
    Frame* up = f->waiters.Alone() ? nullptr : static_cast<Wait*>(f->waiters.next)->frame;
    f->Free();
    f = up;
  }
}
bool Frame::Finish() noexcept {
  done = true;
  if (!waiters.Alone()) following = static_cast<Wait*>(waiters.next)->Ended();
  if (!task && error) Errors::Report(error);
  return !task;  // nobody holds it: the frame frees itself
}
// Every resume goes through here. A finishing coroutine names its waiter in `following` and returns, so
// chains of any length need constant stack, also without optimisation.
void Resume(std::coroutine_handle<> h) {
  ++depth;
  while (h) {
    h.resume();
    h = std::exchange(following, {});
  }
  --depth;
  while (depth == 0 && !late.Alone()) Resume(static_cast<Wait*>(late.next)->Take());
}

void TaskBase::LetGo() noexcept {
  Frame* f = std::exchange(frame, nullptr);
  if (!f) return;
  f->task = nullptr;
  if (f->done && f->error) Errors::Report(f->error);
  const bool hasGoneCaptures = f->closure;  // they end with who awaited it
  if (f->done || !f->started || (hasGoneCaptures && f->waits))
    f->self.destroy();
  else if (f->lazy || hasGoneCaptures)
    f->Stop();
}
void TaskBase::Stop() {
  if (frame && !frame->done) {
    frame->task = nullptr;
    std::exchange(frame, nullptr)->Stop();
  }
}
void TaskBase::Forget() {
  if (frame && !frame->done && frame->closure) {
    frame->Drop();
    throw std::logic_error("a lambda with captures was started and forgotten: use Start(owner, lambda)");
  }
  LetGo();
}

// ---------------------------------------------------------------- waits
void Wait::OnCancel::Fire() {
  wait->cancelled = true;
  wait->Wake();
}
Wait::Wait(Token t) : token(std::move(t)), cancelled(token.cancelled()) {}
Wait::Wait(const Wait& o) : Wait(o.token) {}
Wait::~Wait() = default;
bool Wait::Ready() { return true; }
std::coroutine_handle<> Wait::Ended() { return Take(); }
void Wait::Suspend(Frame& waiting, Link& source) {
  frame = &waiting;
  frame->waits = true;
  if (frame->StandsStill()) return;
  source.Append(*this);
  onCancel.wait = this;
  token.Watch(onCancel);
}
std::coroutine_handle<> Wait::Take() {
  Unlink();
  onCancel.Unlink();
  if (frame->StandsStill()) return nullptr;
  frame->waits = false;
  return frame->self;
}
void Wait::Wake() {
  if (depth > 50) {
    onCancel.Unlink();
    late.Append(*this);
    return;
  }
  if (auto h = Take()) Resume(h);
}
void Wait::Check() const {
  if (error) std::rethrow_exception(error);
  if (cancelled || token.orphaned()) throw Cancelled{};
}

Task<void> Promise<void>::get_return_object() {
  self = std::coroutine_handle<Promise>::from_promise(*this);
  return Task<void>(static_cast<Frame*>(this));
}
Routine RoutinePromise::get_return_object() {
  self = std::coroutine_handle<RoutinePromise>::from_promise(*this);
  return Routine(static_cast<Frame*>(this));
}

TaskWait::TaskWait(TaskBase&& t, Token k) : Wait(std::move(k)), task(std::move(t)) {}
bool TaskWait::await_ready() {
  if (!task) throw std::logic_error("task awaited twice");
  if (!task.frame->started) Resume(task.frame->self);
  return task.done() || cancelled;
}
void TaskWait::Begin(Frame& waiting) {
  if (task.frame->lazy) task.frame->outer = &waiting;  // a routine stops with the routine that awaits it
  Suspend(waiting, task.frame->waiters);
}
TaskBase TaskWait::Result() {
  if (!task.done() || token.orphaned()) Check();
  TaskBase t(std::move(task));  // the frame is freed now, not at the end of the expression
  if (auto e = std::exchange(t.frame->error, nullptr)) std::rethrow_exception(e);
  return t;
}

void AnswerState::Fire() {
  if (!set && !std::exchange(cancelled, true)) WakeAll();
}
void AnswerState::WakeAll() {
  while (!waits.Alone()) {
    auto* w = static_cast<Wait*>(waits.next);
    w->cancelled = cancelled;
    w->Wake();
  }
}
AnswerWait::AnswerWait(std::shared_ptr<AnswerState> x, Token t) : Wait(std::move(t)), s(std::move(x)) {}
bool AnswerWait::await_ready() {
  cancelled |= s->cancelled;
  return s->set || cancelled;
}

Task<> Keep(std::shared_ptr<void>, Task<> t) { co_await t; }
Task<> Keep(Object&, std::shared_ptr<void>, Task<> t) { co_await t; }

struct Group::Member : Wait {
  Group* group = nullptr;
  std::coroutine_handle<> Ended() override {
    Unlink();
    return group->Enough() ? group->Take() : nullptr;
  }
};
Group::Group(std::vector<TaskBase*> t, bool a, Token k) : Wait(std::move(k)), tasks(std::move(t)), any(a) {}
Group::~Group() = default;
bool Group::Enough() {
  bool open = false;
  for (size_t i = 0; i < tasks.size(); ++i)
    if (!tasks[i]->done())
      open = true;
    else if (any || tasks[i]->frame->error) {
      first = int(i);
      return true;
    }
  return !open;
}
void Group::Begin(Frame& waiting) {
  static Link none;
  Suspend(waiting, none);
  for (auto* t : tasks)
    if (t->frame && !t->done()) {
      auto& m = *members.emplace_back(new Member);
      m.group = this;
      m.frame = frame;
      t->frame->waiters.Append(m);
    }
}
int Group::await_resume() {
  members.clear();
  Check();
  return first;
}
Task<> Done() { co_return; }
Task<> WhenAll(std::vector<Task<>> tasks, Token token) {
  auto all = Pointers(tasks);
  int failed = co_await Group(all, false, token);
  if (failed >= 0) co_await tasks[failed];
}
Task<int> FirstOf(CancelSource race, std::vector<Task<>> tasks) {
  auto all = Pointers(tasks);
  int first = co_await Group(all, true, race.token());
  race.Cancel();
  co_await tasks[first];  // its failure is the failure of the group
  co_return first;
}
}  // namespace Engine
