/*
 * Writes a title and the time left to two labels and refreshes them every half second. The state
 * is worked out anew from the server clock at each refresh, so the passage from open time to
 * extension to close needs no event of its own. Ticking ends at close or when a fixed text takes
 * the countdown's place.
 */
#include "Screens/EventTop/EventLimitTimer.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventTimeText.h"

using namespace Engine;

COMPONENT(EventLimitTimer)
FIELDS_IN(EventLimitTimer, Component, _textTitle, _textLimitTime)

static constexpr float TICK_SECONDS = .5f;

void EventLimitTimer::Init(DateTime openLimitTime, DateTime extensionLimitTime) {
  object()->SetActive(true);
  _openLimitTime = openLimitTime;
  _extensionLimitTime = extensionLimitTime;
  SetupIntervalEvent(std::make_unique<IntervalEvent>(TICK_SECONDS, object(), false));
  _intervalEvent->OnIntervalAction = [this] { Refresh(); };
  _intervalEvent->StartSubscribe();
  _intervalEvent->StartInterval();
  // Fills the labels at once; otherwise they would keep their old text until the first tick.
  Refresh();
}
void EventLimitTimer::SetOverrideTextTitle(std::string openText, std::string receiveText,
                                           std::string closeText) {
  // Only stored here. The next Refresh writes it, so titles set before Init appear with the first
  // display.
  _titleTexts = {std::move(openText), std::move(receiveText), std::move(closeText)};
}
void EventLimitTimer::ResetTextTitle() {
  _titleTexts = {};
  _textTitle->text = _titleTexts.open;
}
void EventLimitTimer::SetText(std::string text) {
  // Must stop first, or the next tick would write the countdown over this text.
  StopTick();
  _textLimitTime->text = std::move(text);
  object()->SetActive(true);
}
void EventLimitTimer::Dispose() {
  SetupIntervalEvent(nullptr);
  object()->SetActive(false);
}
void EventLimitTimer::SetupIntervalEvent(std::unique_ptr<IntervalEvent> intervalEvent) {
  StopTick();
  _intervalEvent = std::move(intervalEvent);
}
void EventLimitTimer::StopTick() {
  // Only unsubscribes and keeps the object, since Refresh gets here from within that object's own
  // OnIntervalAction.
  if (_intervalEvent) _intervalEvent->DisposeSubscribe();
}

EventLimitTimer::TimerState EventLimitTimer::GetCurrentState() const {
  const DateTime now = ServerTimeKeeper::Inst().Now();
  // Each limit belongs to the state after it: at exactly _openLimitTime the extension has begun,
  // and at exactly _extensionLimitTime the state is Close.
  if (now < _openLimitTime) return TimerState::OpenTime;
  return now < _extensionLimitTime ? TimerState::ExtensionTime : TimerState::Close;
}
void EventLimitTimer::Refresh() {
  auto show = [this](const std::string& title, DateTime limit) {
    _textTitle->text = title;
    _textLimitTime->text = EventTimeText::Countdown(limit - ServerTimeKeeper::Inst().Now());
  };
  switch (GetCurrentState()) {
    case TimerState::OpenTime:
      return show(_titleTexts.open, _openLimitTime);
    case TimerState::ExtensionTime:
      return show(_titleTexts.extension, _extensionLimitTime);
    default:
      // Writes the labels one last time, with a time left of zero or less, before the ticking
      // ends.
      show(_titleTexts.close, _extensionLimitTime);
      StopTick();
  }
}
