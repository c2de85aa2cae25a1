#include "Scripts/AssetCatalog/Loader/ItemIconLoader.h"

#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"

using namespace Engine;

Task<Picture> ItemIconLoader::Load(int itemId, Token token) const {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  return _cacheLoaderDict.Load(itemId, Format(ITEM_PATH, item ? item->image_id : itemId), std::move(token));
}
static Task<Picture> OrNone(Task<Picture> load, SpriteCallback callback) {
  const Picture sprite = co_await OrWithout(std::move(load));
  if (callback) callback(sprite);
  co_return sprite;
}
Task<Picture> ItemIconLoader::LoadNoframeIconAsync(int itemId, SpriteCallback callback, Token token) const {
  return OrNone(Load(itemId, std::move(token)), std::move(callback));
}
void ItemIconLoader::AttachNoframeIcon(Ptr<Image> image, int itemId) const {
  ImageAttach::Show(image, ImageAttach::Hide::COLOR, [=, this](Token latest) {
    return Load(itemId, latest);
  }).Forget();
}
