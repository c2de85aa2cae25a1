// Signatures of the characters.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class UnitSignLoader {
 public:
  static constexpr const char* Extension = ".png";
  static std::string GetAssetPath(int characterId) {
    return Engine::Format("Icon/sign/unit_sign_{0:D3}{1}", characterId, Extension);
  }
  Engine::Task<Engine::Picture> LoadCharacterSignAsync(int characterId,
                                                       Engine::Token cancellationToken = {}) const {
    return LoadSprite(GetAssetPath(characterId), std::move(cancellationToken));
  }
};
