#include "Scripts/AssetCatalog/Loader/EquipmentLoader.h"

#include "Scripts/AssetCatalog/Loader/NoneSprite.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"

using namespace Engine;

static Task<Picture> OrClear(std::string address, Token token, SpriteCallback action) {
  Picture sprite = co_await TryLoadSprite(std::move(address), std::move(token));
  if (!sprite) sprite = NoneSprite::Sprite();
  if (action) action(sprite);
  co_return sprite;
}
Task<Picture> EquipmentLoader::LoadExclusiveEquipmentIconByImageId(int imageId, Token token,
                                                                   SpriteCallback action) const {
  return OrClear(Format(EXCLUSIVE_PATH, imageId), std::move(token), std::move(action));
}
Task<Picture> EquipmentLoader::LoadExclusiveEquipmentIcon(int exEquipmentId, int, Token token,
                                                          SpriteCallback action, int failoverUnitId) const {
  auto* equipment = MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_LIST.Find(exEquipmentId);
  return LoadExclusiveEquipmentIconByImageId(equipment ? equipment->image_id : failoverUnitId,
                                             std::move(token), std::move(action));
}
void EquipmentLoader::AttachExclusiveEquipmentIcon(Ptr<Image> image, int exEquipmentId, int level) const {
  // The image's own token releases the sprite with it.
  ImageAttach::Show(image, ImageAttach::Hide::NONE, [=, this](Token latest) {
    return LoadExclusiveEquipmentIcon(exEquipmentId, level, latest);
  }).Forget();
}
