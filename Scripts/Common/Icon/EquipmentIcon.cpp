/*
 * Fills an accessory icon from one the player owns, from plain values, or as an empty slot. Each
 * way goes through the same small `Show` methods, one for each part of the icon. The tier has to
 * be shown before the rank, because the plus mark depends on whether the tier is visible. A tap
 * can open a detail window built from the values stored here.
 */
#include "Scripts/Common/Icon/EquipmentIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Const/IconConst.h"

using namespace Engine;

COMPONENT(EquipmentIcon)
FIELDS_IN(EquipmentIcon, CollectionIcon, ReinforceEffect, EquipEffect, _imgRankPlus, _imgPart, _imgCamp,
          _imgTier, _textTier, _textAmount, _hideLevelImages, _showLevelImages, _defaultTextColor)

static constexpr int FIRST_TIER_RANK = 10;

Ptr<EquipmentIcon> EquipmentIcon::Create(Ptr<SceneObject> parent, float scale) {
  return CreateIcon<EquipmentIcon>(parent, scale);
}

void EquipmentIcon::Set(int64_t userEquipmentId) {
  auto owned = UserData::Inst().USER_UNIT_EQUIPMENT_LIST.Find(userEquipmentId);
  auto* equipment = owned ? MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(owned->equipment_id) : nullptr;
  // An id that is not owned, or has no master row, leaves the icon as it was.
  if (!equipment) return;
  UserEquipmentId = userEquipmentId;
  MstEquipment = equipment;
  ShowPicture(equipment->image_id);
  ShowCamp(owned->camp);
  ShowLevel(true, owned->level);
  // Tiers are counted from rank 10: rank 10 is T1 and rank 12 is T3, while rank 9 gives 0, which
  // hides the tier.
  ShowTier(equipment->rank - FIRST_TIER_RANK + 1);
  ShowRank(equipment->rank);
  ShowAmount(0);
}
void EquipmentIcon::Set(int equipmentID, int64_t amount, int level, int tier, int camp) {
  MstEquipment = MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(equipmentID);
  if (!MstEquipment) return;
  ShowPicture(MstEquipment->image_id);
  ShowCamp(CampID = camp);
  _level = level;
  ShowAmount(amount);
  ShowLevel(true, level);
  // A tier of 1 or more from the caller wins; otherwise it is derived from the rank.
  ShowTier(tier >= 1 ? tier : MstEquipment->rank - FIRST_TIER_RANK + 1);
  ShowRank(MstEquipment->rank);
}
void EquipmentIcon::SetAsAcceptingEquiping() {
  UserEquipmentId = 0;
  SetPicture({});
  ShowCamp(0);
  ShowRank(0);
  ShowLevel(false, 0);
  ShowTier(0);
  ShowAmount(0);
}
void EquipmentIcon::ShowPicture(int imageId) {
  // The empty slot makes the image transparent, so the colour is reset before a picture is
  // attached.
  _imageIcon->color = {};
  Common::Inst()->AssetLoader->Equipment.AttachEquipmentIcon(_imageIcon, imageId);
}
void EquipmentIcon::ShowRank(int rank) {
  SetFrameAndPlate(IconConst::GetEquipFrameIndex(rank), IconConst::GetEquipPlateIndex(rank));
  // The plus gives way to the tier. This reads the state that `ShowTier` has set, so both `Set`
  // methods call that one first.
  _imgRankPlus->object()->SetActive(PreloadedRankFrameSpriteCache::IsShowRankPlusIcon(rank) &&
                                    !_imgTier->object()->active());
}
void EquipmentIcon::ShowCamp(int camp) {
  _imgCamp->object()->SetActive(camp != 0);
  // Camp 0 means none, and no sprite is looked up for it.
  if (camp == 0) return;
  _imgCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(camp);
  _imgCamp->color = {255, 255, 255, uint8_t(_imgCamp->sprite ? 255 : 0)};
}
void EquipmentIcon::ShowTier(int tier) {
  _imgTier->object()->SetActive(tier > 0);
  _textTier->text = Format("T{0}", tier);
}
void EquipmentIcon::ShowLevel(bool isShow, int level) {
  // At level 2 of 5 the first two pips are lit and the other three unlit. With `isShow` false
  // neither kind is seen, which is how the empty slot differs from level 0.
  for (int i = 0; i < int(_hideLevelImages.size()); ++i) {
    _showLevelImages[size_t(i)]->object()->SetActive(isShow && i < level);
    _hideLevelImages[size_t(i)]->object()->SetActive(isShow && i >= level);
  }
}
void EquipmentIcon::ShowAmount(int64_t amount) {
  // A single piece carries no number; only amounts from 2 up are written.
  _textAmount->text = amount > 1 ? std::to_string(amount) : "";
  // The default style is applied on every call, so a style of the caller's own has to be set after
  // `Set`, or it is replaced.
  _defaultTextColor.Apply(_textAmount);
  // The fit follows the text, since it depends on how long that is.
  Fit(_textAmount);
}
void EquipmentIcon::SetDescriptionEvent() {
  // This takes the place of an action given through `SetOnClickEvent`, as both use the same field.
  _onClick = [this] { OpenViewModeWindow(); };
}
void EquipmentIcon::OpenViewModeWindow() {
  // Before an accessory has been found there is nothing to tell, so the tap does nothing. The
  // window gets an amount of 1, whatever number the icon shows.
  if (MstEquipment)
    GiftDetail::Show({GiftData::GiftType::EQUIP, MstEquipment->equipment_id, 1, CampID, _level});
}
