#include "Scripts/AssetCatalog/Loader/BadgeLoader.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstProfile.h"

using namespace Engine;

Task<Picture> BadgeLoader::LoadBadgeImageAsync(int badgeId, Token token, SpriteCallback callback) const {
  auto* badge = MasterData::Inst().MASTER_EVENT_BADGE_LIST.Find(&MstBadge::badge_id, badgeId);
  return LoadSprite(BADGE_PATH + (badge ? badge->path : "") + ".png", std::move(token), std::move(callback));
}
