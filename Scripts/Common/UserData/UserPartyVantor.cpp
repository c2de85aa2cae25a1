/*
 * Turns the flat per-slot fields of a party into slot records and lists, and adds up the power of
 * its own idols. GetSlotParams is the base: the party list calls it for slots 1 to 5, and the
 * power sum walks that list. Follow indexes and settings are parsed on first use and then kept, so
 * later changes to their source strings are not picked up.
 */
#include "Scripts/Common/UserData/UserPartyVantor.h"

#include <algorithm>

#include "Scripts/Common/NumberList.h"
#include "Scripts/Common/UserData/UserTable.h"
#include "Scripts/Common/UserData/UserUnit.h"

UserPartyVantor::PartySettings::PartySettings(const std::string& json) {
  APIResult::OfJson(json).Into(*this);
}
const std::array<int, 5>& UserPartyVantor::FollowIndexList() const {
  if (!_followIndexList) {
    // Starts as five zeros, so a short list leaves the remaining slots following nobody, and
    // numbers past the fifth are ignored. The numbers 3 and 1 give 3, 1, 0, 0, 0.
    _followIndexList.emplace();
    auto numbers = NumbersOf(array_follow_index);
    std::copy_n(numbers.begin(), std::min<size_t>(numbers.size(), 5), _followIndexList->begin());
  }
  return *_followIndexList;
}
const UserPartyVantor::PartySettings& UserPartyVantor::Settings() const {
  if (!_settings) _settings.emplace(settings_json);
  return *_settings;
}
UserPartyVantor::PartyUnit UserPartyVantor::GetSlotParams(int slotId) const {
  // The follow index is looked up only when a case calls this, so a slot number outside 1 to 5
  // never indexes the array.
  auto slot = [&](int type, int64_t id, int look) {
    return PartyUnit{slotId, AppConstData::Unit::UnitRefType(type), id, look, FollowIndexList()[slotId - 1]};
  };
  switch (slotId) {
    case 1:
      return slot(unit_1_ref_type, unit_1_ref_id, unit_1_sd_unit_id);
    case 2:
      return slot(unit_2_ref_type, unit_2_ref_id, unit_2_sd_unit_id);
    case 3:
      return slot(unit_3_ref_type, unit_3_ref_id, unit_3_sd_unit_id);
    case 4:
      return slot(unit_4_ref_type, unit_4_ref_id, unit_4_sd_unit_id);
    case 5:
      return slot(unit_5_ref_type, unit_5_ref_id, unit_5_sd_unit_id);
    default:
      return {};
  }
}
std::vector<UserPartyVantor::PartyUnit> UserPartyVantor::GetPartyUnitList() const {
  std::vector<PartyUnit> units;
  for (int slot = 1; slot <= 5; ++slot) units.push_back(GetSlotParams(slot));
  return units;
}
std::vector<int64_t> UserPartyVantor::GetUserUnitIdList() const {
  return {unit_1_ref_id, unit_2_ref_id, unit_3_ref_id, unit_4_ref_id, unit_5_ref_id};
}
std::vector<std::pair<int64_t, int>> UserPartyVantor::GetUserUnitRefDataList() const {
  return {{unit_1_ref_id, unit_1_ref_type},
          {unit_2_ref_id, unit_2_ref_type},
          {unit_3_ref_id, unit_3_ref_type},
          {unit_4_ref_id, unit_4_ref_type},
          {unit_5_ref_id, unit_5_ref_type}};
}
// Slots of another reference type add nothing, nor does an id that finds no unit. This is computed
// from the current units, apart from the total_power stored in the settings.
int64_t UserPartyVantor::GetPartyTotalPower() const {
  int64_t sum = 0;
  for (auto& slot : GetPartyUnitList())
    if (slot.UnitRefType == AppConstData::Unit::UnitRefType::SELF)
      if (auto unit = UserData::Inst().GetUserUnitById(slot.UnitRefId))
        sum += unit->GetTotalStatusByRefType().TotalPower();
  return sum;
}

// The record name here is UserPartyMain, unlike the type's name.
USER_TABLE("UserPartyMain", USER_PARTY_MAIN)
