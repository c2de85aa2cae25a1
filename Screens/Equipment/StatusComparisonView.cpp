/*
 * Fills a before side and an after side with total power and a list of statuses. `Show` compares
 * two real states, while `ShowFromNothing` puts zeros on the before side; both leave the after
 * side and its colours to `ShowAfter`.
 */
#include "Screens/Equipment/StatusComparisonView.h"

#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/Unit/StatusParamViewItem.h"
#include "Scripts/Common/UserData/Status.h"

using namespace Engine;

COMPONENT(StatusComparisonView)
FIELDS_IN(StatusComparisonView, Component, _beforeTotalPowerView, _afterTotalPowerView,
          _beforeStatusParamView, _afterStatusParamView)

void ShowAsZeros(StatusParamView& view, const Status& status) {
  view.SetStatusParamItems(
      status, {}, false,
      [](const MstUnitStatusDescription& kind, Ptr<StatusParamViewItem> row, const std::string&) {
        // The rows are chosen by `status`, but its values are passed over and a formatted zero is
        // written instead.
        row->SetStatusParamUI(kind.status, kind.ToTextValue(int64_t(0)));
      });
}

void StatusComparisonView::Show(const Status& before, const Status& after, bool isRaised) {
  Status kept = before;  // what the step takes away has no row to stand beside
  // The loop reads `before` and changes only the copy. A status going from 10 to 0 is cleared in
  // `kept`; one going from 10 to 4 keeps its 10.
  for (auto& [id, value] : before.GetStatusMaps(false))
    if (Status::BindStatusValueFromId(after, id) == 0) Status::SetStatusValueFromId(kept, id, 0);
  // Taken from `before`, not `kept`, so the total still counts the statuses cleared above.
  _beforeTotalPowerView->SetStatus(before.TotalPower());
  _beforeStatusParamView->SetStatusParamItems(kept);
  ShowAfter(after, isRaised);
}

void StatusComparisonView::ShowFromNothing(const Status& after) {
  _beforeTotalPowerView->SetStatus(0);
  // Given `after` so that the zeros stand beside the statuses the gear is about to give.
  ShowAsZeros(*_beforeStatusParamView, after);
  ShowAfter(after, true);
}

void StatusComparisonView::ShowAfter(const Status& after, bool isRaised) {
  using enum StatusParamView::ValueColor;
  _afterTotalPowerView->SetStatus(after.TotalPower());
  _afterTotalPowerView->SetTextColor(isRaised ? ConstUIColor::STRING_COUNT_UP_02
                                              : ConstUIColor::STRING_WHITE);
  _afterStatusParamView->SetStatusParamItems(after);
  _afterStatusParamView->SetValueColor(isRaised ? Up : Default);
}
