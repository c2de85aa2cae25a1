/*
 * Fills its views with the candidates of the wheel in sector order.
 */
#include "Screens/Equipment/RankUp/EquipmentChangeCampBonusProbabilityWindow.h"

#include "Screens/Equipment/RankUp/CampBonusProbabilityView.h"
#include "Screens/Equipment/RankUp/CampLottery.h"
#include "Scripts/Common/MasterData/MstCharacter.h"

using namespace Engine;

COMPONENT(EquipmentChangeCampBonusProbabilityWindow)
FIELDS_IN(EquipmentChangeCampBonusProbabilityWindow, VantorWindow, _views)

void EquipmentChangeCampBonusProbabilityWindow::Init(int currentCampId) {
  for (int sector = 0; auto& view : _views) {
    // With label 3, sectors 0 to 4 give 1, 2, 4, 5 and 6; GetCampId throws for a label off the
    // wheel.
    const int camp = CampLottery::GetCampId(currentCampId, sector++);
    view->Show(camp, MstCamp::GetCampName(camp), 100.f / CampLottery::ROULETTE_CAMP_COUNT);
  }
}
