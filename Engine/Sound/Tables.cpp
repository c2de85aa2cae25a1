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
  std::string text = ReadFile(PathOf(name));
  int number = 0;
  for (size_t from = 0; from < text.size();) {
    size_t end = std::min(text.find('\n', from), text.size());
    std::string line = text.substr(from, end - from);
    from = end + 1;
    ++number;
    size_t first = line.find_first_not_of(" \r");
    if (first != line.npos && line[0] != '#')
      lines.push_back({PathOf(name) + ":" + std::to_string(number), line, first > 0});
  }
  return lines;
}
const std::string& TablesMark() {
  static const std::string mark = std::to_string(Seed(ReadFile(PathOf("music.txt"))) % 1'000'000'007);
  return mark;
}
}  // namespace Engine::Synth
