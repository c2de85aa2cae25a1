#include "Screens/Hotel/Mission/HotelMissionData.h"

#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

void HotelMissionData::SetMissioData(const APIResult& missionData) {
  HotelMissionDataList =
      SortedBy(missionData["HotelMission"].Rows<HotelMission>(), Descending{&HotelMission::CanReceiveReward},
               &HotelMission::IsDone, &HotelMission::priority);
}
std::vector<int> HotelMissionData::ReceivableIds() const {
  std::vector<int> ids;
  for (auto& mission : HotelMissionDataList)
    if (mission.CanReceiveReward()) ids.push_back(mission.mission_id);
  return ids;
}
