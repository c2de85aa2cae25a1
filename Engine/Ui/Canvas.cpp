#include "Engine/Ui/Canvas.h"

#include "Engine/Ui/Interface.h"

namespace Engine {
FIELDS_IN(Canvas, Component, sortingLayer, sortingOrder, overrideSorting)
FIELDS_IN(CanvasGroup, Component, alpha, interactable, blocksTouches, ignoreParentGroups)
FIELDS_IN(RectMask, Component, padding)

std::vector<Canvas*>& Canvas::Shown() {
  static std::vector<Canvas*> all;
  return all;
}
void Canvas::OnEnable() {
  Shown().push_back(this);
  Interface::Changed();
}
void Canvas::OnDisable() {
  std::erase(Shown(), this);
  Interface::Changed();
}
std::vector<Ptr<Canvas>> Canvas::InOrder() {
  std::vector<Ptr<Canvas>> all;
  for (auto* c : Shown())
    if (!c->destroyed()) all.push_back(c);
  std::ranges::stable_sort(all, {}, [](const Ptr<Canvas>& c) {
    return std::pair(std::ranges::find(layers, c->sortingLayer) - layers.begin(), c->sortingOrder);
  });
  return all;
}
void CanvasGroup::OnEnable() { Interface::Changed(); }
void CanvasGroup::OnDisable() { Interface::Changed(); }
void RectMask::OnEnable() { Interface::Changed(); }
void RectMask::OnDisable() { Interface::Changed(); }
}  // namespace Engine
