// Held while another thread reads or paints a picture.
#pragma once

namespace Engine {
struct ComingPicture {
  ComingPicture() { ++count; }
  ~ComingPicture() { --count; }
  ComingPicture(const ComingPicture&) = delete;
  static inline int count = 0;
};
}  // namespace Engine
