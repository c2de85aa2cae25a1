// Memories: their icons and the stills of their series.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class MemoryLoader {
 public:
  enum class StillType { FullHD, Thumbnail, GrayThumbnail };
  static constexpr const char
      *MEMORY_ICON_PATH = "Icon/memory/icon_memory_{0:D6}.png",
      *MEMORY_SERIES_STILL_FULLHD_PATH = "MemoryStill/still_memory_{0:D4}/still_memory_{0:D4}.png",
      *MEMORY_SERIES_STILL_THUMBNAIL_PATH =
          "Thumbnail/MemoryStill/thumbnail_still_memory_{0:D4}/still_memory_s_{0:D4}.png",
      *MEMORY_SERIES_STILL_GRAY_THUMBNAIL_PATH =
          "Thumbnail/MemoryStill/thumbnail_still_memory_{0:D4}/memory_secret_{0:D4}00.png",
      *MEMORY_SERIES_SECRET_TEMPLATE_PATH =
          "MemorySeries/memory_series_{0:D4}/memory_series_secret_{0:D4}.template";
  Engine::Task<Engine::Picture> LoadMemoryIconAsync(int memoryId, Engine::Token ct = {},
                                                    SpriteCallback callback = {}) const {
    return LoadSprite(Engine::Format(MEMORY_ICON_PATH, memoryId), std::move(ct), std::move(callback));
  }
  Engine::Task<Engine::Picture> LoadSeriesStill(int seriesId, StillType type, Engine::Token ct = {}) const {
    auto* path = type == StillType::FullHD          ? MEMORY_SERIES_STILL_FULLHD_PATH
                 : type == StillType::Thumbnail     ? MEMORY_SERIES_STILL_THUMBNAIL_PATH
                 : type == StillType::GrayThumbnail ? MEMORY_SERIES_STILL_GRAY_THUMBNAIL_PATH
                                                    : throw UnsupportedValueException("no such still type");
    return LoadSprite(Engine::Format(path, seriesId), std::move(ct));
  }
  Engine::Task<Engine::Ptr<Engine::SceneObject>> LoadSeriesSecretTemplate(int seriesId,
                                                                          Engine::Token ct = {}) const {
    return AssetCatalogManager::Inst()->LoadAssetAsync<Engine::Ptr<Engine::SceneObject>>(
        Engine::Format(MEMORY_SERIES_SECRET_TEMPLATE_PATH, seriesId), std::move(ct));
  }
};
