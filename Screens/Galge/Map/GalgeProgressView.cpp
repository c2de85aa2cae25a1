/*
 * Shows the days left, the stamina bar and the change an event would bring to it. The bar's fill
 * and its level are set by separate calls, so both are needed when the stamina changes. The
 * preview uses two further bars, one for gain and one for loss.
 */
#include "Screens/Galge/Map/GalgeProgressView.h"

#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Const/GalgeConst.h"

using namespace Engine;

COMPONENT(GalgeProgressView)
FIELDS_IN(GalgeProgressView, Component, _staminaCanvas, _rewardBattleName, _limitDayText, _messageText,
          _staminaGuideText, _plusStaminaSlider, _minusStaminaSlider, _currentStaminaSlider,
          _staminaStatusImage, _staminaGuide, _staminaStatusIcons)

static constexpr Color STAMINA_COLOR[] = {
    {255, 110, 130}, {255, 170, 90}, {255, 240, 85}, {200, 255, 70}, {70, 255, 160}};
static constexpr Color LIVE_DAY_COLOR{250, 55, 85}, DAY_COLOR{86, 71, 89};
// The window order is one above that of windows, so the stamina stays visible over an open one.
static constexpr int WINDOW_SORTING_ORDER = WindowConstData::CanvasLayer::WINDOW + 1, UI_SORTING_ORDER = 16;

void GalgeProgressView::SetRewardBattleName(const std::string& name) {
  _rewardBattleName->text = Format("{0}まで", name);
}
void GalgeProgressView::SetLimitDayText(int limitDay) {
  _limitDayText->text = std::to_string(limitDay);
  // Zero, or anything below it, counts as the day of the live.
  _limitDayText->color = limitDay <= 0 ? LIVE_DAY_COLOR : DAY_COLOR;
}

void GalgeProgressView::SetStaminaIcon(float ratio) {
  // The level indexes both the icons and the five colours, so it must lie from 0 to 4 and each
  // level needs an icon.
  const int level = GalgeConst::GetCurrentStaminaIndex(ratio);
  _staminaStatusImage->sprite = _staminaStatusIcons.at(level);
  _currentStaminaSlider->color = STAMINA_COLOR[level];
}
void GalgeProgressView::SetChangedStaminaView(float ratio, bool isHeal) {
  // Both bars go off first, or a change from gain to loss would leave the old one showing.
  HideChangedStaminaView();
  auto& slider = isHeal ? _plusStaminaSlider : _minusStaminaSlider;
  slider->object()->SetActive(true);
  slider->fillAmount = ratio;
}
void GalgeProgressView::HideChangedStaminaView() {
  _plusStaminaSlider->object()->SetActive(false);
  _minusStaminaSlider->object()->SetActive(false);
}
void GalgeProgressView::SetChangedStaminaLayer(bool isWindowLayer) {
  _staminaCanvas->sortingLayer = isWindowLayer ? SortingLayerID::MAIN : 0;
  _staminaCanvas->sortingOrder = isWindowLayer ? WINDOW_SORTING_ORDER : UI_SORTING_ORDER;
}
void GalgeProgressView::ShowStaminaGuide(int stamina) {
  // The debuff is a fraction, rounded to whole percent before it is taken from 100. A debuff of
  // 0.125 gives 12.5, rounds to 13 and shows 87%.
  const auto lostPercent = std::lround(100 * GalgeConst::CalcStatusDebuffByStaminaRate(stamina));
  _staminaGuideText->text = Format("{0}%の能力を\n発揮できます", 100 - lostPercent);
  _staminaGuide->SetActive(true);
}
