#include "Engine/Draw/Art.h"

namespace Engine {
Picture PaintArt(std::string_view, Size wanted) {
  Picture p(wanted.w > 0 ? int(wanted.w) : 256, wanted.h > 0 ? int(wanted.h) : 256);
  p.Clear(0xffe8deee);
  return p;
}
}  // namespace Engine
