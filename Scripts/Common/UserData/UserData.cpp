#include "Scripts/Common/UserData/UserData.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserCharacter.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"
#include "Scripts/Common/UserData/UserEvent.h"
#include "Scripts/Common/UserData/UserFriend.h"
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/UserData/UserGiftPack.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserItem.h"
#include "Scripts/Common/UserData/UserJobBuff.h"
#include "Scripts/Common/UserData/UserLoginBonus.h"
#include "Scripts/Common/UserData/UserMemory.h"
#include "Scripts/Common/UserData/UserMusic.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserPvp.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserTable.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Common/UserData/UserVipGiftReceive.h"
#include "Scripts/Const/ConstLegion.h"

UserDataRecords::UserDataRecords()
    : USER_AREA_STAGE(std::make_shared<UserAreaStage>()),
      USER_FRIEND_STATUS(std::make_shared<UserFriendStatus>()),
      USER_GIFT_PACK_DAILY_PAYMENT_BONUS(std::make_shared<UserGiftPackDailyPaymentBonus>()),
      USER_JOB_BUFF(std::make_shared<UsrUserJobBuff>()),
      USER_LEVEL_SYNC_STATUS(std::make_shared<LevelSyncStatus>()),
      USER_PROFILE(std::make_shared<UserProfile>()),
      USER_PVP_GLORY_BUFF(std::make_shared<UserPvpGloryBuff>()),
      USER_STATUS(std::make_shared<UserStatus>()),
      USER_UNIT_DIARY_SUPPORT(std::make_shared<UserUnitDiarySupport>()) {}
UserDataRecords::~UserDataRecords() = default;
UserDataRecords& UserDataRecords::operator=(UserDataRecords&&) = default;

UserData& UserData::Inst() {
  static UserData user;
  return user;
}
REGISTER Engine::OnReset([] { UserData::Inst().Reset(); });

void UserData::Reset() { UserDataRecords::operator=(UserDataRecords()); }

void UserData::Init(const Engine::Value& reply) {
  Reset();
  UpdateData(reply);
}

// Then its map has nothing new.
static bool HasVisitedLegionToday(int64_t userId) {
  Engine::DateTime visited;
  try {
    visited = Prefs::Load<Engine::DateTime>(Engine::Format(ConstLegion::LEGION_KEY_LAST_TIME_ON_MAP, userId));
  } catch (const std::exception&) {  // a damaged entry is no visit
  }
  return ServerTimeKeeper::Inst().Today() <= visited.Date();
}

void UserData::UpdateData(const Engine::Value& reply) {
  auto& map = reply["UserData"];
  if (map.IsNil()) return;
  auto changes = UserDataChange::NONE;
  std::string errors;
  for (auto& [key, value] : map.AsMap())
    if (auto* table = UserTable::Find(key)) try {
        table->update(*this, {value, key});
        changes |= table->change;
      } catch (const std::exception& e) {
        errors += (errors.empty() ? "" : "; ") + key + ": " + e.what();
      }
  // The player's id may have come with this very reply.
  if (!map["UserLegionIsBadge"].IsNil() &&
      USER_LEGION_IS_BADGE == int(ConstLegion::BadgeType::ON_CONDITION) &&
      HasVisitedLegionToday(USER_STATUS->user_id))
    USER_LEGION_IS_BADGE = int(ConstLegion::BadgeType::OFF);
  Updated(changes);
  if (!errors.empty()) Engine::Errors::Report("player data: " + errors);
}

// The rest stays until the next load replaces it.
void UserData::Clean() {
  UserDataRecords fresh;
  fresh.USER_STATUS = USER_STATUS;
  fresh.USER_PROFILE = USER_PROFILE;
  fresh.USER_PARTY_MAIN = USER_PARTY_MAIN;
  fresh.USER_MEMORY_LIST = USER_MEMORY_LIST;
  fresh.USER_UNREAD_UNIT_ID_LIST = USER_UNREAD_UNIT_ID_LIST;
  fresh.USER_PVP_GLORY_BUFF = USER_PVP_GLORY_BUFF;
  fresh.USER_CONTENT_RELEASE_LIST = USER_CONTENT_RELEASE_LIST;
  fresh.USER_VIP_GIFT_RECEIVE_LIST = USER_VIP_GIFT_RECEIVE_LIST;
  fresh.USER_GIFT_PACK_DAILY_PAYMENT_BONUS = USER_GIFT_PACK_DAILY_PAYMENT_BONUS;
  fresh.USER_LOGIN_BONUS_LIST = USER_LOGIN_BONUS_LIST;
  fresh.USER_NOTICE_RECEIVE_LIST = USER_NOTICE_RECEIVE_LIST;
  fresh.IsSugorokuBadgeActive = IsSugorokuBadgeActive;
  fresh.UnitRankUnitOldCount = UnitRankUnitOldCount;
  UserDataRecords::operator=(std::move(fresh));
}

int UserData::TutorialProgress() const { return USER_STATUS->tutorial_progress; }
UserData::UnitRef UserData::GetUserUnitById(int64_t userUnitId) const {
  return USER_UNIT_LIST.Find(userUnitId);
}
int UserData::GetUnitIdByUserUnitId(int64_t userUnitId) const {
  auto unit = USER_UNIT_LIST.Find(userUnitId);
  return unit ? unit->unit_id : 0;
}
UserData::UnitRef UserData::GetUserUnitContainSample(int64_t userUnitRefId, int userUnitRefType) const {
  using enum AppConstData::Unit::UnitRefType;
  if (userUnitRefType == int(NONE) || userUnitRefType == int(SELF)) return USER_UNIT_LIST.Find(userUnitRefId);
  if (userUnitRefType == int(SAMPLE_UNIT))
    for (auto& unit : _sampleUserUnitList)
      if (unit->event_unit_id == userUnitRefId) return unit;
  return {};
}
std::vector<UserData::UnitRef> UserData::GetUserUnitContainSampleList() const {
  auto units = _sampleUserUnitList;
  units.insert(units.end(), USER_UNIT_LIST.begin(), USER_UNIT_LIST.end());
  return units;
}
std::vector<UserData::UnitRef> UserData::GetUserUnitContainOnlyArcanaSampleList() const {
  auto units = _sampleUserUnitList;
  std::erase_if(units, [](auto& unit) { return unit->CampId() != AppConstData::Unit::Camp::PASCUE; });
  units.insert(units.end(), USER_UNIT_LIST.begin(), USER_UNIT_LIST.end());
  return units;
}
std::shared_ptr<UserPartyVantor> UserData::TryGetUserPartyMain(int battleIndex) const {
  return USER_PARTY_MAIN.Find(&UserPartyVantor::battle_index, battleIndex);
}
std::vector<std::shared_ptr<UserUnitEquipment>> UserData::GetEquipListByUserUnitId(int64_t userUnitId) const {
  std::vector<std::shared_ptr<UserUnitEquipment>> worn;
  if (auto* ids = USER_UNIT_EQUIPMENT_GROUP_ID_LIST.Find(userUnitId))
    for (int64_t id : *ids)
      if (auto equipment = USER_UNIT_EQUIPMENT_LIST.Find(id)) worn.push_back(std::move(equipment));
  return worn;
}
bool UserData::HasFriendRequest() const {
  return USER_FRIEND_GETREQUEST_LIST.Find(&UserFriend::state, 1) != nullptr;
}
bool UserData::HasHotelBadge() const {
  using AppConstData::ContentRelease::ContentID::CONTENT_ID_HOTEL_TOP;
  constexpr int LIKES_A_DAY = 3, FIRST_PAGE = 1;
  int given = 0;
  for (auto& like : USER_HOTEL_LIKE_LIST) given += like->page_id == FIRST_PAGE;
  return given < LIKES_A_DAY && UserContentRelease::IsContentRelease(CONTENT_ID_HOTEL_TOP);
}

void UserData::SetUnits(RecordList<UserUnit> units) {
  UnitRankUnitOldCount = int(USER_UNIT_LIST.size());
  USER_UNIT_LIST = std::move(units);
}
void UserData::SetEquipment(RecordList<UserUnitEquipment> equipment) {
  for (auto& each : equipment)
    if (equipment.Find(each->user_equipment_id) != each)
      throw Engine::KeyError("two pieces of equipment " + std::to_string(each->user_equipment_id));
  USER_UNIT_EQUIPMENT_LIST = std::move(equipment);
  USER_UNIT_EQUIPMENT_GROUP_ID_LIST.clear();
  for (auto& each : USER_UNIT_EQUIPMENT_LIST)
    USER_UNIT_EQUIPMENT_GROUP_ID_LIST[each->equip_user_unit_id].push_back(each->user_equipment_id);
}
void UserData::AddEquipment(const RecordList<UserUnitEquipment>& equipment) {
  std::vector<std::shared_ptr<UserUnitEquipment>> added;
  for (auto& each : equipment)
    if (!USER_UNIT_EQUIPMENT_LIST.Contains(each->user_equipment_id) &&
        equipment.Find(each->user_equipment_id) == each)
      added.push_back(each);
  for (auto& each : added) {
    USER_UNIT_EQUIPMENT_GROUP_ID_LIST[each->equip_user_unit_id].push_back(each->user_equipment_id);
    USER_UNIT_EQUIPMENT_LIST.Add(each);
  }
}
void UserData::SetSampleUnits(RecordList<UserSampleUnit> sampleUnits) {
  USER_SAMPLE_UNIT_LIST = std::move(sampleUnits);
  _sampleUserUnitList.clear();
  for (auto& unit : USER_SAMPLE_UNIT_LIST) _sampleUserUnitList.push_back(unit->ToUserUnit());
}

using Engine::Value;
REGISTER UserTable(
    "UserUnit",
    [](UserData& user, const APIResult& value) { user.SetUnits(RecordList<UserUnit>(value.Map())); },
    UserDataChange::UNIT_BADGE);
REGISTER UserTable(
    "UserUnitEquipment",
    [](UserData& user, const APIResult& value) {
      user.SetEquipment(RecordList<UserUnitEquipment>(value.Map()));
    },
    UserDataChange::UNIT_BADGE);
REGISTER UserTable(
    "UserUnitEquipmentAdd",
    [](UserData& user, const APIResult& value) {
      user.AddEquipment(RecordList<UserUnitEquipment>(value.Map()));
    },
    UserDataChange::UNIT_BADGE);
REGISTER UserTable("UserSampleUnitList", [](UserData& user, const APIResult& value) {
  user.SetSampleUnits(RecordList<UserSampleUnit>(value.Map()));
});
REGISTER UserTable(
    "UserItem", [](UserData& user, const APIResult& value) { user.ITEM.UpdateUserItemData(value); },
    UserDataChange::ITEMS | UserDataChange::UNIT_BADGE);
REGISTER UserTable("UserItemLimited", [](UserData& user, const APIResult& value) {
  user.ITEM.UpdateUserItemLimitedData(value);
});
REGISTER UserTable(
    "UserUnreadUnitIdList",
    [](UserData& user, const APIResult& value) {
      user.USER_UNREAD_UNIT_ID_LIST = value.As<std::vector<int>>();
    },
    UserDataChange::UNIT_BADGE);
// The ids stand at the end of the five places.
REGISTER UserTable("BaseUserUnitIdList", [](UserData& user, const APIResult& value) {
  auto ids = value.As<std::vector<int64_t>>();
  if (ids.size() > 5) throw Engine::DataError("more than 5 idols give the level");
  user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST = {};
  std::ranges::copy(ids, user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST.end() - ids.size());
});
REGISTER UserTable("ReferenceLevel", [](UserData& user, const APIResult& value) {
  user.LEVEL_SYNC_REFERENCE_LEVEL = value.Or(0);
});
REGISTER UserTable("UserEventDungeonIsBadge", [](UserData& user, const APIResult& value) {
  user.USER_EVENT_DUNGEON_IS_BADGE = value.Or(false);
});
REGISTER UserTable("UserLegionIsBadge",
                   [](UserData& user, const APIResult& value) { user.USER_LEGION_IS_BADGE = value.Or(0); });

const UserTable* UserTable::Find(std::string_view key) {
  static const auto all = [] {
    Engine::Map<std::string, const UserTable*> map;
    for (auto* table = first; table; table = table->_next) map.Add(table->_key, table);
    return map;
  }();
  auto* table = all.Find(key);
  return table ? *table : nullptr;
}
