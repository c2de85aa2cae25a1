#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AutoReleaseAssetCatalogAsset.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"

using namespace Engine;

Task<Picture> LoadSprite(std::string address, Token token, SpriteCallback callback) {
  auto catalog = AssetCatalogManager::Inst();
  if (!catalog) throw NotLoadedException("there is no asset catalog");
  auto sprite = co_await catalog->LoadAssetAsync<Picture>(std::move(address), std::move(token));
  if (callback) callback(sprite);
  co_return sprite;
}

Token ImageAttach::Begin(const Ptr<Image>& image, Hide hide) {
  auto token = image->object()->GetOrAdd<ImageAttach>()->_latest.Renew(image->token());
  if (hide == Hide::COLOR) image->color = Color{0, 0, 0, 0};
  if (hide == Hide::COMPONENT) image->SetEnabled(false);
  if (hide == Hide::OBJECT) image->object()->SetActive(false);
  const bool isPanel = !image->sprite && !image->overrideSprite && image->address.empty();
  if (isPanel && image->look == BoxStyle::Flat({})) image->SetEnabled(false);  // it would flash up white
  return token;
}
void ImageAttach::Set(Image& image, Hide hide, Picture sprite) {
  image.sprite = std::move(sprite);
  if (hide == Hide::COLOR) image.color = Color{255, 255, 255, 255};
  if (hide == Hide::OBJECT)
    image.object()->SetActive(true);
  else
    image.SetEnabled(true);
}
void ImageAttach::Clear(Ptr<Image> image, Hide hide) { Begin(image, hide); }
Task<> ImageAttach::LoadAsync(Ptr<Image> image, Hide hide, std::string address) {
  if (!image) co_return;
  auto latest = Begin(image, hide);
  auto catalog = AssetCatalogManager::Inst();
  if (address.empty() || !catalog || !catalog->IsInitialized()) {
    if (hide == Hide::IF_NONE) image->SetEnabled(false);
    co_return;
  }
  auto op = catalog->LoadAsset<Picture>(address);
  try {
    auto sprite = co_await op.AsTask(latest, false);
    Set(*image, hide, sprite);
    image->object()->GetOrAdd<AutoReleaseAssetCatalogAsset>()->SetAssetOperation(op);
  } catch (const std::exception&) {  // the catalog's listeners have heard of it; the image stays hidden
    op.Dispose();
    if (hide == Hide::IF_NONE) image->SetEnabled(false);
  } catch (const Cancelled&) {
    op.Dispose();
  }
}
Task<> ImageAttach::Show(Ptr<Image> image, Hide hide, std::function<Task<Picture>(Token)> load) {
  if (!image) co_return;
  auto latest = Begin(image, hide);
  const Picture sprite = co_await OrWithout(load(latest));
  if (latest.cancelled() || !image) co_return;
  if (sprite)
    Set(*image, hide, sprite);
  else if (hide == Hide::IF_NONE)
    image->SetEnabled(false);
}

Task<Picture> TryLoadSprite(std::string address, Token token) {
  return OrWithout(LoadSprite(std::move(address), std::move(token)));
}
