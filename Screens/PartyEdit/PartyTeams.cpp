#include "Screens/PartyEdit/PartyTeams.h"

#include <algorithm>

#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using AppConstData::Unit::Job;
using AppConstData::Unit::UnitRefType;

// ---------------------------------------------------------------- who is there
void PartyTeams::SetUnits(std::vector<Unit> units) {
  _units = std::move(units);
  _byRef.clear();
  for (auto& unit : _units) _byRef.emplace(SlotOf(*unit), unit);
}
PartySlotData PartyTeams::SlotOf(const UserUnit& unit) {
  return {unit.UserUnitRefId(), unit.UserUnitRefType};
}
PartyTeams::Unit PartyTeams::Find(const PartySlotData& slot) const {
  auto at = slot.IsEmpty() ? _byRef.end() : _byRef.find(slot);
  return at == _byRef.end() ? Unit() : at->second;
}
PartyTeams::Place PartyTeams::Where(const PartySlotData& unit) const {
  if (!unit.IsEmpty())
    for (int team = 0; team < _count; ++team)
      for (int slot = 0; slot < PARTY_UNIT_MAX; ++slot)
        if (At(team, slot) == unit) return {team, slot};
  return {};
}
std::vector<PartyTeams::Place> PartyTeams::PlacesInOtherTeams(int team, const UserPartyVantor& party) const {
  std::vector<Place> places;
  for (auto [id, type] : party.GetUserUnitRefDataList())
    if (auto place = Where({id, type}); place && place.team != team) places.push_back(place);
  return places;
}
int PartyTeams::FreeSlot(int team) const {
  auto& slots = At(team);
  auto free = std::ranges::find_if(slots, &PartySlotData::IsEmpty);
  return free == slots.end() ? -1 : int(free - slots.begin());
}
bool PartyTeams::IsEmpty(int team) const { return std::ranges::all_of(At(team), &PartySlotData::IsEmpty); }
bool PartyTeams::IsReady() const {
  for (int team = 0; team < _count; ++team)
    if (IsEmpty(team)) return false;
  return true;
}
BattleStartParams::RequestParams::DeckParams PartyTeams::Deck() const {
  BattleStartParams::RequestParams::DeckParams deck;
  for (int team = 0; team < _count; ++team) {
    auto& layer = deck.DeckLayerList.emplace_back();
    layer.BattleIndex = team;
    for (int i = 0; i < PARTY_UNIT_MAX; ++i) {
      auto& slot = layer.DeckSlotList.emplace_back();
      auto& unit = At(team, i);
      slot.SlotId = i + 1;
      slot.SetRefUnit(unit.UserUnitRefId,
                      BattleStartParams::RequestParams::UnitRefType(unit.UserUnitRefType));
      slot.FollowSlotId = FollowIndexAt(team, i) + 1;
    }
  }
  return deck;
}

// ---------------------------------------------------------------- stored parties
void PartyTeams::Load(const RecordList<UserPartyVantor>& parties) {
  for (int team = 0; team < _count; ++team) Clear(team);
  for (int team = 0; team < std::min(_count, int(parties.size())); ++team) Load(team, *parties[size_t(team)]);
}
void PartyTeams::Load(int team, const UserPartyVantor& party) {
  Clear(team);
  auto units = party.GetPartyUnitList();
  for (int i = 0; i < std::min(PARTY_UNIT_MAX, int(units.size())); ++i) {
    PartySlotData unit{units[size_t(i)].UnitRefId, int(units[size_t(i)].UnitRefType)};
    if (Find(unit) && !Where(unit) && !IsGrowthSyncedUnitInParty(unit))
      _teams[size_t(team)][size_t(i)] = unit;
  }
  for (int i = 0; i < std::min(PARTY_UNIT_MAX, int(units.size())); ++i) {
    if (int index = units[size_t(i)].FollowIndex;
        index > 0 && index <= PARTY_UNIT_MAX && index != i + 1 && !At(team, i).IsEmpty())
      Follow.Add(At(team, i), index - 1);
    if (At(team, i).IsEmpty()) Follow.RemoveByFollowUserUnitID(At(team), i);
  }
}

// ---------------------------------------------------------------- changes
void PartyTeams::Set(int team, int slot, const PartySlotData& unit) {
  auto& here = _teams[size_t(team)][size_t(slot)];
  if (here == unit) return;
  if (!here.IsEmpty()) Follow.RemoveByUserUnitID(here);
  here = Find(unit) ? unit : PartySlotData();
}
void PartyTeams::Swap(int team, int from, int to) {
  for (auto& unit : At(team)) {
    const int index = Follow.GetFollowUserUnitIndex(unit);
    if (index == from || index == to) Follow.Add(unit, index == from ? to : from);
  }
  std::swap(_teams[size_t(team)][size_t(from)], _teams[size_t(team)][size_t(to)]);
}
void PartyTeams::Clear(int team) {
  for (int i = 0; i < PARTY_UNIT_MAX; ++i) Set(team, i, {});
}
void PartyTeams::Reorder(std::span<const int> oldIndexes) {
  const auto before = _teams;
  for (size_t team = 0; int oldIndex : oldIndexes) _teams.at(team++) = before.at(size_t(oldIndex));
}

// ---------------------------------------------------------------- who may stand beside whom
bool PartyTeams::IsGrowthSyncedUnitInParty(const PartySlotData& ref) const {
  auto& user = UserData::Inst();
  auto unit = user.GetUserUnitContainSample(ref.UserUnitRefId, ref.UserUnitRefType);
  if (!unit) return false;
  auto isOnStage = [&](int64_t id, UnitRefType type) { return bool(Where({id, int(type)})); };
  if (unit->IsSample()) {
    auto status =
        user.USER_SAMPLE_UNIT_STATUS_LIST.Find(&UserSampleUnitStatus::event_unit_id, unit->event_unit_id);
    return status && isOnStage(status->link_user_unit_id, UnitRefType::SELF);
  }
  const int64_t id = ref.UserUnitRefId;
  for (auto& sync : user.USER_UNIT_GROWTH_SYNC_LIST)
    if ((sync->base_user_unit_id == id && isOnStage(sync->link_user_unit_id, UnitRefType::SELF)) ||
        (sync->link_user_unit_id == id && isOnStage(sync->base_user_unit_id, UnitRefType::SELF)))
      return true;
  auto status = user.USER_SAMPLE_UNIT_STATUS_LIST.Find(&UserSampleUnitStatus::link_user_unit_id, id);
  return status && isOnStage(status->event_unit_id, UnitRefType::SAMPLE_UNIT);
}
bool PartyTeams::IsAlreadyInParty(const UserUnit& unit) const {
  for (int team = 0; team < _count; ++team)
    for (auto& slot : At(team))
      if (auto other = Find(slot); other && other->unit_id == unit.unit_id) return true;
  return false;
}

void PartyTeams::AutoEdit(int team, const std::function<bool(const UserUnit&)>& isAllowed) {
  Clear(team);
  std::vector<std::pair<int64_t, Unit>> candidates;
  for (auto& unit : _units)
    if (!isAllowed || isAllowed(*unit))
      candidates.emplace_back(UnitStatusCalcUtil::GetTotalPower(*unit), unit);
  std::ranges::stable_sort(candidates, [](auto& a, auto& b) {
    return a.first != b.first ? a.first > b.first : a.second->unit_id < b.second->unit_id;
  });

  auto place = [&](const Unit& unit, int slot) {
    if (IsGrowthSyncedUnitInParty(SlotOf(*unit)) || IsAlreadyInParty(*unit)) return false;
    Set(team, slot, SlotOf(*unit));
    return true;
  };
  size_t front = 0, back = 0;
  std::vector<Unit> rest;  // their row was full
  for (auto& [power, unit] : candidates) {
    if (front + back == PARTY_UNIT_MAX) break;
    const bool isFront = unit->JobId() == Job::WARRIOR || unit->JobId() == Job::TANK;
    size_t& filled = isFront ? front : back;
    std::span<const int> row = PARTY_ORDER_BACK_INDEX_LIST;
    if (isFront) row = PARTY_ORDER_FRONT_INDEX_LIST;
    if (filled == row.size())
      rest.push_back(unit);
    else if (place(unit, row[filled]))
      ++filled;
  }
  for (int slot = 0; slot < PARTY_UNIT_MAX; ++slot) {
    if (!At(team, slot).IsEmpty()) continue;
    auto next = std::ranges::find_if(rest, [&](auto& unit) { return place(unit, slot); });
    if (next == rest.end()) break;
    rest.erase(next);
  }
}
