#include "Scripts/Common/MasterData/MasterData.h"

#include "Engine/Data/Text.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstDispatchMission.h"
#include "Scripts/Common/MasterData/MstDungeon.h"
#include "Scripts/Common/MasterData/MstEpisodeTrust.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstJobBuff.h"
#include "Scripts/Common/MasterData/MstLevelSync.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/MasterData/MstPartyBonus.h"
#include "Scripts/Common/MasterData/MstProfile.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/MasterData/MstUnitStatusBase.h"
#include "Scripts/Common/MasterData/MstUserLevel.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"

// What is done for each key of a "MasterData" map. `map` is the whole of it.
struct MasterData::Registry {
  using Update = void (*)(MasterData& master, const Engine::Value& map, const Engine::Value& value);

  template <auto member>
  static void List(MasterData& master, const Engine::Value&, const Engine::Value& value) {
    using R = typename std::decay_t<decltype(master.*member)>::value_type;
    master.Replace(master.*member, Table<R>(value));
  }
  template <auto member>
  static void Keyed(MasterData& master, const Engine::Value&, const Engine::Value& value) {
    using R = typename std::decay_t<decltype(master.*member)>::value_type;
    Table<R> rows(value);
    for (auto& row : rows)
      if (rows.Find(row.*R::KEY) != &row)
        throw Engine::KeyError("two records with the key " + std::to_string(row.*R::KEY));
    master.Replace(master.*member, std::move(rows));
  }
  template <auto member>
  static void One(MasterData& master, const Engine::Value&, const Engine::Value& value) {
    using R = typename std::decay_t<decltype(master.*member)>::element_type;
    master.*member = std::make_shared<R>(GetObj<R>(value));
  }
  static void Equipment(MasterData& master, const Engine::Value& map, const Engine::Value& value) {
    List<&MasterData::MASTER_EQUIPMENT_EXP_LIST>(master, map, value);
    master.SetMaxEquipmentLevelDict();
  }
  static void Items(MasterData& master, const Engine::Value& map, const Engine::Value& value);
  static const Engine::Map<std::string, Update>& All();
};

const Engine::Map<std::string, MasterData::Registry::Update>& MasterData::Registry::All() {
  static const Engine::Map<std::string, Update> all = {
      {"ArtifactSkillUnlock", List<&MasterData::MASTER_ARTIFACT_SKILL_UNLOCK_LIST>},
      {"ArtifactSlotUnlock", List<&MasterData::MASTER_ARTIFACT_SLOT_UNLOCK_LIST>},
      {"ChatStamp", List<&MasterData::MASTER_CHAT_STAMP>},
      {"MasterExclusiveEquipmentSkillUnlockModel",
       List<&MasterData::MASTER_EXCLUSIVE_EQUIPMENT_SKILL_UNLOCK_LIST>},
      {"MstArea", List<&MasterData::MASTER_AREA_LIST>},
      {"MstAreaStage", List<&MasterData::MASTER_AREA_STAGE_LIST>},
      {"MstAreaStageGiftSet", List<&MasterData::MASTER_AREA_STAGE_GIFT_SET_LIST>},
      {"MstArtifact", List<&MasterData::MASTER_ARTIFACT_LIST>},
      {"MstArtifactReinforceMaterial", List<&MasterData::MASTER_ARTIFACT_REINFORCE_MATERIAL_LIST>},
      {"MstArtifactStatus", List<&MasterData::MASTER_ARTIFACT_STATUS_LIST>},
      {"MstAutoBattleReward", One<&MasterData::MASTER_AUTO_BATTLE_REWARD>},
      {"MstBadge", List<&MasterData::MASTER_EVENT_BADGE_LIST>},
      {"MstCamp", List<&MasterData::MASTER_CAMP_LIST>},
      {"MstCatalyst", List<&MasterData::MASTER_CATALYST_LIST>},
      {"MstCharacter", Keyed<&MasterData::MstCharacterDict>},
      {"MstContentRelease", List<&MasterData::MASTER_CONTENT_RELEASE_LIST>},
      {"MstDispatchMissionLevel", List<&MasterData::MASTER_DISPATCH_MISSION_LEVEL>},
      {"MstEffectDescription", List<&MasterData::MASTER_EFFECT_DESCRIPTION_LIST>},
      {"MstEpisodeTrustBuff", List<&MasterData::MASTER_EPISODE_TRUST_BUFF_LIST>},
      {"MstEpisodeTrustContent", List<&MasterData::MASTER_EPISODE_TRUST_CONTENT_LIST>},
      {"MstEpisodeTrustLevel", List<&MasterData::MASTER_EPISODE_TRUST_LEVEL_LIST>},
      {"MstEquipment", Keyed<&MasterData::MASTER_EQUIPMENT_LIST>},
      {"MstEquipmentExp", Equipment},
      {"MstEquipmentExpMaterial", List<&MasterData::MASTER_EQUIPMENT_EXP_MATERIAL_LIST>},
      {"MstEquipmentStatus", List<&MasterData::MASTER_EQUIPMENT_STATUS_LIST>},
      {"MstEventTop", List<&MasterData::MASTER_EVENT_TOP_LIST>},
      {"MstExclusiveEquipment", List<&MasterData::MASTER_EXCLUSIVE_EQUIPMENT_LIST>},
      {"MstExclusiveEquipmentReinforceMaterial",
       List<&MasterData::MASTER_EXCLUSIVE_EQUIPMENT_REINFORCE_MATERIAL_LIST>},
      {"MstExclusiveEquipmentStatus", List<&MasterData::MASTER_EQUIPMENT_EXCLUSIVE_STATUS_LIST>},
      {"MstExpEquipmentRank", List<&MasterData::MASTER_EXP_EQUIPMENT_RANK_LIST>},
      {"MstFavoriteIconFrame", List<&MasterData::MASTER_FAVORITE_ICON_FRAME_LIST>},
      {"MstFirstTutorial", One<&MasterData::MASTER_FIRST_TUTORIAL>},
      {"MstGacha", List<&MasterData::MASTER_GACHA_LIST>},
      {"MstGachaPage", List<&MasterData::MASTER_GACHA_PAGE_LIST>},
      {"MstGiftSelect", List<&MasterData::MASTER_GIFT_SELECT>},
      {"MstHotelInterior", List<&MasterData::MASTER_HOTEL_INTERIOR>},
      {"MstHotelInteriorBonus", List<&MasterData::MASTER_HOTEL_INTERIOR_BONUS_LIST>},
      {"MstHotelInteriorSkill", List<&MasterData::MASTER_HOTEL_INTERIOR_SKILL_LIST>},
      {"MstHotelInteriorSubCategory", Keyed<&MasterData::MASTER_HOTEL_INTERIOR_SUB_CATEGORY>},
      {"MstHotelRoomShape", Keyed<&MasterData::MASTER_HOTEL_ROOM_SHAPE>},
      {"MstItem", Items},
      {"MstJobBuff", List<&MasterData::MASTER_JOB_BUFF>},
      {"MstJobBuffAll", List<&MasterData::MASTER_JOB_BUFF_ALL>},
      {"MstJobBuffSkill", List<&MasterData::MASTER_JOB_BUFF_SKILL>},
      {"MstLegendaryEquipmentRankUp", List<&MasterData::MASTER_LEGENDARY_EQUIPMENT_RANK_UP_LIST>},
      {"MstLegendaryEquipmentRankUpMaterial",
       List<&MasterData::MASTER_LEGENDARY_EQUIPMENT_RANK_UP_MATERIAL_LIST>},
      {"MstMemory", List<&MasterData::MASTER_MEMORY_LIST>},
      {"MstMemorySeries", List<&MasterData::MASTER_MEMORY_SERIES_LIST>},
      {"MstMemoryStatus", List<&MasterData::MASTER_MEMORY_STATUS_LIST>},
      {"MstMusic", Keyed<&MasterData::MASTER_MUSIC_LIST>},
      {"MstNotice", List<&MasterData::MASTER_NOTICE_LIST>},
      {"MstPartyBonus", List<&MasterData::MASTER_PARTY_BONUS_LIST>},
      {"MstQuickBattleCost", List<&MasterData::MASTER_QUICK_BATTLE_COST_LIST>},
      {"MstSkill", List<&MasterData::MASTER_SKILL_LIST>},
      {"MstSong", List<&MasterData::MASTER_SONG_LIST>},
      {"MstTips", List<&MasterData::MASTER_TIPS_LIST>},
      {"MstUnit", Keyed<&MasterData::MASTER_UNIT_LIST>},
      {"MstUnitDiary", List<&MasterData::MASTER_UNIT_DIARY>},
      {"MstUnitDiaryStatus", List<&MasterData::MASTER_UNIT_DIARY_STATUS>},
      {"MstUnitDiaryUnit", List<&MasterData::MASTER_UNIT_DIARY_UNIT>},
      {"MstUnitEquipType", Keyed<&MasterData::MASTER_UNIT_EQUIP_TYPE_DICT>},
      {"MstUnitExp", List<&MasterData::MASTER_UNIT_EXP_LIST>},
      {"MstUnitFollow", List<&MasterData::MASTER_UNIT_FOLLOW_LIST>},
      {"MstUnitJob", Keyed<&MasterData::MASTER_UNIT_JOB_DICT>},
      {"MstUnitMainRole", Keyed<&MasterData::MASTER_UNIT_MAIN_ROLE_DICT>},
      {"MstUnitRankUpMaterial", List<&MasterData::MASTER_UNIT_RANK_UP_MATERIAL_LIST>},
      {"MstUnitSkillUnlock", List<&MasterData::MASTER_UNIT_SKILL_UNLOCK_LIST>},
      {"MstUserLevel", List<&MasterData::MASTER_USER_LEVEL_LIST>},
      {"MstVipLevel", List<&MasterData::MASTER_VIP_LEVEL_LIST>},
      {"MstVipLevelGiftSet", List<&MasterData::MASTER_VIP_LEVEL_GIFT_SET>},
      {"StatusPopup", Keyed<&MasterData::UnitStatusDescriptionDict>},

      {"MstEnemyGroup", [](MasterData& master, const Engine::Value& map,
                           const Engine::Value&) { master.AddMstEnemyGroupList(map); }},
      {"MstUnitPotential", [](MasterData& master, const Engine::Value& map,
                              const Engine::Value&) { master.UpdateUnitPotential(map, "MstUnitPotential"); }},
      {"MstStageIndex",
       [](MasterData& master, const Engine::Value&, const Engine::Value& value) {
         master.MASTER_STAGE_INDEX_DICT = MstStageIndex::GetDict(Table<MstStageIndex>(value));
       }},
      {"ChatUpdateTime", [](MasterData& master, const Engine::Value&,
                            const Engine::Value& value) { master.CHAT_UPDATE_TIME = value.Or(0.f); }},
      {"PvpGloryStartTime",
       [](MasterData& master, const Engine::Value&, const Engine::Value& value) {
         master.PVP_GLORY_START_TIME = value.Or(Engine::DateTime());
       }},
      {"AssistantAvailableStart",
       [](MasterData& master, const Engine::Value&, const Engine::Value& value) {
         master.ASSISTANT_AVAILABLE_START = value.Or(0);
       }},
      {"AssistantAvailableEnd",
       [](MasterData& master, const Engine::Value&, const Engine::Value& value) {
         master.ASSISTANT_AVAILABLE_END = value.Or(0);
       }},
      {"SampleUnitAllowedStageModeList",
       [](MasterData& master, const Engine::Value&, const Engine::Value& value) {
         master.SAMPLE_UNIT_ALLOWED_STAGE_MODE_LIST = value.Or(std::vector<int>());
       }},
  };
  return all;
}

// An item names the text of its route by a number.
void MasterData::Registry::Items(MasterData& master, const Engine::Value& map, const Engine::Value& value) {
  auto block = TableBlock::Read(RECORD_TYPE<MstItem>, value);
  auto* items = block ? (MstItem*)block->rows() : nullptr;
  if (!map["MstItemRoute"].IsNil()) {
    auto routes = GetObjList<MstItemRoute>(map, "MstItemRoute");
    if (!routes.empty())
      for (size_t i = 0; block && i < block->size(); ++i) {
        auto& item = items[i];
        int64_t id = 0;
        if (!item.route.empty() && Engine::ParseInteger(item.route, id) != Engine::Conversion::OK)
          throw Engine::FormatError("the route of item " + std::to_string(item.item_id) + " is no number");
        if (auto* route = routes.Find(id)) item.SetRoute(route->route);
      }
  }
  Table<MstItem> rows(std::move(block));
  for (auto& row : rows)
    if (rows.Find(row.item_id) != &row) throw Engine::KeyError("two items " + std::to_string(row.item_id));
  master.Replace(master.MASTER_ITEM_LIST, std::move(rows));
}

MasterData& MasterData::Inst() {
  static MasterData master;
  return master;
}
MasterData::MasterData()
    : MASTER_AUTO_BATTLE_REWARD(std::make_shared<MstAutoBattleReward>()),
      MASTER_FIRST_TUTORIAL(std::make_shared<MstFirstTutorial>()) {}
MasterData::~MasterData() = default;

void MasterData::Init(const Engine::Value& reply) {
  _replaced.clear();
  auto& masterData = reply["MasterData"];
  _ck = masterData["CK"].Or("");
  _cs = masterData["CS"].Or("");
  MASTER_ENEMY_GROUP_DICT.clear();
  _enemyGroups.clear();
  UpdateData(reply);
}

void MasterData::UpdateData(const Engine::Value& reply) {
  auto& masterData = reply["MasterData"];
  std::string errors;
  for (auto& [key, value] : masterData.AsMap())
    if (auto* update = Registry::All().Find(key)) try {
        (*update)(*this, masterData, value);
      } catch (const std::exception& e) {
        errors += (errors.empty() ? "" : "; ") + key + ": " + e.what();
      }
  if (!errors.empty()) throw Engine::DataError("master data: " + errors);
}

void MasterData::AddMstEnemyGroupList(const Engine::Value& masterData) {
  for (auto& row : GetObjList<MstEnemyGroup>(masterData, "MstEnemyGroup"))
    if (!MASTER_ENEMY_GROUP_DICT.Contains(row.id)) {
      _enemyGroups[row.group_id].push_back(row.id);
      MASTER_ENEMY_GROUP_DICT.Add(row.id, row);
    }
}
std::vector<const MstEnemyGroup*> MasterData::GetMstEnemyGroupList(int groupID) const {
  std::vector<const MstEnemyGroup*> rows;
  if (auto* ids = _enemyGroups.Find(groupID))
    for (int id : *ids) rows.push_back(MASTER_ENEMY_GROUP_DICT.Find(id));
  return rows;
}

void MasterData::UpdateUnitPotential(const Engine::Value& masterData, std::string_view key) {
  Engine::Map<int, std::vector<MstUnitPotential>> byJob;
  for (auto& row : GetObjList<MstUnitPotential>(masterData, key)) {
    auto& rows = byJob[row.job];
    rows.push_back(row);
    rows.back().Init();
  }
  for (auto& [job, rows] : MASTER_UNIT_POTENTIAL_LIST) _replaced.push_back(rows.Block());
  MASTER_UNIT_POTENTIAL_LIST.clear();
  for (auto& [job, rows] : byJob) MASTER_UNIT_POTENTIAL_LIST.Add(job, Table<MstUnitPotential>::Of(rows));
}

// The cap is the first level, from 1 on, from which no step leads on.
void MasterData::SetMaxEquipmentLevelDict() {
  MaxEquipmentLevelDict.clear();
  for (int rank = 1; rank <= 12; ++rank) {
    int level = 1;
    while (GetMstEquipmentExp(rank, level)) ++level;
    MaxEquipmentLevelDict.Add(rank, level);
  }
}
const MstEquipmentExp* MasterData::GetMstEquipmentExp(int rank, int level) const {
  return MASTER_EQUIPMENT_EXP_LIST.Find(&MstEquipmentExp::rank, rank, &MstEquipmentExp::level, level);
}

static int64_t UnitAndRank(int unitId, int rank) { return int64_t(unitId) << 32 | uint32_t(rank); }

void MasterData::InitUnitStatusBase(std::string_view text) {
  constexpr std::string_view MARK = "\xEF\xBB\xBF";
  while (text.starts_with(MARK)) text.remove_prefix(MARK.size());
  while (text.ends_with(MARK)) text.remove_suffix(MARK.size());
  decltype(_unitStatusBase) table;
  std::vector<std::string_view> columns;
  while (!text.empty()) {
    auto end = std::min(text.find('\n'), text.size());
    auto line = text.substr(0, end);
    text.remove_prefix(std::min(end + 1, text.size()));
    if (line.ends_with('\r')) line.remove_suffix(1);
    columns.clear();
    for (size_t from = 0, to; from <= line.size(); from = to + 1) {
      to = std::min(line.find(',', from), line.size());
      columns.push_back(line.substr(from, to - from));
    }
    MstUnitStatusBase row;
    row.Set(columns);
    table[UnitAndRank(row.unit_id, row.rank)].push_back(row);
  }
  _unitStatusBase = std::move(table);
}
const std::vector<MstUnitStatusBase>& MasterData::GetUnitStatusBaseByUnitIdAndRank(int unitId,
                                                                                   int rank) const {
  static const std::vector<MstUnitStatusBase> none;
  auto* rows = _unitStatusBase.Find(UnitAndRank(unitId, rank));
  return rows ? *rows : none;
}
