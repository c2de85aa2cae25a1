#include "Scripts/AssetCatalog/Loader/RankWordLoader.h"

#include "Scripts/AssetCatalog/Loader/Tell.h"

using namespace Engine;

Task<Picture> RankWordLoader::Load(int rank, FrameType frameType) const {
  auto* path = frameType == FrameType::CENTER ? PATH_CENTER
               : frameType == FrameType::LEFT ? PATH_LEFT
                                              : throw UnsupportedValueException("no such frame type");
  return _cacheLoaderDict.Load({rank, frameType}, Format(path, rank), _cancellationToken);
}
Task<Picture> RankWordLoader::LoadRankWordAsync(int rank, FrameType frameType,
                                                SpriteCallback callback) const {
  return Tell(Load(rank, frameType), std::move(callback));
}
void RankWordLoader::AttachRankWordImage(Ptr<Image> image, int rank, FrameType frameType) const {
  ImageAttach::Show(image, ImageAttach::Hide::COLOR, [=, this](Token) {
    return Load(rank, frameType);
  }).Forget();
}
