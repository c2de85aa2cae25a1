// The words that name a rarity.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class RankWordLoader {
 public:
  enum class FrameType { CENTER, LEFT };
  static constexpr const char *PATH_CENTER =
                                  "Screen/Unit/Texture/ui_gtxt_rarity01_c.png[gtxt_rarity01_{0:D2}_c]",
                              *PATH_LEFT =
                                  "Screen/Unit/Texture/ui_gtxt_rarity01_l.png[gtxt_rarity01_{0:D2}_l]";
  void Construct(Engine::Token token) { _cancellationToken = std::move(token); }
  Engine::Task<Engine::Picture> LoadRankWordAsync(int rank, FrameType frameType,
                                                  SpriteCallback callback = {}) const;
  void AttachRankWordImage(Engine::Ptr<Engine::Image> image, int rank, FrameType frameType) const;
  void Dispose() { _cacheLoaderDict.Dispose(); }

 private:
  Engine::Task<Engine::Picture> Load(int rank, FrameType frameType) const;
  SpriteCache<std::pair<int, FrameType>> _cacheLoaderDict;
  Engine::Token _cancellationToken;
};
