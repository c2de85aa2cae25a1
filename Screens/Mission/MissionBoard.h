// The missions and points of all pages, as one reply tells them.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/MissionConst.h"

struct MissionRecord {
  int repeat_type = 0, mission_id = 0, prev_mission_id = 0, receive_mission_id = 0;
  int64_t clear_count = 0, clear_condition = 0;
  int mission_point = 0, priority = 0, mission_type = 0;
  std::string detail, prev_detail, scene_transition;
  FIELDS(repeat_type, mission_id, prev_mission_id, receive_mission_id, clear_count, clear_condition,
         mission_point, priority, mission_type, detail, prev_detail, scene_transition)
  std::vector<GiftData> gifts;

  bool IsGoalMet() const { return clear_count >= clear_condition; }
  bool EnableReceiveReward() const { return IsGoalMet() && receive_mission_id < mission_id; }
  bool IsAllCleared() const { return IsGoalMet() && !EnableReceiveReward(); }
  // The mission whose claim has made this row what it is. In a chain that is the one before.
  int MissionAnimID() const;
};

struct MissionPointTrack {
  static constexpr int BOX_COUNT = 5, POINTS_PER_BOX = 20, FULL = BOX_COUNT * POINTS_PER_BOX;
  enum class Box { LOCKED, RECEIVABLE, RECEIVED };
  int repeat_type = 0, point = 0, received_point = 0;
  FIELDS(repeat_type, point, received_point)

  static int Threshold(int box) { return POINTS_PER_BOX * (box + 1); }
  Box StateOf(int box) const;
  int LastBox(std::initializer_list<Box> states) const;  // in one of these states; -1 when there is none
};

class MissionBoard {
 public:
  using MissionType = MissionConst::MissionType;
  MissionBoard() = default;
  explicit MissionBoard(const APIResult& reply);

  // From the top: what can be received, or just was; what is under way; what is done.
  std::vector<MissionRecord> Rows(MissionType page, const std::vector<int>& justReceived = {}) const;
  std::vector<int> ReceivableIds(MissionType page) const;
  int ReceivablePoints(MissionType page) const;
  MissionPointTrack Track(MissionType page) const;
  std::vector<GiftData> BoxGifts(MissionType page, int box) const;
  bool HasBadge(MissionType page) const;  // not once all boxes are received
  int SecondsLeft(MissionType page) const {
    return _reply[page == MissionType::WEEKLY ? "week_rest" : "day_rest"].Or(0);
  }

 private:
  std::vector<MissionRecord> Receivable(MissionType page) const;

  APIResult _reply;
  std::vector<MissionRecord> _missions;
};
