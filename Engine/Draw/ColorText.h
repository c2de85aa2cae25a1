// Colours as texts write them.
#pragma once
#include <optional>
#include <string_view>

#include "Engine/Draw/Paint.h"

namespace Engine {
// A colour's name, or "#" and 3, 4, 6 or 8 hexadecimal digits; nothing for any other text.
std::optional<Color> ParseColor(std::string_view text);
}  // namespace Engine
