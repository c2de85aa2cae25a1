#include "Screens/Hotel/Window/HotelMySetLayout.h"

#include <charconv>

using namespace Engine;

static constexpr size_t ENTRY_SIZE = 5;

static std::optional<std::array<int, ENTRY_SIZE>> NumbersOfEntry(std::string_view entry) {
  const auto pieces = Split(entry, ",");
  if (pieces.size() != ENTRY_SIZE) return {};
  std::array<int, ENTRY_SIZE> numbers;
  for (size_t i = 0; auto& piece : pieces) {
    const auto [end, error] = std::from_chars(piece.data(), piece.data() + piece.size(), numbers[i++]);
    if (error != std::errc() || *end) return {};
  }
  return numbers;
}

HotelMySetLayout HotelMySetLayout::Parse(std::string_view interiorInfo) {
  HotelMySetLayout set;
  for (auto& entry : Split(interiorInfo, ":"))
    if (const auto numbers = NumbersOfEntry(entry)) {
      const auto [id, space, x, y, direction] = *numbers;
      set.Entries.push_back({id, {HotelLayoutSpace(space), {x, y}, HotelLayoutDirection(direction)}});
    }
  return set;
}
std::string HotelMySetLayout::ToText() const {
  std::vector<std::string> entries;
  for (auto& [id, layout] : Entries)
    entries.push_back(Join(
        ",", std::array{id, int(layout.Space), layout.Position.x, layout.Position.y, int(layout.Direction)}));
  return Join(":", entries);
}
