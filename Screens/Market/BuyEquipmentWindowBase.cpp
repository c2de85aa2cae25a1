#include "Screens/Market/BuyEquipmentWindowBase.h"

#include "Screens/Market/EquipCheckCondition.h"
#include "Screens/Market/EquipmentCampProbabilityWindow.h"
#include "Screens/Market/MarketGoodsData.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"

using namespace Engine;

FIELDS_IN(BuyEquipmentWindowBase, BuyGoodsWindowBase, _btnCanEquip, _btnProvideRation, _textCamp)

int64_t BuyEquipmentWindowBase::OwnedCount(const MstEquipment& equipment) {
  return std::ranges::distance(UserData::Inst().USER_UNIT_EQUIPMENT_LIST.All(&UserUnitEquipment::equipment_id,
                                                                             equipment.equipment_id));
}

void BuyEquipmentWindowBase::ShowEquipment(const MstEquipment& equipment, int64_t amount, int campId,
                                           int goodsId) {
  EquipmentIcon::Create(_iconRoot, IconSize::GOODS)->Set(equipment.equipment_id, amount, 0, 0, campId);
  _btnCanEquip->OnlyOnClick(this,
                            [wearers = EquipCheckCondition(equipment)] { wearers.OpenUnitListWindow(); });

  const bool isRandom = campId == MarketGoodsData::CAMP_RANDOM;
  auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(campId);
  _textCamp->text = isRandom ? "ランダム" : camp ? camp->name : "なし";
  _btnProvideRation->object()->SetActive(isRandom);
  _btnProvideRation->OnlyOnClick(
      this, [goodsId] { ShowWindow<EquipmentCampProbabilityWindow>(goodsId, "Market", "getCampRate"); });
}
