#include "Screens/GiftPack/Card/GiftPackPicture.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(GiftPackPicture)
FIELDS_IN(GiftPackPicture, Component, _image)

static constexpr float FADE_TIME = .1f;

Task<> GiftPackPicture::Show(int imageId) {
  auto load = Common::Inst()->AssetLoader->GiftPack.LoadPaylistSpriteAsync(imageId, _loading.Renew(token()));
  const float fadeTime = load.done() ? 0 : FADE_TIME;  // a purchase lists anew what has its picture already
  const Picture picture = co_await std::move(load);
  if (!picture) co_return;
  _image->sprite = picture;
  Animate(this, Color{255, 255, 255, 0}, Color{255, 255, 255}, fadeTime,
          [this](Color color) { _image->color = color; });
}
