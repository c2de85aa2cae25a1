// Paints things as the dorm's camera sees them. Lengths are hundredths of a cell: u runs to the lower right,
// v away to the upper right, h up. What lies behind is painted first.
#pragma once
#include <span>

#include "Sample/Art/Brushes.h"

namespace HotelArt {
using Engine::Ink;
using Engine::Path;
using Engine::Vector2;
using Engine::Wash;

// The colours of a series of interiors.
struct Series {
  int id;
  Ink wood, fabric, accent, linen, wall, floor, sky, horizon;
  static const Series& Of(int id);
  Path Emblem(float x, float y, float r) const;       // for a plane whose y goes up
  Path LyingEmblem(float u, float v, float r) const;  // for a top, with its foot toward the viewer
};

struct Span {
  float from, to;
};

class IsoSketch {
 public:
  // `area` is what the picture shows, in hundredths of a world unit, seen from where u, v and h are 0.
  IsoSketch(Engine::Rect area, float pixelsPerUnit);
  Engine::Sketch sketch;
  static Vector2 At(float u, float v, float h);

  // Flat shapes, drawn in the two lengths of their plane.
  void OnTop(float h, Path shape, const Wash& wash);         // u, v
  void OnFront(float v, Path shape, const Wash& wash);       // u, h: faces the lower left
  void OnSide(float u, Path shape, const Wash& wash);        // v, h: faces the lower right
  void Upright(Vector2 foot, Path shape, const Wash& wash);  // faces the camera; y goes down

  void Box(Span u, Span v, Span h, Ink ink);
  void Cushion(Span u, Span v, Span h, Ink ink, float softness = 12);
  void Slab(Span v, const Path& shape, Ink ink);  // a front shape with a thickness
  void Cylinder(float u, float v, float radius, Span h, Ink ink, float topRadius = -1);
  void Ball(Vector2 middle, float radius, Ink ink);
  void Legs(Span u, Span v, float height, Ink ink);

 private:
  void Faces(Span u, Span v, Span h, Ink ink, float softness);
};

inline Path Plate(Span x, Span y, float radius = 0) {
  return Path().Round(x.from, y.from, x.to - x.from, y.to - y.from, radius);
}
inline Path Disc(float x, float y, float radius) { return Path().Ellipse(x, y, radius, radius); }
inline Ink Shaded(Ink ink, float depth) { return Mix(ink, Engine::Rgb(104, 64, 132), depth); }

using Model = void (*)(IsoSketch&, const Series&);
inline Model ModelAmong(std::span<const Model> models, int firstId, int modelId) {
  return modelId >= firstId && modelId < firstId + std::ssize(models) ? models[size_t(modelId - firstId)]
                                                                      : nullptr;
}
Model FurnitureModel(int modelId);  // each gives none for a model of another kind
Model GoodsModel(int modelId);
Model DecorationModel(int modelId);

// The skins, for a room of so many cells each way.
Engine::Picture PaintFloor(const Series& series, int cells, float pixelsPerUnit);
Engine::Picture PaintWalls(const Series& series, int cells, float pixelsPerUnit);
Engine::Picture PaintScenery(const Series& series, int width, int height, float cornerRadius = 0);
}  // namespace HotelArt
