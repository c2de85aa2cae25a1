// The player's own data as the client knows it. A reply that carries a collection replaces it as a whole;
// whoever holds a record of the old one keeps it.
#pragma once
#include <array>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "Engine/Core/Event.h"
#include "Engine/Data/Map.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserItemManager.h"

namespace Engine {
template <class T>
class Ptr;
template <class T>
class Task;
}  // namespace Engine
class NetManager;
struct JobBuffItem;
struct LevelSyncStatus;
struct UserAreaStage;
struct UserArtifact;
struct UserArtifactEquip;
struct UserCharacter;
struct UserContentRelease;
struct UserDungeonCatalyst;
struct UserDungeonCatalystLotteryResult;
struct UserDungeonHelperGroup;
class UserDungeonUserUnit;
struct UserEventStatus;
struct UserFriend;
struct UserFriendParts;
struct UserFriendStatus;
struct UserGachaBonus;
struct UserGachaCamp;
struct UserGachaChoice;
struct UserGachaFree;
struct UserGiftPackDailyPaymentBonus;
struct UserHotelInterior;
struct UserHotelLike;
struct UserHotelRoom;
struct UserHotelRoomLayout;
struct UserLoginBonus;
struct UserMemory;
struct UserMusic;
struct UserNoticeReceive;
struct UserPartyVantor;
struct UserProfile;
struct UserPvpGloryBuff;
struct UserRandomItemResult;
struct UserSampleUnit;
struct UserSampleUnitStatus;
struct UserSelectGacha;
struct UserStatus;
struct UserUnit;
struct UserUnitDiary;
struct UserUnitDiaryEntryUnit;
struct UserUnitDiarySupport;
struct UserUnitEquipment;
struct UserUnitEquipmentCampLotteryResult;
struct UserUnitGrowthSync;
struct UserUnitLevelSync;
struct UserUnitLevelSyncCooltime;
struct UserUnitStatus;
struct UserVipGiftReceive;
struct UsrUserJobBuff;

// What a reply has changed, for those who show it.
ENUM_FLAGS(UserDataChange, NONE, STATUS, ITEMS, UNIT_BADGE = 4, DIARY_BADGE = 8, HOTEL_BADGE = 16)

struct UserDataRecords {
  UserDataRecords();
  ~UserDataRecords();
  UserDataRecords& operator=(UserDataRecords&&);

  UserItemManager ITEM;
  RecordList<UserArtifactEquip> USER_ARTIFACT_EQUIP_LIST;
  RecordList<UserArtifact> USER_ARTIFACT_LIST;
  RecordList<UserCharacter> USER_CHARACTER_LIST;
  RecordList<UserContentRelease> USER_CONTENT_RELEASE_LIST;
  RecordList<UserDungeonCatalyst> USER_DUNGEON_CATALYST_LIST;
  RecordList<UserDungeonCatalystLotteryResult> USER_DUNGEON_CATALYST_LOTTERY_RESULT_LIST;
  RecordList<UserDungeonHelperGroup> USER_DUNGEON_HELPER_UNIT_LIST;
  RecordList<UserDungeonUserUnit> USER_DUNGEON_USER_UNIT_LIST;
  RecordList<UserEventStatus> USER_EVENT_STATUS_LIST;
  RecordList<UserFriend> USER_FRIEND_BLACK_LIST;
  RecordList<UserFriend> USER_FRIEND_GETREQUEST_LIST;
  RecordList<UserFriend> USER_FRIEND_LIST;
  RecordList<UserFriend> USER_FRIEND_SENDREQUEST_LIST;
  RecordList<UserFriendParts> USER_FRIEND_TOP_LIST;
  RecordList<UserGachaBonus> USER_GACHA_BONUS;
  RecordList<UserGachaCamp> USER_GACHA_CAMP_LIST;
  RecordList<UserGachaChoice> USER_GACHA_CHOICE;
  RecordList<UserGachaFree> USER_GACHA_FREE;
  RecordList<UserHotelInterior> USER_HOTEL_INTERIOR;
  RecordList<UserHotelLike> USER_HOTEL_LIKE_LIST;
  RecordList<UserHotelRoomLayout> USER_HOTEL_ROOM_LAYOUT_LIST;
  RecordList<UserHotelRoom> USER_HOTEL_ROOM_LIST;
  RecordList<JobBuffItem> USER_JOB_BUFF_ITEM;
  RecordList<UserLoginBonus> USER_LOGIN_BONUS_LIST;
  RecordList<UserMemory> USER_MEMORY_LIST;
  RecordList<UserMusic> USER_MUSIC_LIST;
  RecordList<UserNoticeReceive> USER_NOTICE_RECEIVE_LIST;
  RecordList<UserPartyVantor> USER_PARTY_MAIN;
  RecordList<UserRandomItemResult> USER_RANDOM_ITEM_RESULT_LIST;
  RecordList<UserRandomItemResult> USER_RANDOM_ITEM_SEND_RESULT_LIST;
  RecordList<UserSampleUnit> USER_SAMPLE_UNIT_LIST;
  RecordList<UserSampleUnitStatus> USER_SAMPLE_UNIT_STATUS_LIST;
  RecordList<UserSelectGacha> USER_SELECT_GACHA;
  RecordList<UserUnitDiary> USER_UNIT_DIARY;
  RecordList<UserUnitDiaryEntryUnit> USER_UNIT_DIARY_ENTRY_UNIT_LIST;
  RecordList<UserUnitEquipmentCampLotteryResult> USER_UNIT_EQUIPMENT_CAMP_LOTTERY_RESULT_LIST;
  RecordList<UserUnitEquipment> USER_UNIT_EQUIPMENT_LIST;
  RecordList<UserUnitGrowthSync> USER_UNIT_GROWTH_SYNC_LIST;
  RecordList<UserUnitLevelSyncCooltime> USER_UNIT_LEVEL_SYNC_COOLTIME_LIST;
  RecordList<UserUnitLevelSync> USER_UNIT_LEVEL_SYNC_LIST;
  RecordList<UserUnit> USER_UNIT_LIST;
  RecordList<UserUnitStatus> USER_UNIT_STATUS_LIST;
  RecordList<UserVipGiftReceive> USER_VIP_GIFT_RECEIVE_LIST;

  // Single records, never none.
  std::shared_ptr<UserAreaStage> USER_AREA_STAGE;
  std::shared_ptr<UserFriendStatus> USER_FRIEND_STATUS;
  std::shared_ptr<UserGiftPackDailyPaymentBonus> USER_GIFT_PACK_DAILY_PAYMENT_BONUS;
  std::shared_ptr<UsrUserJobBuff> USER_JOB_BUFF;
  std::shared_ptr<LevelSyncStatus> USER_LEVEL_SYNC_STATUS;
  std::shared_ptr<UserProfile> USER_PROFILE;
  std::shared_ptr<UserPvpGloryBuff> USER_PVP_GLORY_BUFF;
  std::shared_ptr<UserStatus> USER_STATUS;
  std::shared_ptr<UserUnitDiarySupport> USER_UNIT_DIARY_SUPPORT;

  Engine::Map<int64_t, std::vector<int64_t>> USER_UNIT_EQUIPMENT_GROUP_ID_LIST;  // what each idol wears
  std::array<int64_t, 5> LEVEL_SYNC_BASE_USER_UNIT_ID_LIST{};
  int LEVEL_SYNC_REFERENCE_LEVEL = 0;
  std::vector<int> USER_UNREAD_UNIT_ID_LIST;
  bool USER_EVENT_DUNGEON_IS_BADGE = true;
  int USER_LEGION_IS_BADGE = 0;
  int UnitRankUnitOldCount = 0;  // owned idols before the last change of the list

  bool IsNewsBadgeActive = false, IsPvpBadgeActive = false, IsPvpHighBadgeActive = false,
       IsPvpExtraBadgeActive = false, IsPvpGloryBadgeActive = false, IsPvpSurvivalBadgeActive = false,
       IsSugorokuBadgeActive = false, IsDispatchMissionBadgeActive = false, IsAchievementBadgeActive = false,
       IsTheaterRoomBadgeActive = false, IsUnitRankUpBadgeActive = false, IsUnitDiaryBadgeActive = false,
       IsJobBuffBadgeActive = false, IsPvpGloryBuffBadgeActive = false, IsFriendPointBadgeActive = false,
       HasPreregisterReward = false, EnableReceiveElderBadge = false;

 protected:
  std::vector<std::shared_ptr<UserUnit>> _sampleUserUnitList;
};

class UserData : public UserDataRecords {
 public:
  static UserData& Inst();
  void Reset();  // everything as it was at the start

  // After every reply with player data: the menus refresh what they show of it.
  Engine::Event<UserDataChange> Updated;

  // Everything at the title, with the preferences that the server keeps. Ends as cancelled when the request
  // was dropped.
  static Engine::Task<void> LoadAll(Engine::Ptr<NetManager> net);
  // The reply that brings everything at the title: what it does not hold is forgotten.
  void Init(const Engine::Value& reply);
  // Applies the reply's "UserData" map. A collection that cannot be read stays, and the error is
  // reported.
  void UpdateData(const Engine::Value& reply);
  void Clean();  // on the way back to the title

  template <class T>
  static RecordList<T> GetObjList(const Engine::Value& reply, std::string_view key) {
    return RecordList<T>(reply[key]);
  }
  template <class T, class F>
  static auto GetObjDict(const Engine::Value& reply, std::string_view key, F keyOf) {
    Engine::Map<std::decay_t<decltype(std::invoke(keyOf, std::declval<T&>()))>, std::shared_ptr<T>> records;
    for (auto& record : GetObjList<T>(reply, key)) records.Add(std::invoke(keyOf, *record), record);
    return records;
  }

  using UnitRef = std::shared_ptr<UserUnit>;
  int TutorialProgress() const;
  UnitRef GetUserUnitById(int64_t userUnitId) const;
  int GetUnitIdByUserUnitId(int64_t userUnitId) const;  // 0 when it is not owned
  UnitRef GetUserUnitContainSample(int64_t userUnitRefId, int userUnitRefType) const;
  std::vector<UnitRef> GetUserUnitContainSampleList() const;  // lent idols first
  std::vector<UnitRef> GetUserUnitContainOnlyArcanaSampleList() const;
  std::vector<UnitRef> GetUserSampleUserUnitList() const { return _sampleUserUnitList; }
  // None when there is no such party.
  std::shared_ptr<UserPartyVantor> TryGetUserPartyMain(int battleIndex) const;
  std::vector<std::shared_ptr<UserUnitEquipment>> GetEquipListByUserUnitId(int64_t userUnitId) const;
  bool HasFriendRequest() const;
  bool HasHotelBadge() const;  // friends' rooms can still be liked today

  // For tables that are filled beside their records.
  void SetUnits(RecordList<UserUnit> units);
  void SetEquipment(RecordList<UserUnitEquipment> equipment);
  void AddEquipment(const RecordList<UserUnitEquipment>& equipment);
  void SetSampleUnits(RecordList<UserSampleUnit> sampleUnits);
};
