/*
 * Turns the server's Exp and Essence mission bonuses into data ready for display.
 */
#include "Screens/Hotel/UserData/HotelMissionBonus.h"

#include "Screens/Hotel/HotelConst.h"
#include "Scripts/Common/Network/APIResult.h"

static HotelMissionBonus::BonusData ReadBonus(const APIResult& bonus, const char* description) {
  // Used twice, in the description and as EffectValue. A field the server leaves out reads as 0 or
  // empty, so a missing bonus counts as closed.
  const int value = bonus["effect_value"].Or(0);
  return {.IsOpen = bonus["is_open"].Or(0) == 1,
          .MissionName = bonus["detail"].Or(""),
          .BonusDescription = Engine::Format(description, value),
          .EffectValue = value,
          .EffectItemId = bonus["effect_item_id"].Or(0)};
}
void HotelMissionBonus::SetBonusDatas(const APIResult& missionRewardBonus) {
  using namespace HotelConst;
  ExpBonusData = ReadBonus(missionRewardBonus["Exp"], TEXT_MISSION_REWARD_BONUS_EXP_DESCRIPTION);
  EssenceBonusData = ReadBonus(missionRewardBonus["Essence"], TEXT_MISSION_REWARD_BONUS_ESSENCE_DESCRIPTION);
}
