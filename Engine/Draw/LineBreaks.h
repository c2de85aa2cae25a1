// Where the lines of Japanese texts end.
#pragma once
#include <span>

#include "Engine/Draw/Text.h"

namespace Engine {
// Breaks a paragraph and returns where each line ends. Phrases stay whole when that costs no further line,
// words whenever they fit into one. `even` lines are about as long as each other, as titles and messages want
// it.
std::vector<int> BreakLines(std::span<const TextLayout::Character> paragraph, float width, bool even);
}  // namespace Engine
