#include "Scripts/Common/UserData/MemoryDataModel.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserMemory.h"

const MstMemory* MemoryDataModel::GetMstMemory(int memoryId) const {
  return MasterData::Inst().MASTER_MEMORY_LIST.Find(memoryId);
}
bool MemoryDataModel::IsOpenSeries(int seriesId) const {
  auto memories = MasterData::Inst().MASTER_MEMORY_LIST.All(&MstMemory::series_id, seriesId);
  return std::ranges::any_of(memories, [](auto& memory) { return memory.IsOpen(); });
}
std::vector<const MstMemorySeries*> MemoryDataModel::GetMstMemorySeriesListOpen() const {
  std::vector<const MstMemorySeries*> open;
  for (auto& series : MasterData::Inst().MASTER_MEMORY_SERIES_LIST)
    if (IsOpenSeries(series.series_id)) open.push_back(&series);
  return open;
}
std::vector<const MstMemory*> MemoryDataModel::GetMstMemoryMatchedSeries(int seriesId) const {
  std::vector<const MstMemory*> memories;
  for (auto& memory : MasterData::Inst().MASTER_MEMORY_LIST.All(&MstMemory::series_id, seriesId))
    memories.push_back(&memory);
  return memories;
}
std::vector<std::shared_ptr<UserMemory>> MemoryDataModel::GetUserMemoryMatchedSeries(int seriesId) const {
  std::vector<std::shared_ptr<UserMemory>> owned;
  for (auto& record : UserData::Inst().USER_MEMORY_LIST)
    if (auto* memory = GetMstMemory(record->memory_id); memory && memory->series_id == seriesId)
      owned.push_back(record);
  return owned;
}
std::vector<int> MemoryDataModel::GetCharacterIdList(int seriesId) const {
  std::vector<int> ids;
  for (auto* memory : GetMstMemoryMatchedSeries(seriesId)) ids.push_back(memory->character_id);
  return ids;
}
bool MemoryDataModel::IsCompleteSeries(int seriesId) const {
  for (auto& memory : MasterData::Inst().MASTER_MEMORY_LIST.All(&MstMemory::series_id, seriesId))
    if (!HasMemory(memory.memory_id)) return false;
  return true;
}
bool MemoryDataModel::HasOpenStillCount(int seriesId) const {
  auto* series = MasterData::Inst().MASTER_MEMORY_SERIES_LIST.Find(seriesId);
  return series && int(GetUserMemoryMatchedSeries(seriesId).size()) >= series->open_still_count;
}
bool MemoryDataModel::HasMemory(int memoryId) const {
  return UserData::Inst().USER_MEMORY_LIST.Contains(memoryId);
}
int MemoryDataModel::GetCompleteSeriesCount() const {
  int count = 0;
  for (auto* series : GetMstMemorySeriesListOpen()) count += IsCompleteSeries(series->series_id);
  return count;
}
bool MemoryDataModel::ShouldPlayAnime(int seriesId) const {
  auto* series = MasterData::Inst().MASTER_MEMORY_SERIES_LIST.Find(seriesId);
  if (!series || !IsOpenSeries(seriesId)) return false;
  int played = 0, unplayed = 0;
  for (auto& record : GetUserMemoryMatchedSeries(seriesId)) ++(record->IsPlayedAnime() ? played : unplayed);
  return played < series->open_still_count && unplayed > 0;
}

Status MemoryDataModel::GetTotalSeriesStatus() const {
  Status sum;
  auto& master = MasterData::Inst();
  for (auto& series : master.MASTER_MEMORY_SERIES_LIST)
    if (IsCompleteSeries(series.series_id) && IsOpenSeries(series.series_id))
      if (auto* row = master.MASTER_MEMORY_STATUS_LIST.Find(series.status_id)) sum += row->ToSeriesStatus();
  return sum;
}
Status MemoryDataModel::GetMemoryStatus(int memoryId) const {
  auto* memory = GetMstMemory(memoryId);
  auto* row = memory ? MasterData::Inst().MASTER_MEMORY_STATUS_LIST.Find(memory->status_id) : nullptr;
  return row ? row->ToMemoryStatus() : Status::Empty;
}
Status MemoryDataModel::GetMemoryCharacterStatus(int unitId) const {
  Status sum;
  auto& master = MasterData::Inst();
  if (auto* unit = master.MASTER_UNIT_LIST.Find(unitId))
    for (auto& memory : master.MASTER_MEMORY_LIST.All(&MstMemory::character_id, unit->character_id))
      if (HasMemory(memory.memory_id)) sum += GetMemoryStatus(memory.memory_id);
  return sum;
}

const MstItem* MemoryDataModel::GetMemoryPieceData(int memoryId) const {
  return MasterData::Inst().MASTER_ITEM_LIST.Find(&MstItem::type, 30, &MstItem::gift_id, memoryId);
}
bool MemoryDataModel::HasMemoryItem(int memoryId) const {
  auto* item = GetMemoryPieceData(memoryId);
  return item && UserItemManager::GetAmount(item->item_id, true) > 0;
}
