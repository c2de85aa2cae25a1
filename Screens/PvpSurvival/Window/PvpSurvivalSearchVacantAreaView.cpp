#include "Screens/PvpSurvival/Window/PvpSurvivalSearchVacantAreaView.h"

#include "Screens/PvpSurvival/View/PvpSurvivalPBMCoinView.h"

using namespace Engine;

FIELDS_IN(PvpSurvivalSearchVacantAreaView, Component, _monitors, _areaName, _coinView, _moveAreaButton)

void PvpSurvivalSearchVacantAreaView::Init(const AreaInfo& area, bool isLimitedBoost, float vipBoostRatio,
                                           Action<> onClick) {
  for (int rank = AreaInfo::RANK_A; auto& monitor : _monitors) monitor->SetActive(rank++ == area.area_rank);
  _areaName->text = area.FullName();
  _coinView->SetText(area.GetCoinAmountPerMinute(isLimitedBoost), vipBoostRatio, isLimitedBoost);
  _moveAreaButton->OnlyOnClick(this, onClick);
}
