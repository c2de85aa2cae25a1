#include "Engine/Draw/Art.h"

#include <cctype>
#include <cstring>
#include <mutex>

namespace Engine {
constinit const ArtPainter* ArtPainter::first = nullptr;
ArtPainter::ArtPainter(const char* words, int width, int height, Paint paint)
    : _words(words), _width(width), _height(height), _paint(paint), _next(std::exchange(first, this)) {}
std::vector<std::string> ArtPainter::All() {
  std::vector<std::string> all;
  for (auto* p = first; p; p = p->_next) all.push_back(p->_words);
  return all;
}

Sketch ArtOrder::Sheet(float w, float h) const {
  Sketch s(width, height);
  float zoom = std::min(float(width) / w, float(height) / h);
  float dw = float(width) / zoom, dh = float(height) / zoom;
  s.Show((w - dw) / 2, (h - dh) / 2, dw, dh);
  return s;
}

static ArtOrder Read(std::string_view address) {
  ArtOrder o;
  for (char c : address) o.address += char(std::tolower(uint8_t(c)));
  std::string path = o.address, sprite;
  if (size_t b = path.find('['); b != path.npos) {
    sprite = path.substr(b + 1, path.find(']') - b - 1);
    path.resize(b);
  }
  size_t slash = path.rfind('/'), dot = path.rfind('.');
  if (dot != path.npos && (slash == path.npos || dot > slash)) path.resize(dot);
  o.name = sprite.empty() ? path.substr(slash == path.npos ? 0 : slash + 1) : sprite;
  o.address = sprite.empty() ? path : path + "[" + sprite;
  for (size_t i = 0; i < o.name.size();) {
    size_t n = 0;
    int64_t v = 0;
    for (; i + n < o.name.size() && std::isdigit(uint8_t(o.name[i + n])); ++n)
      v = std::min<int64_t>(v * 10 + o.name[i + n] - '0', 1 << 30);
    if (n) o.numbers.push_back(int(v));
    i += std::max<size_t>(1, n);
  }
  return o;
}

Picture PaintArt(std::string_view address, Size wanted) {
  ArtOrder order = Read(address);
  const ArtPainter* best = nullptr;
  size_t score = 0;
  for (auto* p = ArtPainter::first; p; p = p->_next) {
    size_t at = order.address.find(p->_words), length = std::strlen(p->_words);
    if (at == order.address.npos) continue;
    if (order.name.find(p->_words) != order.name.npos) length += 1000;
    if (length > score) score = length, best = p;
  }
  order.width = wanted.w > 0 ? int(wanted.w + .5f) : best ? best->_width : 256;
  order.height = wanted.h > 0 ? int(wanted.h + .5f) : best ? best->_height : 256;
  order.width = std::clamp(order.width, 1, 4096);
  order.height = std::clamp(order.height, 1, 4096);
  // A drawing takes four times the memory of its picture: of the large ones one is made at a time.
  constexpr int LARGE = 1 << 20;
  static std::recursive_mutex large;
  std::unique_lock alone(large, std::defer_lock);
  if (order.width * order.height >= LARGE) alone.lock();
  if (best) return best->_paint(order);

  // A quiet tile in a colour of its own.
  uint32_t hash = 2166136261u;
  for (char c : order.name) hash = (hash ^ uint8_t(c)) * 16777619u;
  static const Ink colors[] = {Rgb(255, 92, 138), Rgb(64, 156, 255),  Rgb(46, 196, 150),
                               Rgb(255, 164, 48), Rgb(150, 104, 240), Rgb(240, 84, 72)};
  Ink c = colors[(hash >> 8) % 6];
  Sketch s(order.width, order.height);
  float w = 100 * float(order.width) / float(order.height);
  s.Show(0, 0, w, 100);
  s.Cover(Down(Light(c, .84f), 0, Light(c, .64f), 100));
  s.Fill(Path().Star(w / 2, 52, 26), Faint(Rgb(255, 255, 255), .8f));
  return s.Done();
}
}  // namespace Engine
