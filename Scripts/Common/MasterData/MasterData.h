// The game's master tables: read-only design data that the server sends and every screen reads.
//
// A reply that carries a table replaces it as a whole. Rows that a screen still points at stay readable until
// the next pass through the title.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Map.h"
#include "Scripts/Common/MasterData/Table.h"

namespace Engine {
template <class T>
class Ptr;
template <class T>
class Task;
}  // namespace Engine
class AssetCatalogManager;
class NetManager;
struct MasterExclusiveEquipmentSkillUnlockModel;
struct MstArea;
struct MstAreaStage;
struct MstAreaStageGiftSet;
struct MstArtifact;
struct MstArtifactReinforceMaterial;
struct MstArtifactSkillUnlock;
struct MstArtifactSlotUnlock;
struct MstArtifactStatus;
struct MstAutoBattleReward;
struct MstBadge;
struct MstCamp;
struct MstCatalyst;
struct MstCharacter;
struct MstChatStamp;
struct MstContentRelease;
struct MstDispatchMissionLevel;
struct MstDungeonSampleDungeonUnit;
struct MstEffectDescription;
struct MstEnemyGroup;
struct MstEpisodeTrustBuff;
struct MstEpisodeTrustContent;
struct MstEpisodeTrustLevel;
struct MstEquipment;
struct MstEquipmentExp;
struct MstEquipmentExpMaterial;
struct MstEquipmentStatus;
struct MstEventTop;
struct MstExclusiveEquipment;
struct MstExclusiveEquipmentReinforceMaterial;
struct MstExclusiveEquipmentStatus;
struct MstExpEquipmentRank;
struct MstFavoriteIconFrame;
struct MstFirstTutorial;
struct MstGacha;
struct MstGachaBonus;
struct MstGachaBonusReward;
struct MstGachaCampPrice;
struct MstGachaPage;
struct MstGachaSchedule;
struct MstGachaStep;
struct MstGiftSelect;
struct MstHotelInterior;
struct MstHotelInteriorBonus;
struct MstHotelInteriorSkill;
struct MstHotelInteriorSubCategory;
struct MstHotelRoomShape;
struct MstItem;
struct MstJobBuff;
struct MstJobBuffAll;
struct MstJobBuffSkill;
struct MstLegendaryEquipmentRankUp;
struct MstLegendaryEquipmentRankUpMaterial;
struct MstLevelSyncReinforceMaterial;
struct MstLevelSyncSlotUnlockMaterial;
struct MstMemory;
struct MstMemorySeries;
struct MstMemoryStatus;
struct MstMusic;
struct MstNotice;
struct MstPartyBonus;
struct MstQuickBattleCost;
struct MstSkill;
struct MstSong;
struct MstStageIndex;
struct MstTips;
struct MstUnit;
struct MstUnitDiary;
struct MstUnitDiaryStatus;
struct MstUnitDiaryUnit;
struct MstUnitEquipType;
struct MstUnitExp;
struct MstUnitFollow;
struct MstUnitJob;
struct MstUnitMainRole;
struct MstUnitPotential;
struct MstUnitRankUpMaterial;
struct MstUnitSkillUnlock;
struct MstUnitStatusBase;
struct MstUnitStatusDescription;
struct MstUserLevel;
struct MstVipLevel;
struct MstVipLevelGiftSet;
namespace BattleConst {
enum class StageMode;
}

class MasterData {
 public:
  static MasterData& Inst();
  void Reset();  // everything as it was at the start
  MasterData();
  ~MasterData();

  Table<MstArea> MASTER_AREA_LIST;
  Table<MstAreaStageGiftSet> MASTER_AREA_STAGE_GIFT_SET_LIST;
  Table<MstAreaStage> MASTER_AREA_STAGE_LIST;
  Table<MstArtifact> MASTER_ARTIFACT_LIST;
  Table<MstArtifactReinforceMaterial> MASTER_ARTIFACT_REINFORCE_MATERIAL_LIST;
  Table<MstArtifactSkillUnlock> MASTER_ARTIFACT_SKILL_UNLOCK_LIST;
  Table<MstArtifactSlotUnlock> MASTER_ARTIFACT_SLOT_UNLOCK_LIST;
  Table<MstArtifactStatus> MASTER_ARTIFACT_STATUS_LIST;
  Table<MstCamp> MASTER_CAMP_LIST;
  Table<MstCatalyst> MASTER_CATALYST_LIST;
  Table<MstChatStamp> MASTER_CHAT_STAMP;
  Table<MstContentRelease> MASTER_CONTENT_RELEASE_LIST;
  Table<MstDispatchMissionLevel> MASTER_DISPATCH_MISSION_LEVEL;
  Table<MstEffectDescription> MASTER_EFFECT_DESCRIPTION_LIST;
  Table<MstEpisodeTrustBuff> MASTER_EPISODE_TRUST_BUFF_LIST;
  Table<MstEpisodeTrustContent> MASTER_EPISODE_TRUST_CONTENT_LIST;
  Table<MstEpisodeTrustLevel> MASTER_EPISODE_TRUST_LEVEL_LIST;
  Table<MstExclusiveEquipmentStatus> MASTER_EQUIPMENT_EXCLUSIVE_STATUS_LIST;
  Table<MstEquipmentExp> MASTER_EQUIPMENT_EXP_LIST;
  Table<MstEquipmentExpMaterial> MASTER_EQUIPMENT_EXP_MATERIAL_LIST;
  Table<MstEquipmentStatus> MASTER_EQUIPMENT_STATUS_LIST;
  Table<MstBadge> MASTER_EVENT_BADGE_LIST;
  Table<MstEventTop> MASTER_EVENT_TOP_LIST;
  Table<MstExclusiveEquipment> MASTER_EXCLUSIVE_EQUIPMENT_LIST;
  Table<MstExclusiveEquipmentReinforceMaterial> MASTER_EXCLUSIVE_EQUIPMENT_REINFORCE_MATERIAL_LIST;
  Table<MasterExclusiveEquipmentSkillUnlockModel> MASTER_EXCLUSIVE_EQUIPMENT_SKILL_UNLOCK_LIST;
  Table<MstExpEquipmentRank> MASTER_EXP_EQUIPMENT_RANK_LIST;
  Table<MstFavoriteIconFrame> MASTER_FAVORITE_ICON_FRAME_LIST;
  Table<MstGacha> MASTER_GACHA_LIST;
  Table<MstGachaPage> MASTER_GACHA_PAGE_LIST;
  Table<MstGiftSelect> MASTER_GIFT_SELECT;
  Table<MstHotelInterior> MASTER_HOTEL_INTERIOR;
  Table<MstHotelInteriorBonus> MASTER_HOTEL_INTERIOR_BONUS_LIST;
  Table<MstHotelInteriorSkill> MASTER_HOTEL_INTERIOR_SKILL_LIST;
  Table<MstJobBuff> MASTER_JOB_BUFF;
  Table<MstJobBuffAll> MASTER_JOB_BUFF_ALL;
  Table<MstJobBuffSkill> MASTER_JOB_BUFF_SKILL;
  Table<MstLegendaryEquipmentRankUp> MASTER_LEGENDARY_EQUIPMENT_RANK_UP_LIST;
  Table<MstLegendaryEquipmentRankUpMaterial> MASTER_LEGENDARY_EQUIPMENT_RANK_UP_MATERIAL_LIST;
  Table<MstMemory> MASTER_MEMORY_LIST;
  Table<MstMemorySeries> MASTER_MEMORY_SERIES_LIST;
  Table<MstMemoryStatus> MASTER_MEMORY_STATUS_LIST;
  Table<MstNotice> MASTER_NOTICE_LIST;
  Table<MstPartyBonus> MASTER_PARTY_BONUS_LIST;
  Table<MstQuickBattleCost> MASTER_QUICK_BATTLE_COST_LIST;
  Table<MstSkill> MASTER_SKILL_LIST;
  Table<MstSong> MASTER_SONG_LIST;
  Table<MstTips> MASTER_TIPS_LIST;
  Table<MstUnitDiary> MASTER_UNIT_DIARY;
  Table<MstUnitDiaryStatus> MASTER_UNIT_DIARY_STATUS;
  Table<MstUnitDiaryUnit> MASTER_UNIT_DIARY_UNIT;
  Table<MstUnitExp> MASTER_UNIT_EXP_LIST;
  Table<MstUnitFollow> MASTER_UNIT_FOLLOW_LIST;
  Table<MstUnitRankUpMaterial> MASTER_UNIT_RANK_UP_MATERIAL_LIST;
  Table<MstUnitSkillUnlock> MASTER_UNIT_SKILL_UNLOCK_LIST;
  Table<MstUserLevel> MASTER_USER_LEVEL_LIST;
  Table<MstVipLevelGiftSet> MASTER_VIP_LEVEL_GIFT_SET;
  Table<MstVipLevel> MASTER_VIP_LEVEL_LIST;

  // Found by the key of their record.
  Table<MstEquipment> MASTER_EQUIPMENT_LIST;
  Table<MstHotelInteriorSubCategory> MASTER_HOTEL_INTERIOR_SUB_CATEGORY;
  Table<MstHotelRoomShape> MASTER_HOTEL_ROOM_SHAPE;
  Table<MstItem> MASTER_ITEM_LIST;
  Table<MstMusic> MASTER_MUSIC_LIST;
  Table<MstUnitEquipType> MASTER_UNIT_EQUIP_TYPE_DICT;
  Table<MstUnitJob> MASTER_UNIT_JOB_DICT;
  Table<MstUnit> MASTER_UNIT_LIST;
  Table<MstUnitMainRole> MASTER_UNIT_MAIN_ROLE_DICT;
  Table<MstCharacter> MstCharacterDict;
  Table<MstUnitStatusDescription> UnitStatusDescriptionDict;

  Engine::Map<int, MstEnemyGroup> MASTER_ENEMY_GROUP_DICT;               // by id; grows until the next title
  Engine::Map<int, Table<MstUnitPotential>> MASTER_UNIT_POTENTIAL_LIST;  // by job
  Engine::Map<BattleConst::StageMode, std::vector<MstStageIndex>> MASTER_STAGE_INDEX_DICT;
  std::shared_ptr<MstAutoBattleReward> MASTER_AUTO_BATTLE_REWARD;  // never none
  std::shared_ptr<MstFirstTutorial> MASTER_FIRST_TUTORIAL;         // never none

  float CHAT_UPDATE_TIME = 10;  // seconds
  Engine::DateTime PVP_GLORY_START_TIME;
  int ASSISTANT_AVAILABLE_START = 0, ASSISTANT_AVAILABLE_END = 0;
  std::vector<int> SAMPLE_UNIT_ALLOWED_STAGE_MODE_LIST;

  // Filled by the features from their own replies.
  Table<MstLevelSyncReinforceMaterial> MASTER_LEVEL_SYNC_REINFORCE;
  Table<MstGachaCampPrice> MASTER_GACHA_CAMP_PRICE;
  Table<MstGachaBonus> MASTER_GACHA_BONUS;
  Table<MstGachaBonusReward> MASTER_GACHA_BONUS_REWARD;
  Table<MstGachaSchedule> MASTER_GACHA_SCHEDULE;
  Table<MstGachaStep> MASTER_GACHA_STEP;
  Table<MstDungeonSampleDungeonUnit> MASTER_DUNGEON_SAMPLE_DUNGEON_UNIT_LIST;
  Table<MstDungeonSampleDungeonUnit> MASTER_DUNGEON_SAMPLE_DUNGEON_UNIT_LIST_BY_ENEMY_ID;
  std::shared_ptr<MstLevelSyncSlotUnlockMaterial> MASTER_LEVEL_SYNC_SLOT_UNLOCK;

  // The level caps of equipment, by rank.
  Engine::Map<int, int> MaxEquipmentLevelDict;

  // Everything at the title. Ends as cancelled when the request was dropped.
  static Engine::Task<void> LoadAll(Engine::Ptr<NetManager> net, Engine::Ptr<AssetCatalogManager> catalog);
  // Before that, what the icons of players need.
  static Engine::Task<void> PreLoadForUserIcon(Engine::Ptr<NetManager> net);

  // The reply that brings everything at the title.
  void Init(const Engine::Value& reply);
  // Replaces the tables of the reply's "MasterData" map. A table that cannot be read keeps its old rows,
  // and the error is reported.
  void UpdateData(const Engine::Value& reply);

  // For `ReadReply`: whoever holds a row of the table keeps it.
  template <class R>
  static auto Into(Table<R>& table) {
    return [&table](const Engine::Value& rows) { Inst().Replace(table, Table<R>(rows)); };
  }
  // The records of a reply. What does not fit its field is an error.
  template <class T>
  static Table<T> GetObjList(const Engine::Value& reply, std::string_view key) {
    return Table<T>(reply[key]);
  }
  template <class T, class F>
  static auto GetObjtDic(const Engine::Value& reply, std::string_view key, F keyOf) {
    Engine::Map<std::decay_t<decltype(std::invoke(keyOf, std::declval<T&>()))>, T> records;
    for (auto& record : GetObjList<T>(reply, key)) records.Add(std::invoke(keyOf, record), record);
    return records;
  }

  void AddMstEnemyGroupList(const Engine::Value& masterData);
  std::vector<const MstEnemyGroup*> GetMstEnemyGroupList(int groupID) const;
  void UpdateUnitPotential(const Engine::Value& masterData, std::string_view key);
  void SetMaxEquipmentLevelDict();
  const MstEquipmentExp* GetMstEquipmentExp(int rank, int level) const;

  // The enciphered file of base stats, and its text: lines of seven numbers.
  static Engine::Task<void> InitUnitStatusBase(Engine::Ptr<AssetCatalogManager> catalog);
  void InitUnitStatusBase(std::string_view text);
  // In the order of the file.
  const std::vector<MstUnitStatusBase>& GetUnitStatusBaseByUnitIdAndRank(int unitId, int rank) const;

  // Puts new rows in the place of a table's old ones, which stay readable.
  template <class R>
  void Replace(Table<R>& table, Table<R> rows) {
    if (table.Block()) _replaced.push_back(table.Block());
    table = std::move(rows);
  }

  // The parts that the server sends for the key of that file.
  const std::string& CK() const { return _ck; }
  const std::string& CS() const { return _cs; }

 private:
  std::vector<std::shared_ptr<const TableBlock>> _replaced;
  Engine::Map<int, std::vector<int>> _enemyGroups;  // the ids of each group
  Engine::Map<int64_t, std::vector<MstUnitStatusBase>> _unitStatusBase;
  std::string _ck, _cs;
};
