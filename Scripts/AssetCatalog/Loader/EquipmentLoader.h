// Icons of equipment.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class EquipmentLoader {
 public:
  static constexpr const char *EQUIPMENT_PATH = "Icon/equipment/icon_equ_{0:D4}.png",
                              *EXCLUSIVE_PATH = "Icon/exclusive_equipment/icon_exequ_{0:D6}.png";
  Engine::Task<Engine::Picture> LoadEquipmentIconAsync(int imageId, Engine::Token token = {},
                                                       SpriteCallback callback = {}) const {
    return LoadSprite(Engine::Format(EQUIPMENT_PATH, imageId), std::move(token), std::move(callback));
  }
  void AttachEquipmentIcon(Engine::Ptr<Engine::Image> image, int imageId, bool hide = true) const {
    image->SetEnabled(!hide);
    ImageAttach::Load(image, ImageAttach::Hide::NONE, Engine::Format(EQUIPMENT_PATH, imageId));
  }
  // A picture that cannot be loaded is the clear one.
  Engine::Task<Engine::Picture> LoadExclusiveEquipmentIcon(int exEquipmentId, int level,
                                                           Engine::Token token = {},
                                                           SpriteCallback action = {},
                                                           int failoverUnitId = 0) const;
  Engine::Task<Engine::Picture> LoadExclusiveEquipmentIconByImageId(int imageId, Engine::Token token = {},
                                                                    SpriteCallback action = {}) const;
  void AttachExclusiveEquipmentIcon(Engine::Ptr<Engine::Image> image, int exEquipmentId, int level) const;
};
