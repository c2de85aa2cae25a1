// All that the canvases show, as a list in the order of painting: an idle frame only compares it with what
// was painted.
#pragma once
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Graphic.h"

namespace Engine {
class EdgeFade;
class Overlay;
class Selectable;
class ShadowEffect;

class ShownElements {
 public:
  struct Painted {
    Affine at;
    Vector2 size;
    Rect clip, reach;  // reach: the part of the screen it was painted on
    float alpha = 0;
    bool grey = false;
    bool operator==(const Painted&) const = default;
  };
  struct Node {
    Element* element;
    Graphic* graphic;
    CanvasGroup* group;
    RectMask* mask;
    Ptr<Flow> flow;  // these two may go without a word
    Ptr<Selectable> press;
    int parent, surface;
    Affine at;
    Vector2 size;
    float alpha = 1;
    bool grey = false, touchable = true, repaint = false;
    Rect clip;
    Painted painted;
    ShadowEffect* shadow = nullptr;
    EdgeFade* fade = nullptr;
    Overlay* overlay = nullptr;  // the graphic, if it is one
  };
  struct Surface {
    Canvas* canvas;
    ptrdiff_t layer;
    int order;
    std::vector<int> nodes;
  };
  std::vector<Node> nodes;
  std::vector<Surface> surfaces;  // from back to front

  // What has changed on the screen since somebody painted it.
  static constexpr int NO_SURFACE = 1 << 30;
  std::vector<Rect> dirty;
  int lowest = 0;  // the surface farthest back that has changed

  void Update();  // lists, measures and places anew what has changed
  bool IsOutdated() const { return _listed != tree; }
  void Clear();
  void AddDirty(const Rect& part);

  unsigned tree = 1, pass = 1;  // counts the changes of the tree, and the layout passes

 private:
  void Collect(SceneObject& object, int parent, int surface, Canvas* root);
  void List();
  bool FindChanges();  // true when the layout may be another one
  void Arrange();
  void Place();
  unsigned _listed = 0;
  bool _hasChanged = false;
};
}  // namespace Engine
