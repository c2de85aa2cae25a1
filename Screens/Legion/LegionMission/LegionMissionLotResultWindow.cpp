#include "Screens/Legion/LegionMission/LegionMissionLotResultWindow.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MstLegionMission.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionMissionLotResultWindow)
FIELDS_IN(LegionMissionLotResultWindow, VantorWindow, _content)

void LegionMissionLotResultWindow::Create(const std::vector<MstLegionMissionRewardLot>& sendLotData) {
  ShowWindow<LegionMissionLotResultWindow>(WindowName::LEGION_MISSION_LOT_RESULT, [sendLotData](auto window) {
    for (auto& prize : sendLotData)
      GiftIcon::Create(window->_content)->Init(prize.ToGiftData(), IconSize::GOODS);
  });
}
