// Icons of artifacts.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class ArtifactIconLoader {
 public:
  static constexpr const char* ARTIFACT_PATH = "Icon/artifact/icon_af_{0:D2}.png";
  Engine::Task<Engine::Picture> LoadImageIconAsync(int artifactId, Engine::Token token = {},
                                                   SpriteCallback callback = {}) const {
    return LoadSprite(Engine::Format(ARTIFACT_PATH, artifactId), std::move(token), std::move(callback));
  }
  void AttachImageIcon(Engine::Ptr<Engine::Image> image, int artifactId) const {
    ImageAttach::Load(image, ImageAttach::Hide::COLOR, Engine::Format(ARTIFACT_PATH, artifactId));
  }
};
