#include "Screens/Mission/ExtendRewardMissionBuffScrollItem.h"

#include "Screens/Mission/ExtendRewardMissionMergeData.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using namespace MissionConst::ExtendRewardMission;
using enum BuffCategory;

COMPONENT(ExtendRewardMissionBuffScrollItem)
FIELDS_IN(ExtendRewardMissionBuffScrollItem, Component, _imgItem, _textTitle, _objBuff)

void ExtendRewardMissionBuffScrollItem::SetTitle(BuffCategory category, int itemId) {
  if (itemId < 1) return SetRepeatMissionUI(category);
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imgItem, itemId);
  if (category == BUFF_CATEGORY_SELECT_GACHA)
    _textTitle->text = "選択ガチャでの獲得可能数";
  else if (category == BUFF_CATEGORY_EQUIPMENT_RANK_UP)
    _textTitle->text = "LRアクセサリ獲得率";
  else
    _textTitle->text = GiftData::GetGiftName(GiftData::GiftType::ITEM, itemId) + "獲得量";
}
void ExtendRewardMissionBuffScrollItem::SetRepeatMissionUI(BuffCategory category) {
  const bool isWeekly = category == BUFF_CATEGORY_WEEKLY;
  if (!isWeekly && category != BUFF_CATEGORY_DAYRY) return _imgItem->SetEnabled(false);
  _textTitle->text = isWeekly ? "ウィークリー獲得量" : "デイリー獲得量";
  ImageAttach::Load(_imgItem, ImageAttach::Hide::COMPONENT,
                    isWeekly ? MissionConst::WEEKLY_POINT_IMAGE_PATH : MissionConst::DAIRY_POINT_IMAGE_PATH);
}
void ExtendRewardMissionBuffScrollItem::AddBuff(int buffType, int buffValue, const std::string& buffDetail) {
  const bool isPercent = std::ranges::count(BuffTypePercentDisplayList, buffType) > 0;
  auto line = _objBuff->Clone(object());
  line->SetActive(true);
  line->Find("Label")->Get<Label>()->text = ExtendRewardMissionMergeData::BuffText(buffDetail, buffValue);
  line->Find("Value")->Get<Label>()->text = Format(isPercent ? "+{0}%" : "+{0}", buffValue);
}
