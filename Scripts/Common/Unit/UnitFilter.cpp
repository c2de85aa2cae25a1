/*
 * Holds a choice of label, type and job and cuts lists of owned idols, master units or hotel
 * interiors down to it. The setters store a new choice and then raise the change event, so that
 * listeners can fetch their list again. Every criterion is a separate pass through Narrow, and an
 * entry has to survive all passes that are applied. Filters are shared by key through the cache:
 * GetFilter returns the present state, while CreateFilter starts it over.
 */
#include "Scripts/Common/Unit/UnitFilter.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

// This drops the cache's own references. A filter that is still held elsewhere lives on, but the
// next lookup of its key makes a new one.
REGISTER OnNewPlayer([] { GlobalUnitFilterCache::Inst().Clear(); });

// The entries whose number is the chosen one; all of them while nothing is chosen.
template <class Entries, class Choice, class NumberOf>
static Entries Narrow(Entries entries, Choice choice, NumberOf numberOf) {
  // Both sides are compared as int, so `numberOf` may be a method, a field or a lambda. Choice 2
  // on entries numbered 1, 2, 0, 2 leaves the two 2s.
  if (choice != Choice::ALL)
    std::erase_if(entries, [&](auto& entry) { return int(std::invoke(numberOf, *entry)) != int(choice); });
  return entries;
}

void UnitFilter::SetCampFilter(Camp camp) {
  // A locked label stays until LockCampFilter is called with ALL, as ResetAll does. Choosing the
  // present label again raises no event.
  if (LockedCamp != Camp::ALL || camp == CurrentFilterCamp) return;
  CurrentFilterCamp = camp;
  _event_changeFilter();
}
void UnitFilter::SetUnitTypeFilter(Type type) {
  // The exchange stores the new type before the event, so listeners already read the new choice.
  if (std::exchange(CurrentFilterUnitType, type) != type) _event_changeFilter();
}
void UnitFilter::SetJobFilter(Job job) {
  if (std::exchange(CurrentFilterJob, job) != job) _event_changeFilter();
}
bool UnitFilter::UseFilter() const {
  return CurrentFilterCamp != Camp::ALL || CurrentFilterUnitType != Type::ALL || CurrentFilterJob != Job::ALL;
}
void UnitFilter::ResetAll() {
  // The listeners go first and the fields are set without an event, so nobody is told of a reset.
  ResetEventListener();
  LockCampFilter(Camp::ALL);
  CurrentFilterUnitType = Type::ALL;
  CurrentFilterJob = Job::ALL;
}

UnitFilter::List UnitFilter::GetUserUnitListAfterFiltering(bool isAddSampleArcana,
                                                           bool isAddSampleAll) const {
  auto& user = UserData::Inst();
  // This flag wins when both are set.
  if (isAddSampleAll) return GetUserUnitListAfterFiltering(user.GetUserUnitContainSampleList());
  if (isAddSampleArcana) return GetUserUnitListAfterFiltering(user.GetUserUnitContainOnlyArcanaSampleList());
  // Narrowing erases from this copy of the pointers, not from the player's own list.
  return GetUserUnitListAfterFiltering(List(user.USER_UNIT_LIST.begin(), user.USER_UNIT_LIST.end()));
}
UnitFilter::List UnitFilter::GetUserUnitListAfterFiltering(List units) const {
  units = GetUserUnitListAfterFilteringByCamp(std::move(units));
  units = GetUserUnitListAfterFilteringByUnitType(std::move(units));
  return GetUserUnitListAfterFilteringByJob(std::move(units));
}
UnitFilter::List UnitFilter::GetUserUnitListAfterFilteringByCamp(List units) const {
  return Narrow(std::move(units), CurrentFilterCamp, &UserUnit::CampId);
}
UnitFilter::List UnitFilter::GetUserUnitListAfterFilteringByUnitType(List units) const {
  return Narrow(std::move(units), CurrentFilterUnitType, &UserUnit::TypeId);
}
UnitFilter::List UnitFilter::GetUserUnitListAfterFilteringByJob(List units) const {
  return Narrow(std::move(units), CurrentFilterJob, [](const UserUnit& unit) {
    const int job = unit.MstUnit()->job;
    // Job 0 counts as SUB_ROLE here, while job 2 stays 2 and passes when 2 is chosen.
    return job == 0 ? Job::SUB_ROLE : Job(job);
  });
}

UnitFilter::MstList UnitFilter::GetMstUnitListAfterFiltering() const {
  MstList units;
  // The result points into the master list and owns nothing, so it must not outlive those entries.
  for (auto& unit : MasterData::Inst().MASTER_UNIT_LIST)
    if (unit.IsReleaseAndNotEnemy()) units.push_back(&unit);
  units = GetMstUnitListAfterFilteringByCamp(std::move(units));
  units = GetMstUnitListAfterFilteringByUnitType(std::move(units));
  return GetMstUnitListAfterFilteringByJob(std::move(units));
}
UnitFilter::MstList UnitFilter::GetMstUnitListAfterFilteringByCamp(MstList units) const {
  return Narrow(std::move(units), CurrentFilterCamp, &MstUnit::camp_id);
}
UnitFilter::MstList UnitFilter::GetMstUnitListAfterFilteringByUnitType(MstList units) const {
  return Narrow(std::move(units), CurrentFilterUnitType, &MstUnit::equip_type);
}
UnitFilter::MstList UnitFilter::GetMstUnitListAfterFilteringByJob(MstList units) const {
  return Narrow(std::move(units), CurrentFilterJob, &MstUnit::job);
}

UnitFilter::InteriorList UnitFilter::GetUserHotelInteriorAfterFiltering(InteriorList interiors) const {
  // The chosen unit type has no say over interiors.
  return GetUserHotelInteriorListAfterFilteringByJob(
      GetUserHotelInteriorListAfterFilteringByCamp(std::move(interiors)));
}
UnitFilter::InteriorList UnitFilter::GetUserHotelInteriorListAfterFilteringByCamp(
    InteriorList interiors) const {
  return Narrow(std::move(interiors), CurrentFilterCamp, &UserHotelInterior::camp_id);
}
UnitFilter::InteriorList UnitFilter::GetUserHotelInteriorListAfterFilteringByJob(
    InteriorList interiors) const {
  return Narrow(std::move(interiors), CurrentFilterJob, &UserHotelInterior::job);
}

GlobalUnitFilterCache& GlobalUnitFilterCache::Inst() {
  static GlobalUnitFilterCache cache;
  return cache;
}
std::shared_ptr<UnitFilter> GlobalUnitFilterCache::GetFilter(const std::string& keyName,
                                                             bool createWhenNotIncluded) {
  if (auto* filter = _filterDict.Find(keyName)) return *filter;
  return createWhenNotIncluded ? CreateFilter(keyName) : nullptr;
}
std::shared_ptr<UnitFilter> GlobalUnitFilterCache::CreateFilter(const std::string& keyName) {
  // A known filter is reset in place, not replaced, so its holders go on sharing one object,
  // though their subscriptions are gone.
  if (auto* filter = _filterDict.Find(keyName)) {
    (*filter)->ResetAll();
    return *filter;
  }
  auto filter = std::make_shared<UnitFilter>();
  _filterDict.Set(keyName, filter);
  return filter;
}
