/*
 * Shows sprites loaded by name or by interior id, and tests whether a world point hits a visible
 * pixel. Both loads draw their token from one cancel source, so they compete for the same sprite.
 */
#include "Screens/Hotel/Rooms/HotelPicture.h"

#include "Screens/Hotel/Rooms/HotelIsometry.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

Ptr<HotelPicture> HotelPicture::Create(std::string name, Ptr<SceneObject> parent, int order, Vector2 pivot) {
  auto picture = HotelIsometry::NewObject(std::move(name), parent)->Add<HotelPicture>();
  picture->sortingOrder = order;
  picture->pivot = pivot;
  picture->pixelsPerUnit = HotelIsometry::ROOM_PIXELS_PER_UNIT;
  return picture;
}
Task<Picture> HotelPicture::LoadTexture(std::string name, Token token) {
  return LoadSprite("Screen/Hotel/Textures/" + name, std::move(token));
}
Task<> HotelPicture::ShowTexture(std::string name) {
  sprite = co_await LoadTexture(name, _latest.Renew(token()));
}
Task<> HotelPicture::ShowInterior(int interiorId, int pictureNumber) {
  auto& loader = Common::Inst()->AssetLoader->Interior;
  sprite = co_await loader.LoadVisual(interiorId, pictureNumber, _latest.Renew(token()));
}
bool HotelPicture::Covers(Vector2 worldPoint) const {
  constexpr uint32_t SEEN_ALPHA = 96;  // not its shadow
  if (!sprite) return false;
  // In pixels from the pivot. In a sprite 200 wide with pivot .5, a local x of .5 at 128 pixels
  // per unit is column 164, or 36 if flipped.
  const Vector3 local = object()->ToLocal({worldPoint.x, worldPoint.y, 0}) * pixelsPerUnit;
  const int x = int(std::floor((flipX ? -local.x : local.x) + pivot.x * float(sprite.width())));
  // Rows count from the top, while local y grows upward.
  const int y = int(std::floor((1 - pivot.y) * float(sprite.height()) - local.y));
  return x >= 0 && y >= 0 && x < sprite.width() && y < sprite.height() && sprite.At(x, y) >> 24 >= SEEN_ALPHA;
}
