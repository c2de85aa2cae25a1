// The odds of each label for an accessory that gets its label when it is bought. Each shop names its own
// request.
#pragma once
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CampBonusProbabilityView;

class EquipmentCampProbabilityWindow : public VantorWindow {
 public:
  HAS_FIELDS
  Engine::Task<> Init(int goodsId, std::string controllerName, std::string functionName);

 private:
  void SetCampContents(const Table<MstEquipmentCampBonusLot>& lots);

  Engine::Ptr<CampBonusProbabilityView> _rowTemplate;
};
