/*
 * Finds the controls that a touch would reach and offers small tasks for waiting and for the back
 * key. TouchableControls goes through the elements, keeps those that take taps, and asks
 * PlaceToTouch for a point where nothing else lies on top.
 */
#include "Sample/Controls.h"

#include "Engine/Ui/Button.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/Interface.h"

using namespace Engine;

namespace Sample {
namespace {
std::string PathOf(const SceneObject& object) {
  return object.parent() ? PathOf(*object.parent()) + "/" + object.name : object.name;
}
// A Selectable decides alone: if it is disabled, a click handler on the same object doesn't make
// it count.
bool TakesTaps(const SceneObject& object) {
  if (auto selectable = object.Get<Selectable>())
    return selectable->enabled() && selectable->IsInteractable();
  return object.Get<ClickHandler>() || object.Get<PressHandler>() || object.Get<DragHandler>();
}
}  // namespace

std::optional<Vector2> PlaceToTouch(const Element& element) {
  const Rect shown = element.OnScreen().Common({0, 0, Interface::WIDTH, Interface::HEIGHT});
  if (shown.empty()) return {};
  for (float part : {.5f, .04f}) {
    // The rectangle's y runs against that of the touch. On a screen 1000 high, y 100 and height 50
    // give a middle at 875.
    const Vector2 place{shown.x + shown.w * part, Interface::HEIGHT - shown.y - shown.h * part};
    const auto hit = Interface::Hit(place);
    // A hit on a child, such as the label in a button, counts as a hit on the element.
    if (hit && (hit.get() == &element || hit->object()->IsBelow(*element.object()))) return place;
  }
  return {};
}
std::vector<Control> TouchableControls(Ptr<SceneObject> below) {
  std::vector<Control> controls;
  for (auto& element : below ? below->GetAll<Element>() : World::current->All<Element>())
    if (TakesTaps(*element->object()))
      if (auto place = PlaceToTouch(*element))
        controls.push_back({PathOf(*element->object()), *place, bool(element->Get<Button>())});
  return controls;
}
Task<> Frames(int count) {
  while (count-- > 0) co_await NextFrame();
}
Task<> PressBack() {
  Input::PressKey(KeyCode::ESCAPE);
  // The key stays down for one frame, so that code which looks at the input once a frame can
  // notice it.
  co_await NextFrame();
  Input::ReleaseKey(KeyCode::ESCAPE);
}
}  // namespace Sample
