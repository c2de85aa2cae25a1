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
  void Init(int goodsId, std::string controllerName, std::string functionName);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetCampContents(const Table<MstEquipmentCampBonusLot>& lots);

  Engine::Ptr<CampBonusProbabilityView> _rowTemplate;
  int _goodsId = 0;
  std::string _controllerName, _functionName;
};
