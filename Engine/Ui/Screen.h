// The size of the program's window in pixels; without one, that of the interface.
#pragma once
namespace Engine {
struct Screen {
  static inline int width = 1920, height = 1080;
};
}  // namespace Engine
