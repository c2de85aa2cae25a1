/*
 * Narrows idols by three criteria that must all hold, where ALL lifts a criterion. A setter stores
 * the choice and then raises the change event, on which lists filter again and panels move their
 * markers. The cache hands out one shared filter for each key, which is how a panel and a list
 * come to work on the same selection.
 */
#include "Screens/Unit/UnitFilter.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

// Only the cache lets go of its filters. Whoever still holds one keeps it alive, but it is no
// longer the one found under its key.
static const OnNewPlayer forget([] { GlobalUnitFilterCache::Inst().Clear(); });

void UnitFilter::SetCampFilter(Camp camp) {
  // A locked label ignores every choice, and choosing the current one again raises no event.
  if (LockedCamp != Camp::ALL || camp == CurrentFilterCamp) return;
  CurrentFilterCamp = camp;
  _event_changeFilter();
}
void UnitFilter::SetUnitTypeFilter(Type type) {
  // exchange stores the new type before the comparison, so listeners already read the new value.
  if (std::exchange(CurrentFilterUnitType, type) != type) _event_changeFilter();
}
void UnitFilter::SetJobFilter(Job job) {
  if (std::exchange(CurrentFilterJob, job) != job) _event_changeFilter();
}
// Raises no event and drops the listeners, so they must subscribe again and redraw by themselves.
// Locking to ALL both unlocks and clears the label.
void UnitFilter::ResetAll() {
  ResetEventListener();
  LockCampFilter(Camp::ALL);
  CurrentFilterUnitType = Type::ALL;
  CurrentFilterJob = Job::ALL;
}

UnitFilter::List UnitFilter::GetUserUnitListAfterFiltering(bool isAddSampleArcana,
                                                           bool isAddSampleAll) const {
  auto& user = UserData::Inst();
  // Wins when both flags are set.
  if (isAddSampleAll) return GetUserUnitListAfterFiltering(user.GetUserUnitContainSampleList());
  if (isAddSampleArcana) return GetUserUnitListAfterFiltering(user.GetUserUnitContainOnlyArcanaSampleList());
  return GetUserUnitListAfterFiltering(List(user.USER_UNIT_LIST.begin(), user.USER_UNIT_LIST.end()));
}
UnitFilter::List UnitFilter::GetUserUnitListAfterFiltering(List units) const {
  std::erase_if(units, [this](auto& unit) {
    // SUB_ROLE is compared as job 0, the other jobs by their own number.
    const int job = unit->MstUnit()->job;
    return (CurrentFilterCamp != Camp::ALL && unit->CampId() != CurrentFilterCamp) ||
           (CurrentFilterUnitType != Type::ALL && unit->TypeId() != CurrentFilterUnitType) ||
           (CurrentFilterJob != Job::ALL &&
            job != (CurrentFilterJob == Job::SUB_ROLE ? 0 : int(CurrentFilterJob)));
  });
  return units;
}
// The pointers lead into the master list and are valid only as long as its entries are.
std::vector<const MstUnit*> UnitFilter::GetMstUnitListAfterFiltering() const {
  std::vector<const MstUnit*> units;
  for (auto& unit : MasterData::Inst().MASTER_UNIT_LIST)
    if (unit.IsReleaseAndNotEnemy() &&
        (CurrentFilterCamp == Camp::ALL || unit.camp_id == int(CurrentFilterCamp)) &&
        (CurrentFilterUnitType == Type::ALL || unit.equip_type == int(CurrentFilterUnitType)) &&
        (CurrentFilterJob == Job::ALL || unit.job == int(CurrentFilterJob)))
      units.push_back(&unit);
  return units;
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
  // An existing filter is cleared in place, so those who hold it stay on the shared object.
  if (auto* filter = _filterDict.Find(keyName)) {
    (*filter)->ResetAll();
    return *filter;
  }
  auto filter = std::make_shared<UnitFilter>();
  _filterDict.Set(keyName, filter);
  return filter;
}
