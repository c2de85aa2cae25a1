/*
 * Switches a panel between its on and off looks and fills in the place, the rate and the gathered
 * coin when there is an area.
 */
#include "Screens/PvpSurvival/View/PvpSurvivalCurrentPlaceInfoView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/PvpSurvival/View/PvpSurvivalPBMCoinView.h"

using namespace Engine;

FIELDS_IN(PvpSurvivalCurrentPlaceInfoView, Component, _backGroundImage, _rootOffObject, _rootOnObject,
          _placeText, _currentAcquireCoinAmountText, _coinView, _onColor, _offColor)

void PvpSurvivalCurrentPlaceInfoView::Set(const AreaInfo* area, float vipBoost, int areaKeepCompletionSec) {
  _backGroundImage->color = area ? _onColor : _offColor;
  _rootOnObject->SetActive(area);
  _rootOffObject->SetActive(!area);
  // Null means that no area is held; the labels then keep their last text.
  if (!area) return;
  _placeText->text = (area->IsEasyArea ? area->area_name : area->FullName()) + " 掲載中";
  _coinView->SetText(area->GetCoinAmountPerMinute(area->is_limited_boost), vipBoost, area->is_limited_boost);
  // Worked out once for the server's present time, so the number grows only when Set is called
  // again.
  _currentAcquireCoinAmountText->text = std::to_string(
      area->GetCurrentAcquireCoinAmount(vipBoost, areaKeepCompletionSec, ServerTimeKeeper::Inst().Now()));
}
