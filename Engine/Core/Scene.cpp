#include "Engine/Core/Scene.h"

#include <algorithm>
namespace Engine {

// ---------------------------------------------------------------- Component
Component::Component() : _object(std::exchange(SceneObject::building, nullptr)) {}
bool Component::running() const { return !destroyed() && _enabled && _object && _object->activeInTree(); }
void Component::SetEnabled(bool on) {
  _enabled = on;
  Refresh();
}
void Component::Refresh() {
  if (destroyed() || !_object) return;
  bool active = _object->activeInTree();
  if (active && !_created) {
    _created = true;
    Hooked::Guard([&] { OnCreate(); });
  }
  bool on = running();
  if (on != _on) {
    _on = on;
    Hooked::Guard([&] { on ? OnEnable() : OnDisable(); });
  }
  if (!active) StopRoutines();
}
void Component::Destroy() {
  if (destroyed()) return;
  life()->alive = false;
  World::current->doomedComponents.push_back(this);
}
void Component::End() {
  if (std::exchange(_on, false)) Hooked::Guard([&] { OnDisable(); });
  if (_created) Hooked::Guard([&] { OnDestroy(); });
  StopRoutines();
  FireToken();
}
namespace {
Task<> Drive(Component&, Routine r, Completion<> ended) {
  Finally end([&] { ended.Set(); });
  co_await r;
}
}  // namespace
Running Component::Run(Routine r) {
  Running run;
  if (!_object || !_object->activeInTree()) return run;  // the routine is freed, it never ran
  std::erase_if(_routines, [](auto& x) { return x.done(); });
  run._s = std::make_shared<Running::State>();
  _routines.push_back(run);
  run._s->drive = Drive(*this, std::move(r), run._s->ended);
  if (run.done()) run._s->drive.Stop();  // its first step hid or destroyed this component
  return run;
}
void Component::StopRoutines() {
  for (auto& r : std::exchange(_routines, {})) r.Stop();
}

// ---------------------------------------------------------------- SceneObject
Ptr<SceneObject> SceneObject::Create(std::string name, Ptr<SceneObject> parent) {
  auto o = std::make_unique<SceneObject>();
  auto* p = o.get();
  p->name = std::move(name);
  p->_parent = parent.get();
  (parent ? parent->_children : World::current->roots).push_back(std::move(o));
  return p;
}
void SceneObject::Attach(std::unique_ptr<Component> c, const ComponentKind* kind) {
  auto* p = c.get();
  p->_kind = kind;
  _components.push_back(std::move(c));
  World::current->components.push_back(p);
  p->Refresh();
}
std::unique_ptr<SceneObject> SceneObject::Leave() {
  auto& list = _parent ? _parent->_children : World::current->roots;
  auto it = std::find_if(list.begin(), list.end(), [&](auto& c) { return c.get() == this; });
  auto me = std::move(*it);
  list.erase(it);
  _parent = nullptr;
  return me;
}
void SceneObject::Kill() {
  life()->alive = false;
  for (auto& c : _components) c->life()->alive = false;
  for (auto& c : _children) c->Kill();
}
void SceneObject::Destroy() {
  if (destroyed()) return;
  auto me = Leave();
  Kill();
  World::current->doomed.push_back(this);
  World::current->buried.push_back(std::move(me));
}
void SceneObject::End() {
  for (size_t i = 0; i < _components.size(); ++i) _components[i]->End();
  for (size_t i = 0; i < _children.size(); ++i) _children[i]->End();
  FireToken();
}
void SceneObject::Refresh() {
  for (size_t i = 0; i < _components.size(); ++i) _components[i]->Refresh();
  for (size_t i = 0; i < _children.size(); ++i) _children[i]->Refresh();
}
void SceneObject::SetActive(bool on) {
  if (std::exchange(_active, on) != on && !destroyed()) Refresh();
}
int SceneObject::siblingIndex() const {
  auto& list = _parent ? _parent->_children : World::current->roots;
  return int(std::find_if(list.begin(), list.end(), [&](auto& c) { return c.get() == this; }) - list.begin());
}
void SceneObject::SetSiblingIndex(int i) {
  auto* parent = _parent;
  auto me = Leave();
  _parent = parent;
  auto& list = parent ? parent->_children : World::current->roots;
  list.insert(list.begin() + std::clamp(i, 0, int(list.size())), std::move(me));
}
void SceneObject::SetParent(Ptr<SceneObject> parent) {
  auto me = Leave();
  _parent = parent.get();
  (parent ? parent->_children : World::current->roots).push_back(std::move(me));
  Refresh();
}
Ptr<SceneObject> SceneObject::Find(std::string_view wanted) const {
  for (auto& c : _children) {
    if (c->name == wanted) return c.get();
    if (auto f = c->Find(wanted)) return f;
  }
  return {};
}
SceneObject* SceneObject::CopyTree(Copies& copies) const {
  auto* o = new SceneObject;
  o->name = name;
  o->x = x;
  o->y = y;
  o->_active = _active;
  copies.pairs.push_back({this, o});
  for (auto& c : _components) {
    building = o;
    auto* k = c->_kind->make();
    k->_kind = c->_kind;
    k->_enabled = c->_enabled;
    o->_components.emplace_back(k);
    copies.pairs.push_back({c.get(), k});
  }
  for (auto& c : _children) {
    auto* k = c->CopyTree(copies);
    k->_parent = o;
    o->_children.emplace_back(k);
  }
  return o;
}
Ptr<SceneObject> SceneObject::Clone(Ptr<SceneObject> parent) const {
  Copies copies;
  std::unique_ptr<SceneObject> o(CopyTree(copies));
  auto* p = o.get();
  for (auto& [from, to] : copies.pairs)
    if (auto* c = dynamic_cast<Component*>(to)) {
      c->GetFields().Copy(dynamic_cast<const Component*>(from)->GetFields(), copies);
      World::current->components.push_back(c);
    }
  p->_parent = parent.get();
  (parent ? parent->_children : World::current->roots).push_back(std::move(o));
  p->Refresh();  // the whole copy exists before its first hook
  return p;
}

// ---------------------------------------------------------------- events
std::shared_ptr<Listener> Listener::Own(Object* owner, Listener* listener) {
  std::shared_ptr<Listener> l(listener);
  l->owner = owner;
  l->bound = owner;
  return l;
}
void Listener::Run(std::shared_ptr<Listener> l, Arguments a) {
  if (!l->on || (l->bound && !l->owner)) return;
  Hooked::Guard([&] {
    if (Task<> t = l->Call(a); t && !t.done()) Keep(l, std::move(t)).Forget();
  });  // keeps the captures
}
EventBase::EventBase() : _list(std::make_shared<List>()) {}
EventBase::~EventBase() = default;
void EventBase::Remove(const Id& id) {
  if (auto l = id.lock()) l->on = false;
}
void EventBase::Clear() {
  for (auto& l : *_list) l->on = false;
}
EventBase::Id EventBase::Listen(std::shared_ptr<Listener> l) {
  auto copy = std::make_shared<List>(*_list);
  std::erase_if(*copy, [](auto& x) { return !x->on || (x->bound && !x->owner); });
  copy->push_back(l);
  _list = copy;
  return l;
}
void EventBase::Raise(Arguments a) {
  auto list = _list;  // listeners may add, remove, destroy the sender or raise again
  Link now;
  now.TakeAll(_waits);
  for (auto& l : *list) Listener::Run(l, a);
  while (!now.Alone()) {
    auto* w = static_cast<NextWait*>(now.next);
    w->Deliver(a);
    w->Wake();
  }
}

// ---------------------------------------------------------------- World
void World::Poll(Phase phase) {
  Link now;
  now.TakeAll(waits[int(phase)]);
  while (!now.Alone()) {
    auto* w = static_cast<Wait*>(now.next);
    bool ready = true;
    try {
      ready = w->Ready();
    } catch (...) {
      w->error = std::current_exception();
    }
    if (ready)
      w->Wake();
    else
      waits[int(phase)].Append(*w);
  }
}
void World::Step(float dt) {
  ++frame;
  delta = dt * timeScale;
  now[0] += delta;
  now[1] += dt;
  now[2] += dt;
  for (_fixed += delta; _fixed >= fixedStep; _fixed -= fixedStep) {
    Each([](Component& c) {
      if (c.running()) c.OnFixedUpdate();
    });
    Poll(Phase::FIXED);
  }
  Each([](Component& c) {
    if (c.running() && !std::exchange(c._started, true)) c.OnStart();
  });
  Each([](Component& c) {
    if (c.running() && c._started) c.OnUpdate();
  });
  Poll(Phase::UPDATE);
  for (auto& ring : movers) {
    Link now;
    for (now.TakeAll(ring); !now.Alone();) {
      auto* m = static_cast<Mover*>(now.next);
      ring.Append(*m);
      Hooked::Guard([&] { m->Move(); });
    }
  }
  Each([](Component& c) {
    if (c.running() && c._started) c.OnLateUpdate();
  });
  Poll(Phase::END_OF_FRAME);
  Bury();
}
void World::Bury() {
  Frame::DropAll(Frame::doomed);
  if (_reset)
    while (!roots.empty()) roots.back()->Destroy();
  while (!doomed.empty() || !doomedComponents.empty()) {
    auto objects = std::exchange(doomed, {});
    for (auto* o : objects) o->End();
    for (auto* c : std::exchange(doomedComponents, {})) {
      if (std::any_of(objects.begin(), objects.end(), [&](auto* o) { return o == c->_object; })) continue;
      c->End();
      auto& list = c->_object->_components;
      auto it = std::find_if(list.begin(), list.end(), [&](auto& x) { return x.get() == c; });
      buried.push_back(std::move(*it));
      list.erase(it);
    }
  }
  Frame::DropAll(Frame::doomed);
  std::erase_if(components, [](Component* c) { return c->destroyed(); });
  auto free = [](auto& self, Object& o) -> bool {  // nothing runs on it or on anything below
    if (!o.frames().Alone() || o.held()) return false;
    if (auto* s = dynamic_cast<SceneObject*>(&o)) {
      for (auto& c : s->_components)
        if (!self(self, *c)) return false;
      for (auto& c : s->_children)
        if (!self(self, *c)) return false;
    }
    return true;
  };
  for (bool again = true; std::exchange(again, false);)
    for (size_t i = 0; i < buried.size(); ++i)
      if (free(free, *buried[i])) {
        auto dead = std::move(buried[i]);
        buried.erase(buried.begin() + i--);
        dead.reset();
        again = true;
      }
  if (std::exchange(_reset, false)) {
    Frame::DropAll(Frame::unowned);
    auto drop = [](auto& self, Object& o) -> void {
      Frame::DropAll(o.frames());
      if (auto* s = dynamic_cast<SceneObject*>(&o)) {
        for (auto& c : s->_components) self(self, *c);
        for (auto& c : s->_children) self(self, *c);
      }
    };
    for (auto& b : buried) drop(drop, *b);
    buried.clear();
  }
}
void World::Reset() { _reset = true; }
World::~World() {
  Reset();
  Bury();
  current = nullptr;
}
}  // namespace Engine
namespace Engine {
World::World() { current = this; }
}  // namespace Engine
