// Pictures of the shop.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class GiftPackLoader {
 public:
  Engine::Task<Engine::Picture> LoadPaylistSpriteAsync(int imageId, Engine::Token ct = {}) const {
    return LoadSprite(Engine::Format("GiftPack/shop_paylist_{0:D7}.png", imageId), std::move(ct));
  }
  Engine::Task<Engine::Picture> LoadEventRewardPackBgSpriteAsync(int eventID, Engine::Token ct = {}) const {
    return LoadSprite(Engine::Format("GiftPack/shop_panel_{0:D5}.png", eventID), std::move(ct));
  }
  Engine::Task<Engine::Picture> LoadSpecialGiftPackBgAsync(int imageId, Engine::Token ct = {}) const {
    return LoadSprite(Engine::Format("GiftPack/shop_paylist_{0:D7}_gn.png", imageId), std::move(ct));
  }
};
