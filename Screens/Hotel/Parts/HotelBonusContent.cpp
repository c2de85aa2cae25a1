#include "Screens/Hotel/Parts/HotelBonusContent.h"

#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/UserData/UserHotel.h"

using namespace Engine;

FIELDS_IN(HotelInteriorBonusContent, Component, _icon, _textName, _textAmount, _textDescription)
FIELDS_IN(HotelMissionBonusContent, Component, _imageItem, _btnItem, _textName, _textDescription)

void HotelInteriorBonusContent::Init(const UserHotelInterior& owned, const MstHotelInteriorBonus& bonus) {
  const int counted = std::max(0, std::min(owned.amount, bonus.max_duplicate_count));
  _icon->SetMstInterior(owned.interior_id);
  _icon->ShowFrame(true);
  _textName->text = GiftData::GetGiftName(GiftData::GiftType::INTERIOR, owned.interior_id);
  _textAmount->text = Format("{0}<color=#6e647dbf>/{1}", counted, bonus.max_duplicate_count);
  _textDescription->text = bonus.description;
}

std::string HotelMissionBonusContent::AsDone(const std::string& missionName) {
  constexpr std::string_view PRESENT = "る";
  if (!Trim(missionName).ends_with(PRESENT)) return missionName;
  return missionName.substr(0, missionName.rfind(PRESENT)) + "た";
}
void HotelMissionBonusContent::Init(const HotelMissionBonus::BonusData& bonus) {
  _textName->text = AsDone(bonus.MissionName);
  _textDescription->text = Replace(bonus.BonusDescription, "\r\n", "");
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imageItem, bonus.EffectItemId);
  _btnItem->OnlyOnClick(this, [itemId = bonus.EffectItemId] { ItemDescriptionWindow::Create(itemId); });
}
