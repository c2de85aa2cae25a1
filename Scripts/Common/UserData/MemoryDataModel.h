// Answers every question about memories: collectible scenes of a character, grouped into series. Owned
// memories raise the character's idols, a complete series raises all idols. It holds no state of its own.
#pragma once
#include <memory>
#include <vector>

#include "Scripts/Common/UserData/Status.h"

struct MstItem;
struct MstMemory;
struct MstMemorySeries;
struct UserMemory;

class MemoryDataModel {
 public:
  const MstMemory* GetMstMemory(int memoryId) const;
  std::vector<const MstMemorySeries*> GetMstMemorySeriesListOpen() const;  // with a released memory
  std::vector<const MstMemory*> GetMstMemoryMatchedSeries(int seriesId) const;
  std::vector<std::shared_ptr<UserMemory>> GetUserMemoryMatchedSeries(int seriesId) const;
  std::vector<int> GetCharacterIdList(int seriesId) const;
  bool IsCompleteSeries(int seriesId) const;  // a memory that is not released yet is missing
  bool HasOpenStillCount(int seriesId) const;
  bool HasMemory(int memoryId) const;
  int GetCompleteSeriesCount() const;
  bool ShouldPlayAnime(int seriesId) const;  // a piece of the still waits to be revealed

  Status GetTotalSeriesStatus() const;
  Status GetMemoryStatus(int memoryId) const;
  Status GetMemoryCharacterStatus(int unitId) const;

  const MstItem* GetMemoryPieceData(int memoryId) const;  // the item that becomes the memory
  bool HasMemoryItem(int memoryId) const;

 private:
  bool IsOpenSeries(int seriesId) const;
};
