/*
 * Answers questions about posters by joining master rows with the player's records, and keeps no
 * state of its own. Slots and Steps give the rows of a poster, and the questions about a whole
 * poster are built by asking about each of those rows. Since each call reads the data afresh, an
 * answer reflects the records as they are at that moment.
 */
#include "Screens/Unit/Diary/UnitDiaryRules.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"

using namespace Engine;

// Gives null when the player has no record for that place, and the callers below treat this as a
// normal case.
static auto RecordOf(int diaryUnitId) { return UserData::Inst().USER_UNIT_DIARY.Find(diaryUnitId); }
template <class Row>
static std::vector<const Row*> RowsOf(const Table<Row>& table, int diaryId) {
  // The pointers refer to rows inside the table and own nothing. They must not be kept beyond the
  // life of those rows, so code that waits for the server should take a copy.
  std::vector<const Row*> rows;
  for (auto& row : table.All(&Row::diary_id, diaryId)) rows.push_back(&row);
  return rows;
}

std::vector<const MstUnitDiaryUnit*> UnitDiaryRules::Slots(int diaryId) {
  return RowsOf(MasterData::Inst().MASTER_UNIT_DIARY_UNIT, diaryId);
}
std::vector<const MstUnitDiaryStatus*> UnitDiaryRules::Steps(int diaryId) {
  return RowsOf(MasterData::Inst().MASTER_UNIT_DIARY_STATUS, diaryId);
}
bool UnitDiaryRules::IsOpenForGood(const MstUnitDiaryUnit& slot) {
  auto record = RecordOf(slot.diary_unit_id);
  return record && record->unit_open == UNIT_OPEN;
}
UnitDiaryRules::Entry UnitDiaryRules::Posted(int diaryUnitId) {
  auto record = RecordOf(diaryUnitId);
  // A record can exist with no idol on it, marked by user_unit_id 0. Both cases give an empty
  // entry.
  if (!record || record->user_unit_id == 0) return {};
  // The entry is matched by owner as well as by unit id, with target_id naming the owner.
  return UserData::Inst().USER_UNIT_DIARY_ENTRY_UNIT_LIST.Find(
      &UserUnitDiaryEntryUnit::user_id, record->target_id, &UserUnitDiaryEntryUnit::user_unit_id,
      record->user_unit_id);
}
std::vector<UnitDiaryRules::Entry> UnitDiaryRules::Candidates(int unitId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  auto entries = UserData::Inst().USER_UNIT_DIARY_ENTRY_UNIT_LIST.Records();
  // Matches by character, so other units of the same character stay in the list. For an unknown
  // unit the comparison is with 0.
  std::erase_if(entries, [&](auto& entry) { return entry->character_id != (unit ? unit->character_id : 0); });
  return SortedBy(std::move(entries), Descending{&UserUnitDiaryEntryUnit::rank});
}

bool UnitDiaryRules::HasSlotBadge(const MstUnitDiaryUnit& slot) {
  // A place that is open for good shows no badge, and the test comes first so that the entries
  // aren't searched for it.
  return !IsOpenForGood(slot) && UserUnitDiaryEntryUnitExtensions::IsBadgeActive(
                                     UserData::Inst().USER_UNIT_DIARY_ENTRY_UNIT_LIST.Records(), slot,
                                     Posted(slot.diary_unit_id).get());
}
bool UnitDiaryRules::HasDiaryBadge(int diaryId) {
  return std::ranges::any_of(Slots(diaryId), [](auto* slot) { return HasSlotBadge(*slot); });
}
bool UnitDiaryRules::IsEpisodeAvailable(int diaryId) {
  // Asks for a record at each place, whatever the record holds. One place without a record is
  // enough to close the episode.
  return std::ranges::all_of(Slots(diaryId),
                             [](auto* slot) { return RecordOf(slot->diary_unit_id) != nullptr; });
}
int UnitDiaryRules::ReachedStepCount(int diaryId) {
  const int reached = Status::GetDiaryStatusStep(diaryId);
  // Turns a step value into a count of rows. If the poster has steps 2, 4 and 6 and the status
  // says 4, the result is 2. Callers compare this count with positions in Steps, not with step
  // values.
  return int(std::ranges::count_if(Steps(diaryId), [&](auto* row) { return row->step <= reached; }));
}

std::string UnitDiaryRules::StepCondition(int step) {
  using namespace AppConstData::Unit;
  // The step value is read as a rank. One that has no text leaves the rank out of the sentence
  // instead of failing.
  return Format("全員{0}以上になる", RankTextDict.GetOrDefault(Rank(step), ""));
}
std::string UnitDiaryRules::StatusName(int statusKey) {
  auto* description = MasterData::Inst().UnitStatusDescriptionDict.Find(statusKey);
  return description ? description->status : "";
}
