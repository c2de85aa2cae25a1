#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The player's state in one event.
struct UserEventStatus {
  int64_t user_id = 0;
  int event_id = 0, status = 0;
  Engine::DateTime create_time;  // when the player joined the event; day counting of the event starts here
  Engine::DateTime update_time;
  FIELDS(user_id, event_id, status, create_time, update_time)
  static constexpr auto KEY = &UserEventStatus::event_id;

  bool IsStatsOpenOff() const { return status == 0; }
  bool IsStatsOpenOn() const { return status == 1; }
  bool IsStatsClose() const { return status == 2; }
  bool IsStatsRewardObtain() const { return status == 3; }
  bool IsStatusOpenOnOrFirstTimeThatDay() const { return status == 1 || status == 4; }
  static std::shared_ptr<UserEventStatus> GetStatus(int eventId);
  static int passDay(const UserEventStatus& status);
  static bool IsNotify();          // the badge of the event button
  static std::string countTime();  // what is left of the exchange or panel event that ends first
};

// The player's progress on one beginner mission.
struct UserEventBeginnerMission {
  int64_t user_id = 0;
  int event_id = 0, mission_id = 0;
  int count = 0;   // progress count toward clear_condition
  int status = 0;  // 0 in progress, 1 cleared with the reward not yet received, 2 reward received
  FIELDS(user_id, event_id, mission_id, count, status)
};

// The player's beginner points.
struct UserEventBeginnerMissionStatus {
  int64_t user_id = 0;
  int event_id = 0, point = 0;
  int received_point = 0;  // highest milestone whose reward has been received
  int is_sent_remind_mail = 0;
  FIELDS(user_id, event_id, point, received_point, is_sent_remind_mail)
};

// The player's idol collection.
struct UserEventUnitCollect {
  int64_t user_id = 0;
  int event_id = 0;
  int count = 0;         // idols collected
  int get_reward_1 = 0;  // 1 when reward number 1 has been received
  int get_reward_2 = 0;  // 1 when reward number 2 has been received
  int get_reward_3 = 0;  // 1 when reward number 3 has been received
  int is_sent_remind_mail = 0;
  FIELDS(user_id, event_id, count, get_reward_1, get_reward_2, get_reward_3, is_sent_remind_mail)

  bool IsReceivedReward(int rewardNumber) const;
};
