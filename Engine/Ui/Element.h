// A rectangle of the interface: it places its children in a flow, draws itself and catches touches.
#pragma once
#include "Engine/Draw/Paint.h"
#include "Engine/Core/Scene.h"

namespace Engine {
ENUM(Flow, STACK, ROW, COLUMN)
ENUM(Place, FILL, START, CENTRE, END)

class Element : public Component {
 public:
  FIELDS(flow, across, along, gap, padX, padY, width, height, minWidth, scale, hasBox, box, touchable)
  Flow flow = Flow::STACK;
  Place across = Place::FILL, along = Place::CENTRE;  // this one in its parent; children along the flow
  float gap = 0, padX = 0, padY = 0, width = 0, height = 0, minWidth = 0, scale = 1;
  bool hasBox = false, touchable = false;
  BoxStyle box;
  Rect rect;  // the result of the layout

  void Box(BoxStyle b) {
    box = b;
    hasBox = true;
  }
  Size Measure(float room);
  void Arrange(Rect r);
  void Draw(float alpha, View view);
  Ptr<Element> Hit(float x, float y);  // the topmost touchable element there
 private:
  std::vector<Element*> Shown();
};

class Label : public Component {
 public:
  FIELDS(text, style)
  std::string text;
  TextStyle style;
};
class Image : public Component {
 public:
  FIELDS(sprite, color, raycastTarget)
  std::string sprite;
  Color color;
  bool raycastTarget = true;
};
class Button : public Component {
 public:
  FIELDS(interactable)
  bool interactable = true;
  Event<> clicked;
};
class CanvasGroup : public Component {
 public:
  FIELDS(alpha, interactable, blocksTouches)
  float alpha = 1;
  bool interactable = true, blocksTouches = true;
};
}  // namespace Engine
