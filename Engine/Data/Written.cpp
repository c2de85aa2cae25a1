/*
 * Swaps characters between their typed and their inner form; both directions walk one table.
 */
#include "Engine/Data/Written.h"

#include "Engine/Data/Text.h"

namespace Engine {
// The second signs have to stay equal to LESS and FEED in Written.
static constexpr std::pair<std::string_view, std::string_view> SIGNS[] = {{"<", "\uFDD0"}, {"\n", "\uFDD1"}};

Written::Written(std::string text) : std::string(std::move(text)) {
  for (auto& [typed, here] : SIGNS)
    if (contains(typed)) assign(Replace(*this, typed, here));
}
std::string AsTyped(std::string written) {
  for (auto& [typed, here] : SIGNS)
    if (written.contains(here)) written = Replace(written, here, typed);
  return written;
}
}  // namespace Engine
