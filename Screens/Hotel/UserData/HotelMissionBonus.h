// What two of the dorm's missions add to lessons for good.
#pragma once
#include <string>

#include "Screens/Hotel/HotelStore.h"

class APIResult;

class HotelMissionBonus : public HotelStore<HotelMissionBonus> {
 public:
  struct BonusData {
    bool IsOpen = false;
    std::string MissionName, BonusDescription;
    int EffectValue = 0, EffectItemId = 0;
  };
  BonusData ExpBonusData, EssenceBonusData;

  void SetBonusDatas(const APIResult& missionRewardBonus);
};
