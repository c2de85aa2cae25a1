// The interiors that were put, moved and removed during an edit. Those that the server does not know yet have
// negative layout ids.
#pragma once
#include <optional>

#include "Screens/Hotel/Interiors/HotelInteriorLayoutData.h"

class HotelInteriorChangedLogStocker {
 public:
  struct Log {
    int64_t LayoutID = 0;
    int InteriorID = 0;
    HotelInteriorLayoutData Layout;
  };

  int64_t NewLayoutId() { return _nextNewInteriorLayoutId--; }  // never the same twice, also after `Clear`
  void AddPutInterior(int64_t layoutID, int interiorID, HotelInteriorLayoutData layout);
  void AddDeleteInterior(int64_t layoutID) { _deleteLogs.push_back(layoutID); }
  void DeleteAddedPutInterior(int64_t layoutID);
  void Clear();

  std::optional<HotelInteriorLayoutData> ReadPutLogLayout(int64_t layoutID) const;
  bool IsDeleted(int64_t layoutID) const;
  std::vector<Log> ReadNewAdditionLogs() const;
  void AddInteriorLayoutDataToRequestParameter(Engine::Value::Map& postData) const;

 private:
  static constexpr auto Separator = ",";
  std::vector<Log> _putLogs;  // one for each layout id, the latest change last
  std::vector<int64_t> _deleteLogs;
  int64_t _nextNewInteriorLayoutId = -1;
};
