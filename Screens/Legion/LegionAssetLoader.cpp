#include "Screens/Legion/LegionAssetLoader.h"

#include "Screens/Legion/LegionAPI.h"

using namespace Engine;

LegionTileLoader::Tile LegionTileLoader::Load(std::string_view kind, int id, Token cancel) const {
  const std::string address = Format("{0}LE_{1}_{2:D4}.asset", TILE_MAP_PASS, kind, id);
  return _tiles.Load(address, address, std::move(cancel));
}

static void Attach(Ptr<Image> image, const char* address, int id) {
  ImageAttach::Load(image, ImageAttach::Hide::COMPONENT, Format(address, id));
}
void LegionSpriteLoader::AttachClassIconImage(Ptr<Image> image, int classId) {
  Attach(image, LEGION_ICON_CLASS, classId);
}
void LegionSpriteLoader::AttachLegionMiniMap(Ptr<Image> image, int mapId) {
  Attach(image, LEGION_MINIMAP_IMAGE, mapId);
}
void LegionSpriteLoader::AttachLegionWeaponMaterialIcon(Ptr<Image> image,
                                                        const MstLegionWeaponMaterial& material) {
  Attach(image, LEGION_ICON_WEAPON_MATERIAL, material.icon_id);
}
void LegionSpriteLoader::AttachLegionMainMenuTopBG(Ptr<Image> image, int mapId) {
  Attach(image, LEGION_MAIN_MENU_TOP_BG_PATH, mapId);
}

void LegionAssetLoader::Create() {
  if (!HasInstance()) LegionAPI::CreateForVisit("LegionAssetLoader")->Add<LegionAssetLoader>();
}
void LegionAssetLoader::OnDestroy() {
  Tile.Dispose();
  SceneSingleton::OnDestroy();
}
