#include "Screens/Gacha/Page/GachaUnitInfoView.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/SimpleUiFadeSkeletonView.h"
#include "Scripts/Common/Unit/UnitRarityView.h"

using namespace Engine;
using Rank = AppConstData::Unit::Rank;

COMPONENT(GachaUnitInfoView)
FIELDS_IN(GachaUnitInfoView, Component, _unitRarityView, _dressNameText, _gtxUnitName, _campIcon, _illust,
          _skeletonView, _skeletonSize)

void GachaUnitInfoView::SetUnitInfo(int unitId, int unitRank) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  if (!unit) return;
  const Token latest = _latest.Renew(token());
  _unitRarityView->Show(unitRank, UnitRarityView::FrameType::CENTER).Forget();
  _dressNameText->text = "【" + unit->dress_name + "】";
  _campIcon->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit->camp_id);
  if (_illust) Common::Inst()->AssetLoader->UnitIllust.AttachCard(_illust, unitId);
  if (Rank(unitRank) != Rank::RARE && Rank(unitRank) != Rank::ELITE) return;
  const char* style = Rank(unitRank) == Rank::RARE ? "sr" : "ssr";
  LoadNameLogo(Format("Icon/unit_name/name_{0}_{1:D3}.png", style, unit->character_id), latest).Forget();
}
Task<> GachaUnitInfoView::LoadNameLogo(std::string address, Token token) {
  _gtxUnitName->sprite = co_await LoadSprite(std::move(address), token);
}
void GachaUnitInfoView::SetupSkeletonView(int unitId) {
  _skeletonView->object()->SetActive(true);
  _skeletonView->Construct({}, _skeletonSize);
  _skeletonView->Show(unitId, SimpleUiSkeletonView::SD_MOTION_STEP_S).Forget();
}
