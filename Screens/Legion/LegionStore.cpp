// How a reply enters the store.
#include "Screens/Legion/LegionStore.h"

#include <set>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadRecord.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

namespace {
template <class R>
void Replace(Table<R>& table, const Value& rows) {
  MasterData::Inst().Replace(table, Table<R>(rows));
}
// No two rows may agree in all of these fields.
template <class R, class... F>
void ReplaceKeyed(Table<R>& table, const Value& rows, F R::*... fields) {
  Table<R> fresh(rows);
  std::set<std::tuple<F...>> keys;
  for (auto& row : fresh)
    if (!keys.emplace(row.*fields...).second) throw KeyError("a key stands twice");
  MasterData::Inst().Replace(table, std::move(fresh));
}
template <class R, class K>
Map<K, R> ReadKeyed(const Value& rows, K R::*key) {
  Map<K, R> records;
  for (auto& record : ReadRecords<R>(rows)) records.Add(record.*key, record);
  return records;
}
Map<int, int> ReadNumberPairs(const Value& map) {
  Map<int, int> pairs;
  for (auto& [text, value] : map.AsMap())
    if (int64_t key; ParseInteger(text, key) == Conversion::OK) pairs.Set(int(key), value.Or(0));
  return pairs;
}
}  // namespace

void LegionStore::SetResult(const APIResult& reply) {
  std::string errors;
  for (auto& [key, value] : reply) try {
      if (key == "UserMapStatus")
        MergeMapStatus(reply);
      else if (key == "LegionData" || key == "LegionMember")
        MergeCommunity(key, reply);
      else if (!MergeSeason(key, value) && !MergePlayer(key, value))
        MergeBadge(key, value);
    } catch (const std::exception& error) {
      errors += (errors.empty() ? "" : "; ") + key + ": " + error.what();
    }
  TutorialData.SetResult(reply);
  if (reply.ContainsKey("UserLegionStatus")) {  // a new class opens areas
    for (auto& [key, cell] : LegionCellDict) cell.canAccessCell = CanAccessArea(cell.a);
    NextBossCell.Set(GetNextBossCell());
  }
  if (!errors.empty()) throw DataError("tour data: " + errors);
}

bool LegionStore::MergeSeason(std::string_view key, const Value& value) {
  using Highlight = MstLegionAreaEnemyHighlightRank;
  if (key == "LegionScheduleState")
    CurrentScheduleState = ConstLegion::ScheduleState(value.Or(0));
  else if (key == "MstLegion")
    MstLegion = ReadRecordIfMap<::MstLegion>(value);
  else if (key == "MstLegionObject")
    ReplaceKeyed(MstLegionObjectDict, value, &MstLegionObject::object_id);
  else if (key == "MstLegionClass")
    Replace(MstLegionClassList, value);
  else if (key == "MstLegionWeaponMaterial")
    ReplaceKeyed(MstLegionWeaponMaterialDict, value, &MstLegionWeaponMaterial::weapon_material_id);
  else if (key == "MstLegionWeaponCore")
    Replace(MstLegionWeaponCoreList, value);
  else if (key == "MstLegionWeaponCoreStatus")
    Replace(MstLegionWeaponCoreStatusList, value);
  else if (key == "MstLegionCurse")
    Replace(MstLegionCurseList, value);
  else if (key == "MstLegionBossStatusBase")
    Replace(MstLegionBossStatusBaseList, value);
  else if (key == "MstLegionBattleSetting")
    ReplaceKeyed(MstLegionBattleSettingDict, value, &MstLegionBattleSetting::ground_id);
  else if (key == "MstLegionMapStartPositionList")
    MstLegionMapStartPositionList.Init(ReadRecords<MstLegionMapStartPosition>(value));
  else if (key == "MstLegionClassMissionGiftSet")
    Replace(MstLegionClassMissionGiftSetList, value);
  else if (key == "MstLegionBoss")
    Replace(MstLegionBossList, value);
  else if (key == "MstLegionBossCell")
    Replace(MstLegionBossCellList, value);
  else if (key == "MstLegionProgressRankingList")
    Replace(MstLegionProgressRankingList, value);
  else if (key == "MstLegionMapArea")
    ReplaceKeyed(MstLegionMapAreaDict, value, &MstLegionMapArea::area_id);
  else if (key == "MstLegionAreaEnemyHighlightRank")
    ReplaceKeyed(MstLegionAreaEnemyHighlightRankDict, value, &Highlight::area_id, &Highlight::object_type,
                 &Highlight::object_level);
  else if (key == "PlacementUnitRankByObjectLevel")
    PlacementUnitRankByObjectLevel = ReadNumberPairs(value);
  else if (key == "LegionMapId")
    LegionMapId = value.Or(0);
  else if (key == "MaxWeaponCoreLevel")
    MaxWeaponCoreLevel = value.Or(0);
  else if (key == "LegionRegisterSeriousEntryCost")
    SeriousEntryCost = value.Or(int64_t(0));
  else if (key == "StaminaRecoverySpeed")
    StaminaRecoverySpeed = value.Or(0);
  else if (key == "LeastUseStamina")
    LeastUseStamina = value.Or(0);
  else if (key == "LegionTutorialData")
    LegionTutorialData =
        value.IsNil() ? std::nullopt : std::optional(ReadRecordIfMap<MstContentTutorial>(value));
  else if (key == "IsTutorialCompleted")
    IsTutorialCompleted = value.Or(false);
  else if (key == "TutorialUnitLevel")
    TutorialUnitLevel = value.Or(-1);
  else
    return false;
  return true;
}

bool LegionStore::MergePlayer(std::string_view key, const Value& value) {
  if (key == "UserLegionStatus") {
    UserLegionStatus = ReadRecordIfMap<::UserLegionStatus>(value);
    OnUpdateUserLegionStatus(*UserLegionStatus);
  } else if (key == "UserLegionEntry") {
    UserLegionEntry = ReadRecordIfMap<LegionEntry>(value);
  } else if (key == "UserLegionUnitSlot") {
    SetSlots(value);
  } else if (key == "UserLegionUsedUnit") {
    UserLegionUsedUnitDict.clear();
    for (auto& used : ReadRecords<UserLegionUsedUnit>(value))
      UserLegionUsedUnitDict[LegionCell::GetHashCode(used.x, used.y)].Set(used.user_unit_id, used);
  } else if (key == "UserLegionWeaponCore") {
    for (auto& [job, core] : ReadKeyed(value, &UserLegionWeaponCore::job_id))
      UserLegionWeaponCoreDict.Set(job, core);
    OnUpdateUserLegionWeaponCore();
  } else if (key == "UserLegionWeaponMaterial") {
    SetMaterials(value);
  } else if (key == "UserUnit") {
    CandidatePartyUserUnitList = RecordList<UserUnit>(value);
  } else if (key == "TrialOnlyUserUnit") {
    CandidateTrialOnlyPartyUserUnitList = RecordList<UserUnit>(value);
  } else if (key == "WeaponLinkJobIdList") {
    WeaponLinkJobIdList.clear();
    for (auto& job : value.AsList()) WeaponLinkJobIdList.push_back(job.Or(0));
  } else if (key == "GuildMemberEntry") {
    GuildMemberEntry = ReadRecords<LegionEntry>(value);
  } else if (key == "LegionBossMapViewDataList") {
    LegionBossMapViewDataList = ReadRecords<LegionBossMapViewData>(value);
  } else if (key == "CurrentLegionEnemyStatusList") {
    CurrentLegionEnemyStatusList = ReadRecords<LegionEnemyStatus>(value);
  } else if (key == "CurrentLegionEnemyUnitStatusList") {
    CurrentLegionEnemyUnitStatusList = ReadRecords<LegionEnemyUnitStatus>(value);
  } else if (key == "IsOpenLegionGiftPackReward") {
    IsOpenLegionGiftPackReward = value.Or(0) == 1;
  } else {
    return false;
  }
  return true;
}
void LegionStore::SetSlots(const Value& slots) {
  UserLegionSlotList = ReadRecords<UserLegionUnitSlot>(slots);
  UserLegionSlotDictByUserUnitId.clear();
  for (auto& slot : UserLegionSlotList)
    if (slot.user_unit_id > 0) UserLegionSlotDictByUserUnitId.Set(slot.user_unit_id, slot);
}
void LegionStore::SetMaterials(const Value& materials) {
  UserLegionWeaponMaterialDict = ReadKeyed(materials, &UserLegionWeaponMaterial::weapon_material_id);
}

void LegionStore::MergeBadge(std::string_view key, const Value& value) {
  static constexpr std::pair<std::string_view, Reactive<bool> LegionStore::*> BADGES[] = {
      {"IsSlotBadgeActive", &LegionStore::IsSlotBadgeActive},
      {"IsWeaponBadgeActive", &LegionStore::IsWeaponBadgeActive},
      {"IsLegionGiftPackRewardBadgeActive", &LegionStore::IsLegionGiftPackRewardBadgeActive},
      {"IsClassMissionBadgeActive", &LegionStore::IsClassMissionBadgeActive},
      {"IsChatBadgeActive", &LegionStore::IsChatBadgeActive},
      {"IsLegionMissionBadgeActive", &LegionStore::IsLegionMissionBadgeActive},
      {"IsExchangeBadgeActive", &LegionStore::IsShopTradeExchangeBadgeActive},
      {"IsLegionTradeBadgeActive", &LegionStore::IsShopTradeLegionTradeBadgeActive}};
  for (auto [name, badge] : BADGES)
    if (name == key) (this->*badge).Set(value.Or(false));
}

// The rankings show other communities through the same keys.
void LegionStore::MergeCommunity(std::string_view key, const APIResult& reply) {
  const int64_t own =
      reply["UserLegionStatus"]["legion_id"].Or(UserLegionStatus ? UserLegionStatus->legion_id : 0);
  auto isForeign = [own](const Value& row) { return own > 0 && row["legion_id"].Or(own) != own; };
  if (isForeign(reply["LegionData"]) || std::ranges::any_of(reply["LegionMember"].AsList(), isForeign))
    return;
  if (key == "LegionData")
    LegionData = ReadRecordIfMap<Legion>(reply[key]);
  else
    LegionMemberDict = ReadKeyed(reply[key], &LegionMember::user_id);
}

void LegionStore::MergeMapStatus(const APIResult& reply) {
  UserLegionMapStatusList.UpdateStatus(RecordList<UserLegionMapStatus>(reply["UserMapStatus"]).Records());
  UpdateMapStatusList();
  LastMapGetUnixTime = reply.GetValue<int64_t>("LastMapGetUnixTime");
  CanAcquireEnergy.Set(GetTotalCollectEnergyAmount() >= 1);
  NextBossCell.Set(GetNextBossCell());
  OnUpdateMapStatus();
}

bool LegionStore::IsSeriousEntry() const {
  return (UserLegionStatus ? UserLegionStatus->entry_type : UserLegionEntry.entry_type) ==
         ConstLegion::EntryType::SERIOUS;
}
const MstLegionClass* LegionStore::GetCurrentClass() const {
  return UserLegionStatus ? UserLegionStatus->GetCurrentClass() : nullptr;
}
void LegionStore::CleanForTutorial() {
  CurrentCell = nullptr;
  LegionCellDict.clear();
  MasterData::Inst().Replace(MstLegionObjectDict, {});
}
