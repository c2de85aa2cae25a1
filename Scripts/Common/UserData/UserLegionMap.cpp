/*
 * Works out what occupied cells have yielded and keeps two views of the map: cells by coordinate
 * hash, and occupied cells by holder. UpdateStatus fills both, and the cell and energy queries
 * read them, sharing the same cell objects.
 */
#include "Scripts/Common/UserData/UserLegionMap.h"

#include <algorithm>
#include <cmath>

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

bool UserLegionMapStatus::CanCollectEnergy() const {
  return IsOccupied() && user_id == UserData::Inst().USER_STATUS->user_id;
}
// Counts whole seconds up to now or the cell's end time, and drops the fraction before applying
// the rate. At 7200 per hour, 90 seconds give 180, and a rate of 15000 makes that 270. A
// collection later than the end time would go negative, hence the floor of 0.
double UserLegionMapStatus::GetTotalEnergyAmount() const {
  auto until = std::min(ServerTimeKeeper::Inst().Now(), energy_end_time);
  int64_t seconds = (until - get_energy_time).ticks / Engine::TimeSpan::SECOND;
  float whole = std::trunc(GetBaseEnergyAmountPerSecond() * float(seconds));
  return std::max(0.f, GetEnergyAmountUpRate() * whole);
}

void UserLegionMapStatusList::UpdateStatus(const std::vector<Ref>& statuses) {
  for (auto& status : statuses) MapDict.Set(LegionCell::GetHashCode(status->x, status->y), status);
  // Holder lists are rebuilt from the whole map, because a cell may have changed hands; players
  // left without cells keep an empty list.
  for (auto& [user, cells] : UserMapDict) cells.clear();
  for (auto& [key, status] : MapDict)
    if (status->user_id > 0 && status->IsOccupied()) UserMapDict[status->user_id].push_back(status);
}
UserLegionMapStatusList::Ref UserLegionMapStatusList::GetCell(int x, int y) const {
  return MapDict.Get(LegionCell::GetHashCode(x, y));
}
const std::vector<UserLegionMapStatusList::Ref>& UserLegionMapStatusList::GetUserCell(int64_t userId) const {
  static const std::vector<Ref> none;
  auto* cells = UserMapDict.Find(userId);
  return cells ? *cells : none;
}
bool UserLegionMapStatusList::CanAcquireEnergy(int64_t userId, Engine::DateTime endStoppingEnergyTime) const {
  auto until = std::min(ServerTimeKeeper::Inst().Now(), endStoppingEnergyTime);
  // Exactly 300 seconds is not enough yet.
  for (auto& cell : GetUserCell(userId))
    if ((until - cell->get_energy_time).TotalSeconds() > 300) return true;
  return false;
}
