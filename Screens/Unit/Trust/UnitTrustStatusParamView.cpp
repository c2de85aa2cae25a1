#include "Screens/Unit/Trust/UnitTrustStatusParamView.h"

#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/Status.h"

using namespace Engine;

COMPONENT(UnitTrustStatusParamView)

void UnitTrustStatusParamView::SetStatusParamItems(const Status& prevStatus, const Status& currentStatus) {
  StatusParamView::SetStatusParamItems(
      currentStatus, {}, false, [&](auto& description, auto row, auto& value) {
        const bool isRaised = Status::BindStatusValueFromId(prevStatus, description.id) <
                              Status::BindStatusValueFromId(currentStatus, description.id);
        row->SetStatusParamUI(description.status, value);
        row->SetValueColor(isRaised ? ValueColor::Up : ValueColor::Default);
      });
}
