// A piece of rich text in a colour.
#pragma once
#include "Engine/Engine.h"

inline std::string Colored(const std::string& text, Engine::Color color) {
  char tag[24];
  std::snprintf(tag, sizeof tag, "<color=#%02X%02X%02X>", color.r, color.g, color.b);
  return tag + text + "</color>";
}
