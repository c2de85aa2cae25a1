/*
 * Fills the purchase window for an accessory: the base gets the texts, price and buy action, then
 * this class adds the icon, the camp label and two buttons. One opens the list of units that can
 * wear it, the other the camp odds. Nothing is bought here; the given action is passed on to the
 * base.
 */
#include "Screens/Labyrinth/Shop/LabyrinthBuyEquipmentWindow.h"

#include "Screens/Market/EquipCheckCondition.h"
#include "Screens/Market/EquipmentCampProbabilityWindow.h"
#include "Screens/Market/MarketGoodsData.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstLabyrinth.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"

using namespace Engine;

COMPONENT(LabyrinthBuyEquipmentWindow)
FIELDS_IN(LabyrinthBuyEquipmentWindow, BuyGoodsWindowBase, _btnCanEquip, _btnProvideRation, _textCamp)

void LabyrinthBuyEquipmentWindow::Init(const MstLabyrinthMarketData& line, int paymentItemId,
                                       int64_t paymentAmount, Action<> buyProcess) {
  auto& master = MasterData::Inst();
  // The record can be missing. The name is then empty and the wearer button gets no action, while
  // the rest is still filled.
  auto* equipment = master.MASTER_EQUIPMENT_LIST.Find(line.gift_id);
  const int campId = line.detail_id_1;
  // Each owned piece is a record of its own, so the stock is the number of records with this id:
  // three records of the same accessory give 3.
  const int64_t owned = std::ranges::distance(
      UserData::Inst().USER_UNIT_EQUIPMENT_LIST.All(&UserUnitEquipment::equipment_id, line.gift_id));
  BuyGoodsWindowBase::Init("購入確認",
                           PriceText(paymentItemId, paymentAmount) + "を消費して\nアクセサリを購入します",
                           equipment ? equipment->name : "", owned, paymentItemId, paymentAmount, buyProcess);
  SetLimitText(0, 1);
  EquipmentIcon::Create(_iconRoot, IconSize::GOODS)->Set(line.gift_id, line.amount, 0, 0, campId);
  // The condition is built now and stored in the lambda, so the click does not need the master
  // record again.
  if (equipment)
    _btnCanEquip->OnlyOnClick(this,
                              [wearers = EquipCheckCondition(*equipment)] { wearers.OpenUnitListWindow(); });

  const bool isRandom = campId == MarketGoodsData::CAMP_RANDOM;
  auto* camp = master.MASTER_CAMP_LIST.Find(campId);
  // Random is tested first and wins over a record found under the same id. Otherwise the camp's
  // name is used, or the word for none if the id is unknown.
  _textCamp->text = isRandom ? "ランダム" : camp ? camp->name : "なし";
  _btnProvideRation->object()->SetActive(isRandom);
  // Only the id is copied, because the line is a reference that may be gone by the time of the
  // click. The action is set even when the button is hidden.
  _btnProvideRation->OnlyOnClick(this, [goodsId = line.laby_goods_id] {
    ShowWindow<EquipmentCampProbabilityWindow>(goodsId, "Labyrinth", "getEquipmentCampRate");
  });
}
