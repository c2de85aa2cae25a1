/*
 * Fetches the sprites and prefabs that a map's cells need and files them by id in three maps, from
 * which the getters answer. Each cell gets its ground first, then its object, which goes either to
 * the obstacle sprites or to the gimmick prefabs. Every loader first looks in its map, and the
 * cells are awaited one after another, so an id that recurs finds what an earlier cell stored. The
 * banner loaders stand apart: they store nothing and run under the caller's token.
 */
#include "Screens/Dungeon/DungeonResourceLoader.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Screens/Dungeon/Object/Hazard/DungeonLavaObj.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

COMPONENT(DungeonResourceLoader)
FIELDS_IN(DungeonResourceLoader, Component, _spGroundAssetList, _dungeonObstacleAssetDataTable, _bgAssetList)

using namespace DungeonConst;

// Both the records and the map are taken by value, so they live in the coroutine and the loop can
// go on after each wait, whatever becomes of the caller's copies.
Task<> DungeonResourceLoader::LoadGimmickRequiredInMap(std::vector<MstDungeonObj> mstDungeonObjs,
                                                       DungeonMapDetail mapDetail, bool isCatalyst) {
  for (auto& cell : mapDetail.cellList) {
    co_await LoadGround(cell.ground_id);
    // A cell whose object_id has no record gets its ground and nothing more.
    const auto record = std::ranges::find(mstDungeonObjs, cell.object_id, &MstDungeonObj::object_id);
    if (record != mstDungeonObjs.end()) co_await LoadObject(*record);
  }
  if (isCatalyst) co_await LoadGimmickTemplate(OBJECT_ID_CATALYST);
}
static std::string GimmickAddress(const std::string& name) {
  return "Screen/Dungeon/Gimmick/Prefab/TP_" + name + ".prefab";
}
// A gimmick is named by its sub-category, since the category alone would give all gimmicks the
// same prefab.
static std::string KindOf(const MstDungeonObj& record) {
  auto* name = record.Is(DungeonObjCategory::GIMIC)
                   ? NamesOf(DungeonObjSubCategory()).Find(record.sub_category)
                   : NamesOf(DungeonObjCategory()).Find(record.category);
  return name ? *name : "";
}
// Either source is enough: the catalog or the registered templates.
static bool HasTemplate(const std::string& address) {
  return AssetCatalogManager::Inst()->IsExists(address) || Templates::Exists(address);
}

Task<> DungeonResourceLoader::LoadObject(MstDungeonObj record) {
  using enum DungeonObjCategory;
  if (record.Is(NONE) || record.Is(GROUND) || record.Is(CHARA)) co_return;
  if (record.Is(OBJECT)) co_return co_await LoadObstacle(record.object_id);
  // An object that has no template of its own looks like others of its kind.
  const std::string own = GimmickAddress(std::to_string(record.object_id));
  // Object 12 takes TP_12.prefab if there is one, else the prefab of its kind. Either way it is
  // stored under 12, so GetGimmickTemplate need not know which was used.
  co_await LoadGimmick(record.object_id, HasTemplate(own) ? own : GimmickAddress(KindOf(record)));
  // What these turn into, or lay on other cells.
  if (record.IsSpecifiedGimmick(DungeonObjSubCategory::ONCESWITCH))
    co_await LoadGimmickTemplate(OBJECT_ID_GROUND_SWITCH_ACTIVE);
  if (record.IsSpecifiedGimmick(DungeonObjSubCategory::MAGUMA))
    co_await LoadGimmickTemplate(DungeonLavaObj::OBJECT_ID);
}
Task<> DungeonResourceLoader::LoadGimmickTemplate(int objectID) {
  return LoadGimmick(objectID, GimmickAddress(std::to_string(objectID)));
}
Task<> DungeonResourceLoader::LoadGimmick(int objectID, std::string address) {
  if (_gimmickAssetDict.Contains(objectID)) co_return;
  auto loaded = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(address, token());
  _gimmickAssetDict.Set(objectID, loaded);
}
Task<> DungeonResourceLoader::LoadObstacle(int objectID) {
  if (_obstacleSpDict.Contains(objectID)) co_return;
  std::string address = _dungeonObstacleAssetDataTable.GetAsset(objectID);
  // An obstacle without a picture of its own borrows the forest's, but is stored under its own id.
  if (address.empty()) address = _dungeonObstacleAssetDataTable.GetAsset(OBJECT_ID_FOREST);
  _obstacleSpDict.Set(objectID, co_await TryLoadSprite(address, token()));
}
Task<> DungeonResourceLoader::LoadGround(int groundId) {
  if (_groundSpDict.Contains(groundId)) co_return;
  // A ground without an address leaves no entry, so the table is asked again for the next such
  // cell.
  if (const std::string address = _spGroundAssetList.GetAsset(groundId); !address.empty())
    _groundSpDict.Set(groundId, co_await TryLoadSprite(address, token()));
}

Task<Picture> DungeonResourceLoader::LoadDungeonBanner(int dungeonId, Token token) {
  // D5 pads the id to five digits: dungeon 12 asks for banner_dungeon_top_00012.png.
  return TryLoadSprite(Format("Banner/banner_dungeon_top_{0:D5}.png", dungeonId), token);
}
Task<Picture> DungeonResourceLoader::LoadDungeonBannerTop(int dungeonId, Token token) {
  return TryLoadSprite(Format("DungeonBanner/img_dungeon_top_{0:D5}.png", dungeonId), token);
}
