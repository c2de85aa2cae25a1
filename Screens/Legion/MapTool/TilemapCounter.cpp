#include "Screens/Legion/MapTool/TilemapCounter.h"

#include "Engine/Engine.h"

using namespace Engine;

int64_t TilemapCounter::Count(const Tilemap& tilemap, size_t kind) const {
  auto& tile = tilebasesA[kind];
  if (tile.empty()) Log::Write(LogType::WARNING, Format("TileBaseAが設定されていません (Index: {0})", kind));
  if (tile.empty() || tile == tilebaseB) return 0;
  return std::ranges::count_if(tilemap.bounds().ByRows(),
                               [&](auto cell) { return tilemap.GetTile(cell) == tile; });
}
std::string TilemapCounter::CountTiles() const {
  if (tilemapsA.empty() || tilebasesA.empty() || tilebaseB.empty()) {
    Log::Write(LogType::WARNING, "必要な変数が設定されていません");
    return "";
  }
  std::string report;
  int64_t total = 0;
  for (size_t index = 0; index < tilemapsA.size(); ++index) {
    if (!tilemapsA[index]) {
      Log::Write(LogType::WARNING, Format("TilemapAが設定されていません (Index: {0})", index));
      continue;
    }
    std::vector<int64_t> counts;
    for (size_t kind = 0; kind < tilebasesA.size(); ++kind)
      total += counts.emplace_back(Count(*tilemapsA[index], kind));
    report += "【Rank別総数】\n";
    for (int rank = 1; int64_t count : counts)
      report += Format("Rank {0} = {1}（{2:F2}%）\n", rank++, count,
                       total < 1 ? 0 : 100 * double(count) / double(total));
    report += Format("-----------------------\n合計数 = {0}\n", total);
    if (showDebugLogs) Log::Write(LogType::LOG, report);
  }
  return report;
}
