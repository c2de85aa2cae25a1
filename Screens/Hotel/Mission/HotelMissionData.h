// The dorm's missions with the player's progress.
#pragma once
#include "Screens/Hotel/HotelStore.h"
#include "Scripts/Common/GiftData.h"

class APIResult;

struct MstHotelMissionGiftSet {
  int id = 0, gift_set_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0, amount = 0;
  FIELDS(id, gift_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount)

  GiftData ToGift() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
};

struct HotelMission {
  int mission_id = 0, prev_mission_id = 0, mission_type = 0, input_type = 0, priority = 0, gift_set_id = 0;
  std::string detail, scene_transition;
  int clear_condition = 0, prev_condition = 0, clear_count = 0;
  int receive_mission_id = 0;  // below `mission_id` until the reward is received
  std::vector<MstHotelMissionGiftSet> gift_list;
  FIELDS(mission_id, prev_mission_id, mission_type, input_type, priority, gift_set_id, detail,
         scene_transition, clear_condition, prev_condition, clear_count, receive_mission_id, gift_list)

  bool IsCleared() const { return clear_count >= clear_condition; }
  bool CanReceiveReward() const { return IsCleared() && receive_mission_id < mission_id; }
  bool IsDone() const { return IsCleared() && !CanReceiveReward(); }
};

class HotelMissionData : public HotelStore<HotelMissionData> {
 public:
  std::vector<HotelMission> HotelMissionDataList;  // with a reward waiting, unfinished, done

  void SetMissioData(const APIResult& missionData);
  std::vector<int> ReceivableIds() const;
  bool CanReceiveAnyReward() const { return !ReceivableIds().empty(); }
};
