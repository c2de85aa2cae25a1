// One chain of cheering missions, at the step at which the player stands.
#pragma once

struct EventCheeringMission {
  int mission_category = 0, mission_id = 0, prev_mission_id = 0, receive_mission_id = 0;
  int64_t clear_count = 0, clear_condition = 0;
  int mission_type = 0, is_point_mission_type = 0, priority = 0;
  std::string detail, scene_transition;
  Engine::Value gift_list;
  FIELDS(mission_category, mission_id, prev_mission_id, receive_mission_id, clear_count, clear_condition,
         mission_type, is_point_mission_type, priority, detail, scene_transition, gift_list)

  bool IsPointMission() const {
    return is_point_mission_type == 1;
  }  // only received together with all others
  bool IsFinished() const { return clear_count >= clear_condition; }
  bool EnableReceiveReward() const { return IsFinished() && receive_mission_id < mission_id; }
  bool IsAllCleared() const { return IsFinished() && receive_mission_id >= mission_id; }

  // On top what waits or follows on one of `justReceived`, at the bottom what is all done.
  static std::vector<EventCheeringMission> Ordered(std::vector<EventCheeringMission> missions,
                                                   const std::vector<int>& justReceived);
};
