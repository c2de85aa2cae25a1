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
static Task<Picture> LoadCard(int unitId, Vector2 room, Token token) {
  const std::string address = Format(UnitIllustLoader::ILLUST_PATH, unitId),
                    key = address + Format("<{0}x{1}", int(room.x), int(room.y));
  if (auto known = Pictures::Find(key)) co_return known;
  CancelSource whole(std::move(token));  // which nobody needs once its smaller copy is made
  auto card = Pictures::Keep(key, Fitted(co_await LoadSprite(address, whole.token()), room));
  whole.Cancel();
  co_return card;
}
Task<Picture> UnitIllustLoader::LoadCardAsync(int unitId, Vector2 room, Token token) const {
  return LoadCard(unitId, room, std::move(token));
}
void UnitIllustLoader::AttachCard(Ptr<Image> image, int unitID) const {
  ImageAttach::Show(image, ImageAttach::Hide::COMPONENT, [image, unitID](Token latest) {
    return LoadCard(unitID, image->element()->RectSize(), latest);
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
