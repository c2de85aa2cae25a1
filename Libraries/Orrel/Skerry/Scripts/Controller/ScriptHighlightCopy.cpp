/*
 * Builds a look-alike of a piece of interface and keeps it in step with the original. CopyTree
 * pairs each original with a bare copy and gives the controls a RelayButton, and Follow then
 * copies look, size and place over the pairs at each late update. Touches go the other way, from
 * the relay to the handlers on the original.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptHighlightCopy.h"

#include "Engine/Ui/PaintEffects.h"

using namespace Engine;

namespace {
// Hands its touches to all that would have heard them on the original, before its own listeners hear of them.
class RelayButton : public Button {
 public:
  // An original that was lifted above the shade takes its taps itself. They count all the same.
  void Represent(Ptr<SceneObject> original) {
    _original = original;
    if (auto button = original->Get<Button>())
      button->clicked.Add(this, [this] {
        // During a relayed click the original may raise its own clicked, which would come back
        // here. The flag drops that echo, since OnClick reports the tap itself afterwards.
        if (!_isRelaying) clicked();
      });
  }

 protected:
  void OnPress(const Pointer& pointer) override {
    Button::OnPress(pointer);
    Relay(&PressHandler::OnPress, pointer);
  }
  void OnRelease(const Pointer& pointer) override {
    Button::OnRelease(pointer);
    Relay(&PressHandler::OnRelease, pointer);
  }
  void OnClick(const Pointer& pointer) override {
    // Filtered before relaying, so a click on a disabled control doesn't reach the original
    // either.
    if (pointer.finger < -1 || !IsInteractable()) return;
    _isRelaying = true;
    Relay(&ClickHandler::OnClick, pointer);
    _isRelaying = false;
    // What the original does in answer may destroy this button, so it is asked before its
    // listeners are called.
    if (!destroyed()) clicked();
  }

 private:
  template <class Handler>
  void Relay(void (Handler::*hear)(const Pointer&), const Pointer& pointer) {
    if (!_original) return;
    // Asks every component, since several on one object may handle the same touch. The comparison
    // of objects leaves out those that sit elsewhere in the tree.
    for (auto& component : _original->GetAll<Component>(true))
      if (auto handler = component.As<Handler>(); handler && component->object() == _original)
        (*handler.*hear)(pointer);
  }

  Ptr<SceneObject> _original;
  bool _isRelaying = false;
};

// Only the fields of T itself: the original may be of a derived class.
template <class T>
Ptr<T> Mirror(const SceneObject& original, SceneObject& copy) {
  // Without such a component on the original, nothing is added to the copy.
  auto from = original.Get<T>();
  if (!from) return {};
  auto to = copy.GetOrAdd<T>();
  to->T::GetFields().Copy(from->T::GetFields());
  to->SetEnabled(from->enabled());
  return to;
}

void MirrorLook(const SceneObject& original, SceneObject& copy) {
  Mirror<Image>(original, copy);
  Mirror<RawImage>(original, copy);
  Mirror<Label>(original, copy);
  Mirror<ShadowEffect>(original, copy);
  Mirror<RectMask>(original, copy);
  Mirror<CanvasGroup>(original, copy);
  // Relies on CopyTree having added a RelayButton for each original with a Selectable, so the
  // control must be there when the copy is made.
  if (auto control = original.Get<Selectable>()) {
    auto relay = copy.Get<RelayButton>();
    relay->interactable = control->interactable;
    relay->dims = control->dims;
  }
}
}  // namespace

Ptr<SceneObject> ScriptHighlightCopy::Create(Ptr<SceneObject> original, Ptr<SceneObject> parent) {
  auto copy = SceneObject::Create(original->name + "(Clone)", parent);
  auto highlight = copy->Add<ScriptHighlightCopy>();
  highlight->CopyTree(original, copy);
  // Done once here, so that the copy has its look and place before its first late update.
  highlight->Follow();
  return copy;
}

void ScriptHighlightCopy::CopyTree(Ptr<SceneObject> original, Ptr<SceneObject> copy) {
  // Parents are listed before their children, so Follow places a parent first, and the first part
  // is the root.
  _parts.push_back({original, copy});
  copy->Add<Element>();
  if (original->Get<Selectable>() || original->Get<ClickHandler>())
    copy->Add<RelayButton>()->Represent(original);
  // A child without an Element is left out together with all below it.
  for (auto& child : original->children())
    if (child->Get<Element>()) CopyTree(child, SceneObject::Create(child->name, copy));
}

void ScriptHighlightCopy::Follow() {
  for (auto& [original, copy] : _parts) {
    const bool isRoot = copy == object();
    // A part whose original is gone or inactive is hidden. The root's active state isn't touched,
    // so it stays with whoever made the copy.
    if (!isRoot) copy->SetActive(original && original->active());
    auto from = original ? original->Get<Element>() : nullptr;
    if (!from) continue;
    MirrorLook(*original, *copy);

    Element& rect = *copy->Get<Element>();
    rect.size = from->RectSize();
    rect.pivot = from->pivot;
    rect.rotation = from->rotation;
    if (isRoot) {
      const Vector2 origin = from->worldPosition();
      // The root hangs under another parent, so its scale is measured in the world: if one unit of
      // the original spans 2 there, the scale is 2. This is exact as long as the copy's own parent
      // has scale 1.
      rect.scale = {Length(from->ToWorld({1, 0}) - origin), Length(from->ToWorld({0, 1}) - origin)};
      rect.SetWorldPosition(origin);
    } else {
      // The parents of the other parts are copies as well, so local values are enough.
      rect.scale = from->scale;
      rect.SetLocalPosition(from->localPosition());
    }
  }
}
