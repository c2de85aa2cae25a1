#include "Screens/GiftPack/Card/GiftPackPicture.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(GiftPackPicture)
FIELDS_IN(GiftPackPicture, Component, _image)

static constexpr float FADE_TIME = .1f;

Task<> GiftPackPicture::Show(int imageId) {
  auto load = Common::Inst()->AssetLoader->GiftPack.LoadPaylistSpriteAsync(imageId, _loading.Renew(token()));
  const bool isAtHand = load.done();  // a purchase lists all packs anew: their pictures stay as they are
  const Picture picture = co_await std::move(load);
  if (!picture) co_return;
  _image->sprite = picture;
  if (isAtHand) {
    _image->color = Color{255, 255, 255};
    co_return;
  }
  Animate(this, Color{255, 255, 255, 0}, Color{255, 255, 255}, FADE_TIME,
          [this](Color color) { _image->color = color; });
}
