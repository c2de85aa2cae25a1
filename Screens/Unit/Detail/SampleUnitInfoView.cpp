#include "Screens/Unit/Detail/SampleUnitInfoView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"

using namespace Engine;

COMPONENT(SampleUnitInfoView)
FIELDS_IN(SampleUnitInfoView, Component, _openInfoWindowButton, _limitTimeText)

void SampleUnitInfoView::Construct() {
  _openInfoWindowButton->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("EventSampleUnit"); });
}
void SampleUnitInfoView::Show(int64_t eventUnitId) {
  auto status = UserData::Inst().USER_SAMPLE_UNIT_STATUS_LIST.Find(eventUnitId);
  CountDown(_limitTimeText, status ? status->limit_time : ServerTimeKeeper::Inst().Now(),
            [](TimeSpan left) { return TimeSpanExtensions::ToDaysAndClock(left); });
}
