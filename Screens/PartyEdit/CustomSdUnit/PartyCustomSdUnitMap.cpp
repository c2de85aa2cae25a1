/*
 * Stores a unit and a look for each slot, and beside them the look last chosen for each unit. Set
 * fills a slot from that memory, and SetDress writes the memory and then goes through Set, so a
 * look survives when its unit leaves a team and returns.
 */
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitMap.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using StageConst::BattleDeckLayerOptions;

static constexpr int CUSTOM_BIT = int(BattleDeckLayerOptions::CUSTOM_SD_UNIT);

PartyCustomSdUnitMap::PartyCustomSdUnitMap(int battleCount, std::vector<int> availableUnitIdList,
                                           BattleDeckLayerOptions options)
    : Options(options), _teams(size_t(battleCount)), _availableUnitIdList(std::move(availableUnitIdList)) {}

bool PartyCustomSdUnitMap::IsCustom() const { return int(Options) & CUSTOM_BIT; }
void PartyCustomSdUnitMap::SetCustom(bool isOn) {
  // Touches the one bit and keeps the other options.
  Options = BattleDeckLayerOptions(isOn ? int(Options) | CUSTOM_BIT : int(Options) & ~CUSTOM_BIT);
}

bool PartyCustomSdUnitMap::Contains(int battleIndex, int slotId) const {
  // Battles count from 0 but slots from 1 to 5, hence the slotId - 1 where the array is read.
  return battleIndex >= 0 && battleIndex < BattleCount() && slotId >= 1 && slotId <= PARTY_UNIT_MAX;
}
PartyCustomSdUnitMap::PartyCustomSdUnitData PartyCustomSdUnitMap::Get(int battleIndex, int slotId) const {
  if (!Contains(battleIndex, slotId)) return {};
  return _teams[size_t(battleIndex)][size_t(slotId - 1)];
}
void PartyCustomSdUnitMap::Set(int battleIndex, int slotId, int unitId) {
  // For a unit without a remembered look, the map adds 0, which means her own.
  if (Contains(battleIndex, slotId))
    _teams[size_t(battleIndex)][size_t(slotId - 1)] = {unitId, _lastSdUnitDic[unitId]};
}
void PartyCustomSdUnitMap::SetDress(int battleIndex, int slotId, int sdUnitId) {
  const int unitId = Get(battleIndex, slotId).UnitId;
  if (unitId == 0) return;
  // Must precede Set, which reads the look from here. The same unit in another team keeps its look
  // until that slot is set again.
  _lastSdUnitDic[unitId] = sdUnitId;
  Set(battleIndex, slotId, unitId);
}

std::vector<PartyCustomSdUnitMap::PartyCustomDressData> PartyCustomSdUnitMap::DressList(int unitId) const {
  auto& units = MasterData::Inst().MASTER_UNIT_LIST;
  auto* unit = units.Find(unitId);
  if (!unit) return {};
  std::vector<PartyCustomDressData> dresses;
  for (auto& card : units.All(&MstUnit::character_id, unit->character_id)) {
    auto* rank = AppConstData::Unit::BaseRank_Grade.Find(card.grade);
    // Cards the player lacks are listed too, with the flag off.
    const bool isOwned = std::ranges::count(_availableUnitIdList, card.unit_id) > 0;
    dresses.push_back({card.unit_id, rank ? int(*rank) : 0, card.dress_name, isOwned});
  }
  return dresses;
}
