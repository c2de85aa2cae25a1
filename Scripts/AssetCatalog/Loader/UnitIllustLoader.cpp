#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"

#include "Scripts/AssetCatalog/Loader/Tell.h"

using namespace Engine;

static Routine Follow(Task<Picture> load, SpriteCallback callback) {
  auto sprite = co_await load;
  if (callback) callback(sprite);
}
Routine UnitIllustLoader::LoadUnitImage(int unitID, Token token, SpriteCallback callback) const {
  return Follow(LoadIllustAsync(unitID, std::move(token)), std::move(callback));
}
void UnitIllustLoader::AttachUnitImage(Ptr<Image> image, int unitID, Token token) const {
  ImageAttach::Show(image, ImageAttach::Hide::COMPONENT, [=, this](Token) {
    return LoadIllustAsync(unitID, token);
  }).Forget();
}
Task<Picture> UnitIllustLoader::LoadIconAsync(int unitId, Token) const {
  return _cacheLoaderDict.Load(unitId, Format(ICON_PATH, unitId), _cancellationToken);
}
Task<Picture> UnitIllustLoader::LoadCharaIcon(int unitID, Token token, SpriteCallback callback) const {
  return Tell(LoadIconAsync(unitID, std::move(token)), std::move(callback));
}
void UnitIllustLoader::AttachUnitIcon(Ptr<Image> image, int unitID, Token token) const {
  if (unitID < 0)
    ImageAttach::Clear(image, ImageAttach::Hide::COMPONENT);
  else
    ImageAttach::Show(image, ImageAttach::Hide::COMPONENT, [=, this](Token) {
      return LoadIconAsync(unitID, token);
    }).Forget();
}
