#include "Screens/Hotel/Mission/HotelMissionItem.h"

#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Mission/HotelMissionData.h"
#include "Screens/Hotel/UserData/HotelMissionBonus.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;

COMPONENT(HotelMissionItem)
FIELDS_IN(HotelMissionItem, Component, _textMission, _textProgress, _textRewardDescription,
          _imageGaugeProgress, _imageBonusItem, _buttonReceive, _buttonTransition, _objClear, _rootReward,
          _rootBonus)

static const HotelMissionBonus::BonusData* BonusOf(int missionId) {
  switch (HotelConst::BonusRewardMissionId(missionId)) {
    case HotelConst::BonusRewardMissionId::EXP:
      return &HotelMissionBonus::Inst()->ExpBonusData;
    case HotelConst::BonusRewardMissionId::ESSENCE:
      return &HotelMissionBonus::Inst()->EssenceBonusData;
  }
  return nullptr;
}

void HotelMissionItem::Init(const HotelMission& mission, Action<> onReceive, Action<> onTransition) {
  const auto progress =
      MissionTriggerConst::GetNormalProgressData(mission.clear_condition, mission.clear_count);
  _textMission->text = mission.detail;
  _textProgress->text = "<color=#ff8228ff>" + progress.progress + "<color=#6e647dbf>/" + progress.condition;
  _imageGaugeProgress->fillAmount = progress.ratio;
  ShowRewards(mission);
  _buttonReceive->OnlyOnClick(this, onReceive);
  _buttonTransition->OnlyOnClick(this, onTransition);
  _buttonReceive->object()->SetActive(mission.CanReceiveReward());
  _buttonTransition->object()->SetActive(!mission.IsCleared());
  _objClear->SetActive(mission.IsDone());
}
void HotelMissionItem::ShowRewards(const HotelMission& mission) {
  auto* bonus = BonusOf(mission.mission_id);
  _rootReward->DestroyChildren();
  _rootBonus->SetActive(bonus);
  if (bonus) {
    _textRewardDescription->text = bonus->BonusDescription;
    Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imageBonusItem, bonus->EffectItemId);
  } else {
    for (auto& gift : mission.gift_list) GiftIcon::Create(_rootReward)->Init(gift.ToGift(), IconSize::DOT);
  }
}
