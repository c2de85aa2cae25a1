#include "Screens/Hotel/UserData/HotelMissionBonus.h"

#include "Screens/Hotel/HotelConst.h"
#include "Scripts/Common/Network/APIResult.h"

static HotelMissionBonus::BonusData ReadBonus(const APIResult& bonus, const char* description) {
  const int value = bonus.GetValue<int>("effect_value");
  return {.IsOpen = bonus.GetValue<int>("is_open") == 1,
          .MissionName = bonus.GetValue("detail", ""),
          .BonusDescription = Engine::Format(description, value),
          .EffectValue = value,
          .EffectItemId = bonus.GetValue<int>("effect_item_id")};
}
void HotelMissionBonus::SetBonusDatas(const APIResult& missionRewardBonus) {
  using namespace HotelConst;
  ExpBonusData =
      ReadBonus(missionRewardBonus.GetNestResult("Exp"), TEXT_MISSION_REWARD_BONUS_EXP_DESCRIPTION);
  EssenceBonusData =
      ReadBonus(missionRewardBonus.GetNestResult("Essence"), TEXT_MISSION_REWARD_BONUS_ESSENCE_DESCRIPTION);
}
