// Places the children of an element one after the other.
#pragma once
#include "Engine/Ui/Element.h"

namespace Engine {
ENUM(Direction, ROW, COLUMN, GRID, STACK)

struct Sides {
  FIELDS(left, top, right, bottom)
  float left = 0, top = 0, right = 0, bottom = 0;
  bool operator==(const Sides&) const = default;
  static Sides All(float a) { return {a, a, a, a}; }
  static Sides Of(float x, float y) { return {x, y, x, y}; }
};

// Writes its children's rectangles, once after a change. Hidden children and empty texts take no room. What
// code has set stays: a child's own size is what it wishes for, and one that code has moved out of its place
// is left there until it is moved back or `Restore` is called.
class Flow final : public Component {
 public:
  HAS_FIELDS
  Direction direction = Direction::COLUMN;
  Sides padding;
  Vector2 spacing;             // x between columns, y between rows
  Place along = Place::START;  // where the children go when there is room left
  bool reversed = false;
  bool keepSizes = false;  // children keep their own sizes
  bool vanishes = false;   // takes no room and is not seen while no child has anything to show
  // GRID
  Vector2 cellSize{100, 100};  // 0: the room is shared, or as high as the content
  int columns = 0;             // 0: as many as there is room for

  void Restore();  // takes back the children that were moved

 protected:
  void OnEnable() override;

 private:
  friend class Element;
  friend class ShownElements;
  struct Seen {
    Sides padding;
    Vector2 spacing, cellSize;
    Direction direction;
    Place along;
    int columns;
    bool reversed, keepSizes, vanishes;
    bool operator==(const Seen&) const = default;
  };
  Seen Now() const {
    return {padding, spacing, cellSize, direction, along, columns, reversed, keepSizes, vanishes};
  }
  std::vector<Element*> Children() const;
  int Columns(float width, int count) const;
  bool Empty();
  float Width();              // that the children need
  float Height(float width);  // ... at this width
  void Arrange();
  void Put(Element& child, Rect to);
  Seen _seen{};
};
}  // namespace Engine
