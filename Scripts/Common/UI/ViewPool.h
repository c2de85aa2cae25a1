// Copies of one row that a list fills again and again: those left over are hidden, not destroyed.
#pragma once
#include "Engine/Engine.h"

// A shown copy of `origin` below `parent`; without one, beside the origin.
template <class View>
Engine::Ptr<View> CopyView(const Engine::Ptr<View>& origin, Engine::Ptr<Engine::SceneObject> parent = {}) {
  auto copy = origin->object()->Clone(parent ? parent : origin->object()->parent());
  copy->SetActive(true);
  return copy->template Get<View>();
}

template <class View>
class ViewPool {
 public:
  void HideAll() {
    for (auto& view : _views) view->object()->SetActive(false);
    _shown = 0;
  }
  Engine::Ptr<View> Next(const Engine::Ptr<View>& origin, Engine::Ptr<Engine::SceneObject> parent = {}) {
    if (_shown == _views.size()) _views.push_back(CopyView(origin, parent));
    _views[_shown]->object()->SetActive(true);
    return _views[_shown++];
  }
  const std::vector<Engine::Ptr<View>>& All() const { return _views; }  // the hidden ones, too

 private:
  std::vector<Engine::Ptr<View>> _views;
  size_t _shown = 0;
};
