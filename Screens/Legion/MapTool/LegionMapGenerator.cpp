#include "Screens/Legion/MapTool/LegionMapGenerator.h"

#include "Engine/Engine.h"

using namespace Engine;

static uint32_t PixelOf(Color color) {
  const Color shown = color * Color{color.a, color.a, color.a};
  return uint32_t(color.a) << 24 | shown.r << 16 | shown.g << 8 | shown.b;
}
static std::string CodeOf(uint32_t pixel) { return Format("{0:X6}", pixel & 0xffffff); }
static uint32_t PixelAt(const Picture& image, LegionCellPos cell) {
  return image.At(cell.x, image.height() - 1 - cell.y);
}
static Tilemap::Positions CellsOf(const Picture& image) {
  return Tilemap::Bounds{0, 0, image.width(), image.height()}.ByRows();
}

void LegionMapGenerator::GenerateMap() const {
  if (!mapImage || !tilemap) return Log::Write(LogType::WARNING, "mapImageまたはtilemapが設定されていません");
  Map<uint32_t, Tilemap::Tile> tiles;
  for (auto& entry : _tileList) tiles.Set(PixelOf(entry.color), entry.tile);
  Map<uint32_t, std::string> seen;
  tilemap->ClearAllTiles();
  for (auto cell : CellsOf(mapImage)) {
    const uint32_t pixel = PixelAt(mapImage, cell);
    if (!seen.Contains(pixel)) seen.Add(pixel, CodeOf(pixel));
    if (auto* tile = tiles.Find(pixel))
      tilemap->SetTile(cell, *tile);
    else
      Log::Write(LogType::ERROR, CodeOf(pixel) + "に対応するタイルがありません");
  }
  if (showErrorLogs) Log::Write(LogType::LOG, "存在するカラーコードの種類: " + Join(", ", seen.Values()));
}
Picture LegionMapGenerator::OutputAsTexture() const {
  if (!mapImage) Log::Write(LogType::WARNING, "mapImageが設定されていません");
  if (!mapImage || !tilemap) return {};
  Map<Tilemap::Tile, uint32_t> pixels;
  for (auto& entry : _tileList) {
    if (pixels.Contains(entry.tile)) Log::Write(LogType::ERROR, entry.tile + "のタイルが重複しています。");
    pixels.Set(entry.tile, PixelOf(entry.color));
  }
  Picture image(mapImage.width(), mapImage.height());
  for (auto cell : CellsOf(image)) {
    auto& tile = tilemap->GetTile(cell);
    if (tile.empty()) continue;
    if (auto* pixel = pixels.Find(tile))
      image.Row(image.height() - 1 - cell.y)[cell.x] = *pixel;
    else
      Log::Write(LogType::ERROR, tile + "に対応する色がありません:" + CodeOf(PixelAt(mapImage, cell)));
  }
  image.Touch();
  return image;
}
