#include "Engine/Ui/Canvas.h"

#include <algorithm>
namespace Engine {
std::vector<Ptr<Canvas>> Canvas::InOrder() {
  std::vector<Ptr<Canvas>> all;
  for (auto* c : World::current->components)
    if (auto* canvas = dynamic_cast<Canvas*>(c); canvas && canvas->running()) all.push_back(canvas);
  std::ranges::stable_sort(all, {}, [](const Ptr<Canvas>& c) {
    return std::pair(std::ranges::find(layers, c->sortingLayer) - layers.begin(), c->sortingOrder);
  });
  return all;
}
void Canvas::LayOut() {
  for (auto& c : InOrder()) c->Get<Element>()->Arrange({0, 0, 1920, 1080});
}
void Canvas::DrawAll() {
  for (auto& c : InOrder()) c->Get<Element>()->Draw(1, {});
  SetView({});
}
Ptr<Element> Canvas::Hit(float x, float y) {
  auto all = InOrder();
  for (auto c = all.rbegin(); c != all.rend(); ++c)
    if (auto hit = (*c)->Get<Element>()->Hit(x, y)) return hit;
  return {};
}
bool Canvas::Tap(float x, float y) {
  auto hit = Hit(x, y);
  if (!hit) return false;
  for (auto o = hit->object(); o; o = o->parent())
    if (auto group = o->Get<CanvasGroup>(); group && !group->interactable) return true;
  if (auto button = hit->object()->GetInParents<Button>(); button && button->interactable) button->clicked();
  return true;
}
}  // namespace Engine
