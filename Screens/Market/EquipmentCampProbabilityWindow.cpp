#include "Screens/Market/EquipmentCampProbabilityWindow.h"

#include "Screens/Equipment/RankUp/CampBonusProbabilityView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(EquipmentCampProbabilityWindow)
FIELDS_IN(EquipmentCampProbabilityWindow, VantorWindow, _rowTemplate)

Task<> EquipmentCampProbabilityWindow::Init(int goodsId, std::string controllerName,
                                            std::string functionName) {
  const APIResult reply =
      co_await Server::Change(controllerName, functionName, {{"goods_id", goodsId}}).With(token());
  SetCampContents(MasterData::GetObjList<MstEquipmentCampBonusLot>(reply["MasterData"], "CampBonusLot"));
}

void EquipmentCampProbabilityWindow::SetCampContents(const Table<MstEquipmentCampBonusLot>& lots) {
  for (auto& lot : lots) {
    const bool isCamp = MasterData::Inst().MASTER_CAMP_LIST.Contains(lot.camp_id);
    CopyView(_rowTemplate)
        ->Show(isCamp ? lot.camp_id : CampBonusProbabilityView::NO_CAMP, lot.name, lot.rate);
  }
}
