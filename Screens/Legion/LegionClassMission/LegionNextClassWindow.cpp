/*
 * Presents a class and what it brings. Init writes the class's limits into the labels and has the
 * gifts from RewardsForReaching shown as icons; that lookup is static, so it can be used without a
 * window.
 */
#include "Screens/Legion/LegionClassMission/LegionNextClassWindow.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionAssetLoader.h"

using namespace Engine;

COMPONENT(LegionNextClassWindow)
FIELDS_IN(LegionNextClassWindow, VantorWindow, _imgClassIcon, _txtClassName, _txtOccupancyNum,
          _txtWeaponLevel, _txtSlotNum, _txtUnlockWeaponLink, _giftListRoot)

// The rows are those of the class that is left.
std::vector<GiftData> LegionNextClassWindow::RewardsForReaching(int classId) {
  auto store = LegionAPI::Inst();
  std::vector<GiftData> gifts;
  // For reaching class 4 the rows of class 3 are read. A row with is_serious 0 goes to everyone,
  // one above 0 to a serious entry alone, and a negative one to nobody.
  for (auto& row :
       store->MstLegionClassMissionGiftSetList.All(&MstLegionClassMissionGiftSet::class_id, classId - 1))
    if (row.is_serious == 0 || (row.is_serious > 0 && store->IsSeriousEntry()))
      gifts.emplace_back(GiftData::GiftType(row.gift_type), row.gift_id, row.amount, row.detail_id_1,
                         row.detail_id_2);
  return gifts;
}
void LegionNextClassWindow::Init(const MstLegionClass& mstClass) {
  LegionSpriteLoader::AttachClassIconImage(_imgClassIcon, mstClass.class_id);
  _txtClassName->text = "次の階級：" + mstClass.name;
  _txtOccupancyNum->text = std::to_string(mstClass.occupancy_num);
  _txtWeaponLevel->text = std::to_string(mstClass.weapon_level);
  _txtSlotNum->text = std::to_string(mstClass.slot_num);
  _txtUnlockWeaponLink->text = mstClass.CanWeaponLink() ? "使用可能" : "未解放";
  GiftPackGifts::ShowIn(_giftListRoot, RewardsForReaching(mstClass.class_id), IconSize::GOODS);
}
