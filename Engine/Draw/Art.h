// Generated pictures: what an address shows until somebody draws it. Who can draw some registers how:
// `REGISTER ArtPainter("icon_gem", 256, 256, [](const ArtOrder& o) { … });`
#pragma once
#include "Engine/Draw/Sketch.h"

namespace Engine {
struct ArtOrder {
  std::string address;       // in lower case, without the kind of file
  std::string name;          // its last part; of a sheet's sprite the sprite's name
  std::vector<int> numbers;  // in the name
  int width, height;         // of the picture to make
  int Number(size_t i, int other = 0) const { return i < numbers.size() ? numbers[i] : other; }
  bool Has(std::string_view word) const { return address.find(word) != address.npos; }
  Sketch Sheet(float w,
               float h) const;  // shows a drawing of this size; the whole of it where the sides differ
};

class ArtPainter {
 public:
  using Paint = Picture (*)(const ArtOrder&);
  // For addresses that contain the words. The longest of the fitting ones paints; a sprite's name goes before
  // its sheet's. The size is the natural one.
  ArtPainter(const char* words, int width, int height, Paint paint);
  static std::vector<std::string> All();  // their words

 private:
  friend Picture PaintArt(std::string_view address, Size wanted);
  const char* _words;
  int _width, _height;
  Paint _paint;
  const ArtPainter* _next;
  static const ArtPainter* first;
};
Picture PaintArt(std::string_view address, Size wanted);
}  // namespace Engine
