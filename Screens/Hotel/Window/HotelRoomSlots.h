// Who lives in one room, while that is being chosen: idols by their unit id, packed at the front.
#pragma once
#include "Screens/Hotel/HotelConst.h"

class HotelRoomSlots {
 public:
  static constexpr int UNIT_COUNT = HotelConst::ROOM_MAX_UNIT_COUNT, EMPTY = 0, NONE = -1;
  bool IsChanged = false;  // since the last save

  explicit HotelRoomSlots(std::vector<int> unitIds) : _unitIds(std::move(unitIds)) {
    _unitIds.resize(UNIT_COUNT);
  }
  const std::vector<int>& UnitIds() const { return _unitIds; }
  bool IsEmpty() const { return std::ranges::count(_unitIds, EMPTY) == UNIT_COUNT; }
  int IndexOf(int unitId) const;
  int GetSameCharaIndexIfExist(int unitId) const;  // the same girl in another dress

  void UpdateSelectedUnitId(int index, int unitId);  // those behind an emptied slot move up
  void Reset();

 private:
  std::vector<int> _unitIds;
};
