// Frames around a player's icon.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class FavoriteIconFrameLoader {
 public:
  static constexpr const char* FRAME_PATH = "FavoriteIconFrame/";
  Engine::Task<Engine::Picture> LoadFrameImageAsync(int frameId, Engine::Token token = {},
                                                    SpriteCallback callback = {}) const;
};
