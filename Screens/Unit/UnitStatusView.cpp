#include "Screens/Unit/UnitStatusView.h"

#include "Screens/Unit/Status/UnitStatusDetailWindow.h"
#include "Screens/Unit/UnitStateView.h"
#include "Scripts/Common/MasterData/MstUnitStatusBase.h"
#include "Scripts/Common/UserData/Status.h"

using namespace Engine;

COMPONENT(UnitStatusView)
FIELDS_IN(UnitStatusView, Component, _hpView, _atkView, _defView, _levelViews, _totalPowerView,
          _openStatusDetailButton)

void UnitStatusView::Show(const Status& status, bool isCountUp) {
  Show(status, status.TotalPower(), isCountUp);
}
void UnitStatusView::Show(const MstUnitStatusBase& base, int64_t totalPower) {
  Show(base.Status(), totalPower, false);
}
void UnitStatusView::Show(const Status& status, int64_t totalPower, bool isCountUp) {
  _hpView->Show(status.hp, isCountUp);
  _atkView->Show(status.atk, isCountUp);
  _defView->Show(status.def, isCountUp);
  _totalPowerView->Show(totalPower, isCountUp);
}
void UnitStatusView::ShowLevel(int level) {
  for (auto& view : _levelViews) view->Show(level, false);
}
void UnitStatusView::ShowBaseStatus(int unitId, int rank, int level) {
  const Status status = Status::GetBaseStatus(unitId, rank, level, 0);
  Show(status, false);
  ShowLevel(level);
  _openStatusDetailButton->OnlyOnClick(this, [status] { ShowWindow<UnitStatusDetailWindow>(status); });
}
