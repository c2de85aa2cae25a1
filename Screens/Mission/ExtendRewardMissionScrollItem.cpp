#include "Screens/Mission/ExtendRewardMissionScrollItem.h"

#include "Screens/Mission/ExtendRewardMissionMergeData.h"
#include "Screens/Mission/RepeatMissionItem.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using namespace MissionConst::ExtendRewardMission;

COMPONENT(ExtendRewardMissionScrollItem)
FIELDS_IN(ExtendRewardMissionScrollItem, Component, _textMissionDetail, _textProgress, _textBuffDetail,
          _imgProgress, _imgItemIcon, _imgIcon, _btnOpen)

void ExtendRewardMissionScrollItem::InitView(const ExtendRewardMissionMergeData& mergeData, int itemId,
                                             std::function<void()> onOpen) {
  if (auto* icon = BUFF_TYPE_ICON_PATH_DICT.Find(BuffType(mergeData.buff_type)))
    ImageAttach::Load(_imgIcon, ImageAttach::Hide::COLOR, *icon);
  const auto progress = MissionTriggerConst::GetProgressDataOld(
      mergeData.clear_condition, mergeData.clear_count, mergeData.mission_type);
  _textMissionDetail->text = MissionConst::GetDetailText(
      mergeData.mission_detail, RepeatMissionItem::FONT_SIZE, RepeatMissionItem::MULTILINE_FONT_SIZE);
  _textProgress->text = progress.text;
  _imgProgress->fillAmount = progress.ratio;
  _imgItemIcon->object()->SetActive(itemId >= 1);
  if (itemId >= 1)
    Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imgItemIcon, itemId);
  else
    Log::Write(LogType::ERROR, Format("buff_type：{0}のアイテムは定義されていません", mergeData.buff_type));
  _textBuffDetail->text = mergeData.GetBuffText();
  _btnOpen->interactable = mergeData.IsClear();
  _btnOpen->OnlyOnClick(this, std::move(onOpen));
}
