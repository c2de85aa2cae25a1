#include "Screens/Home/HomeLessonWindowView.h"

#include "Screens/Home/LessonWindow.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

FIELDS_IN(LessonWindowSettingData, Component, ShowRatio, PresentBoxRoot, Effect)
FIELDS_IN(HomeLessonWindowView, Component, _buttonTreasure, _lessonWindowSettingData, _autoBattleParticleRoot,
          _noneEffect, _lessonWindow, _lessonTimerText, _gauge)

static constexpr float FULL_RATIO = 100, GAUGE_SECONDS = .4f;

void HomeLessonWindowView::OnCreate() {
  _parentOriginal = object()->parent();
  _trfSiblingIndex = object()->siblingIndex();
}
void HomeLessonWindowView::SetParentOriginal() {
  object()->SetParent(_parentOriginal, true);
  object()->SetSiblingIndex(_trfSiblingIndex);
}
void HomeLessonWindowView::SetButtonEvent(std::function<void()> onClick) {
  _buttonTreasure->clicked.Clear();
  if (onClick) _buttonTreasure->clicked.Add(this, std::move(onClick));
}
void HomeLessonWindowView::SetLessonTimerText(TimeSpan diffTime) {
  _lessonTimerText->text = TimeSpanExtensions::ToClockString(diffTime);
}
void HomeLessonWindowView::Hide() { _lessonWindow->object()->SetActive(false); }

Task<> HomeLessonWindowView::ShowLessonWindow(bool isPlayState, float limitTimeRatio, int showLessonWindowId,
                                              std::vector<int> showUnitIds, bool isReceive) {
  SetActiveButton(true);
  ShowFillLevel(limitTimeRatio, isReceive);
  co_await ShowLessonRoom(showLessonWindowId, isPlayState, std::move(showUnitIds));
}
void HomeLessonWindowView::ShowFillLevel(float limitTimeRatio, bool isReceive) {
  Ptr<LessonWindowSettingData> chosen;
  for (auto& level : _lessonWindowSettingData)
    if (float(level->ShowRatio) <= limitTimeRatio) chosen = level;
  for (auto& level : _lessonWindowSettingData) {
    level->PresentBoxRoot->SetActive(level == chosen && !isReceive);
    level->Effect->SetActive(level == chosen);
  }
  _noneEffect->SetActive(!chosen && isReceive);
  _autoBattleParticleRoot->SetActive(limitTimeRatio < FULL_RATIO);
  Animate(this, _gauge->fillAmount, limitTimeRatio / FULL_RATIO, GAUGE_SECONDS,
          [this](float amount) { _gauge->fillAmount = amount; });
}
Task<> HomeLessonWindowView::ShowLessonRoom(int64_t roomId, bool isPlaying, std::vector<int> showUnitIds) {
  _lessonWindow->object()->SetActive(true);
  co_await _lessonWindow->Show(roomId, isPlaying, std::move(showUnitIds), _showCancellation.Renew(token()));
  _isShowLessonWindow = true;
}
