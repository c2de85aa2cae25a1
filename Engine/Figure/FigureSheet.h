// Draws the parts of a figure and writes down how they hang together. Everything is drawn on the resting
// figure and cut out there. Drawn art replaces it by bringing the same two things: a picture and a text.
#pragma once
#include "Engine/Draw/Sketch.h"
#include "Engine/Figure/FigureModel.h"

namespace Engine {
class FigureSheet {
 public:
  float kx = 1, ky = 1, ox = 0, oy = 0;  // drawing units to figure units
  Vector2 away;                          // from the light; as long as the shadow on an edge is deep
  float bottom = 1e9f;                   // what lies below it is not seen, and stays blank
  FigureSheet(float zoom, float line)
      : _zoom(zoom), _line(line) {}  // pixels for a figure unit; width of outlines
  void Say(const std::string& line) { _text += line + "\n"; }
  void Part(const std::string& line) { _parts += line + "\n"; }
  void Bone(const std::string& name, const std::string& parent, float x, float y,
            const std::string& more = "");
  void Hit(const std::string& name, const std::string& bone, Rect at);  // an area that can be touched
  void Line(const std::string& name, const std::string& bone, const std::vector<Vector2>& points);
  void Key(const std::string& when, const std::vector<Vector2>& from, const std::vector<Vector2>& to);
  // `draw` runs later, on any thread: it must hold all it needs. Without an outline the margin is kept.
  void Draw(const std::string& name, float x, float y, float w, float h, std::function<void(Sketch&)> draw,
            std::optional<Ink> outline = {}, float detail = 1);
  void Again(const std::string& name, const std::string& of, float dx);  // the same picture beside itself
  // ... turned to the other side; or only what lies below `top` of it.
  void Mirror(const std::string& name, const std::string& of, float middle);
  void Below(const std::string& name, const std::string& of, float top);
  // A part that keeps its side when the whole figure is shown mirrored, as its parameter `mirrored` tells.
  void OneSided(const std::string& kind, const std::string& image, const std::string& bones, float middle);
  std::shared_ptr<FigureModel> Finish();

  static std::string Number(float v);

 private:
  struct Item {
    std::string name;
    std::function<void(Sketch&)> draw;
    std::optional<Ink> outline;
    float zoom, line;
    int width, height;
    Vector2 scale, offset;  // from the units of the drawing to pixels
    Vector2 away;
    Rect at;
    Picture picture;
  };
  struct Copy {
    std::string name, of;
    float dx = 0;
    bool mirror = false;
    std::optional<float> top;
  };
  static void Paint(Item& item);
  static void Trim(Item& item, const Picture& drawn, int left, int top);
  float _zoom, _line;
  std::string _text, _parts;
  std::vector<Item> _items;
  std::vector<Copy> _copies;
};
}  // namespace Engine
