/*
 * Puts one icon under the content object for each prize given to Init, in the same order; an empty
 * list adds none.
 */
#include "Screens/Legion/LegionMission/LegionMissionLotResultWindow.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MstLegionMission.h"

using namespace Engine;

COMPONENT(LegionMissionLotResultWindow)
FIELDS_IN(LegionMissionLotResultWindow, VantorWindow, _content)

void LegionMissionLotResultWindow::Init(const std::vector<MstLegionMissionRewardLot>& sendLotData) {
  for (auto& prize : sendLotData) GiftIcon::Create(_content)->Init(prize.ToGiftData(), IconSize::GOODS);
}
