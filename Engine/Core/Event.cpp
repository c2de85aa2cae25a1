/*
 * Runs listeners and wakes waiting coroutines when an event is raised. A changed list is a new
 * copy, so a raise under way walks the one it began with. Removing only switches a listener off;
 * the next Listen drops it.
 */
#include "Engine/Core/Event.h"

namespace Engine {
std::shared_ptr<Listener> Listener::Own(Object* owner, Listener* listener) {
  std::shared_ptr<Listener> l(listener);
  l->owner = owner;
  l->bound = owner;
  return l;
}
void Listener::Run(std::shared_ptr<Listener> l, Arguments a) {
  // A lost owner and no owner both read as null; bound tells them apart.
  if (!l->on || (l->bound && !l->owner)) return;
  try {
    if (Task<> t = l->Call(a); t && !t.done()) Keep(l, std::move(t)).Forget();  // keeps the captures
  } catch (...) {
    Errors::Report(std::current_exception());
  }
}
void EventBase::Remove(const Id& id) {
  if (auto l = id.lock()) l->on = false;
}
void EventBase::Clear() {
  if (!_list) return;
  for (auto& l : *_list)
    if (!l->kept) l->on = false;
}
bool EventBase::HasListeners() const {
  if (!_list) return false;
  for (auto& l : *_list)
    if (l->on && (!l->bound || l->owner)) return true;
  return false;
}
EventBase::Id EventBase::Listen(std::shared_ptr<Listener> l) {
  auto copy = _list ? std::make_shared<List>(*_list) : std::make_shared<List>();
  std::erase_if(*copy, [](auto& x) { return !x->on || (x->bound && !x->owner); });
  copy->push_back(l);
  _list = copy;
  return l;
}
void EventBase::Raise(Arguments a) {
  auto list = _list;  // listeners may add, remove, destroy the sender or raise again
  Link now;
  // Taken before listeners run: a wait that one of them adds gets the next raise, not this one.
  now.TakeAll(_waits);
  if (list)
    for (auto& l : *list) Listener::Run(l, a);
  while (!now.Alone()) {
    auto* w = static_cast<NextWait*>(now.next);
    w->Deliver(a);
    w->Wake();
  }
}
}  // namespace Engine
