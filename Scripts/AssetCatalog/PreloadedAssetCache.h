// What almost every screen shows, loaded once in a title pass and looked up without waiting.
#pragma once
#include "Scripts/AssetCatalog/PreloadedSpriteCaches.h"
#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"

class PreloadedAssetCache {
 public:
  PreloadedIconCache Icons;
  PreloadedCampSpriteCache Camp;
  PreloadedEquipTypeSpriteCache EquipType;
  PreloadedJobSpriteCache Job;
  PreloadedRoleSpriteCache Role;
  PreloadedRankFrameSpriteCache RankFrame;
  PreloadedSDTemplateCache SDTemplate;

  // Progress goes up with each of them that is there.
  Engine::Task<> Preload(Engine::Token token = {}, std::function<void(float)> progress = {});
  void Clear();
};
