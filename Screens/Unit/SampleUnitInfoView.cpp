/*
 * Counts down to the moment a lent unit leaves. Build() makes the row, still hidden, and fills in
 * the label and button that the other methods use, so Construct() can wire the click only
 * afterwards. Show() looks up the closing time, and OnUpdate() turns the rest into text by server
 * time.
 */
#include "Screens/Unit/SampleUnitInfoView.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/Window/InfoWindow.h"

using namespace Engine;

FIELDS_IN(SampleUnitInfoView, Component, _openInfoWindowButton, _limitTimeText)

void SampleUnitInfoView::Construct() {
  _openInfoWindowButton->OnlyOnClick(this, [] { InfoWindow::Create("EventSampleUnit"); });
}
void SampleUnitInfoView::Show(int64_t eventUnitId) {
  // The fallback for a unit that is not in the list: a date in the past, so the text reads
  // 00:00:00.
  _closeTime = DateTime(2020, 1, 1);
  for (auto& status : UserData::Inst().USER_SAMPLE_UNIT_STATUS_LIST)
    if (status->event_unit_id == eventUnitId) {
      _closeTime = status->limit_time;
      break;
    }
}
void SampleUnitInfoView::OnUpdate() {
  // The label is touched only when the text differs, which is about once a second and not on each
  // update.
  if (std::string text = TimeText(_closeTime - ServerTimeKeeper::Inst().Now()); text != _limitTimeText->text)
    _limitTimeText->text = std::move(text);
}
std::string SampleUnitInfoView::TimeText(TimeSpan left) {
  // Time that has run out counts as 0. 90061 seconds give 1日 01:01:01, while 86399 stay below a
  // day and give 23:59:59.
  const int64_t s = std::max<int64_t>(int64_t(left.TotalSeconds()), 0);
  const std::string clock = Format("{0:D2}:{1:D2}:{2:D2}", s / 3600 % 24, s / 60 % 60, s % 60);
  return s < 86400 ? clock : Format("{0}日 {1}", s / 86400, clock);
}
Ptr<SampleUnitInfoView> SampleUnitInfoView::Build(Ptr<SceneObject> parent) {
  auto row = Make::Line("SampleUnitInfo", parent, Direction::ROW, 10, Sides::Of(26, 12));
  row->object()->Add<Image>()->look = Make::ChipLook();
  auto e = row->Get<Element>();
  e->SetAnchors(.5f, 0, .5f, 0);
  e->pivot = {.5f, 0};
  e->position = {0, 40};
  e->fitWidth = e->fitHeight = true;
  auto view = row->object()->Add<SampleUnitInfoView>();
  Make::Icon("Clock", row->object(), "schedule", 40);
  view->_limitTimeText = Make::Text("LimitTime", row->object(), "",
                                    {.size = 28, .weight = Weight::BOLD, .color = Palette::DEEP});
  view->_openInfoWindowButton = row->object()->Add<Button>();
  row->object()->SetActive(false);
  return view;
}
