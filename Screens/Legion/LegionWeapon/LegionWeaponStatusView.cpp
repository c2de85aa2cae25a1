#include "Screens/Legion/LegionWeapon/LegionWeaponStatusView.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

FIELDS_IN(LegionWeaponStatusView, Component, _textTotalPower, _statusParamView)

void LegionWeaponStatusView::Set(const Status& status) {
  using namespace AppConstData::Unit::StatusId;
  Status shown;
  for (int id : {hp, base_hp_rate, atk, base_atk_rate, def, base_def_rate})
    Status::SetStatusValueFromId(shown, id, Status::BindStatusValueFromId(status, id));
  _statusParamView->SetStatusParamItems(shown);
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(status.TotalPower());
}
