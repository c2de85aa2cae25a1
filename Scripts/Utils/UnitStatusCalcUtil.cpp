/*
 * Computes the stats of an idol as a base plus separate bonuses. Lent idols, those with an
 * event_unit_id, are handed to UserSampleUnit; for the others a Shares object fixes rank, level,
 * base and equipment once, and each of its methods derives one bonus from them. The public methods
 * for single bonuses use the same Shares methods as the total, so a detail and the sum agree.
 * Interior and memory series sums are kept in function statics between calls and are changed
 * without a lock, so calls must not overlap on several threads.
 */
#include "Scripts/Utils/UnitStatusCalcUtil.h"

#include <algorithm>

#include "Engine/Data/Number.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEpisodeTrust.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/PairList.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserCharacter.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserMemory.h"
#include "Scripts/Common/UserData/UserPvp.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

namespace {
// The rates of a share become flat amounts and stay as rates for display.
Status& ApplyRates(const Status& base, Status& status) {
  // Overwrites the base rates, then adds the amounts to `status` itself and returns that same
  // object. With a base HP of 10000, a flat 60 and a rate of 500 become 560.
  status.base_hp_rate = status.hp_rate;
  status.base_atk_rate = status.atk_rate;
  status.base_def_rate = status.def_rate;
  status.AddShares(base, status.hp_rate, status.atk_rate, status.def_rate);
  return status;
}
// One step for the whole account, so a change moves the base of every idol computed here.
int LevelSyncStep() { return UserData::Inst().USER_LEVEL_SYNC_STATUS->step; }

// What the interiors of the dorm add up to for the idols of a camp and equipment type.
struct InteriorRates {
  int hp = 0, atk = 0, def = 0, agi = 0, critical = 0, heal = 0;
};
// Adds an effect text `count` times: "atk_rate:200#heal:10" with a count of 3 adds 600 to atk and
// 30 to heal. Keys outside the table are passed over.
void AddEffect(InteriorRates& rates, std::string_view effect, int64_t count) {
  static constexpr std::pair<std::string_view, int InteriorRates::*> RATES[] = {
      {"hp_rate", &InteriorRates::hp},
      {"atk_rate", &InteriorRates::atk},
      {"def_rate", &InteriorRates::def},
      {"agi", &InteriorRates::agi},
      {"critical_rate", &InteriorRates::critical},
      {"heal", &InteriorRates::heal}};
  EachPair(effect, [&](std::string_view key, int64_t value) {
    // The product is formed in 64 bits and then cut to int, and WrapAdd keeps an overflowing sum
    // defined.
    for (auto [name, rate] : RATES)
      if (name == key) rates.*rate = Engine::WrapAdd(rates.*rate, int(count * int(value)));
  });
}
// Lists of idols ask for the power of a thousand in a row, and most shares of the whole account are the same
// for all of them. They are kept for as long as what they were computed from is the same.
struct SameSource {
  // Holding the blocks keeps them alive, so a new table can't get the address of an old one and
  // pass for it. The comparison is by pointer, not by content.
  std::vector<std::shared_ptr<const TableBlock>> tables;
  uint64_t records = 0;
  bool operator==(const SameSource&) const = default;
};
// Depends on the order of the records as well as their values; a mere reordering only costs a new
// computation. Multiplying by an odd number is reversible, so a change to a single record's value
// always changes the result. `value` must cover everything that the kept sum depends on.
template <class R, class F>
uint64_t Digest(const RecordList<R>& records, F value) {
  uint64_t digest = records.size();
  for (auto& record : records) digest = (digest ^ uint64_t(value(*record))) * 0x9e3779b97f4a7c15u;
  return digest;
}

// The result refers into the kept map, so use it before the next call, which may clear that map.
const InteriorRates& SumInteriors(int camp, int equipType, const RecordList<UserHotelInterior>& interiors) {
  static SameSource source;
  static Engine::Map<std::pair<int, int>, InteriorRates> sums;
  auto& bonuses = MasterData::Inst().MASTER_HOTEL_INTERIOR_BONUS_LIST;
  // The id fills the upper half and the amount the lower, so buying one more of an interior renews
  // the sums.
  SameSource now{{bonuses.Block()},
                 Digest(interiors, [](auto& i) { return int64_t(i.interior_id) << 32 | i.amount; })};
  // Must come before the lookup, as sums from older tables or interiors would be found otherwise.
  if (source != now) source = std::move(now), sums.clear();
  if (auto* sum = sums.Find({camp, equipType})) return *sum;
  // The entry starts at zero and stays even if no interior applies, so that answer is kept too.
  auto& rates = sums[{camp, equipType}];
  for (auto& interior : interiors) {
    auto* bonus = bonuses.Find(interior->interior_id);
    if (!bonus) continue;
    // Type 1 aims at a camp and type 2 at an equipment type; a bonus of another type applies to
    // nobody.
    bool applies = (bonus->bonus_type == 2 && bonus->bonus_target_id == equipType) ||
                   (bonus->bonus_type == 1 && bonus->bonus_target_id == camp);
    // Five owned with a limit of three count as three, and a negative amount counts as none.
    if (applies)
      AddEffect(rates, bonus->effect, std::max(0, std::min(interior->amount, bonus->max_duplicate_count)));
  }
  return rates;
}
// The sum is the same for every idol; turning its rates into amounts is left to the caller, who
// knows the base.
const Status& SumMemorySeries() {
  static SameSource source;
  static Status sum;
  static Engine::DateTime from, until;  // the release of a memory may complete a series
  auto& master = MasterData::Inst();
  SameSource now{{master.MASTER_MEMORY_LIST.Block(), master.MASTER_MEMORY_SERIES_LIST.Block(),
                  master.MASTER_MEMORY_STATUS_LIST.Block()},
                 Digest(UserData::Inst().USER_MEMORY_LIST, [](auto& m) { return m.memory_id; })};
  auto& clock = ServerTimeKeeper::Inst();
  // Before the clock is set the default time stands in, and a later time is checked against the
  // window like any other.
  auto time = clock.IsInit() ? clock.Now() : Engine::DateTime();
  // The window includes `from` but not `until`. A clock set back before `from` also leads to a new
  // sum.
  if (source == now && from <= time && time < until) return sum;
  source = std::move(now);
  sum = MemoryDataModel().GetTotalSeriesStatus();
  from = time;
  until = Engine::DateTime::MAX;
  // Finds the nearest release still ahead. With the clock in April 2025 and a memory opening on
  // 2026-01-01, the sum holds until that moment unless its sources change earlier.
  for (auto& memory : master.MASTER_MEMORY_LIST)
    if (memory.open > time) until = std::min(until, memory.open);
  return sum;
}
}  // namespace

// The shares of one idol. All of them start from the same base.
struct UnitStatusCalcUtil::Shares {
  // The order of the members matters: `base` is computed from the rank and level above it, and
  // GetTotalStatusByLevel fills the first four by position. The unit is only referred to and must
  // outlive this object.
  const UserUnit& unit;
  int rank = unit.ReferenceRank(), level = unit.ReferenceLevel(), potentialLevel = unit.potential_level();
  Status base = Status::GetBaseStatus(unit.unit_id, rank, level, LevelSyncStep());
  Status equip = GetEquipStatus(unit);

  // Uses the rank held here, not that of the unit, so a preview from rank 8 to 9 already includes
  // the costume. The rates work on base and equipment together: 10% of 10000 + 180 is 1018.
  Status ExclusiveEquip() const {
    bool worn = unit.is_exclusive_equip == 1 && rank > 8;
    return Status::GetExclusiveEquipStatus(base + equip, worn, unit.unit_id, unit.exclusive_equ_level);
  }
  // Like the costume, this counts on base plus equipment; the bonuses further down use the base
  // alone.
  Status Artifact() const {
    auto worn = UserData::Inst().USER_ARTIFACT_EQUIP_LIST.Find(unit.user_unit_id);
    return worn ? Status::GetArtifactStatus(base + equip, worn->artifact_id) : Status::Empty;
  }
  Status Interior() const {
    auto& user = UserData::Inst();
    // Without a room, interiors that are owned count for nothing.
    if (user.USER_HOTEL_ROOM_LIST.empty()) return Status::Empty;
    return GetInteriorStatusDict(unit.unit_id, base, user.USER_HOTEL_INTERIOR);
  }
  Status JobBuff() const {
    // Taken into a local object because ApplyRates writes into what it is given.
    Status status = Status::GetJobBuffDict(unit.unit_id);
    return ApplyRates(base, status);
  }
  Status Diary() const {
    Status status = Status::GetUnitDiaryDict(unit.unit_id);
    return ApplyRates(base, status);
  }
  Status Potential() const {  // not for those whom a mode forms as its own, like the tour
    using enum AppConstData::Unit::UnitRefType;
    Status status;
    if (unit.UserUnitRefType != int(SELF) && unit.UserUnitRefType != int(SAMPLE_UNIT)) return status;
    MstUnitPotential::AddStatus(int(unit.JobId()), potentialLevel, status, base);
    return status;
  }
  // Follows the character to the player's record, from its trust level to a content row, and from
  // there to the buff. A gap anywhere in that chain gives an empty status. A flat 100 with a rate
  // of 250 on 10000 HP gives 350.
  Status Trust() const {
    auto& master = MasterData::Inst();
    auto* character = unit.MstCharacter();
    auto record = character ? UserData::Inst().USER_CHARACTER_LIST.Find(character->character_id) : nullptr;
    auto* content = record ? master.MASTER_EPISODE_TRUST_CONTENT_LIST.Find(
                                 &MstEpisodeTrustContent::character_id, record->character_id,
                                 &MstEpisodeTrustContent::trust_level, record->trust_level)
                           : nullptr;
    auto* buff = content ? master.MASTER_EPISODE_TRUST_BUFF_LIST.Find(content->trust_status_id) : nullptr;
    return buff ? buff->GetBuffStatus(base) : Status::Empty;
  }
  // WithBaseRates takes its argument by value, so the sum kept for all idols stays untouched.
  Status MemorySeries() const { return WithBaseRates(SumMemorySeries()); }
  Status Memory() const { return WithBaseRates(MemoryDataModel().GetMemoryCharacterStatus(unit.unit_id)); }
  Status GloryBuff() const {
    auto& buff = *UserData::Inst().USER_PVP_GLORY_BUFF;
    Status status;
    // Amounts need at least level 1. A flat 11 and a rate of 100 on 10000 HP give 111.
    if (buff.level >= 1) {
      status.hp = buff.hp + Status::RateOf(buff.hp_rate, base.hp);
      status.atk = buff.atk + Status::RateOf(buff.atk_rate, base.atk);
    }
    status.base_hp_rate = buff.hp_rate;
    status.base_atk_rate = buff.atk_rate;
    return status;
  }
  // For sources whose rates already stand in the base rate fields, where ApplyRates would
  // overwrite them.
  Status WithBaseRates(Status status) const {
    status.AddRatesOf(base, status.base_hp_rate, status.base_atk_rate, status.base_def_rate);
    return status;
  }
  // No bonus is computed from the running total, so bonuses don't raise each other and their order
  // doesn't change the amounts.
  Status Total() const {
    Status total = base + equip;
    total += ExclusiveEquip();
    total += Artifact();
    total += Interior();
    total += JobBuff();
    total += Diary();
    total += Potential();
    total += Trust();
    total += MemorySeries();
    total += Memory();
    total += GloryBuff();
    return total;
  }
};

// Asks the unit for its total instead of calling GetTotalStatus, so the unit's reference type
// decides how it is formed.
int64_t UnitStatusCalcUtil::GetTotalPower(const UserUnit& userUnit) {
  return userUnit.GetTotalStatusByRefType().TotalPower();
}
Status UnitStatusCalcUtil::GetTotalStatus(const UserUnit& userUnit) {
  if (userUnit.event_unit_id > 0) {
    auto sample = UserData::Inst().USER_SAMPLE_UNIT_LIST.Find(userUnit.event_unit_id);
    // A lent idol whose record is gone is worth nothing instead of failing.
    return sample ? UserSampleUnit::GetTotalPowerStatus(*sample) : Status::Empty;
  }
  return Shares{userUnit}.Total();
}
Status UnitStatusCalcUtil::GetTotalStatusByLevel(const UserUnit& userUnit, int rank, int level,
                                                 int potentialLevel) {
  if (userUnit.event_unit_id < 1) return Shares{userUnit, rank, level, potentialLevel}.Total();
  auto sample = UserData::Inst().USER_SAMPLE_UNIT_LIST.Find(userUnit.event_unit_id);
  if (!sample) return Status::Empty;
  // Works on a copy, so a preview leaves the player's record as it is. The potential level plays
  // no part for lent idols.
  UserSampleUnit changed = *sample;
  changed.rank = rank;
  changed.level = level;
  return UserSampleUnit::GetTotalPowerStatus(changed);
}
// One Shares object serves all entries, so base and equipment are computed once. Costume and
// potential are listed only for grade 3, which makes ten entries instead of eight. The artifact is
// counted with the equipment, and the glory buff has no entry.
Engine::Map<std::string, Status> UnitStatusCalcUtil::GetTotalStatusByLevelDict(const UserUnit& userUnit) {
  Shares shares{userUnit};
  bool isStar = userUnit.Grade() == 3;
  Engine::Map<std::string, Status> parts;
  parts.Add("基本", shares.base);
  parts.Add("装備（チャーム含む）", shares.equip + shares.Artifact());
  if (isStar) parts.Add("衣装", shares.ExclusiveEquip());
  parts.Add("信頼度", shares.Trust());
  parts.Add("メモリー", shares.Memory());
  parts.Add("全員ボーナス", shares.MemorySeries());
  if (isStar) parts.Add("才能開花", shares.Potential());
  parts.Add("技能レッスン", shares.JobBuff());
  parts.Add("アイドルポスター", shares.Diary());
  parts.Add("インテリアボーナス", shares.Interior());
  return parts;
}

Status UnitStatusCalcUtil::GetReferenceBaseStatus(const UserUnit& userUnit) {
  return Status::GetBaseStatus(userUnit.unit_id, userUnit.ReferenceRank(), userUnit.ReferenceLevel(),
                               LevelSyncStep());
}
Status UnitStatusCalcUtil::GetEquipStatus(const UserUnit& userUnit) {
  auto& user = UserData::Inst();
  if (userUnit.event_unit_id > 0) {
    auto sample = user.USER_SAMPLE_UNIT_LIST.Find(userUnit.event_unit_id);
    return sample ? UserSampleUnit::GetTotalEquipStatus(*sample) : Status::Empty;
  }
  Status sum;
  // Nothing equipped leaves the sum at zero.
  for (auto& equipment : user.GetEquipListByUserUnitId(userUnit.user_unit_id)) sum += equipment->Status();
  return sum;
}
// This and the methods below build a new Shares for each call, which computes base and equipment
// again. Where several bonuses are needed, one shared object is cheaper.
Status UnitStatusCalcUtil::GetExclusiveEquipStatus(const UserUnit& unit) {
  return Shares{unit}.ExclusiveEquip();
}
Status UnitStatusCalcUtil::GetArtifactStatus(const UserUnit& unit) { return Shares{unit}.Artifact(); }
Status UnitStatusCalcUtil::GetInteriorStatus(const UserUnit& unit) { return Shares{unit}.Interior(); }
Status UnitStatusCalcUtil::GetJobBuffStatus(const UserUnit& unit) { return Shares{unit}.JobBuff(); }
Status UnitStatusCalcUtil::GetUnitDiaryStatus(const UserUnit& unit) { return Shares{unit}.Diary(); }
Status UnitStatusCalcUtil::GetPotentialStatus(const UserUnit& unit) { return Shares{unit}.Potential(); }
Status UnitStatusCalcUtil::GetTrustStatus(const UserUnit& unit) { return Shares{unit}.Trust(); }
Status UnitStatusCalcUtil::GetMemorySeriesStatus(const UserUnit& unit) { return Shares{unit}.MemorySeries(); }
Status UnitStatusCalcUtil::GetMemoryStatus(const UserUnit& unit) { return Shares{unit}.Memory(); }
Status UnitStatusCalcUtil::GetPvpGloryBuffStatus(const UserUnit& unit) { return Shares{unit}.GloryBuff(); }
// Changes the caller's status in place and returns it, with the base taken at the reference rank
// and level.
Status& UnitStatusCalcUtil::CalcMuseumBonusStatus(const UserUnit& userUnit, Status& status) {
  return ApplyRates(GetReferenceBaseStatus(userUnit), status);
}

Status UnitStatusCalcUtil::GetInteriorStatusDict(int unit_id, const Status& baseStatus,
                                                 const RecordList<UserHotelInterior>& interiorList) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unit_id);
  if (!unit) return Status::Empty;
  // The reference is used up here, before another call could clear it.
  auto& rates = SumInteriors(unit->camp_id, unit->equip_type, interiorList);
  Status status;
  status.AddRatesOf(baseStatus, rates.hp, rates.atk, rates.def);
  // These three are added as plain amounts; only HP, attack and defence are rates of the base.
  status.agi = rates.agi;
  status.critical_rate = rates.critical;
  status.heal = rates.heal;
  status.base_hp_rate = rates.hp;
  status.base_atk_rate = rates.atk;
  status.base_def_rate = rates.def;
  return status;
}
