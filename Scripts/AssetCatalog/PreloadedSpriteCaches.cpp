/*
 * Fills the sprite tables from two sheets and turns camps, ranks and places into look-ups. Each
 * Preload lists sprite names in the order of the numbers that callers use, and Fill stores the
 * loaded pictures in that same order, so the name lists are the index. A look-up goes through
 * Look, which answers a bad index with an empty picture.
 */
#include "Scripts/AssetCatalog/PreloadedSpriteCaches.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"

using namespace Engine;
using AppConstData::Unit::Camp;

namespace {
constexpr const char *SORT_ICONS = "Screen/CommonUI/UI/Texture/ui_cmn_icon_sort01.png",
                     *ICON_FRAMES = "Screen/CommonUI/UI/Texture/ui_cmn_iconframe01.png";
// The reference points into the table, so it is good only until the table is cleared or filled
// again.
const Picture& Look(const std::vector<Picture>& sprites, int index) {
  static const Picture none;
  return index >= 0 && index < int(sprites.size()) ? sprites[size_t(index)] : none;
}
// Both ends are included, and the names in first come ahead: 1 to 3 after one name gives four
// entries, with number 1 at place 1.
std::vector<std::string> Names(const char* format, int from, int to, std::vector<std::string> first = {}) {
  for (int i = from; i <= to; ++i) first.push_back(Format(format, i));
  return first;
}
}  // namespace

const Picture& PreloadedSprites::At(int index) const { return Look(_sprites, index); }
Task<std::vector<Picture>> PreloadedSprites::Load(std::string sheet, std::vector<std::string> names,
                                                  Token token) {
  // An address is the sheet with the sprite in brackets, as in "sheet.png[cmn_icon_sort_all01]".
  for (auto& name : names) name = sheet + "[" + name + "]";
  return AssetCatalogManager::Inst()->LoadAssets<Picture>(std::move(names)).AsTask(std::move(token));
}
// The table is replaced only once all is loaded; a load that throws leaves the old one. The vector
// must outlive the task.
Task<> PreloadedSprites::Fill(std::vector<Picture>* sprites, std::string sheet,
                              std::vector<std::string> names, Token token) {
  *sprites = co_await Load(std::move(sheet), std::move(names), std::move(token));
}

Task<> PreloadedCampSpriteCache::Preload(Token token) {
  auto names = Names("cmn_icon_sort_label{0:D2}", 1, 7, {"cmn_icon_sort_all01"});
  // These two land at places 8 and 9, after the common icon at 0 and the labels at 1 to 7.
  names.insert(names.end(), {"cmn_icon_sort_off01", "cmn_icon_sort_label567"});
  return Fill(&_sprites, SORT_ICONS, std::move(names), std::move(token));
}
// Only the two camps with large numbers are translated; the others are their own place, so OMBRIC
// reads place 5.
const Picture& PreloadedCampSpriteCache::GetSpriteCircle(Camp campID) const {
  return At(campID == Camp::SPECIAL_3_CAMP   ? IDX_SPECIAL_3_CAMP
            : campID == Camp::RANDOM_CAMP_ID ? IDX_RANDOM_CAMP
                                             : int(campID));
}
Task<> PreloadedEquipTypeSpriteCache::Preload(Token token) {
  return Fill(&_sprites, SORT_ICONS, Names("cmn_icon_sort_type{0:D2}", 1, 3, {"cmn_icon_sort_all01"}),
              std::move(token));
}
Task<> PreloadedJobSpriteCache::Preload(Token token) {
  return Fill(&_sprites, SORT_ICONS, Names("cmn_icon_sort_position{0:D2}", 1, 5, {"cmn_icon_sort_all01"}),
              std::move(token));
}
Task<> PreloadedRoleSpriteCache::Preload(Token token) {
  // Icons 04 to 09 take places 1 to 6, which fits TANK_ROLE to DEBUFFER.
  return Fill(&_sprites, SORT_ICONS, Names("cmn_icon_sort_role{0:D2}", 4, 9, {"cmn_icon_sort_all01"}),
              std::move(token));
}
// The second task is not made until the first has ended, and not at all if the first throws.
static Task<> InTurn(Task<> one, std::function<Task<>()> next) {
  co_await one;
  co_await next();
}
Task<> PreloadedRankFrameSpriteCache::Preload(Token token) {
  // The cache must stay alive until both loads end, because the second writes to its plates
  // through this.
  return InTurn(Fill(&_sprites, ICON_FRAMES, Names("cmn_frame_iconframe{0:D2}", 0, 7), token), [this, token] {
    return Fill(&_plates, ICON_FRAMES, Names("cmn_plate_iconframe{0:D2}", 0, 7), token);
  });
}
const Picture& PreloadedRankFrameSpriteCache::GetPlateSprite(int rankPlateIndex) const {
  return Look(_plates, rankPlateIndex);
}
