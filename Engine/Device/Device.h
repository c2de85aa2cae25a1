// What the machine around the program offers: its screen, clipboard, focus and browser.
#pragma once
#include "Engine/Core/Scene.h"

namespace Engine {
struct ScreenArea {
  float x = 0, y = 0, w = 1920, h = 1080;
  bool operator==(const ScreenArea&) const = default;
};

struct Device {
  // The part of the screen without notches and rounded corners, in points of the screen.
  static inline Reactive<ScreenArea> safeArea;
  static inline std::string appVersion = "1.0.0";    // three numbers
  static inline std::vector<std::string> arguments;  // of the command line, the program's own path first

  static void SetClipboard(std::string text);
  // Opens a web address in the browser; others are refused. Without a screen the page is only recorded.
  static void OpenPage(std::string url);
  static inline std::vector<std::string> openedPages;

  // Whether there is a network over which this address can be reached; this machine always reaches itself.
  static bool Online(std::string_view url);
  static inline bool flightMode = false;  // for tests: as if there were none

  static inline bool headless = true;  // no screen: nothing outside the program is touched
  static void Reset();
};
}  // namespace Engine
