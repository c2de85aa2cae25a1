// The surfaces of the interface: drawn in the order of their sorting layer, then of their sort order.
#pragma once
#include "Engine/Ui/Element.h"

namespace Engine {
class Canvas : public Component {
 public:
  FIELDS(sortingLayer, sortingOrder)
  int sortingLayer = 0, sortingOrder = 0;

  static inline std::vector<int> layers{0};   // ids from back to front
  static std::vector<Ptr<Canvas>> InOrder();  // all that are shown, from back to front
  static void LayOut();
  static void DrawAll();
  static Ptr<Element> Hit(float x, float y);
  // Presses what lies there: the button of the hit element or of its parents. False when nothing took the
  // touch.
  static bool Tap(float x, float y);
};
}  // namespace Engine
