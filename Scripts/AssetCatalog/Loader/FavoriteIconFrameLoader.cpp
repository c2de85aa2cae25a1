#include "Scripts/AssetCatalog/Loader/FavoriteIconFrameLoader.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstProfile.h"

using namespace Engine;

Task<Picture> FavoriteIconFrameLoader::LoadFrameImageAsync(int frameId, Token token,
                                                           SpriteCallback callback) const {
  auto* frame =
      MasterData::Inst().MASTER_FAVORITE_ICON_FRAME_LIST.Find(&MstFavoriteIconFrame::frame_id, frameId);
  return LoadSprite(FRAME_PATH + (frame ? frame->path : "") + ".png", std::move(token), std::move(callback));
}
