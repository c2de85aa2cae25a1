// Change how objects are painted without being graphics themselves.
#pragma once
#include "Engine/Ui/Graphic.h"

namespace Engine {
// Copies of the graphic on the same object, in plain colours below it.
class ShadowEffect : public Component {
 public:
  HAS_FIELDS
  Color effectColor{0, 0, 0, 128};
  Vector2 effectDistance{1, -1};  // right and up
  bool useGraphicAlpha = true;
  void SetEffectColor(Color color) { effectColor = color, Refresh(); }
  void Refresh();  // after a change of the fields

  struct Copy {
    Vector2 offset;
    Color color;
  };
  virtual void AddCopies(std::vector<Copy>& to) const {
    to.push_back({effectDistance, effectColor});
  }  // from the back

 protected:
  void OnEnable() override { Refresh(); }
  void OnDisable() override { Refresh(); }

 private:
  friend class ShownElements;
  friend class ScreenPainter;
  const std::vector<Copy>& Copies() const;  // until the next call
  void Paint(Graphic& graphic, Painter& painter, Size size) const;
};

// A graphic that depends on the picture it lies on, as a glow does.
class Overlay : public Graphic {
 public:
  virtual float Around() const = 0;  // how far around a change below it changes, too
  virtual void LookAt(const Picture& below, const Rect& newPart) = 0;  // before it paints on that part
};

// Everything below its object fades out towards the sides of its rectangle.
class EdgeFade : public Component {
 public:
  HAS_FIELDS
  Sides margin, depth;  // where the fading begins, and over how many pixels; 0: that side does not fade
  void Refresh();       // after a change of the fields

 protected:
  void OnEnable() override { Refresh(); }
  void OnDisable() override { Refresh(); }

 private:
  friend class ScreenPainter;
  // Lets through what lay there before, the more the nearer to a side.
  void Apply(Picture& target, const Picture& before, int x, int y, const Rect& whole, float scale) const;
};
}  // namespace Engine
