#include "Screens/PvpSurvival/Window/PvpSurvivalSearchVacantAreaView.h"

#include "Screens/PvpSurvival/View/PvpSurvivalPBMCoinView.h"

using namespace Engine;

FIELDS_IN(PvpSurvivalSearchVacantAreaView, Component, _monitors, _areaName, _coinView, _moveAreaButton)

void PvpSurvivalSearchVacantAreaView::Init(const AreaInfo& area, bool isLimitedBoost, float vipBoostRatio,
                                           Action<> onClick) {
  constexpr int AREA_C_UPPER_LEFT_PAGE_INDEX = 4, AREA_C_UPPER_RIGHT_PAGE_INDEX = 5;
  const bool isUpperC =
      area.area_rank == AreaInfo::RANK_C &&
      (area.page_index == AREA_C_UPPER_LEFT_PAGE_INDEX || area.page_index == AREA_C_UPPER_RIGHT_PAGE_INDEX);
  for (int picture = AreaInfo::RANK_A; auto& monitor : _monitors)
    monitor->SetActive(picture++ == area.area_rank + isUpperC);
  _areaName->text = area.FullName();
  _coinView->SetText(area.GetCoinAmountPerMinute(isLimitedBoost), vipBoostRatio, isLimitedBoost);
  _moveAreaButton->OnlyOnClick(this, onClick);
}
