#include "Screens/Hotel/Requests/HotelInteriorChangedLogStocker.h"

using namespace Engine;

void HotelInteriorChangedLogStocker::AddPutInterior(int64_t layoutID, int interiorID,
                                                    HotelInteriorLayoutData layout) {
  DeleteAddedPutInterior(layoutID);
  _putLogs.push_back({layoutID, interiorID, layout});
}
void HotelInteriorChangedLogStocker::DeleteAddedPutInterior(int64_t layoutID) {
  std::erase_if(_putLogs, [&](auto& log) { return log.LayoutID == layoutID; });
}
void HotelInteriorChangedLogStocker::Clear() {
  _putLogs.clear();
  _deleteLogs.clear();
}

std::optional<HotelInteriorLayoutData> HotelInteriorChangedLogStocker::ReadPutLogLayout(
    int64_t layoutID) const {
  auto log = std::ranges::find(_putLogs, layoutID, &Log::LayoutID);
  if (log == _putLogs.end()) return std::nullopt;
  return log->Layout;
}
bool HotelInteriorChangedLogStocker::IsDeleted(int64_t layoutID) const {
  return std::ranges::count(_deleteLogs, layoutID) > 0;
}
std::vector<HotelInteriorChangedLogStocker::Log> HotelInteriorChangedLogStocker::ReadNewAdditionLogs() const {
  auto logs = _putLogs;
  std::erase_if(logs, [this](auto& log) { return log.LayoutID >= 0 || IsDeleted(log.LayoutID); });
  return logs;
}

void HotelInteriorChangedLogStocker::AddInteriorLayoutDataToRequestParameter(Value::Map& postData) const {
  auto addColumn = [&](const char* key, auto valueOf) {
    std::vector<int64_t> column;
    for (auto& log : _putLogs)
      if (!IsDeleted(log.LayoutID)) column.push_back(int64_t(valueOf(log)));
    postData[key] = Join(Separator, column);
  };
  if (!_putLogs.empty()) {
    addColumn("layout_list", [](const Log& log) { return log.LayoutID; });
    addColumn("interior_list", [](const Log& log) { return log.InteriorID; });
    addColumn("space_list", [](const Log& log) { return log.Layout.Space; });
    addColumn("x_list", [](const Log& log) { return log.Layout.Position.x; });
    addColumn("y_list", [](const Log& log) { return log.Layout.Position.y; });
    addColumn("dir_list", [](const Log& log) { return log.Layout.Direction; });
  }
  if (!_deleteLogs.empty()) postData["delete_layout_list"] = Join(Separator, _deleteLogs);
}
