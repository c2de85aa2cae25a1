/*
 * Takes requests to load or unload scenes into a queue and works through it in Apply. Load and
 * Unload wait on a completion in their order, which also carries an exception thrown while the
 * scene was built. A scene is known by a number, its index in `_names`; roots are stamped with the
 * number current when they were made, and 0 marks those that stay.
 */
#include "Engine/Core/Scenes.h"

#include <algorithm>

#include "Engine/Core/Scene.h"

namespace Engine {
std::map<std::string, Scenes::Build, std::less<>>& Scenes::Known() {
  static std::map<std::string, Build, std::less<>> known;
  return known;
}
Task<> Scenes::Load(std::string name, SceneMode mode, Token token) {
  auto it = Known().find(name);
  if (it == Known().end()) throw std::runtime_error("no scene of that name: " + name);
  co_await Load(name, it->second, mode, std::move(token));
}
Task<> Scenes::Load(std::string name, Build build, SceneMode mode, Token token) {
  return Give({std::move(name), std::move(build), mode, false, Completion<std::exception_ptr>{nullptr}},
              std::move(token));
}
Task<> Scenes::Unload(std::string name, Token token) {
  if (name == _active || !IsLoaded(name)) throw std::runtime_error("cannot unload scene " + name);
  return Give({std::move(name), {}, {}, true, Completion<std::exception_ptr>{nullptr}}, std::move(token));
}
Task<> Scenes::Give(Order order, Token token) {
  _orders.push_back(order);
  if (auto error = co_await order.done.With(std::move(token))) std::rethrow_exception(error);
}
bool Scenes::IsLoaded(std::string_view name) const {
  return std::ranges::any_of(_loaded, [&](int n) { return _names[n] == name; });
}
int Scenes::Number(const std::string& name) {
  // The first two numbers are not given to names, so a scene cannot get the 0 of kept roots.
  auto it = std::find(_names.begin() + 2, _names.end(), name);
  if (it == _names.end()) it = _names.insert(it, name);
  return int(it - _names.begin());
}
void Scenes::SetActive(std::string name) {
  if (!IsLoaded(name)) throw std::runtime_error("no loaded scene " + name);
  _number = Number(name);
  if (auto old = std::exchange(_active, name); old != name) activeChanged(old, name);
}
void Scenes::Keep(Ptr<SceneObject> object) { object->Root()->_scene = 0; }

void Scenes::Apply() {
  while (!_orders.empty()) {
    auto order = std::move(_orders.front());
    _orders.erase(_orders.begin());
    auto& world = *World::current;
    std::exception_ptr error;
    int number = Number(order.name);
    bool single = !order.unload && order.mode == SceneMode::SINGLE;
    if (single || order.unload) {
      // Handles are gathered first because Destroy takes the root out of the list being walked.
      std::vector<Ptr<SceneObject>> gone;
      for (auto& root : world.roots)
        if (root->_scene && (single || root->_scene == number)) gone.emplace_back(root.get());
      for (auto& root : gone)
        if (root) root->Destroy();
      world.Bury();
      single ? _loaded.clear() : void(std::erase(_loaded, number));
    }
    if (!order.unload) {
      // SceneObject::Create stamps new roots with `_number`, so it must be this scene's while
      // build runs; an additive load puts the old one back.
      int before = std::exchange(_number, number);
      if (!IsLoaded(order.name)) _loaded.push_back(number);
      try {
        order.build();
      } catch (...) {
        // Kept for whoever awaits the order; the rest of the queue goes on.
        error = std::current_exception();
      }
      if (single)
        SetActive(order.name);
      else
        _number = before;
      loaded(order.name, order.mode);
      if (std::exchange(_first, false)) firstLoaded();
    }
    order.done.Set(error);
  }
}
}  // namespace Engine
