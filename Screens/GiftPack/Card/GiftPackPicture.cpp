#include "Screens/GiftPack/Card/GiftPackPicture.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(GiftPackPicture)
FIELDS_IN(GiftPackPicture, Component, _image)

static constexpr float FADE_TIME = .1f;

Task<> GiftPackPicture::Show(int imageId) {
  const Picture picture =
      co_await Common::Inst()->AssetLoader->GiftPack.LoadPaylistSpriteAsync(imageId, _loading.Renew(token()));
  if (!picture) co_return;
  _image->sprite = picture;
  Animate(this, Color{255, 255, 255, 0}, Color{255, 255, 255}, FADE_TIME,
          [this](Color color) { _image->color = color; });
}
