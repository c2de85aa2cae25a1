#include "Engine/Draw/ColorText.h"

#include <charconv>
#include <map>

namespace Engine {
std::optional<Color> ParseColor(std::string_view text) {
  static const std::map<std::string_view, Color> named{
      {"red", {255, 0, 0}},       {"green", {0, 255, 0}},         {"blue", {0, 0, 255}},
      {"white", {255, 255, 255}}, {"black", {0, 0, 0}},           {"yellow", {255, 235, 4}},
      {"orange", {255, 128, 0}},  {"purple", {160, 32, 240}},     {"grey", {128, 128, 128}},
      {"gray", {128, 128, 128}},  {"lightblue", {173, 216, 230}}, {"magenta", {255, 0, 255}},
      {"cyan", {0, 255, 255}}};
  if (auto it = named.find(text); it != named.end()) return it->second;
  if (!text.starts_with('#')) return std::nullopt;
  text.remove_prefix(1);
  size_t digits = text.size() > 4 ? 2 : 1;  // of one channel
  if (text.size() != 3 * digits && text.size() != 4 * digits) return std::nullopt;
  uint8_t channels[] = {0, 0, 0, 255};
  for (size_t i = 0; i < text.size() / digits; i++) {
    const char* first = text.data() + i * digits;
    if (std::from_chars(first, first + digits, channels[i], 16).ptr != first + digits) return std::nullopt;
    if (digits == 1) channels[i] *= 0x11;
  }
  return Color{channels[0], channels[1], channels[2], channels[3]};
}
}  // namespace Engine
