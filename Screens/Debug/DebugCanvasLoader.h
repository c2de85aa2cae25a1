// Where a development build may lay a canvas of its own over the game. None does at present.
#pragma once

struct DebugCanvasLoader {
  static constexpr const char* TEMPLATE_PATH = "Debug/DebugCanvas";
  static void Create() {}
  static void Destroy() {}
};
