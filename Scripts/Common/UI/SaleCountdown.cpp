#include "Scripts/Common/UI/SaleCountdown.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

COMPONENT(SaleCountdown)
FIELDS_IN(SaleCountdown, Component, _text)

std::string SaleCountdown::TextOf(TimeSpan left) {
  left = std::max(left, TimeSpan());
  const int hours = int(left.TotalHours());
  if (hours > 24) return Format("{0:D2}日{1:D2}:{2:D2}", hours / 24, hours % 24, left.Minutes());
  return Format("{0:D2}:{1:D2}:{2:D2}", hours, left.Minutes(), left.Seconds());
}

void SaleCountdown::CountTo(DateTime closeTime, Action<> onOver) {
  _closeTime = closeTime;
  _onOver = std::move(onOver);
  _shownSeconds.reset();
  object()->SetActive(closeTime != DateTime());
  if (object()->active()) ShowLeft();
}

bool SaleCountdown::IsOver() const {
  return _closeTime != DateTime() && ServerTimeKeeper::Inst().IsCheckOver(_closeTime);
}

void SaleCountdown::ShowLeft() {
  const TimeSpan left = std::max(_closeTime - ServerTimeKeeper::Inst().Now(), TimeSpan());
  const int64_t seconds = left.ticks / TimeSpan::SECOND;
  if (std::exchange(_shownSeconds, seconds) != seconds) _text->text = TextFunction(left);
}

void SaleCountdown::OnUpdate() {
  if (_closeTime == DateTime()) return;
  ShowLeft();
  if (IsOver()) std::exchange(_onOver, {})();
}
