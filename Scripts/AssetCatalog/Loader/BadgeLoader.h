// Pictures of the badges on a profile.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class BadgeLoader {
 public:
  static constexpr const char* BADGE_PATH = "Badge/";
  Engine::Task<Engine::Picture> LoadBadgeImageAsync(int badgeId, Engine::Token token = {},
                                                    SpriteCallback callback = {}) const;
};
