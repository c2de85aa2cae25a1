// A window onto content that is larger than itself, and long lists in it.
#pragma once
#include "Engine/Ui/Flow.h"
#include "Engine/Ui/Touch.h"

namespace Engine {
class ScrollView : public Component, public DragHandler, public WheelHandler {
 public:
  HAS_FIELDS
  Ptr<Element> content, viewport;
  Ptr<Element> verticalBar, horizontalBar;  // thumbs; none: not shown
  bool vertical = true, horizontal = false;
  bool inertia = true, elastic = true;  // elastic: can be pulled over its end; else it stops there
  bool fitContent = false;              // in a flow: as large as its content, as long as there is room
  float wheelStep = 120, deceleration = .135f;
  Event<Vector2> scrolled;  // the normalised position, after each movement

  // 1 is the top and the right, 0 the bottom and the left.
  float verticalNormalizedPosition() const;
  float horizontalNormalizedPosition() const;
  void SetVerticalNormalizedPosition(float p);
  void SetHorizontalNormalizedPosition(float p);
  void ScrollTo(Ptr<Element> item, float place = 1);  // 1: to the top or left, 0.5: to the middle
  void Show(Ptr<Element> item);                       // only as far as needed
  Vector2 Room() const;                               // how far the content can be moved left and up
  void StopMovement() { velocity = {}; }
  bool dragging() const { return _dragging; }
  Vector2 velocity;

 protected:
  void OnTouch(const Pointer&) override;
  void OnBeginDrag(const Pointer&) override;
  void OnDrag(const Pointer&) override;
  void OnEndDrag(const Pointer&) override;
  void OnWheel(const Pointer&) override;
  void OnLateUpdate() override;
  void OnDisable() override;

 private:
  Vector2 Window() const;
  Vector2 Place() const;  // how far the content is moved left and up
  void SetPlace(Vector2 p);
  bool _dragging = false;
  Vector2 _from, _moved, _last{-1e9f, 0}, _room;
};

// Rows or cells for which only those in sight have objects. `shown` fills an object for an index; objects are
// used again, so fill everything.
class RowList : public Component {
 public:
  HAS_FIELDS
  Ptr<ScrollView> scrollView;
  Ptr<SceneObject> row;    // the template; hidden
  Vector2 cellSize{0, 0};  // 0 in x: shares the width; 0 in y: the template's height
  Vector2 spacing{0, 14};
  Sides padding;
  int columns = 1;
  Event<int, Ptr<SceneObject>> shown;
  Event<int, Ptr<SceneObject>> hidden;  // before an object is used for another index

  int count() const { return _count; }
  void SetCount(int count, bool toTop = true);                     // fills all rows in sight again
  void SetHeights(std::vector<float> heights, bool toTop = true);  // rows of different heights
  Ptr<SceneObject> Find(int index) const;                          // none while it is out of sight
  std::vector<std::pair<int, Ptr<SceneObject>>> Shown() const;
  void ScrollTo(int index, float place = 1);

 protected:
  void OnEnable() override;
  void OnLateUpdate() override;

 private:
  struct Cell {
    int index = -1;
    Ptr<SceneObject> object;
  };
  Rect PlaceOf(int index) const;  // in the content, y down
  void Take(int count, bool toTop);
  void Update(bool again);
  std::vector<Cell> _cells;
  std::vector<float> _tops;  // of rows of different heights
  int _count = 0;
  Vector2 _seen{-1, -1};
};
}  // namespace Engine
