#include "Screens/Legion/MapTool/TilemapComparer.h"

#include "Engine/Engine.h"

using namespace Engine;

static constexpr LegionCellPos customHexOffsets_Even[] = {{1, 0},  {-1, 0}, {0, 1},
                                                          {-1, 1}, {0, -1}, {-1, -1}},
                               customHexOffsets_Odd[] = {{1, 0}, {-1, 0}, {1, 1}, {0, 1}, {1, -1}, {0, -1}};

void TilemapComparer::CopyAndPlaceTiles() const {
  if (tilemapsA.empty() || !tilemapB || tilebasesA.empty() || tilebaseB_List.empty())
    return Log::Write(LogType::WARNING, "必要な変数が設定されていません");
  Map<int, LegionCellPos> found;
  auto addPosition = [&found](LegionCellPos cell) { found.TryAdd(Tilemap::KeyOf(cell), cell); };
  for (auto* source : tilemapsA) {
    if (!source) {
      if (showErrorLogs) Log::Write(LogType::WARNING, "tilemapA が設定されていません");
      continue;
    }
    for (auto cell : source->bounds().ByColumns()) {
      if (!source->Holds(cell, tilebasesA)) continue;
      addPosition(cell);
      if (placementOption == PlacementOption::ExpandToAdjacent)
        for (auto [dx, dy] : cell.y & 1 ? customHexOffsets_Odd : customHexOffsets_Even)
          addPosition({cell.x + dx, cell.y + dy});
    }
  }
  for (auto& [key, cell] : found)
    tilemapB->SetTile(cell, tilebaseB_List[Random::Shared().Range(0, int(tilebaseB_List.size()))]);
  Log::Write(LogType::LOG, Format("{0} 個のタイルを tilemapB に配置（上書き）しました。", found.size()));
}
