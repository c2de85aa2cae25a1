#include "Scripts/Common/MasterData/MstMemory.h"

#include <algorithm>

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"
#include "Scripts/Common/NumberList.h"

bool MstMemory::IsOpen() const {
  auto& clock = ServerTimeKeeper::Inst();
  return clock.IsInit() && clock.IsCheckOver(open);
}
bool MstMemorySeries::IsSeriesEpisode(int episodeId) const {
  auto ids = NumbersOf(episode_id_csv);
  return std::ranges::find(ids, episodeId) != ids.end();
}
Status MstMemoryStatus::ToSeriesStatus() const { return StatsWithBaseRates(*this); }

MASTER_TABLE("MstMemory", MASTER_MEMORY_LIST)
MASTER_TABLE("MstMemorySeries", MASTER_MEMORY_SERIES_LIST)
MASTER_TABLE("MstMemoryStatus", MASTER_MEMORY_STATUS_LIST)
