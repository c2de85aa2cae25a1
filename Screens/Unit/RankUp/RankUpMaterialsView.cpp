#include "Screens/Unit/RankUp/RankUpMaterialsView.h"

#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(RankUpMaterialsView)
FIELDS_IN(RankUpMaterialsView, Component, _rankUpMaterialIconTemplate, _blankSprite)

void RankUpMaterialsView::Init(std::vector<MstUnitRankUpMaterial> rows) {
  _mstUnitRankUpMaterials = std::move(rows);
  while (_materialItemIcons.size() < _mstUnitRankUpMaterials.size())
    _materialItemIcons.push_back(CopyView(_rankUpMaterialIconTemplate));
}
void RankUpMaterialsView::UpdateView(const std::vector<int>& userItems, bool isBadge, int needUniqueItemId) {
  _isFilledMaterials = !_mstUnitRankUpMaterials.empty() && userItems.size() >= _mstUnitRankUpMaterials.size();
  for (size_t i = 0; i < _mstUnitRankUpMaterials.size(); ++i) {
    const bool isChosen = i < userItems.size();
    const int itemId = isChosen ? userItems[i] : needUniqueItemId;
    auto& slot = *_materialItemIcons[i];
    slot.Init(itemId, 0);
    if (itemId)
      slot.SetDescriptionEvent();
    else
      slot.SetItemIcon(_blankSprite);
    slot.SetTextAmount(isChosen ? "1/1" : "<color=#ff738c>0</color>/1");
    slot.ShowCheckIcon(isChosen);
    slot.SetBadge(isBadge && !isChosen);
    slot.SetCamp(true, Common::Inst()->AssetCache->Camp.GetSpriteCircle(_mstUnitRankUpMaterials[i].camp_id));
    slot.SetRankUpItemFrame(_mstUnitRankUpMaterials[i].material_rank);
  }
}
