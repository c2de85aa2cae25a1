/*
 * Answers questions about unit rows through the shared master data: whether a unit is out, which
 * character it belongs to and which unit stands for a character. It also turns stat values into
 * text and finds stat names, where the dorm's names pass through the tour's lookup. The macros at
 * the end tie table names to their lists.
 */
#include "Scripts/Common/MasterData/MstUnit.h"

#include "Engine/Core/Errors.h"
#include "Engine/Data/Format.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/MstCharacter.h"

bool MstUnit::IsReleaseAndNotEnemy() const {
  auto& clock = ServerTimeKeeper::Inst();
  // Until the clock is initialised the answer is false, and the order of the tests keeps
  // IsCheckOver from being asked before that.
  return !is_enemy && clock.IsInit() && clock.IsCheckOver(open);
}
const ::MstCharacter* MstUnit::MstCharacter() const {
  auto* character = MasterData::Inst().MstCharacterDict.Find(character_id);
  // A missing row is logged and still returned as null, so callers have to check.
  if (!character)
    Engine::Log::Write(Engine::LogType::ERROR,
                       Engine::Format("character_id：{0}のmst_characterが設定されていません", character_id));
  return character;
}
int MstUnit::GetDefalutSkinUnitId(int characterId) {
  auto& master = MasterData::Inst();
  // The first unit in list order wins. A character without a row of its own gives -1, even if
  // units carry its id.
  auto* unit = master.MstCharacterDict.Contains(characterId)
                   ? master.MASTER_UNIT_LIST.Find(&MstUnit::character_id, characterId)
                   : nullptr;
  return unit ? unit->unit_id : -1;
}

// Percent stats hold hundredths: 1250 shows as "12.50%".
std::string MstUnitStatusDescription::ToTextValue(int64_t value) const {
  return IsShowPercent() ? Engine::Format("{0:f2}%", float(value) / 100.f) : std::to_string(value);
}
std::string MstUnitStatusDescription::ToTextValue(double value) const {
  // Without percent the fraction is dropped: 12.9 shows as "12".
  return IsShowPercent() ? Engine::Format("{0:f2}%", value / 100) : std::to_string(Engine::TowardZero(value));
}
static std::string NameOf(int statusId) {
  auto* row = MasterData::Inst().UnitStatusDescriptionDict.Find(statusId);
  return row ? row->status : "";
}

// The dorm and the tour name stats by the rates that they give on the base stats.
namespace Id = AppConstData::Unit::StatusId;
// Two maps apply in turn: hp becomes hp_rate here, then base_hp_rate in GetLegionStatusName. Ids
// in neither map, such as agi, pass through unchanged.
std::string MstUnitStatusDescription::GetHotelStatusName(int statusId) {
  static constexpr auto RATES =
      MakeMap<int, int>({{Id::hp, Id::hp_rate}, {Id::atk, Id::atk_rate}, {Id::def, Id::def_rate}});
  return GetLegionStatusName(RATES.GetOrDefault(statusId, statusId));
}
std::string MstUnitStatusDescription::GetLegionStatusName(int statusId) {
  static constexpr auto BASE_RATES = MakeMap<int, int>({{Id::hp_rate, Id::base_hp_rate},
                                                        {Id::atk_rate, Id::base_atk_rate},
                                                        {Id::def_rate, Id::base_def_rate}});
  return NameOf(BASE_RATES.GetOrDefault(statusId, statusId));
}

KEYED_MASTER_TABLE("MstUnit", MASTER_UNIT_LIST)
KEYED_MASTER_TABLE("MstUnitEquipType", MASTER_UNIT_EQUIP_TYPE_DICT)
MASTER_TABLE("MstUnitExp", MASTER_UNIT_EXP_LIST)
MASTER_TABLE("MstUnitFollow", MASTER_UNIT_FOLLOW_LIST)
KEYED_MASTER_TABLE("MstUnitJob", MASTER_UNIT_JOB_DICT)
KEYED_MASTER_TABLE("MstUnitMainRole", MASTER_UNIT_MAIN_ROLE_DICT)
MASTER_TABLE("MstUnitRankUpMaterial", MASTER_UNIT_RANK_UP_MATERIAL_LIST)
MASTER_TABLE("MstUnitSkillUnlock", MASTER_UNIT_SKILL_UNLOCK_LIST)
KEYED_MASTER_TABLE("StatusPopup", UnitStatusDescriptionDict)
