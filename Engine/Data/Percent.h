// Texts as parts of web addresses.
#pragma once
#include <string>

namespace Engine {
// "%E3" and the like for all but Latin letters, digits and the signs that are kept.
std::string PercentEncoded(const std::string& text, std::string_view kept = "-_.~");
}  // namespace Engine
