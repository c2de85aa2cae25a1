// The size of the program's window in pixels; without one, that of the interface.
#pragma once
namespace Engine {
struct Screen {
  static inline int width = 1920, height = 1080;
  static inline bool fullScreen = false;
  // Until the window changes, cameras are fitted as if it had that size.
  static void SetResolution(int newWidth, int newHeight, bool isFullScreen) {
    width = newWidth;
    height = newHeight;
    fullScreen = isFullScreen;
  }
};
}  // namespace Engine
