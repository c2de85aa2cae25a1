#include "Screens/Home/UserHomeSetting.h"

#include <charconv>
#include <string_view>

// Pieces that are no numbers are left out, and those after them move up.
static std::vector<int> Read(std::string_view text) {
  std::vector<int> ids;
  for (size_t begin = 0; begin <= text.size();) {
    size_t end = std::min(text.find(',', begin), text.size());
    auto piece = text.substr(begin, end - begin);
    begin = end + 1;
    while (!piece.empty() && isspace(uint8_t(piece.front()))) piece.remove_prefix(1);
    while (!piece.empty() && isspace(uint8_t(piece.back()))) piece.remove_suffix(1);
    if (piece.size() > 1 && piece[0] == '+' && isdigit(uint8_t(piece[1]))) piece.remove_prefix(1);
    int id = 0;
    auto [rest, error] = std::from_chars(piece.data(), piece.data() + piece.size(), id);
    if (error == std::errc() && rest == piece.data() + piece.size()) ids.push_back(id);
  }
  return ids;
}
const UserHomeSetting::Ids& UserHomeSetting::ConvertToUnitIds() const {
  if (!_ids.isRead) _ids = {Read(home_unit_ids), Read(random_home_unit_ids), true};
  return _ids;
}
int UserHomeSetting::UnitIdAt(size_t slot) const {
  auto& [home, random, isRead] = ConvertToUnitIds();
  int id = slot < home.size() ? home[slot] : 0;
  if (id == ConstHomeSetting::RANDOM_UNIT_ID) id = slot < random.size() ? random[slot] : 0;
  return id;
}
