// How a reply enters the store.
#include "Screens/Legion/LegionStore.h"

#include <set>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

namespace {
// No two rows may agree in all of these fields.
template <class R, class... F>
auto Keyed(Table<R>& table, F R::*... fields) {
  // Makes a handler that replaces the table only after its keys are checked. It holds the table by
  // reference, so the table must outlive it.
  return [&table, fields...](const APIResult& rows) {
    auto fresh = rows.As<Table<R>>();
    // A key is the tuple of all the given fields: with three of them, (1, 2, 1) and (1, 2, 2) may
    // stand together, while a second (1, 2, 1) throws.
    std::set<std::tuple<F...>> keys;
    for (auto& row : fresh)
      if (!keys.emplace(row.*fields...).second) throw KeyError("a key stands twice");
    // Reached only when every key was new, so a rejected reply leaves the old table in place.
    MasterData::Inst().Replace(table, std::move(fresh));
  };
}
// Builds a fresh map. A caller that assigns it drops the records the reply lacks; one that copies
// them over one by one keeps the old ones.
template <class R, class K>
Map<K, R> ReadKeyed(const APIResult& rows, K R::* key) {
  Map<K, R> records;
  for (auto& record : rows.Rows<R>()) records.Add(record.*key, record);
  return records;
}
// Keys arrive as text, so "3" with the value 5 becomes the pair 3 and 5. A key that is no integer
// is skipped.
Map<int, int> ReadNumberPairs(const APIResult& map) {
  Map<int, int> pairs;
  for (auto& [text, value] : map.Entries())
    if (int64_t key; ParseInteger(text, key) == Conversion::OK) pairs.Set(int(key), value.Or(0));
  return pairs;
}
}  // namespace

// A reply may hold only some of the keys. The season and the player are read before the map
// status, so that the next boss worked out there rests on the new data.
void LegionStore::SetResult(const APIResult& reply) {
  ReadSeason(reply);
  ReadPlayer(reply);
  ReadBadges(reply);
  ReadCommunity(reply);
  // The handler ignores the value it is given and passes the whole reply, because the time of the
  // map stands beside UserMapStatus and not inside it.
  ReadReply(reply, {"UserMapStatus", [&](const APIResult&) { MergeMapStatus(reply); }});
  TutorialData.SetResult(reply);
  // Without a new status the class has not changed here, so the access flags of the cells can
  // stay.
  if (!reply.ContainsKey("UserLegionStatus")) return;
  for (auto& [key, cell] : LegionCellDict)
    cell.canAccessCell = CanAccessArea(cell.a);  // a new class opens areas
  // MergeMapStatus may have set this already, but a reply with a status and no map status gets it
  // only here.
  NextBossCell.Set(GetNextBossCell());
}

// Ties each key of the season to its place. A plain member takes the value itself, Into and Keyed
// take whole tables, and a lambda converts. Keyed is for tables whose rows must be unique in the
// named fields.
void LegionStore::ReadSeason(const APIResult& reply) {
  using Highlight = MstLegionAreaEnemyHighlightRank;
  using Master = MasterData;
  ReadReply(
      reply,
      {{"LegionScheduleState", CurrentScheduleState},
       {"MstLegion", MstLegion},
       {"MstLegionObject", Keyed(MstLegionObjectDict, &MstLegionObject::object_id)},
       {"MstLegionClass", Master::Into(MstLegionClassList)},
       {"MstLegionWeaponMaterial",
        Keyed(MstLegionWeaponMaterialDict, &MstLegionWeaponMaterial::weapon_material_id)},
       {"MstLegionWeaponCore", Master::Into(MstLegionWeaponCoreList)},
       {"MstLegionWeaponCoreStatus", Master::Into(MstLegionWeaponCoreStatusList)},
       {"MstLegionCurse", Master::Into(MstLegionCurseList)},
       {"MstLegionBossStatusBase", Master::Into(MstLegionBossStatusBaseList)},
       {"MstLegionBattleSetting", Keyed(MstLegionBattleSettingDict, &MstLegionBattleSetting::ground_id)},
       {"MstLegionMapStartPositionList",
        [this](const APIResult& rows) {
          // This list is a class of its own and no Table, so it is filled through its Init.
          MstLegionMapStartPositionList.Init(rows.Rows<MstLegionMapStartPosition>());
        }},
       {"MstLegionClassMissionGiftSet", Master::Into(MstLegionClassMissionGiftSetList)},
       {"MstLegionBoss", Master::Into(MstLegionBossList)},
       {"MstLegionBossCell", Master::Into(MstLegionBossCellList)},
       {"MstLegionProgressRankingList", Master::Into(MstLegionProgressRankingList)},
       {"MstLegionMapArea", Keyed(MstLegionMapAreaDict, &MstLegionMapArea::area_id)},
       {"MstLegionAreaEnemyHighlightRank", Keyed(MstLegionAreaEnemyHighlightRankDict, &Highlight::area_id,
                                                 &Highlight::object_type, &Highlight::object_level)},
       {"PlacementUnitRankByObjectLevel",
        [this](const APIResult& pairs) { PlacementUnitRankByObjectLevel = ReadNumberPairs(pairs); }},
       {"LegionMapId", LegionMapId},
       {"MaxWeaponCoreLevel", MaxWeaponCoreLevel},
       {"LegionRegisterSeriousEntryCost", SeriousEntryCost},
       {"StaminaRecoverySpeed", StaminaRecoverySpeed},
       {"LeastUseStamina", LeastUseStamina},
       {"LegionTutorialData", LegionTutorialData},
       {"IsTutorialCompleted", IsTutorialCompleted},
       {"TutorialUnitLevel", [this](const APIResult& level) { TutorialUnitLevel = level.Or(-1); }}});
}

// The lambdas here put new records in place of the old, except the one for weapon cores, which
// merges.
void LegionStore::ReadPlayer(const APIResult& reply) {
  ReadReply(reply,
            {{"UserLegionStatus",
              [this](const APIResult& status) {
                // Stored before the event is raised, so a listener that asks the store finds the
                // new status. Badges, community and map status of the same reply are read later
                // and are still the old ones at that moment.
                UserLegionStatus = status.As<::UserLegionStatus>();
                OnUpdateUserLegionStatus(*UserLegionStatus);
              }},
             {"UserLegionEntry", UserLegionEntry},
             {"UserLegionUnitSlot", [this](const APIResult& slots) { SetSlots(slots); }},
             {"UserLegionUsedUnit",
              [this](const APIResult& units) {
                // The rows are taken as the complete set; without this, an idol that the reply no
                // longer names would still count as used.
                UserLegionUsedUnitDict.clear();
                // Rows are grouped by place, then by idol: two idols used at (3, 4) share one
                // inner map. Its key is the hash that FindCell uses too.
                for (auto& used : units.Rows<UserLegionUsedUnit>())
                  UserLegionUsedUnitDict[LegionCell::GetHashCode(used.x, used.y)].Set(used.user_unit_id,
                                                                                      used);
              }},
             {"UserLegionWeaponCore",
              [this](const APIResult& cores) {  // those of the other jobs stay
                for (auto& [job, core] : ReadKeyed(cores, &UserLegionWeaponCore::job_id))
                  UserLegionWeaponCoreDict.Set(job, core);
                // Raised once after the loop, so that listeners see all the new cores together.
                OnUpdateUserLegionWeaponCore();
              }},
             {"UserLegionWeaponMaterial", [this](const APIResult& materials) { SetMaterials(materials); }},
             {"UserUnit", CandidatePartyUserUnitList},
             {"TrialOnlyUserUnit", CandidateTrialOnlyPartyUserUnitList},
             {"WeaponLinkJobIdList", WeaponLinkJobIdList},
             {"GuildMemberEntry", GuildMemberEntry},
             {"LegionBossMapViewDataList", LegionBossMapViewDataList},
             {"CurrentLegionEnemyStatusList", CurrentLegionEnemyStatusList},
             {"CurrentLegionEnemyUnitStatusList", CurrentLegionEnemyUnitStatusList},
             {"IsOpenLegionGiftPackReward",
              [this](const APIResult& state) { IsOpenLegionGiftPackReward = state.Or(0) == 1; }}});
}
void LegionStore::SetSlots(const APIResult& slots) {
  UserLegionSlotList = slots.Rows<UserLegionUnitSlot>();
  // Set only adds or overwrites, so an idol taken out of her slot would otherwise stay in the map.
  UserLegionSlotDictByUserUnitId.clear();
  // A slot whose user_unit_id is 0 stays in the list but gets no entry here; several such slots
  // would share one key.
  for (auto& slot : UserLegionSlotList)
    if (slot.user_unit_id > 0) UserLegionSlotDictByUserUnitId.Set(slot.user_unit_id, slot);
}
void LegionStore::SetMaterials(const APIResult& materials) {
  // Replaces the whole map, unlike the weapon cores: a material that the reply leaves out is gone.
  UserLegionWeaponMaterialDict = ReadKeyed(materials, &UserLegionWeaponMaterial::weapon_material_id);
}

void LegionStore::ReadBadges(const APIResult& reply) {
  // The inner lambda outlives this call, which is fine because its reference is bound to the
  // member of the store and not to the parameter.
  auto into = [](Reactive<bool>& badge) {
    return [&badge](const APIResult& isOn) { badge.Set(isOn.Or(false)); };
  };
  // Key and member share a name except in the last two rows, where the member has ShopTrade added.
  ReadReply(reply, {{"IsSlotBadgeActive", into(IsSlotBadgeActive)},
                    {"IsWeaponBadgeActive", into(IsWeaponBadgeActive)},
                    {"IsLegionGiftPackRewardBadgeActive", into(IsLegionGiftPackRewardBadgeActive)},
                    {"IsClassMissionBadgeActive", into(IsClassMissionBadgeActive)},
                    {"IsChatBadgeActive", into(IsChatBadgeActive)},
                    {"IsLegionMissionBadgeActive", into(IsLegionMissionBadgeActive)},
                    {"IsExchangeBadgeActive", into(IsShopTradeExchangeBadgeActive)},
                    {"IsLegionTradeBadgeActive", into(IsShopTradeLegionTradeBadgeActive)}});
}

// The rankings show other communities through the same keys.
void LegionStore::ReadCommunity(const APIResult& reply) {
  // The status in the reply comes before the stored one. With neither, own is 0, and a row with
  // any other legion_id counts as foreign.
  const int64_t own =
      reply["UserLegionStatus"]["legion_id"].Or(UserLegionStatus ? UserLegionStatus->legion_id : 0);
  // A row that names no legion_id is taken for the player's own.
  auto isForeign = [own](const APIResult& row) { return row["legion_id"].Or(own) != own; };
  // One foreign row turns away both keys, so that data and members do not come from different
  // communities. If own is 5, a single member of 7 is enough.
  if (isForeign(reply["LegionData"]) || std::ranges::any_of(reply["LegionMember"].Rows(), isForeign)) return;
  ReadReply(reply, {{"LegionData", [this](const APIResult& own) { LegionData = own.As<Legion>(); }},
                    {"LegionMember", [this](const APIResult& members) {
                       LegionMemberDict = ReadKeyed(members, &LegionMember::user_id);
                     }}});
}

void LegionStore::MergeMapStatus(const APIResult& reply) {
  // The order counts: first the records, then the state derived from them, then the energy and the
  // next boss, and last the event, whose listeners find everything in place.
  UserLegionMapStatusList.UpdateStatus(
      reply["UserMapStatus"].As<RecordList<UserLegionMapStatus>>().Records());
  UpdateMapStatusList();
  // A reply without this time resets it to 0 and does not keep the former one.
  LastMapGetUnixTime = reply["LastMapGetUnixTime"].Or(int64_t(0));
  CanAcquireEnergy.Set(GetTotalCollectEnergyAmount() >= 1);
  NextBossCell.Set(GetNextBossCell());
  OnUpdateMapStatus();
}

// Once there is a status its entry type decides; until then the entry record does.
bool LegionStore::IsSeriousEntry() const {
  return (UserLegionStatus ? UserLegionStatus->entry_type : UserLegionEntry.entry_type) ==
         ConstLegion::EntryType::SERIOUS;
}
// Null until a status has arrived, so callers have to check.
const MstLegionClass* LegionStore::GetCurrentClass() const {
  return UserLegionStatus ? UserLegionStatus->GetCurrentClass() : nullptr;
}
void LegionStore::CleanForTutorial() {
  // FindCell hands out pointers into LegionCellDict, so this one is dropped before the cells it
  // may point to are destroyed.
  CurrentCell = nullptr;
  LegionCellDict.clear();
  // Goes through Replace and not a plain clear, because rows handed out by FindObject are to stay
  // readable.
  MasterData::Inst().Replace(MstLegionObjectDict, {});
}
