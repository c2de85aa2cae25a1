// Lays out, draws and touches everything that the canvases show.
#pragma once
#include "Engine/Draw/Picture.h"
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Touch.h"

namespace Engine {
class Interface {
 public:
  static constexpr float WIDTH = 1920, HEIGHT = 1080;

  static void LayOut();  // the frame does it; call it when positions must hold at once
  static void Draw();    // onto `screen`, only what changed
  static Picture& screen();
  static Rect redrawn();  // the part of the screen that the last `Draw` painted; empty: nothing changed
  static Color background;
  // Painted below everything, e.g. a stage. It says where it changed.
  static void SetBackdrop(Picture picture);

  // What a touch at this point of the world hits, front to back.
  static Ptr<Element> Hit(Vector2 world);
  static std::vector<Ptr<Element>> HitAll(Vector2 world);
  static bool IsPointerOver();  // the pointer is over something that takes touches
  // The nearest object upwards with a handler for presses or clicks.
  static Ptr<SceneObject> HandlerOf(Ptr<Element> hit);

  static void HandleInput();
  static void Reset();
  // The tree has changed: called by components that everything below depends on.
  static void Changed();
  static unsigned pass();
};
}  // namespace Engine
