#include "Screens/Hotel/Window/HotelRoomSlots.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

int HotelRoomSlots::IndexOf(int unitId) const {
  const auto found = std::ranges::find(_unitIds, unitId);
  return found == _unitIds.end() ? NONE : int(found - _unitIds.begin());
}
int HotelRoomSlots::GetSameCharaIndexIfExist(int unitId) const {
  auto& units = MasterData::Inst().MASTER_UNIT_LIST;
  if (auto* target = units.Find(unitId))
    for (int i = 0; i < UNIT_COUNT; ++i)
      if (auto* other = units.Find(_unitIds[i]);
          other && other != target && other->character_id == target->character_id)
        return i;
  return NONE;
}

void HotelRoomSlots::UpdateSelectedUnitId(int index, int unitId) {
  _unitIds[index] = unitId;
  if (unitId == EMPTY) std::rotate(_unitIds.begin() + index, _unitIds.begin() + index + 1, _unitIds.end());
  IsChanged = true;
}
void HotelRoomSlots::Reset() {
  std::ranges::fill(_unitIds, EMPTY);
  IsChanged = true;
}
