#include "Screens/Pvp/PvpTopContent.h"

#include "Scripts/Common/UI/Countdown.h"

using namespace Engine;

FIELDS_IN(PvpTopContent, Component, _releasedIndicator, _txtUnlockedStageProgress, _txtCloseTime)

static constexpr int HOURS_SHOWN_WITHOUT_DAYS = 24;

void PvpTopContent::Init(bool isReleased, bool isOpened, std::string unlockedStage,
                         std::string closeTimeStr) {
  _releasedIndicator->SetActive(!isReleased);
  if (!isReleased) _txtUnlockedStageProgress->text = std::move(unlockedStage);
  _isOpened = isOpened;
  const auto closeTime = DateTime::Parse(closeTimeStr);
  _txtCloseTime->text = std::move(closeTimeStr);
  CountDown(_txtCloseTime, isOpened && closeTime ? *closeTime : DateTime(), GetCountUpStr,
            {this, [this] { _isOpened = false; }});
}
std::string PvpTopContent::GetCountUpStr(TimeSpan remaining) {
  if (remaining <= TimeSpan()) return "シーズン期間 00:00:00";
  const int hours = int(remaining.TotalHours());
  if (hours <= HOURS_SHOWN_WITHOUT_DAYS)
    return Format("シーズン期間 {0:D1}:{1:D2}:{2:D2}", hours, remaining.Minutes(), remaining.Seconds());
  return Format("シーズン期間 {0:D1}日{1:D2}:{2:D2}:{3:D2}", remaining.Days(), remaining.Hours(),
                remaining.Minutes(), remaining.Seconds());
}
