#include "Engine/Sound/Tables.h"

#include "Engine/Device/Files.h"
#include "Engine/Sound/Sound.h"
#include "Engine/Sound/Synth.h"
namespace Engine::Synth {
static std::string PathOf(const std::string& name) {
  return ProgramFolder() + "Sample/Content/Sound/" + name;
}

void TableLine::Fail(const std::string& expected, const std::string& found) const {
  throw SoundError(place + ": expected " + expected + ", found \"" + found + "\"");
}
std::vector<TableLine> ReadTable(const std::string& name) {
  std::vector<TableLine> lines;
  for (auto& line : LinesOf(ReadFile(PathOf(name)), PathOf(name))) lines.push_back({line});
  return lines;
}
const std::string& TablesMark() {
  static const std::string mark = std::to_string(Seed(ReadFile(PathOf("music.txt"))) % 1'000'000'007);
  return mark;
}
}  // namespace Engine::Synth
