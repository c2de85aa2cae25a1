// Paints the shown elements on the screen: only what has changed. An open window often moves over pages at
// rest, which are then kept as one picture; over a scene the interface has a clear sheet of its own.
#pragma once
#include "Engine/Ui/ShownElements.h"

namespace Engine {
class ScreenPainter {
 public:
  void Draw(ShownElements& shown);
  void Reset();
  Picture screen;
  Rect redrawn;  // the part of it that the last `Draw` painted

 private:
  void KeepBelow(const ShownElements& shown, int surfaces);
  void Paint(const ShownElements& shown, Picture& target, const Rect& part, int from, int to);
  void Begin(const Rect& clip);
  void Compose(const Picture& scene);
  // Fresh memory takes time, too much for the frame in which a scene begins: frames with nothing to paint
  // take it, a part each.
  void PrepareScene();
  Painter _painter;
  Picture _sheet, _below;
  bool _isOverScene = false, _isPainted = false;
  int _frame = 0;                        // in which it painted last
  int _belowCount = 0, _calmFrames = 0;  // the surfaces on `_below`; how long the lowest one has not changed
};
}  // namespace Engine
