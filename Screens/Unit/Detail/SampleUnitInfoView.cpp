#include "Screens/Unit/Detail/SampleUnitInfoView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"

using namespace Engine;

COMPONENT(SampleUnitInfoView)
FIELDS_IN(SampleUnitInfoView, Component, _openInfoWindowButton, _limitTimeText)

static constexpr double TICK_SECONDS = .5;

void SampleUnitInfoView::Construct() {
  _openInfoWindowButton->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("EventSampleUnit"); });
}
void SampleUnitInfoView::Show(int64_t eventUnitId) {
  auto status = UserData::Inst().USER_SAMPLE_UNIT_STATUS_LIST.Find(eventUnitId);
  CountDown(status ? status->limit_time : DateTime(), _countdown.Renew(token())).Forget();
}
Task<> SampleUnitInfoView::CountDown(DateTime closeTime, Token latest) {
  for (;; co_await Seconds(TICK_SECONDS, latest)) {
    const TimeSpan left = closeTime - ServerTimeKeeper::Inst().Now();
    _limitTimeText->text = TimeText(left);
    if (left < TimeSpan()) co_return;
  }
}
std::string SampleUnitInfoView::TimeText(TimeSpan left) {
  left = std::max(left, TimeSpan());
  const std::string clock = Format("{0:D2}:{1:D2}:{2:D2}", left.Hours(), left.Minutes(), left.Seconds());
  return left.Days() < 1 ? clock : Format("{0}日 {1}", left.Days(), clock);
}
