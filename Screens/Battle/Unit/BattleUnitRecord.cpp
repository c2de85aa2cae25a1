/*
 * Counts what a unit does and suffers in two sets of figures, split into periods, and turns them
 * into totals, CSV text and activity tags. Events add to the open period; closing it moves it to a
 * list, and the finish merges that list into the totals that the rankings read. So Init has to
 * open the first periods before events arrive, and OnFinishRecord has to run before
 * ApplyActivityTag. A replay loads plain totals without periods, and Verify compares those totals
 * between two records.
 */
#include "Screens/Battle/Unit/BattleUnitRecord.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>

#include "Engine/Data/Random.h"
#include "Screens/Battle/Config/BattleConfig.h"
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleStageStatus.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/Network/APIResult.h"

using Data = BattleUnitRecord::StateEffectData;
using Duration = Data::DurationData;
using UnitConst::ActivityTagType;

namespace {
// After the two times and AMOUNTS, the order here must match NAMES, because CSV values are written
// and read by position alone. The static_assert checks how many there are, not their order.
constexpr std::array COUNTERS = {
    &Duration::SpRecovery, &Duration::SpGrant, &Duration::Buff,     &Duration::Debuff,   &Duration::Cc,
    &Duration::CcPri,      &Duration::CcEva,   &Duration::CcCancel, &Duration::CcAnti,   &Duration::DoDamage,
    &Duration::Hit,        &Duration::Evade,   &Duration::NoDamage, &Duration::Critical, &Duration::Dead,
    &Duration::Revive,     &Duration::Normal,  &Duration::ExSkill,  &Duration::Skill2,   &Duration::Skill3,
    &Duration::Skill4};
constexpr std::array AMOUNTS = {&Duration::MaxDamage, &Duration::MaxRecovery, &Duration::Damage,
                                &Duration::LostHp, &Duration::Recovery};
constexpr const char* NAMES[Duration::LENGTH] = {
    "StartTime",  "Duration", "MaxDamage", "MaxRecovery", "Damage", "LostHp",   "Recovery",
    "SpRecovery", "SpGrant",  "Buff",      "Debuff",      "Cc",     "CcPri",    "CcEva",
    "CcCancel",   "CcAnti",   "DoDamage",  "Hit",         "Evade",  "NoDamage", "Critical",
    "Dead",       "Revive",   "Normal",    "ExSkill",     "Skill2", "Skill3",   "Skill4"};
static_assert(2 + AMOUNTS.size() + COUNTERS.size() == Duration::LENGTH);

// The fields in their order, each as a number.
template <class F>
void EachField(auto& duration, F&& f) {
  // The two times stay in front, as ToCsvValue leaves them out by position for the server log.
  f(duration.StartTime);
  f(duration.Duration);
  for (auto field : AMOUNTS) f(duration.*field);
  for (auto field : COUNTERS) f(duration.*field);
}
// At most three decimals, none that are 0, and always a point: the text is joined with commas.
void AddNumber(std::string& text, double value) {
  // The largest double has 309 digits before the point, so it fits with its sign, point and three
  // decimals.
  char buffer[400];
  // 1.500 is cut to 1.5 and 2.000 to 2. The point stops the loop, so 100.000 keeps the zeros of
  // 100.
  auto end = std::to_chars(buffer, buffer + sizeof buffer, value, std::chars_format::fixed, 3).ptr;
  while (end[-1] == '0') --end;
  if (end[-1] == '.') --end;
  std::string_view number(buffer, size_t(end - buffer));
  // A tiny negative such as -0.0001 is rounded to -0.000 and would otherwise be left as -0.
  text += number == "-0" ? "0" : number;
}
}  // namespace

// Takes the earlier start and the larger peaks and sums the rest. Duration is the sum of the
// periods, so a gap between two of them does not lower Dps or Hps.
void Duration::Merge(const DurationData& other) {
  StartTime = std::min(StartTime, other.StartTime);
  Duration += other.Duration;
  MaxDamage = std::max(MaxDamage, other.MaxDamage);
  MaxRecovery = std::max(MaxRecovery, other.MaxRecovery);
  Damage += other.Damage;
  LostHp += other.LostHp;
  Recovery += other.Recovery;
  for (auto counter : COUNTERS) this->*counter += other.*counter;
}
std::string Duration::ToCsvHeader(const std::string& tag) {
  std::string text;
  // With the tag Fire the text begins Fire_StartTime,Fire_Duration.
  for (auto* name : NAMES) text += (text.empty() ? "" : ",") + tag + "_" + name;
  return text;
}
std::string Duration::ToCsvValue(DataType type, bool asServerLog) const {
  // The server log drops the two times, and target data drops the last five columns, Normal to
  // Skill4. With both, indexes 2 to 22 remain, which is 21 values.
  const int first = asServerLog ? 2 : 0, last = type == DataType::TARGET_DATA ? LENGTH - 5 : LENGTH;
  std::string text;
  int i = 0;
  EachField(*this, [&](auto value) {
    if (i >= first && i < last) {
      if (i > first) text += ',';
      AddNumber(text, value);
    }
    ++i;
  });
  return text;
}
void Duration::FromCsvValue(const std::string& csv) {
  // Only the full form of 28 values, with 27 commas, is read. Other text leaves the fields as they
  // were.
  if (std::ranges::count(csv, ',') != LENGTH - 1) return;
  const char *at = csv.data(), *end = at + csv.size();
  EachField(*this, [&](auto& field) {
    const char* comma = std::find(at, end, ',');
    double value = 0;
    auto [rest, error] = std::from_chars(at, comma, value);
    // An empty field, or one with trailing text such as 5x, becomes 0 and does not stop the fields
    // after it.
    field = error == std::errc() && rest == comma ? std::remove_reference_t<decltype(field)>(value) : 0;
    // Steps over the comma, but stays at the end after the last field.
    at = comma + (comma != end);
  });
}

// The totals grow even when no period is open. Within a period, evaded comes before no damage and
// that before hit, so one call raises exactly one of the three, and a critical counts only with a
// hit.
void Data::SetDamage(const BattleDamageStatus& damage) {
  TotalDamage += damage.ResultDmg;
  MaxDamage = std::max(MaxDamage, damage.ResultDmg);
  if (!CurrentDuration) return;
  auto& now = *CurrentDuration;
  now.Damage += double(damage.ResultDmg);
  now.MaxDamage = std::max(now.MaxDamage, double(damage.ResultDmg));
  now.LostHp += double(damage.ResultLostHp);
  ++now.DoDamage;
  if (damage.IsEva) {
    ++now.Evade;
  } else if (damage.IsNoDmg) {
    ++now.NoDamage;
  } else {
    ++now.Hit;
    if (damage.IsCrt) ++now.Critical;
  }
  now.SpGrant += float(damage.ResultGrantSp);
}
// For HP lost outside SetDamage, which already adds ResultLostHp itself; passing the same damage
// to both would count the loss twice.
void Data::SetLostHp(const BattleDamageStatus& damage) {
  if (CurrentDuration) CurrentDuration->LostHp += double(damage.ResultLostHp);
}
void Data::SetRecovery(const BattleDamageStatus& damage) {
  TotalRecovery += damage.ResultHeal;
  MaxRecovery = std::max(MaxRecovery, damage.ResultHeal);
  if (!CurrentDuration) return;
  CurrentDuration->Recovery += double(damage.ResultHeal);
  CurrentDuration->MaxRecovery = std::max(CurrentDuration->MaxRecovery, double(damage.ResultHeal));
}
// Without an open period the event is dropped.
static void Add(std::optional<Duration>& duration, float Duration::* counter, float count = 1) {
  if (duration) (*duration).*counter += count;
}
void Data::SetSpRecovery(int64_t resultSp) { Add(CurrentDuration, &Duration::SpRecovery, float(resultSp)); }
void Data::SetFireCcBuffDebuff(StateEffectConst::Category cate) {
  using enum StateEffectConst::Category;
  if (cate == BUFF) Add(CurrentDuration, &Duration::Buff);
  // The comma keeps both steps under the if. The total is raised even without an open period; a
  // buff has no such total.
  if (cate == DEBUFF) ++TotalDebuff, Add(CurrentDuration, &Duration::Debuff);
  if (cate == CC) ++TotalCc, Add(CurrentDuration, &Duration::Cc);
}
void Data::SetCcPri() { Add(CurrentDuration, &Duration::CcPri); }
void Data::SetCcEva() { Add(CurrentDuration, &Duration::CcEva); }
void Data::SetCcCancel(int count) { Add(CurrentDuration, &Duration::CcCancel, float(count)); }
void Data::SetCcAnti() { Add(CurrentDuration, &Duration::CcAnti); }
// Events other than these five leave the counters alone.
void Data::SetFireSkill(StateEffectConst::TriggerEvent event) {
  using enum StateEffectConst::TriggerEvent;
  if (event == NORMAL_ATTACK) Add(CurrentDuration, &Duration::Normal);
  if (event == EX_SKILL) Add(CurrentDuration, &Duration::ExSkill);
  if (event == SKILL_2) Add(CurrentDuration, &Duration::Skill2);
  if (event == SKILL_3) Add(CurrentDuration, &Duration::Skill3);
  if (event == SKILL_4) Add(CurrentDuration, &Duration::Skill4);
}
void Data::SetDead() { Add(CurrentDuration, &Duration::Dead); }
void Data::SetRevive() { Add(CurrentDuration, &Duration::Revive); }

void Data::AddDuration(float upTime) {
  // An open period is stored first, as emplace would otherwise overwrite its counters.
  CloseDuration(upTime);
  CurrentDuration.emplace().StartTime = upTime;
}
// Closing twice is harmless to the list: the reset leaves nothing to store the second time.
void Data::CloseDuration(float upTime) {
  if (!CurrentDuration) return;
  // A period opened at 12.5 and closed at 20 lasts 7.5 seconds.
  CurrentDuration->Duration = upTime - CurrentDuration->StartTime;
  DurationList.push_back(*CurrentDuration);
  CurrentDuration.reset();
}
// Closing comes first, because the merge reads only the list. The text then holds 26 values for
// FIRE_DATA and 21 for TARGET_DATA.
void Data::ApplyTotalDataForFinishBattle(DataType type, float upTime) {
  CloseDuration(upTime);
  TotalDurationData = GetTotalDurationData();
  TotalData = TotalDurationData.ToCsvValue(type, true);
}
// Covers closed periods only; what the open one has counted so far is not in the result.
Duration Data::GetTotalDurationData() const {
  DurationData total;
  for (auto& duration : DurationList) total.Merge(duration);
  return total;
}
// A missing key gives 0. The periods and TotalDurationData are not touched.
void Data::Apply(const APIResult& map) {
  MaxDamage = map["MaxDamage"].Or(int64_t(0));
  MaxRecovery = map["MaxRecovery"].Or(int64_t(0));
  TotalDamage = map["TotalDamage"].Or(int64_t(0));
  TotalRecovery = map["TotalRecovery"].Or(int64_t(0));
  TotalDebuff = map["TotalDebuff"].Or(0);
  TotalCc = map["TotalCc"].Or(0);
}
// A line reads like "MaxDamage 120 -> 95", with this object's figure on the left.
std::string Data::DiffLog(const StateEffectData& data) const {
  std::string text;
  auto line = [&](const char* name, int64_t here, int64_t there) {
    text += std::string(name) + " " + std::to_string(here) + " -> " + std::to_string(there) + "\n";
  };
  line("MaxDamage", MaxDamage, data.MaxDamage);
  line("MaxRecovery", MaxRecovery, data.MaxRecovery);
  line("TotalDamage", TotalDamage, data.TotalDamage);
  line("TotalRecovery", TotalRecovery, data.TotalRecovery);
  line("TotalDebuff", TotalDebuff, data.TotalDebuff);
  line("TotalCc", TotalCc, data.TotalCc);
  return text;
}

void BattleUnitRecord::Init(int unitId, UnitConst::TeamType team, int slotId) {
  UnitId = unitId;
  Team = team;
  SlotId = slotId;
  FireData.AddDuration(0);
  TargetData.AddDuration(0);
}
void BattleUnitRecord::OnFinishRecord(bool isWin, float upTime) {
  IsWin = isWin;
  // Changes the unit from seconds to hundredths and cuts the rest: 12.345 becomes 1234. It must
  // happen once, as a second call would scale the value again.
  LifeTime = std::trunc(LifeTime * 100.f);
  FireData.ApplyTotalDataForFinishBattle(Data::DataType::FIRE_DATA, upTime);
  TargetData.ApplyTotalDataForFinishBattle(Data::DataType::TARGET_DATA, upTime);
}
void BattleUnitRecord::ApplyForReplay(const APIResult& map) {
  Team = map["Team"].As<decltype(Team)>();
  SlotId = map["SlotId"].Or(0);
  FireData.Apply(map["FireData"]);
  TargetData.Apply(map["TargetData"]);
  ExSkillHistoryList = map["ExSkillHistoryList"].Rows<int>();
}
// Only the six plain totals of each side count. Periods, TotalData and the ex-skill history may
// differ.
bool BattleUnitRecord::Verify(const BattleUnitRecord& record) const {
  auto equal = [](const StateEffectData& a, const StateEffectData& b) {
    return a.MaxDamage == b.MaxDamage && a.MaxRecovery == b.MaxRecovery && a.TotalDamage == b.TotalDamage &&
           a.TotalRecovery == b.TotalRecovery && a.TotalDebuff == b.TotalDebuff && a.TotalCc == b.TotalCc;
  };
  return equal(FireData, record.FireData) && equal(TargetData, record.TargetData);
}
std::string BattleUnitRecord::DiffLog(const BattleUnitRecord& record) const {
  return "--FireData--\n" + FireData.DiffLog(record.FireData) + "\n--TargetData--\n" +
         TargetData.DiffLog(record.TargetData);
}
std::string BattleUnitRecord::ToCsvHeader() {
  return "Team,SlotId," + Duration::ToCsvHeader("Fire") + "," + Duration::ToCsvHeader("Target");
}
// Writes the full form, times included, so that the columns line up with ToCsvHeader. A team
// without a name leaves the first column empty.
std::string BattleUnitRecord::ToCsvValue() const {
  auto* team = NamesOf(Team).Find(int64_t(Team));
  return (team ? *team : "") + "," + std::to_string(SlotId) + "," +
         FireData.GetTotalDurationData().ToCsvValue(Data::DataType::FULL_DATA, false) + "," +
         TargetData.GetTotalDurationData().ToCsvValue(Data::DataType::FULL_DATA, false);
}

// The first settings with the stage's field type decide, and later ones are not looked at. True
// means that such settings exist, even if nobody earned a tag.
bool BattleUnitRecord::ApplyActivityTag(const BattleStageConfig& stageConfig, const BattleStageStatus& stage,
                                        const std::vector<BattleUnit*>& battleUnitList) {
  for (auto& settings : stageConfig.UnitActivitySettingsList) {
    if (settings.FieldType != stage.FieldType) continue;
    std::vector<BattleUnitRecord*> records;
    for (auto* unit : battleUnitList)
      if (!settings.IsOnlyPlayer || unit->Status.Team != UnitConst::TeamType::ENEMY)
        records.push_back(&unit->Status.Record);
    // Tags are joined as flags, so one unit can collect several.
    for (auto tag : settings.ShowActivityTagList)
      if (auto* record = FindBattleUnitRecordByTagType(records, tag)) record->ActivityTag |= tag;
    return true;
  }
  return false;
}

// Keeps everyone who shares the largest figure in one pass: for 3, 5, 5 the first 5 clears the
// list, the second joins it, and two records remain.
static std::vector<BattleUnitRecord*> TopList(const std::vector<BattleUnitRecord*>& records, auto&& figure) {
  std::vector<BattleUnitRecord*> top;
  double best = 0;
  for (auto* record : records) {
    double value = figure(record->FireData.TotalDurationData);
    // The negated test also skips a value that is no number, such as 0 damage over 0 seconds.
    if (!(value > 0) || value < best) continue;
    if (value > best) top.clear();
    best = value;
    top.push_back(record);
  }
  return top;
}
// Reads Dead from FireData, so it ranks what the unit did, not how often it fell itself.
BattleUnitRecord::List BattleUnitRecord::GetLastHitTopList(const List& recordList) {
  return TopList(recordList, [](auto& totals) { return totals.Dead; });
}
BattleUnitRecord::List BattleUnitRecord::GetDpsTopList(const List& recordList) {
  return TopList(recordList, [](auto& totals) { return totals.Dps(); });
}
BattleUnitRecord::List BattleUnitRecord::GetHpsTopList(const List& recordList) {
  return TopList(recordList, [](auto& totals) { return totals.Hps(); });
}
BattleUnitRecord::List BattleUnitRecord::GetCcTopList(const List& recordList) {
  return TopList(recordList, [](auto& totals) { return totals.Cc; });
}

BattleUnitRecord* BattleUnitRecord::FindBattleUnitRecordByTagType(
    const std::vector<BattleUnitRecord*>& recordList, ActivityTagType tagType) {
  std::vector<BattleUnitRecord*> top;
  switch (tagType) {
    case ActivityTagType::LAST_HIT:
      top = GetLastHitTopList(recordList);
      if (top.size() > 1) top = GetDpsTopList(recordList);
      break;
    case ActivityTagType::DPS:
      top = GetDpsTopList(recordList);
      if (top.size() > 1) top = GetLastHitTopList(recordList);
      break;
    case ActivityTagType::HPS:
      top = GetHpsTopList(recordList);
      break;
    case ActivityTagType::CC:
      top = GetCcTopList(recordList);
      break;
    default:
      break;
  }
  // Reached when the list ranked last has no figure above 0, or when the tag has no ranking here.
  if (top.empty()) return nullptr;
  // The battle is over: not its chance.
  return top[size_t(Engine::Random::Shared().Range(0, int(top.size())))];
}
