// The loaders of each kind of picture, by the numbers of the game's records.
#pragma once
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"

class AssetLoader {
 public:
  UnitIllustLoader UnitIllust;

  void Construct(Engine::Token) { Clear(); }
  void Clear() {}
};
