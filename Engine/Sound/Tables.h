// The text tables of the generated sounds.
#pragma once
#include <string>
#include <vector>

namespace Engine::Synth {
struct TableLine {
  std::string place, text;  // place: "file:line"
  bool indented;
  [[noreturn]] void Fail(const std::string& expected, const std::string& found) const;
};
std::vector<TableLine> ReadTable(const std::string& name);  // without comments and empty lines
const std::string& TablesMark();                            // changes with the music they describe
}  // namespace Engine::Synth
