#include "Screens/Unit/RankUp/RankUpUsedMaterialsView.h"

#include "Scripts/Common/Icon/ItemIcon.h"

using namespace Engine;

COMPONENT(RankUpUsedMaterialsView)
FIELDS_IN(RankUpUsedMaterialsView, Component, _iconTemplate)

void RankUpUsedMaterialsView::Show(const std::vector<int>& materialItemIds) {
  Map<int, int64_t> counts;
  for (int itemId : materialItemIds) ++counts[itemId];
  _rankUpItemIcons.HideAll();
  for (auto& [itemId, count] : counts) {
    auto icon = _rankUpItemIcons.Next(_iconTemplate);
    icon->Init(itemId, count);
    icon->SetTextAmount(count);
    icon->SetDescriptionEvent();
  }
}
