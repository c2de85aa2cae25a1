// Reads the scripts of a dungeon's stories for what the story player does not act on: their commands to the
// map, and their words for the log.
#pragma once
#include "Engine/Engine.h"

namespace DungeonScript {
// A line such as [DungeonEvent=Next 41] or [DungeonEvent=OpenCell(5,3)].
struct Command {
  std::string Line;
  bool Has(std::string_view keyword) const { return Line.contains(keyword); }
  int Number() const;                // its second word
  int Argument(size_t index) const;  // of those between commas; 0 when it is missing
};

std::vector<Command> GetCommands(const std::string& script);
std::string WithoutMapCommands(std::string script);  // the story player knows none of them
std::string GetLogStr(const std::string& script, const std::string& playerName);
}  // namespace DungeonScript
