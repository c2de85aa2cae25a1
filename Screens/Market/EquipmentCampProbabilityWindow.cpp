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

void EquipmentCampProbabilityWindow::Init(int goodsId, std::string controllerName, std::string functionName) {
  _goodsId = goodsId;
  _controllerName = std::move(controllerName);
  _functionName = std::move(functionName);
}
Task<> EquipmentCampProbabilityWindow::Prepare(Token token) {
  const APIResult reply =
      co_await Server::Change(_controllerName, _functionName, {{"goods_id", _goodsId}}).With(token);
  SetCampContents(reply["MasterData"]["CampBonusLot"].As<Table<MstEquipmentCampBonusLot>>());
}

void EquipmentCampProbabilityWindow::SetCampContents(const Table<MstEquipmentCampBonusLot>& lots) {
  for (auto& lot : lots) {
    const bool isCamp = MasterData::Inst().MASTER_CAMP_LIST.Contains(lot.camp_id);
    CopyView(_rowTemplate)
        ->Show(isCamp ? lot.camp_id : CampBonusProbabilityView::NO_CAMP, lot.name, lot.rate);
  }
}
