// Lays out, draws and touches everything that the canvases show.
#pragma once
#include "Engine/Draw/Picture.h"
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Touch.h"

namespace Engine {
class Interface {
 public:
  static constexpr float WIDTH = 1920, HEIGHT = 1080;

  static void LayOut();  // the frame does it; call it when everything must hold at once
  static void Draw();    // onto `screen`, only what changed
  static Picture& screen();
  static Rect redrawn();    // the part of the screen that the last `Draw` painted; empty: nothing changed
  static Color background;  // below everything

  // What a touch at this point of the world hits. Small controls are hit around them, too, as far as nothing
  // else lies there: nobody needs to aim at less than 88 pixels.
  static Ptr<Element> Hit(Vector2 world);
  static bool IsPointerOver();  // the pointer is over something that takes touches

  // For the engine.
  static void HandleInput();
  static void Reset();
  static void Changed();   // the tree is another one
  static unsigned tree();  // counts these changes
  static unsigned pass();  // counts layout passes: each one measures an object once
  static void NextPass();
};
}  // namespace Engine
