#include "Scripts/Common/UserData/Status.h"

#include <algorithm>

#include "Engine/Core/Errors.h"
#include "Engine/Data/Format.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/LevelRows.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/MasterData/MstJobBuff.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/MasterData/MstUnitStatusBase.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserJobBuff.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"

using Engine::TowardZero;

namespace {
constexpr int Status::* INTS[] = {&Status::agi,
                                  &Status::critical_rate,
                                  &Status::hit_rate,
                                  &Status::avoidance_rate,
                                  &Status::physical_resistance,
                                  &Status::magical_resistance,
                                  &Status::critical_damage,
                                  &Status::sp_heal,
                                  &Status::drain,
                                  &Status::critical_resist,
                                  &Status::insight,
                                  &Status::tenacity,
                                  &Status::heal,
                                  &Status::hp_rate,
                                  &Status::atk_rate,
                                  &Status::def_rate,
                                  &Status::base_hp_rate,
                                  &Status::base_atk_rate,
                                  &Status::base_def_rate,
                                  &Status::equip_hp_rate,
                                  &Status::equip_atk_rate,
                                  &Status::equip_def_rate,
                                  &Status::inborn_power};
constexpr int64_t Status::* LONGS[] = {&Status::hp, &Status::atk, &Status::def};

int Status::* FieldOf(int statusId) {
  namespace Id = AppConstData::Unit::StatusId;
  switch (statusId) {
    case Id::critical_rate:
      return &Status::critical_rate;
    case Id::hit_rate:
      return &Status::hit_rate;
    case Id::avoidance_rate:
      return &Status::avoidance_rate;
    case Id::agi:
      return &Status::agi;
    case Id::drain:
      return &Status::drain;
    case Id::physical_resistance:
      return &Status::physical_resistance;
    case Id::magical_resistance:
      return &Status::magical_resistance;
    case Id::critical_damage:
      return &Status::critical_damage;
    case Id::critical_resist:
      return &Status::critical_resist;
    case Id::insight:
      return &Status::insight;
    case Id::tenacity:
      return &Status::tenacity;
    case Id::heal:
      return &Status::heal;
    case Id::sp_heal:
      return &Status::sp_heal;
    case Id::base_hp_rate:
      return &Status::base_hp_rate;
    case Id::hp_rate:
      return &Status::hp_rate;
    case Id::base_atk_rate:
      return &Status::base_atk_rate;
    case Id::atk_rate:
      return &Status::atk_rate;
    case Id::base_def_rate:
      return &Status::base_def_rate;
    case Id::def_rate:
      return &Status::def_rate;
    default:
      return nullptr;
  }
}
}  // namespace

constinit const Status Status::Empty;

Status& Status::operator+=(const Status& other) {
  for (auto field : LONGS) this->*field = Engine::WrapAdd(this->*field, other.*field);
  for (auto field : INTS) this->*field = Engine::WrapAdd(this->*field, other.*field);
  return *this;
}
Status& Status::operator-=(const Status& other) {
  for (auto field : LONGS) this->*field = int64_t(uint64_t(this->*field) - uint64_t(other.*field));
  for (auto field : INTS) this->*field = int(unsigned(this->*field) - unsigned(other.*field));
  return *this;
}
Status Status::Times(float rate) const {
  Status product;
  for (auto field : LONGS) product.*field = TowardZero<int64_t>(double(this->*field) * double(rate));
  for (auto field : INTS) product.*field = TowardZero(float(this->*field) * rate);
  return product;
}

int64_t Status::BindStatusValueFromId(const Status& status, int statusId) {
  if (statusId >= 1 && statusId <= 3) return status.*LONGS[statusId - 1];
  auto field = FieldOf(statusId);
  return field ? status.*field : 0;
}
void Status::SetStatusValueFromId(Status& status, int statusId, int64_t value) {
  if (statusId >= 1 && statusId <= 3)
    status.*LONGS[statusId - 1] = value;
  else if (auto field = FieldOf(statusId))
    status.*field = int(value);
}

Engine::Map<int, int64_t> Status::GetStatusMaps(bool contains0) const {
  Engine::Map<int, int64_t> map;
  for (auto& description : MasterData::Inst().UnitStatusDescriptionDict) {
    int64_t value = BindStatusValueFromId(*this, description.id);
    if (value || contains0) map.Add(description.id, value);
  }
  return map;
}
Engine::Map<int, std::string> Status::ConvertStatusTextMap(bool contain0) const {
  Engine::Map<int, std::string> map;
  for (auto& [id, value] : GetStatusMaps(contain0))
    map.Add(id, MasterData::Inst().UnitStatusDescriptionDict.Find(id)->ToTextValue(value));
  return map;
}
Engine::Map<int, int64_t> Status::GetStatusMapsByMultiStatusType(int type, bool contains0) const {
  using namespace AppConstData::Unit;
  Engine::Map<int, int64_t> map;
  auto add = [&](int id, int64_t value) {
    if (value || contains0) map.Add(id, value);
  };
  auto withRates = [&](int id, int64_t value, int baseId, int base, int equip) {
    add(id, value);
    if (type == MULTI_STATUS_TYPE_ALL || type == MULTI_STATUS_TYPE_BASE) add(baseId, base);
    if (type != MULTI_STATUS_TYPE_BASE) add(baseId + 1, equip);
  };
  withRates(StatusId::hp, hp, StatusId::base_hp_rate, base_hp_rate, equip_hp_rate);
  withRates(StatusId::atk, atk, StatusId::base_atk_rate, base_atk_rate, equip_atk_rate);
  withRates(StatusId::def, def, StatusId::base_def_rate, base_def_rate, equip_def_rate);
  for (int id = StatusId::critical_rate; id <= StatusId::sp_heal; ++id)
    add(id, BindStatusValueFromId(*this, id));
  return map;
}

// A tenth-part of a stat, cut to a whole number. Exact, where 50 x 4.6 in floating point would lose one.
static int64_t Tenths(int64_t value, int factor) { return value / 10 * factor + value % 10 * factor / 10; }

// Each term is cut by itself.
int64_t Status::TotalPower() const {
  return TotalAtkStatus() + TotalDefAndHpStatus() + agi * 3ll + critical_rate * 74ll / 100 +
         Tenths(hit_rate, 38) + Tenths(avoidance_rate, 38) + physical_resistance * 45ll +
         magical_resistance * 45ll - inborn_power;
}
int64_t Status::TotalAtkStatus() const { return Tenths(atk, 37); }
int64_t Status::TotalDefAndHpStatus() const { return Tenths(hp, 2) + Tenths(def, 46); }

Status Status::Lerp(const Status& from, const Status& to, float t) {
  double at = std::clamp(t, 0.f, 1.f);
  auto between = [&](int64_t a, int64_t b) { return TowardZero<int64_t>(double(b - a) * at + double(a)); };
  Status status;
  for (auto field : LONGS) status.*field = between(from.*field, to.*field);
  for (auto field : INTS) status.*field = int(between(from.*field, to.*field));
  return status;
}

Status Status::GetBaseStatus(int unit_id, int rank, int level, int step) {
  Status from = GetBaseStatusInternal(unit_id, rank, level);
  if (step > 0) --step;
  return step ? Lerp(from, GetBaseStatusInternal(unit_id, rank, level + 1), float(step) / 11.f) : from;
}

static void LogUndefinedBase(int unitId, int rank, int level) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  auto* rankText = AppConstData::Unit::RankTextDict.Find(AppConstData::Unit::Rank(rank));
  auto text = unit ? Engine::Format("ランク「{0}」の「{1}」のLv{2}の基本ステータスが未定義です",
                                    rankText ? *rankText : std::to_string(rank), unit->name, level)
                   : Engine::Format("ユニットID「{0}」のユニットのステータスデータが存在しません", unitId);
  Engine::Log::Write(Engine::LogType::ERROR, text);
}

// Between two rows the stats rise in a straight line; before the first and after the last they stay.
Status Status::GetBaseStatusInternal(int unit_id, int rank, int level) {
  LevelRows<MstUnitStatusBase> rows(MasterData::Inst().GetUnitStatusBaseByUnitIdAndRank(unit_id, rank),
                                    level);
  if (!rows.upper || rows.upper->level < level) LogUndefinedBase(unit_id, rank, level);
  if (!rows.lower) return Empty;
  Status status = rows.Between({&MstUnitStatusBase::critical_rate, &MstUnitStatusBase::agi,
                                &MstUnitStatusBase::avoidance_rate, &MstUnitStatusBase::insight,
                                &MstUnitStatusBase::tenacity})
                      .Status();
  if (rows.lower == rows.upper) return status;
  auto between = [&](int64_t MstUnitStatusBase::* field) {  // these need double precision
    double from = double(rows.lower->*field), to = double(rows.upper->*field);
    return TowardZero<int64_t>(from + (to - from) * double(rows.ratio));
  };
  status.hp = between(&MstUnitStatusBase::hp);
  status.atk = between(&MstUnitStatusBase::atk);
  status.def = between(&MstUnitStatusBase::def);
  return status;
}

int64_t Status::Share(int64_t base, int64_t rate) {
  return TowardZero<int64_t>(float(Engine::WrapMultiply(base, rate)) / 10000.f);
}
int64_t Status::RateOf(int64_t rate, int64_t base) {
  return TowardZero<int64_t>(float(rate) / 10000.f * float(base));
}
void Status::AddShares(const Status& base, int hpRate, int atkRate, int defRate) {
  hp += Share(base.hp, hpRate);
  atk += Share(base.atk, atkRate);
  def += Share(base.def, defRate);
}
void Status::AddRatesOf(const Status& base, int64_t hpRate, int64_t atkRate, int64_t defRate) {
  hp += RateOf(hpRate, base.hp);
  atk += RateOf(atkRate, base.atk);
  def += RateOf(defRate, base.def);
}

Status Status::GetExclusiveEquipStatus(const Status& baseStatus, bool isEquip, int unitId,
                                       int exclusiveEquipmentLevel) {
  if (!isEquip) return Empty;
  Status status = MstExclusiveEquipmentStatus::GetStatus(unitId, exclusiveEquipmentLevel);
  status.AddShares(baseStatus, status.hp_rate, status.atk_rate, status.def_rate);
  return status;
}
Status Status::GetArtifactStatus(const Status& baseStatus, int artifactId) {
  auto artifact = UserData::Inst().USER_ARTIFACT_LIST.Find(artifactId);
  if (!artifact) return Empty;
  Status status = MstArtifactStatus::GetStatus(artifactId, artifact->level);
  status.AddShares(baseStatus, status.hp_rate, status.atk_rate, status.def_rate);
  return status;
}

Status Status::GetJobBuffDict(int unitId) {
  Status status;
  const int levelOfAll = UserData::Inst().USER_JOB_BUFF->job_all_level;
  if (auto* all = MasterData::Inst().MASTER_JOB_BUFF_ALL.Find(levelOfAll)) status += all->GetStatus();
  if (auto* own = MstJobBuff::Reached(unitId)) status += own->GetStatus();
  return status;
}

Status Status::GetUnitDiaryDict(int unitId) {
  auto& master = MasterData::Inst();
  auto characterOf = [&](int id) {
    auto* unit = master.MASTER_UNIT_LIST.Find(id);
    return unit ? unit->character_id : 0;
  };
  int character = characterOf(unitId), diary = 0;
  // The last place of the character counts. Most characters have few units, so they are asked one by one.
  int last = -1;
  auto consider = [&](const MstUnit& unit) {
    for (auto& place : master.MASTER_UNIT_DIARY_UNIT.All(&MstUnitDiaryUnit::unit_id, unit.unit_id))
      if (int at = int(&place - master.MASTER_UNIT_DIARY_UNIT.begin()); at > last)
        last = at, diary = place.diary_id;
  };
  if (character)
    for (auto& unit : master.MASTER_UNIT_LIST.All(&MstUnit::character_id, character)) consider(unit);
  else
    for (auto& place : master.MASTER_UNIT_DIARY_UNIT)
      if (!characterOf(place.unit_id)) diary = place.diary_id;
  return MstUnitDiaryStatus::GetStatus(diary, GetDiaryStatusStep(diary));
}

// The place that lags behind decides.
int Status::GetDiaryStatusStep(int diaryId) {
  auto& master = MasterData::Inst();
  auto& user = UserData::Inst();
  auto highestStep = [&](int limit) {
    int highest = 0;
    for (auto& row : master.MASTER_UNIT_DIARY_STATUS.All(&MstUnitDiaryStatus::diary_id, diaryId))
      if (row.step <= limit) highest = std::max(highest, row.step);
    return highest;
  };
  int lowest = -1;
  for (auto& place : master.MASTER_UNIT_DIARY_UNIT.All(&MstUnitDiaryUnit::diary_id, diaryId)) {
    int step = 0;
    if (auto record = user.USER_UNIT_DIARY.Find(place.diary_unit_id)) {
      if (record->unit_open == 1)
        step = highestStep(INT32_MAX);
      else if (auto entry = user.USER_UNIT_DIARY_ENTRY_UNIT_LIST.Find(
                   &UserUnitDiaryEntryUnit::user_id, record->target_id, &UserUnitDiaryEntryUnit::user_unit_id,
                   record->user_unit_id))
        step = highestStep(entry->rank);
    }
    lowest = lowest < 0 ? step : std::min(lowest, step);
  }
  return std::max(lowest, 0);
}
