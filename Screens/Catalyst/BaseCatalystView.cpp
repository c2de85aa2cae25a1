#include "Screens/Catalyst/BaseCatalystView.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/RankWordLoader.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"
#include "Scripts/Const/CatalystConst.h"

using namespace Engine;

COMPONENT(BaseCatalystView)
FIELDS_IN(BaseCatalystView, Component, _catalystIcon, _catalystInfoButton, _campIcon, _bgImage, _imgRankName,
          _catalystNameText, _catalystInfoText, _rankColors)

Task<> BaseCatalystView::Set(int catalystId, bool isShortVersion) {
  using enum CatalystConst::ApplyType;
  _catalystId = catalystId;
  auto* catalyst = MasterData::Inst().MASTER_CATALYST_LIST.Find(catalystId);
  if (!catalyst) co_return;
  _catalystNameText->text = catalyst->name;
  SetText(isShortVersion);
  CatalystConst::AttachCatalystIcon(_catalystIcon, catalystId, true);
  auto& cache = *Common::Inst()->AssetCache;
  if (catalyst->apply_type == EQUIP_TYPE && catalyst->apply_id > 0)
    _campIcon->sprite = cache.EquipType.GetSprite(catalyst->apply_id);
  else
    _campIcon->sprite = cache.Camp.GetSpriteCircle(catalyst->apply_type == CAMP ? catalyst->apply_id : 0);
  co_await SetRarityView(int(catalyst->catalyst_rank));
}
Task<> BaseCatalystView::SetRarityView(int catalystRank) {
  const bool isKnown = catalystRank >= 1 && size_t(catalystRank) <= _rankColors.size();
  _bgImage->color = _rankColors.at(isKnown ? size_t(catalystRank) - 1 : 0);
  const int unitRank = 2 * catalystRank + 1;  // those without a plus
  return ImageAttach::Show(_imgRankName, ImageAttach::Hide::COLOR, [unitRank](Token) {
    return Common::Inst()->AssetLoader->RankWord.LoadRankWordAsync(unitRank,
                                                                   RankWordLoader::FrameType::CENTER);
  });
}
void BaseCatalystView::SetText(bool isShortVersion) {
  if (auto* catalyst = MasterData::Inst().MASTER_CATALYST_LIST.Find(_catalystId))
    _catalystInfoText->text = catalyst->GetDescriptionText(isShortVersion);
}
