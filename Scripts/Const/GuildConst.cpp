/*
 * Builds the picture path of a guild emblem from its number.
 */
#include "Scripts/Const/GuildConst.h"

#include "Engine/Data/Format.h"

std::string GuildConst::GetAssetCatalogEmblemFormat(int emblemId) {
  return Engine::Format(ASSET_CATALOG_EMBLEM_FORMAT, emblemId);
}
