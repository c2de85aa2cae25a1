// What components hear of the pointer. A touch belongs to the front-most thing it hits; from there the
// nearest object upwards that handles the event gets it, with all its handlers.
#pragma once
#include "Engine/Ui/Element.h"

namespace Engine {
struct Pointer {
  int finger = -1;          // -1, -2, -3: left, right and middle button of the mouse
  Vector2 position, delta;  // in the world of the interface: from the bottom left
  Vector2 pressed;          // where it went down
  Vector2 wheel;
  double pressedAt = 0;  // real time
  bool dragging = false;
  Ptr<SceneObject> target;    // what it pressed, or hovers over
  mutable bool used = false;  // set it to keep others from acting on it, too
};
struct PressHandler {
  virtual void OnPress(const Pointer&) = 0;
  virtual void OnRelease(const Pointer&) {}  // of a press it has heard, wherever the pointer is by then
 protected:
  ~PressHandler() = default;
};
struct ClickHandler {  // pressed and released on the same object, without a drag between
  virtual void OnClick(const Pointer&) = 0;

 protected:
  ~ClickHandler() = default;
};
struct DragHandler {
  virtual void OnTouch(const Pointer&) {
  }  // a press that may become a drag, even when another one handles the press
  virtual void OnBeginDrag(const Pointer&) {}
  virtual void OnDrag(const Pointer&) = 0;
  virtual void OnEndDrag(const Pointer&) {}

 protected:
  ~DragHandler() = default;
};
struct WheelHandler {
  virtual void OnWheel(const Pointer&) = 0;

 protected:
  ~WheelHandler() = default;
};
struct HoverHandler {
  virtual void OnEnter(const Pointer&) = 0;
  virtual void OnExit(const Pointer&) = 0;

 protected:
  ~HoverHandler() = default;
};

// The same as events, for objects without a class of their own.
class TouchEvents : public Component, public PressHandler, public ClickHandler {
 public:
  Event<Pointer> pressed, released, clicked;

 protected:
  void OnPress(const Pointer& p) override { pressed(p); }
  void OnRelease(const Pointer& p) override { released(p); }
  void OnClick(const Pointer& p) override { clicked(p); }
};
}  // namespace Engine
