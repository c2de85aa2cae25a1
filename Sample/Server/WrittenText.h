// Texts that players write.
#pragma once
#include <optional>
#include <string>

namespace Sample {
bool HasNGWord(const std::string& text);
std::optional<std::string> RegisteredText(const std::string& id);  // what the platform keeps under this id
}  // namespace Sample
