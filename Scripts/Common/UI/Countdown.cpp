#include "Scripts/Common/UI/Countdown.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

COMPONENT(Countdown)
FIELDS_IN(Countdown, Component, _text)

std::string Countdown::SaleText(TimeSpan left) {
  const int hours = int(left.TotalHours());
  return hours > 24 ? Format("{0:D2}日{1:D2}:{2:D2}", hours / 24, hours % 24, left.Minutes())
                    : TimeSpanExtensions::ToClockString(left);
}

void Countdown::CountTo(DateTime end, Action<> onOver) {
  _end = end;
  _onOver = std::move(onOver);
  _shownSeconds.reset();
  object()->SetActive(end != DateTime());
  if (object()->active()) ShowLeft();
}

bool Countdown::IsOver() const { return _end != DateTime() && ServerTimeKeeper::Inst().IsCheckOver(_end); }

void Countdown::ShowLeft() {
  const TimeSpan left = std::max(_end - ServerTimeKeeper::Inst().Now(), TimeSpan());
  const int64_t seconds = IsOver() ? -1 : left.ticks / TimeSpan::SECOND;  // the end may have words of its own
  if (std::exchange(_shownSeconds, seconds) != seconds) _text->text = TextFunction(left);
}

void Countdown::OnUpdate() {
  if (_end == DateTime()) return;
  ShowLeft();
  if (IsOver()) std::exchange(_onOver, {})();
}

void CountDown(const Ptr<Label>& label, DateTime end, Countdown::TextOfTimeLeft text, Action<> onOver) {
  auto countdown = label->object()->GetOrAdd<Countdown>();
  countdown->_text = label;
  countdown->TextFunction = std::move(text);
  if (end == DateTime())
    countdown->_end = end;
  else
    countdown->CountTo(end, std::move(onOver));
}
