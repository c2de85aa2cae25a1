/*
 * Pairs each tile with the area of its page index and passes a tap on as OnClickArea, with a copy
 * of the area.
 */
#include "Screens/PvpSurvival/View/PvpSurvivalAreaView.h"

#include "Screens/PvpSurvival/View/PvpSurvivalAreaItem.h"

using namespace Engine;

FIELDS_IN(PvpSurvivalAreaView, Component, _areaItemList)

void PvpSurvivalAreaView::SetAreaList(const Table<AreaInfo>& areaInfoList, const Table<Rival>& rivalDict,
                                      bool isLimitedBoost) {
  for (int pageIndex = 1; auto& item : _areaItemList) {
    auto* area = areaInfoList.Find(&AreaInfo::page_index, pageIndex++);
    item->object()->SetActive(area);
    if (!area) {
      // Stops the clock and the idol of a tile that is now hidden.
      item->Clear();
      continue;
    }
    auto* rival = rivalDict.Find(&Rival::user_id, area->user_id);
    // A holder missing from rivalDict is shown with the area's own total_power.
    item->Set(*area, rival ? rival->power : area->total_power, isLimitedBoost,
              {this, [this, area = *area] { OnClickArea(area); }});
  }
}
