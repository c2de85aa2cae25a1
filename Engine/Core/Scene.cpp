/*
 * Holds a tree of objects with components and runs the components' hooks when objects appear,
 * hide, move, get copied or go away. A change of activity sets the flags of a whole subtree first
 * and then walks it again for the hooks, so a hook sees flags that are already right. Destroying
 * marks objects dead at once and queues them in the current World; their last hooks run later, in
 * End. Hooks may change the tree while it is walked, which is why the loops that call them go by
 * index or over a list of handles.
 */
#include "Engine/Core/Scene.h"

#include <algorithm>

namespace Engine {
namespace {
// An exception from a hook is reported here and goes no further, so the caller still finishes its
// own steps and the hooks of others.
void Guard(auto&& f) noexcept {
  try {
    f();
  } catch (...) {
    Errors::Report(std::current_exception());
  }
}
Vector3 Times(Vector3 a, Vector3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
// Divides per axis; a zero divisor gives 0 in that axis instead of infinity, so a flattened parent
// yields finite local values.
Vector3 Over(Vector3 a, Vector3 b) { return {b.x ? a.x / b.x : 0, b.y ? a.y / b.y : 0, b.z ? a.z / b.z : 0}; }
}  // namespace

// ---------------------------------------------------------------- Component
Component::Component() : _object(std::exchange(SceneObject::building, nullptr)) {}
void Component::SetEnabled(bool on) {
  _enabled = on;
  Refresh();
}
void Component::Refresh() {
  if (destroyed() || !_object) return;
  if (_object->_activeInTree && !_created) {
    // Set before the hook runs, as OnCreate may lead back into Refresh and must not be called
    // twice.
    _created = true;
    Guard([&] { OnCreate(); });
  }
  // Asked again after OnCreate, which may have disabled, hidden or destroyed this component.
  bool on = !destroyed() && _enabled && _object->_activeInTree;
  if (on != _on) {
    _on = on;
    if (on && !_started && !std::exchange(_starting, true)) World::current->starting.push_back(this);
    Guard([&] { on ? OnEnable() : OnDisable(); });
  }
  if (!_object->_activeInTree) StopRoutines();
}
void Component::Destroy() {
  if (destroyed()) return;
  life()->alive = false;
  World::current->doomedComponents.push_back(this);
}
void Component::End() {
  if (std::exchange(_on, false)) Guard([&] { OnDisable(); });
  if (_created) Guard([&] { OnDestroy(); });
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
  // Listed before its first step: if that step hides the component, StopRoutines finds this handle
  // and cancels `ended`, and the check below then stops a drive that was not yet stored.
  _routines.push_back(run);
  run._s->drive = Drive(*this, std::move(r), run._s->ended);
  if (run.done()) run._s->drive.Stop();  // its first step hid or destroyed this component
  return run;
}
void Component::StopRoutines() {
  for (auto& r : std::exchange(_routines, {})) r.Stop();
}

// ---------------------------------------------------------------- the tree
Ptr<SceneObject> SceneObject::Create(std::string name, Ptr<SceneObject> parent) {
  if (parent.life() && !parent) NoTarget(parent.life());
  auto o = std::make_unique<SceneObject>();
  auto* p = o.get();
  p->name = std::move(name);
  p->_scene = World::current->scenes._number;
  if (parent) p->layer = parent->layer;
  p->Join(std::move(o), parent.get());
  return p;
}
void SceneObject::Attach(std::unique_ptr<Component> c, const ComponentKind* kind) {
  auto* p = c.get();
  // Set before Refresh, since a hook may add a child and TellChildren then reads `_kind` of this
  // component.
  p->_kind = kind;
  _components.push_back(std::move(c));
  World::current->Register(*p);
  p->Refresh();
}
std::vector<std::unique_ptr<SceneObject>>& SceneObject::Siblings() const {
  return _parent ? _parent->_children : World::current->roots;
}
SceneObject* SceneObject::Root() {
  auto* o = this;
  while (o->_parent) o = o->_parent;
  return o;
}
std::unique_ptr<SceneObject> SceneObject::Leave() {
  // Only a root's `_scene` counts. This object may be a root next, so it takes the number while
  // the old root can still be reached.
  _scene = Root()->_scene;
  auto& list = Siblings();
  auto it = std::ranges::find_if(list, [&](auto& c) { return c.get() == this; });
  auto me = std::move(*it);
  list.erase(it);
  if (auto* parent = std::exchange(_parent, nullptr)) parent->TellChildren();
  return me;
}
void SceneObject::Join(std::unique_ptr<SceneObject> me, SceneObject* parent, int at) {
  _parent = parent;
  auto& list = Siblings();
  list.insert(list.begin() + std::clamp(at, 0, int(list.size())), std::move(me));
  if (parent) parent->TellChildren();
  Refresh();
}
void SceneObject::TellChildren() const {
  for (size_t i = 0; i < _components.size(); ++i)
    if (auto& c = *_components[i]; c._kind->hooks & ComponentKind::CHILDREN && !c.destroyed())
      c.OnChildrenChanged();
}
// Empties handles to the whole subtree without running hooks. Components are not queued one by
// one, because End of the object reaches them.
void SceneObject::Kill() {
  life()->alive = false;
  _activeInTree = false;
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
void SceneObject::Destroy(float seconds) {
  World::current->later.emplace_back(World::current->now[0] + seconds, this);
}
void SceneObject::DestroyChildren() {
  while (!destroyed() && !_children.empty()) _children.back()->Destroy();
}
void SceneObject::End() {
  for (size_t i = 0; i < _components.size(); ++i) _components[i]->End();
  for (size_t i = 0; i < _children.size(); ++i) _children[i]->End();
  FireToken();
}
// Returns whether the flag changed. If it did not, nothing below can have changed either, so the
// subtree is skipped.
bool SceneObject::Flag(bool parentActive) {
  if (_activeInTree == (parentActive && _active)) return false;
  _activeInTree = !_activeInTree;
  for (auto& c : _children) c->Flag(_activeInTree);
  return true;
}
void SceneObject::RunHooks() {
  // Component::Refresh acts on a difference between `_on` and the wanted state, so one that a hook
  // has already brought up to date gets no hook twice.
  for (size_t i = 0; i < _components.size(); ++i) _components[i]->Refresh();
  for (auto& child : children())                     // a hook may move or destroy any of them
    if (child && child->_active) child->RunHooks();  // the others have seen no change
}
void SceneObject::Refresh() {
  if (Flag(!_parent || _parent->_activeInTree)) RunHooks();
}
void SceneObject::SetActive(bool on) {
  if (std::exchange(_active, on) == on || destroyed()) return;
  if (_parent) _parent->TellChildren();
  Refresh();
}
Ptr<SceneObject> SceneObject::parent() const {
  return _parent == World::current->_templates.get() ? nullptr : _parent;
}
std::vector<Ptr<SceneObject>> SceneObject::children() const {
  std::vector<Ptr<SceneObject>> all;
  for (auto& c : _children) all.emplace_back(c.get());
  return all;
}
int SceneObject::siblingIndex() const {
  auto& list = Siblings();
  return int(std::ranges::find_if(list, [&](auto& c) { return c.get() == this; }) - list.begin());
}
void SceneObject::SetSiblingIndex(int i) {
  if (destroyed()) return;
  auto& list = Siblings();
  // `to` counts in the list without this object: in a, b, c, moving a to 1 gives b, a, c.
  int from = siblingIndex(), to = std::clamp(i, 0, int(list.size()) - 1);
  if (from == to) return;
  auto me = std::move(list[from]);
  list.erase(list.begin() + from);
  list.insert(list.begin() + to, std::move(me));
  if (_parent) _parent->TellChildren();
}
bool SceneObject::IsBelow(const SceneObject& other) const {
  for (auto* o = _parent; o; o = o->_parent)
    if (o == &other) return true;
  return false;
}
void SceneObject::SetParent(Ptr<SceneObject> parent, bool keepPlace) {
  if (destroyed()) return;
  if (parent.life() && !parent) NoTarget(parent.life());
  if (parent && (parent == this || parent->IsBelow(*this)))
    throw std::logic_error(name + " cannot become a child of its own child " + parent->name);
  for (size_t i = 0; i < _components.size(); ++i) _components[i]->OnParentChanging(keepPlace);
  // Read before the object leaves, since the old parents are part of it.
  Vector3 place = worldPosition(), size = worldScale();
  Quaternion turn = worldRotation();
  Join(Leave(), parent.get());
  if (keepPlace) {
    SetWorldPosition(place);
    SetWorldRotation(turn);
    scale = _parent ? Over(size, _parent->worldScale()) : size;
  }
  for (size_t i = 0; i < _components.size(); ++i) _components[i]->OnParentChanged(keepPlace);
}
void SceneObject::SetLayer(int number) {
  layer = number;
  for (auto& c : _children) c->SetLayer(number);
}
Ptr<SceneObject> SceneObject::Find(std::string_view wanted) const {
  for (auto& c : _children) {
    if (c->name == wanted) return c.get();
    if (auto f = c->Find(wanted)) return f;
  }
  return {};
}
// Takes "Body/Head" apart as "Body" (4 characters) and the rest from 5 on. The first child of the
// fitting name decides: its later namesakes are not tried.
Ptr<SceneObject> SceneObject::FindPath(std::string_view path) const {
  auto part = path.substr(0, path.find('/'));
  for (auto& c : _children)
    if (c->name == part)
      return part.size() == path.size() ? Ptr<SceneObject>(c.get())
                                        : c->FindPath(path.substr(part.size() + 1));
  return {};
}

// ---------------------------------------------------------------- places
Vector3 SceneObject::ToWorld(Vector3 p) const {
  // Scale, turn, shift, from this object up to the root. In an unturned parent at (10, 0, 0) with
  // scale 2, the point (1, 2, 3) becomes (12, 4, 6).
  for (auto* o = this; o; o = o->_parent) {
    p = Turn(o->rotation, Times(p, o->scale));
    p = {p.x + o->position.x, p.y + o->position.y, p.z + o->position.z};
  }
  return p;
}
Vector3 SceneObject::ToLocal(Vector3 p) const {
  if (_parent) p = _parent->ToLocal(p);
  p = {p.x - position.x, p.y - position.y, p.z - position.z};
  return Over(Turn(Back(rotation), p), scale);
}
Quaternion SceneObject::worldRotation() const {
  return _parent ? _parent->worldRotation() * rotation : rotation;
}
Vector3 SceneObject::worldScale() const { return _parent ? Times(_parent->worldScale(), scale) : scale; }
void SceneObject::SetWorldPosition(Vector3 p) { position = _parent ? _parent->ToLocal(p) : p; }
void SceneObject::SetWorldRotation(Quaternion q) {
  rotation = _parent ? Back(_parent->worldRotation()) * q : q;
}

// ---------------------------------------------------------------- copies
SceneObject* SceneObject::CopyTree(Pairs& components) const {
  auto* o = new SceneObject;
  o->name = name;
  o->layer = layer;
  o->position = position;
  o->rotation = rotation;
  o->scale = scale;
  o->_active = _active;
  // Leaves a mark on the original, by which copied fields can swap a reference into this tree for
  // its copy.
  life()->copy = o;
  o->_components.reserve(_components.size());
  o->_children.reserve(_children.size());
  for (auto& c : _components) {
    if (c->destroyed()) continue;
    // The Component constructor takes this pointer and clears it, so it must be set again before
    // each make().
    building = o;
    auto* k = c->_kind->make();
    k->_kind = c->_kind;
    k->_enabled = c->_enabled;
    o->_components.emplace_back(k);
    c->life()->copy = k;
    components.push_back({c.get(), k});
  }
  for (auto& c : _children) {
    auto* k = c->CopyTree(components);
    k->_parent = o;
    o->_children.emplace_back(k);
  }
  return o;
}
// Left in place, the marks would send references of a later copy to this one.
void SceneObject::ForgetCopies() const {
  life()->copy = nullptr;
  for (auto& c : _components) c->life()->copy = nullptr;
  for (auto& c : _children) c->ForgetCopies();
}
Ptr<SceneObject> SceneObject::Clone(Ptr<SceneObject> parent) const {
  if (parent.life() && !parent) NoTarget(parent.life());
  Pairs components;
  std::unique_ptr<SceneObject> o(CopyTree(components));
  // Needs all copies to exist, since a field may refer to an object that comes later in the walk.
  for (auto& [from, to] : components) to->GetFields().Copy(from->GetFields());
  ForgetCopies();
  for (auto& [from, to] : components) World::current->Register(*to);
  auto* p = o.get();
  p->_scene = World::current->scenes._number;
  // Taken before the hooks, which may destroy the copy: the caller then gets a handle that tests
  // false.
  Ptr<SceneObject> copy = p;
  p->Join(std::move(o), parent.get());  // the whole copy exists before its first hook
  return copy;
}

static std::vector<std::string>& LayerNames() {
  static std::vector<std::string> names{"Default"};
  return names;
}
int Layers::Number(std::string_view name) {
  auto& names = LayerNames();
  auto it = std::ranges::find(names, name);
  if (it != names.end()) return int(it - names.begin());
  // Mask shifts a 32-bit one by the number, so 31 is the highest that fits.
  if (names.size() == 32) throw std::length_error("more than 32 layers: " + std::string(name));
  names.emplace_back(name);
  return int(names.size()) - 1;
}
const std::string& Layers::Name(int number) { return LayerNames().at(number); }
}  // namespace Engine
