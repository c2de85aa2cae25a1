/*
 * Sorts lists by chains of keys, where a later key decides between entries that are equal in the
 * earlier ones. The two indices pick the chain and its direction; dungeon members have one fixed
 * chain.
 */
#include "Scripts/Common/Unit/UnitListSorter.h"

#include "Engine/Data/Text.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Const/UnitSortConst.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using Idol = std::shared_ptr<UserUnit>;

UnitListSorter::List UnitListSorter::GetSortedList(List units, int sortTypeIndex, int orderTypeIndex) {
  using enum UnitSortConst::SortType;
  const auto level = [](const Idol& u) { return u->ReferenceLevel(); };
  const auto rank = [](const Idol& u) { return u->ReferenceRank(); };
  const auto power = [](const Idol& u) { return UnitStatusCalcUtil::GetTotalPower(*u); };
  const auto id = [](const Idol& u) { return u->unit_id; };
  const auto joined = [](const Idol& u) { return u->create_time; };
  const auto camp = [](const Idol& u) { return int(u->CampId()); };
  const auto reading = [](const Idol& u) {
    auto* character = u->MstCharacter();
    // The character can be missing, so it is checked before its reading is used.
    return character ? NameKey(character->furigana) : "";
  };
  // Order 1 is up and 0 is down; with another number the list goes back untouched.
  if (orderTypeIndex != 0 && orderTypeIndex != 1) return units;
  const bool up = orderTypeIndex == 1;
  switch (UnitSortConst::SortType(sortTypeIndex)) {
    case LV:
      // Going down turns level and rank but not id, so full ties run by rising id both ways. At
      // level 50, rank 3 comes before rank 4 going up and after it going down.
      up ? SortBy(units, level, rank, id, joined)
         : SortBy(units, Descending{level}, Descending{rank}, id, joined);
      break;
    case RANK:
      up ? SortBy(units, rank, level, id, joined)
         : SortBy(units, Descending{rank}, Descending{level}, id, joined);
      break;
    case TOTAL_POWER:
      up ? SortBy(units, power, level, rank, id, joined)
         : SortBy(units, Descending{power}, Descending{level}, Descending{rank}, id, joined);
      break;
    case GET_DATE:  // the other way round: who has been here longest comes first
      // For join times 100 and 200, order 1 gives 200, 100 and order 0 gives 100, 200.
      up ? SortBy(units, Descending{joined}, id) : SortBy(units, joined, id);
      break;
    case NAME:
      up ? SortBy(units, reading, id) : SortBy(units, Descending{reading}, id);
      break;
    case UNIT_BOOK:
      // Labels group the idols on the way up; the way down goes by id alone.
      up ? SortBy(units, camp, id) : SortBy(units, Descending{id});
      break;
    default:
      break;
  }
  return units;
}

UnitListSorter::DungeonList UnitListSorter::GetSortedList(DungeonList units) {
  using Member = DungeonList::value_type;
  // Level 60 comes before 50, then the higher rank, then the lower id.
  SortBy(units, Descending{[](const Member& u) { return u->UnitLevel(); }},
         Descending{[](const Member& u) { return u->UnitRank(); }},
         [](const Member& u) { return u->UnitId(); });
  return units;
}
