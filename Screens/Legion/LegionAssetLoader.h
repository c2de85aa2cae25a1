// Turns the tour's ids into pictures. The tiles stay loaded as long as the player is on the tour.
#pragma once
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Const/ConstLegion.h"

struct MstLegionWeaponMaterial;

// A tile is as wide as the cells that it covers and a margin, and has the centre of its root cell in its
// middle.
class LegionTileLoader {
 public:
  using Tile = Engine::Task<Engine::Picture>;
  static constexpr const char* TILE_MAP_PASS = "legion_tile_map/";
  Tile LoadLegionGroundTile(int groundId, Engine::Token cancel) const {
    return Load("ground", groundId, cancel);
  }
  Tile LoadLegionObjectTile(int objectId, Engine::Token cancel) const {
    return Load("object", objectId, cancel);
  }
  Tile LoadLegionCampTile(int campId, Engine::Token cancel) const { return Load("camp", campId, cancel); }
  Tile LoadLegionStateTile(int stateId, Engine::Token cancel) const { return Load("state", stateId, cancel); }
  Tile LoadLegionHighlight(int rank, Engine::Token cancel) const { return Load("highlight", rank, cancel); }
  void Dispose() { _tiles.Dispose(); }

 private:
  Tile Load(std::string_view kind, int id, Engine::Token cancel) const;
  SpriteCache<std::string> _tiles;
};

// An image is hidden until its picture has arrived, and releases it when it is destroyed.
struct LegionSpriteLoader {
  static constexpr const char
      *LEGION_ICON_CLASS = "Legion/icon/class_icon/dreamtour_icon_rank{0:D2}.png",
      *LEGION_ICON_WEAPON_MATERIAL =
          "Legion/icon/weapon_material/ui_dream_icon01.png[dreamtour_icon_fragment{0:D2}]",
      *LEGION_ICON_ENERGY = "Legion/icon/weapon_material/ui_dream_icon01.png[dreamtour_icon_energy]",
      *LEGION_MINIMAP_IMAGE = "Legion/legion_map/legion_map{0:D2}/legion_img_minimap.png",
      *LEGION_REWARD_IMAGE_PATH = "GiftPack/shop_panel_pass_dreamtour01.png",
      *LEGION_MAIN_MENU_TOP_BG_PATH = "Bg/common/dream_menu_bg{0:D2}.png";
  static void AttachClassIconImage(Engine::Ptr<Engine::Image> image, int classId);
  static void AttachLegionMiniMap(Engine::Ptr<Engine::Image> image, int mapId);
  static void AttachLegionWeaponMaterialIcon(Engine::Ptr<Engine::Image> image,
                                             const MstLegionWeaponMaterial& material);
  static void AttachLegionMainMenuTopBG(Engine::Ptr<Engine::Image> image, int mapId);
  static Engine::Task<Engine::Picture> GetLegionStaminaSprite(Engine::Token cancel) {
    return LoadSprite(LEGION_ICON_ENERGY, std::move(cancel));
  }
};

class LegionAssetLoader : public SceneSingleton<LegionAssetLoader> {
 public:
  static void Create();  // unless it is there
  LegionTileLoader Tile;
  LegionSpriteLoader Sprite;

 protected:
  void OnDestroy() override;
};
