/*
 * Builds the catalyst description, whole or cut to a small box of 4 lines of 13 characters, and
 * registers the catalyst table.
 */
#include "Scripts/Common/MasterData/MstCatalyst.h"

#include "Engine/Data/Text.h"
#include "Scripts/Common/MasterData/MasterTable.h"

std::string MstCatalyst::GetDescriptionText(bool isShortVersion) const {
  std::string text = Engine::WithLineBreaks(detail);
  if (!isShortVersion) return text;
  constexpr int WIDTH = CATALYST_INFO_MAX_CHAR_NUM_EACH_LINE;
  std::string out;
  int lines = 0;
  for (auto& line : Engine::Split(text, "\n", false))
    for (int from = 0, length = Engine::LengthOf(line); from < length; from += WIDTH) {
      auto piece = Engine::Cut(line, from, WIDTH);
      if (++lines == CATALYST_INFO_MAX_LINE_NUM) {
        // A full fourth piece becomes 10 characters plus three dots, which keeps it 13 wide.
        return out + (from + WIDTH <= length ? Engine::Cut(piece, 0, WIDTH - 3) + "..." : piece + "\n");
      }
      out += piece + "\n";
    }
  return out;
}

MASTER_TABLE("MstCatalyst", MASTER_CATALYST_LIST)
