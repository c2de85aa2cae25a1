// What an interface object shows: pictures and panels. Texts are in Label.h.
#pragma once
#include "Engine/Draw/Picture.h"
#include "Engine/Ui/Element.h"
#include "Engine/Ui/Flow.h"

namespace Engine {
// Base of everything that draws inside an element's rectangle. Fields may be set at any time; only what
// changed is drawn again.
class Graphic : public Component {
 public:
  HAS_FIELDS
  Graphic();
  ~Graphic() override;
  Color color;                // multiplied with what it shows
  bool raycastTarget = true;  // catches touches, even when it is clear
  Sides touchMargin;          // how much further in it catches them; negative: further out

  virtual void Paint(Painter& painter, Size size) = 0;  // y goes down from the top left
  // The size of its content; at that width, if it is not 0. Negative if it takes any size.
  virtual Size Natural([[maybe_unused]] float width) { return {-1, -1}; }
  virtual Rect Reach(Size size) const { return {0, 0, size.w, size.h}; }  // where it draws: shadows stand out
  virtual Rect Solid() const { return {}; }  // where nothing is seen through it, as far as it knows
  void Repaint() { _dirty = true; }
  Ptr<Element> element() const { return Get<Element>(); }

 protected:
  // True when it no longer shows what was painted last. The size of the content may have changed with it.
  virtual bool Changed();
  bool _resized = false;  // set by Changed: the content needs another size

 private:
  friend class ShownElements;
  Color _seenColor;
  bool _dirty = true, _shown = false;
};

ENUM(ImageType, SIMPLE, SLICED, FILLED)
ENUM(FillFrom, LEFT, RIGHT, BOTTOM, TOP, CIRCLE)  // CIRCLE: from the top, clockwise

// A picture, or without one a panel of its `look`: a plain one in its colour unless said otherwise.
class Image : public Graphic {
 public:
  HAS_FIELDS
  Picture sprite, overrideSprite;  // the second covers the first
  std::string address;             // of a sprite to show as long as `sprite` is none
  BoxStyle look = BoxStyle::Flat({});
  ImageType type = ImageType::SIMPLE;
  FillFrom fillFrom = FillFrom::LEFT;
  float fillAmount = 1;
  float radius = 0;  // of the picture's corners
  bool preserveAspect = false;
  bool grey = false;  // without its colours

  void SetNativeSize();
  static bool AreComing();  // some pictures are still being read or painted
  void Paint(Painter& painter, Size size) override;
  Rect Reach(Size size) const override;

 protected:
  bool Changed() override;
  const Picture& Shown();

 private:
  const Picture& Cut(const Picture& p, int width, int height);
  struct Seen {
    Picture sprite;
    int version = 0;
    std::string address;
    BoxStyle look;
    ImageType type;
    FillFrom from;
    float fill = -1, radius;
    bool aspect, grey;
  } _seen;
  std::string _loaded;
  Size _wanted;
  Picture _own, _made;
  struct Made {
    const void* id = nullptr;
    int version = 0, width = 0, height = 0;
    float radius = 0, fill = 0;
    bool operator==(const Made&) const = default;
  } _madeOf;
};

// A texture that is painted at run time, or a part of one.
class RawImage : public Graphic {
 public:
  HAS_FIELDS
  Picture texture;
  Rect uv{0, 0, 1, 1};  // the part that is shown; from the bottom left, as parts of it
  void Paint(Painter& painter, Size size) override;

 protected:
  bool Changed() override;

 private:
  Picture _seen;
  int _version = 0;
  Rect _seenUv;
};
}  // namespace Engine
