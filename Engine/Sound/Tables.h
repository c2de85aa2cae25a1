// The text tables of the generated sounds.
#pragma once
#include "Engine/Data/TextLine.h"

namespace Engine::Synth {
struct TableLine : TextLine {
  [[noreturn]] void Fail(const std::string& expected, const std::string& found) const;
};
std::vector<TableLine> ReadTable(const std::string& name);
const std::string& TablesMark();  // changes with the music they describe
}  // namespace Engine::Synth
