// The one icon of every piece of music.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class MusicIconLoader {
 public:
  static constexpr const char* MUSIC_PATH = "Icon/item/item_9001002.png";
  Engine::Task<Engine::Picture> LoadNoframeIconAsync(int, Engine::Token token = {},
                                                     SpriteCallback callback = {}) const {
    return LoadSprite(MUSIC_PATH, std::move(token), std::move(callback));
  }
  void AttachNoframeIcon(Engine::Ptr<Engine::Image> image, int) const {
    ImageAttach::Load(image, ImageAttach::Hide::COLOR, MUSIC_PATH);
  }
};
