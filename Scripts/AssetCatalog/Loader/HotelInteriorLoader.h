// Pictures and icons of the dorm's furniture.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class HotelInteriorLoader {
 public:
  static constexpr const char *IconGroupName = "Hotel", *VisualGroupName = "Interior", *Extension = ".png";
  Engine::Task<Engine::Picture> LoadIcon(int interiorId, Engine::Token cancellationToken = {}) const {
    return LoadSprite(Engine::Format("{0}/icon_interior_{1:D6}_00{2}", IconGroupName, interiorId, Extension),
                      std::move(cancellationToken));
  }
  Engine::Task<Engine::Picture> LoadVisual(int interiorId, int diffId,
                                           Engine::Token cancellationToken = {}) const {
    return LoadSprite(
        Engine::Format("{0}/interior_{1:D6}_{2:D2}{3}", VisualGroupName, interiorId, diffId, Extension),
        std::move(cancellationToken));
  }
};
