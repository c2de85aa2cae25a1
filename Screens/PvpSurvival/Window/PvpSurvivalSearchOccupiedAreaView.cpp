#include "Screens/PvpSurvival/Window/PvpSurvivalSearchOccupiedAreaView.h"

using namespace Engine;

FIELDS_IN(PvpSurvivalSearchOccupiedAreaView, PvpPlayerRow, _areaName, _moveAreaButton)

void PvpSurvivalSearchOccupiedAreaView::Init(const AreaInfo& area, int64_t holderPower, Action<> onClick) {
  ShowPlayer({area.user_id, area.unit_id, area.unit_frame_id, area.user_name, holderPower});
  _areaName->text = area.FullName();
  _moveAreaButton->OnlyOnClick(this, onClick);
}
