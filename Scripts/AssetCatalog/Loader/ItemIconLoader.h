// Icons of items, without their frames.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class ItemIconLoader {
 public:
  static constexpr const char* ITEM_PATH = "Icon/item/item_{0:D7}.png";
  void Construct(Engine::Token token) { _cancellationToken = std::move(token); }
  // A picture that cannot be loaded is none; the task does not fail for it.
  Engine::Task<Engine::Picture> LoadNoframeIconAsync(int itemId, SpriteCallback callback = {},
                                                     Engine::Token token = {}) const;
  void AttachNoframeIcon(Engine::Ptr<Engine::Image> image, int itemId) const;
  Engine::Task<Engine::Picture> LoadVipIcon(Engine::Token token = {}) const {
    return LoadSprite("Icon/item/icon_point_vip.png", std::move(token));
  }
  void Dispose() { _cacheLoaderDict.Dispose(); }

 private:
  Engine::Task<Engine::Picture> Load(int itemId, Engine::Token token) const;
  SpriteCache<int> _cacheLoaderDict;
  Engine::Token _cancellationToken;
};
