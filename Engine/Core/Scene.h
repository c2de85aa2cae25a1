// The tree: scene objects and their components.
#pragma once
#include "Engine/Core/Fields.h"
#include "Engine/Core/World.h"
#include "Engine/Data/Vector.h"

namespace Engine {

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
  enum { UPDATE = 1, FIXED_UPDATE = 2, LATE_UPDATE = 4, CHILDREN = 8, ALL = 15 };
  const std::type_info* type;
  Component* (*make)();
  int hooks;  // those that the class has: the others are never called
};

class Component : public Object {
 public:
  Component();
  Ptr<SceneObject> object() const { return _object; }
  bool enabled() const { return _enabled; }
  void SetEnabled(bool on);
  bool running() const { return _on && !destroyed(); }  // alive, enabled and active in the tree
  void Destroy();                                       // this component only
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
  virtual void OnStart() {}  // before the first update of any kind
  virtual void OnFixedUpdate() {}
  virtual void OnUpdate() {}
  virtual void OnLateUpdate() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}  // only what has been created
  // A child was added, taken, moved, shown or hidden. Runs at once: only note it here.
  virtual void OnChildrenChanged() {}
  virtual void OnParentChanging([[maybe_unused]] bool keepPlace) {}  // before the object changes its parent
  virtual void OnParentChanged([[maybe_unused]] bool keepPlace) {}

 private:
  friend class SceneObject;
  friend class World;
  template <class T>
  friend struct HooksOf;
  void Refresh();  // runs the hooks that the present state asks for
  void End();
  SceneObject* _object;
  const ComponentKind* _kind = nullptr;
  bool _enabled = true, _created = false, _on = false, _started = false, _starting = false;
  std::vector<Running> _routines;
};

template <class T>
struct HooksOf : T {  // sees the protected hooks of T; one that is hidden from it is T's own
  template <class Hook>
  static constexpr bool INHERITED = std::is_same_v<Hook, void (Component::*)()>;
  static constexpr int Mask() {
    int mask = ComponentKind::ALL;
    if constexpr (requires { requires INHERITED<decltype(&HooksOf::OnUpdate)>; })
      mask &= ~ComponentKind::UPDATE;
    if constexpr (requires { requires INHERITED<decltype(&HooksOf::OnFixedUpdate)>; })
      mask &= ~ComponentKind::FIXED_UPDATE;
    if constexpr (requires { requires INHERITED<decltype(&HooksOf::OnLateUpdate)>; })
      mask &= ~ComponentKind::LATE_UPDATE;
    if constexpr (requires { requires INHERITED<decltype(&HooksOf::OnChildrenChanged)>; })
      mask &= ~ComponentKind::CHILDREN;
    return mask;
  }
};
template <class T>
constexpr int HookMask() {
  if constexpr (std::is_final_v<T>)
    return ComponentKind::ALL;
  else
    return HooksOf<T>::Mask();
}
template <class T>
inline const ComponentKind COMPONENT_KIND = {&typeid(T), []() -> Component* { return new T; }, HookMask<T>()};

// An object of the tree. Its place is relative to its parent; interface objects have an `Element` for their
// rectangle instead.
class SceneObject : public Object {
 public:
  std::string name;
  int layer = 0;  // which cameras see it: see Layers
  Vector3 position, scale{1, 1, 1};
  Quaternion rotation;

  static Ptr<SceneObject> Create(std::string name, Ptr<SceneObject> parent = {});
  Ptr<SceneObject> Clone(Ptr<SceneObject> parent) const;
  void Destroy();  // none at once, out of the tree at once; hooks at end of frame
  void Destroy(float seconds);
  void DestroyChildren();

  template <class T>
  Ptr<T> Add();
  // T may be a class or an interface. Searches go through the tree from above, children in order.
  template <class T>
  Ptr<T> Get() const;
  template <class T>
  Ptr<T> GetOrAdd() {
    auto t = Get<T>();
    return t ? t : Add<T>();
  }
  template <class T>
  Ptr<T> GetInChildren(bool inactive = false) const;
  template <class T>
  std::vector<Ptr<T>> GetAll(bool inactive = false) const;  // on this object and below
  template <class T>
  Ptr<T> GetInParents(bool inactive = true) const;
  Ptr<SceneObject> Find(std::string_view name) const;      // the first below of that name
  Ptr<SceneObject> FindPath(std::string_view path) const;  // "Body/Head": child by child
  template <class F>
  void EachComponent(F f) const {
    for (size_t i = 0; i < _components.size(); ++i)
      if (!_components[i]->destroyed()) f(*_components[i]);
  }

  void SetActive(bool on);
  bool active() const { return _active; }
  bool activeInTree() const { return _activeInTree; }
  Ptr<SceneObject> parent() const;
  int childCount() const { return int(_children.size()); }
  Ptr<SceneObject> child(int i) const { return _children.at(i).get(); }
  std::vector<Ptr<SceneObject>> children() const;
  int siblingIndex() const;
  void SetSiblingIndex(int i);
  void SetAsFirstSibling() { SetSiblingIndex(0); }
  void SetAsLastSibling() { SetSiblingIndex(1 << 30); }
  // Keeps the local values, or with `keepPlace` what is seen.
  void SetParent(Ptr<SceneObject> parent, bool keepPlace = false);
  bool IsBelow(const SceneObject& other) const;
  void SetLayer(int layer);  // for the whole subtree

  Vector3 worldPosition() const { return ToWorld({}); }
  Quaternion worldRotation() const;
  Vector3 worldScale() const;
  void SetWorldPosition(Vector3 p);
  void SetWorldRotation(Quaternion q);
  Vector3 ToWorld(Vector3 local) const;
  Vector3 ToLocal(Vector3 world) const;

 private:
  friend class World;
  friend class Component;
  friend class Scenes;
  std::vector<std::unique_ptr<SceneObject>>& Siblings() const;
  std::unique_ptr<SceneObject> Leave();
  void Join(std::unique_ptr<SceneObject> me, SceneObject* parent, int at = 1 << 30);
  void Kill();
  void End();
  void Refresh();  // after the own flag or the parent has changed
  bool Flag(bool parentActive);
  void RunHooks();
  void TellChildren() const;
  SceneObject* Root();
  using Pairs = std::vector<std::pair<const Component*, Component*>>;
  SceneObject* CopyTree(Pairs& components) const;
  void ForgetCopies() const;
  void Attach(std::unique_ptr<Component> c, const ComponentKind* kind);
  SceneObject* _parent = nullptr;
  int _scene = 1;  // of a root
  bool _active = true, _activeInTree = false;
  std::vector<std::unique_ptr<SceneObject>> _children;
  std::vector<std::unique_ptr<Component>> _components;
  static inline SceneObject* building = nullptr;  // object of the component under construction
};

struct Layers {                              // 32 names; a camera's mask has one bit for each
  static int Number(std::string_view name);  // a new name takes the next free number
  static const std::string& Name(int number);
  static uint32_t Mask(std::string_view name) { return 1u << Number(name); }
};

template <class T>
Ptr<T> SceneObject::Add() {
  building = this;
  auto* c = new T;
  Attach(std::unique_ptr<Component>(c), &COMPONENT_KIND<T>);
  return Ptr<T>(c);
}
template <class T>
void AddPart(void* field, SceneObject& on) {
  if constexpr (std::is_same_v<T, SceneObject>)
    *static_cast<Ptr<T>*>(field) = Ptr<T>(&on);
  else if constexpr (std::is_base_of_v<Component, T> && std::is_default_constructible_v<T>)
    *static_cast<Ptr<T>*>(field) = on.GetOrAdd<T>();
  else if constexpr (std::is_polymorphic_v<T>)
    *static_cast<Ptr<T>*>(field) = on.Get<T>();
}
template <class T>
T* As(Component& c) {
  if constexpr (std::is_same_v<T, Component>)
    return &c;
  else if constexpr (std::is_base_of_v<Component, T>)
    if (typeid(c) == typeid(T)) return static_cast<T*>(&c);
  return dynamic_cast<T*>(&c);
}
template <class T>
Ptr<T> SceneObject::Get() const {
  for (auto& c : _components)
    if (!c->destroyed())
      if (auto* t = As<T>(*c)) return Ptr<T>(t, c->life());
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
template <class T, class O>
void Collect(const O& o, bool inactive, std::vector<Ptr<T>>& all) {
  if (!inactive && !o.active()) return;
  o.EachComponent([&](Component& c) {
    if (auto* t = As<T>(c)) all.emplace_back(t, c.life());
  });
  for (int i = 0; i < o.childCount(); ++i) Collect(*o.child(i), inactive, all);
}
template <class T>
std::vector<Ptr<T>> SceneObject::GetAll(bool inactive) const {
  std::vector<Ptr<T>> all;
  Collect(*this, inactive, all);
  return all;
}
template <class T>
Ptr<T> SceneObject::GetInParents(bool inactive) const {
  for (auto* o = this; o; o = o->_parent)
    if (inactive || o->_activeInTree)
      if (auto t = o->Get<T>()) return t;
  return {};
}
template <class T>
Ptr<T> Component::Get() const {
  return _object ? _object->Get<T>() : Ptr<T>();
}
template <class T>
Ptr<T> World::First() const {
  for (size_t i = 0; i < roots.size(); ++i)
    if (auto t = roots[i]->GetInChildren<T>()) return t;
  return {};
}
template <class T>
std::vector<Ptr<T>> World::All(bool inactive) const {
  std::vector<Ptr<T>> all;
  for (size_t i = 0; i < roots.size(); ++i) Collect(*roots[i], inactive, all);
  return all;
}
}  // namespace Engine
