#include "Screens/Mission/MissionBoard.h"

using namespace Engine;
using Box = MissionPointTrack::Box;

int MissionRecord::MissionAnimID() const {
  if (MissionConst::MissionType(repeat_type) != MissionConst::MissionType::MAIN)
    return IsAllCleared() ? mission_id : 0;
  return IsAllCleared() ? prev_mission_id : mission_id - 1;
}

Box MissionPointTrack::StateOf(int box) const {
  if (received_point >= Threshold(box)) return Box::RECEIVED;
  return point >= Threshold(box) ? Box::RECEIVABLE : Box::LOCKED;
}
int MissionPointTrack::LastBox(std::initializer_list<Box> states) const {
  int box = BOX_COUNT - 1;
  while (box >= 0 && std::ranges::count(states, StateOf(box)) == 0) --box;
  return box;
}

MissionBoard::MissionBoard(const APIResult& reply) : _reply(reply) {
  for (auto& map : reply["mission"].Rows()) {
    auto& mission = _missions.emplace_back();
    mission.prev_detail = map["detail"].Or("");
    map.Into(mission);
    mission.gifts = map["gift_list"].Rows<GiftData>();
  }
}

std::vector<MissionRecord> MissionBoard::Rows(MissionType page, const std::vector<int>& justReceived) const {
  std::vector<MissionRecord> first, open, done;
  for (auto& mission : SortedBy(_missions, Descending{&MissionRecord::priority})) {
    if (MissionType(mission.repeat_type) != page) continue;
    if (mission.EnableReceiveReward() || std::ranges::count(justReceived, mission.MissionAnimID()) > 0)
      first.insert(first.begin(), mission);
    else if (mission.IsAllCleared())
      done.push_back(mission);
    else
      open.insert(open.begin(), mission);
  }
  first.insert(first.end(), open.begin(), open.end());
  first.insert(first.end(), done.begin(), done.end());
  return first;
}
std::vector<MissionRecord> MissionBoard::Receivable(MissionType page) const {
  auto missions = _missions;
  std::erase_if(missions, [&](auto& mission) {
    return MissionType(mission.repeat_type) != page || !mission.EnableReceiveReward();
  });
  return missions;
}
std::vector<int> MissionBoard::ReceivableIds(MissionType page) const {
  std::vector<int> ids;
  for (auto& mission : Receivable(page)) ids.push_back(mission.mission_id);
  return ids;
}
int MissionBoard::ReceivablePoints(MissionType page) const {
  int sum = 0;
  for (auto& mission : Receivable(page)) sum += mission.mission_point;
  return sum;
}

MissionPointTrack MissionBoard::Track(MissionType page) const {
  for (auto& track : _reply["mission_point"].Rows<MissionPointTrack>())
    if (MissionType(track.repeat_type) == page) return track;
  return {};
}
std::vector<GiftData> MissionBoard::BoxGifts(MissionType page, int box) const {
  return _reply["mission_point_gift_set"][Format("{0}_{1}", int(page), MissionPointTrack::Threshold(box))]
      .Rows<GiftData>();
}
bool MissionBoard::HasBadge(MissionType page) const {
  const auto track = Track(page);
  return track.received_point < MissionPointTrack::FULL &&
         (track.LastBox({Box::RECEIVABLE}) >= 0 || !Receivable(page).empty());
}
