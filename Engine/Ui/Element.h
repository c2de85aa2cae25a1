// The rectangle of an interface object.
#pragma once
#include <array>

#include "Engine/Core/Scene.h"
#include "Engine/Data/Vector.h"
#include "Engine/Draw/Paint.h"

namespace Engine {
ENUM(Place, FILL, START, CENTRE, END)
class Flow;

// Lies in the rectangle of the element above it. Positions go right and up. Set the fields as you like: the
// layout pass of the frame sees what changed, and everything asked here answers at once.
class Element final : public Component {
 public:
  HAS_FIELDS
  // Where the corners hang, as parts of the parent's rectangle: (0, 0) is its bottom left, (1, 1) its top
  // right.
  Vector2 anchorMin{.5f, .5f}, anchorMax{.5f, .5f};
  Vector2 pivot{.5f,
                .5f};  // the point of this rectangle that `position` places and that it turns and grows about
  Vector2 position;    // of the pivot, seen from its place between the anchors
  Vector2 size;        // by how much it is larger than the distance of its anchors
  Vector2 scale{1, 1};
  float rotation = 0;  // degrees, to the left

  // What it asks of the flow it lies in.
  Vector2 least, most{1e9f, 1e9f};  // never smaller, never larger
  Vector2 wish{-1, -1};             // -1: what its content needs, else its own size
  float grow = 0;                   // its part of the room that is left along the flow
  Place across = Place::FILL;
  bool loose = false;                        // the flow leaves it alone
  bool fitWidth = false, fitHeight = false;  // without a flow above: as large as its content needs

  void SetAnchors(Vector2 min, Vector2 max) { anchorMin = min, anchorMax = max; }
  void SetAnchors(float minX, float minY, float maxX, float maxY) { SetAnchors({minX, minY}, {maxX, maxY}); }
  void Fill(float left = 0, float bottom = 0, float right = 0,
            float top = 0);   // the parent, but for these margins
  Vector2 offsetMin() const;  // its bottom left corner seen from the lower anchor
  Vector2 offsetMax() const;  // its top right corner seen from the upper anchor
  void SetOffsets(Vector2 min, Vector2 max);

  Vector2 RectSize() const;  // as large as it really is, unscaled
  float width() const { return RectSize().x; }
  float height() const { return RectSize().y; }
  void SetWidth(float w) { size.x += w - width(); }
  void SetHeight(float h) { size.y += h - height(); }
  void SetSize(Vector2 s) { SetWidth(s.x), SetHeight(s.y); }

  Vector2 localPosition() const;  // of its pivot, seen from the parent's pivot
  void SetLocalPosition(Vector2 p);
  // The world of the interface: 1920 x 1080 from the bottom left of the screen.
  Vector2 ToWorld(Vector2 local) const;  // local: seen from the pivot
  Vector2 ToLocal(Vector2 world) const;
  Vector2 worldPosition() const { return ToWorld({}); }
  void SetWorldPosition(Vector2 p);
  std::array<Vector2, 4> WorldCorners() const;  // bottom left, top left, top right, bottom right
  bool Contains(Vector2 world) const;
  Rect OnScreen() const;  // what it covers there, from the top left

  Ptr<Element> parent() const;
  Vector2 Wanted();  // the size that its content needs
  void LayOut();     // now, instead of at the end of the frame: this one and all below

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnChildrenChanged() override;
  void OnParentChanging(bool keepPlace) override;
  void OnParentChanged(bool keepPlace) override;

 private:
  friend class Interface;
  friend class ShownElements;
  friend class Flow;
  Element* Above() const;
  Vector2 Room() const;  // the size of what it lies in
  Vector2 SizeIn(Vector2 room) const;
  Affine PlaceIn(Vector2 room, Vector2 own) const;  // from its own top left, y down, to that of its parent
  Affine ToParent() const { return PlaceIn(Room(), RectSize()); }
  Affine ToScreen() const;
  bool InFlow() const;
  Ptr<Flow> Flowing() const;  // its flow, if that is switched on
  float WantedWidth();
  float WantedHeight(float width);
  void Arrange();  // this one and all below

  struct Shape {  // what the last pass saw
    Vector2 anchorMin, anchorMax, size, least, most, wish;
    float grow;
    Place across;
    bool loose, fitWidth, fitHeight;
    Vector2 pivot, position, scale;
    float rotation;
    bool operator==(const Shape&) const = default;
  };
  Shape Now() const {
    return {anchorMin, anchorMax, size,      least, most,     wish,  grow,    across,
            loose,     fitWidth,  fitHeight, pivot, position, scale, rotation};
  }
  Shape _seen{};
  mutable Element* _above = nullptr;
  mutable unsigned _aboveAt = 0;
  mutable bool _isScreen = false;
  Vector2 _own, _given{-1, -1}, _put{1e9f, 1e9f};  // its own size; the size and place that a flow gave it
  // Measured once per pass.
  unsigned _passWidth = 0, _passHeight = 0;
  float _wantedWidth = 0, _wantedHeight = 0, _atWidth = 0;
  Vector2 _keep;
};
}  // namespace Engine
