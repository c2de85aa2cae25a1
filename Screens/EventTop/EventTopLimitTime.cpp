#include "Screens/EventTop/EventTopLimitTime.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventTimeText.h"

using namespace Engine;

COMPONENT(EventTopLimitTime)
FIELDS_IN(EventTopLimitTime, Component, _textLimitTimeCount, _limitTimeColor, _limitTimeColorDefault)

void EventTopLimitTime::OnUpdate() {
  const TimeSpan left = CloseTime - ServerTimeKeeper::Inst().Now();
  const int64_t seconds = left.ticks / TimeSpan::SECOND;
  if (std::exchange(_shownSeconds, seconds) == seconds) return;
  if (CloseTimeText.empty()) CloseTimeText = CLOSE_TIME_TEXT;
  const bool isEndless = CloseTime == DEFAULT_TIME;
  _textLimitTimeCount->color = !isEndless && left.Days() < 1 ? _limitTimeColor : _limitTimeColorDefault;
  _textLimitTimeCount->text = isEndless ? "開催期間　<color=\"red\">無期限</color>"
                                        : CloseTimeText + "：" + EventTimeText::Rough(left);
}
