// Which idols a list shows: by label, type and job. Lists and panels with the same key share one selection.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"

struct MstUnit;
struct UserUnit;

class UnitFilter {
 public:
  using Camp = AppConstData::Unit::Camp;
  using Type = AppConstData::Unit::Type;
  using Job = AppConstData::Unit::Job;
  using List = std::vector<std::shared_ptr<UserUnit>>;

  Camp CurrentFilterCamp = Camp::ALL;
  Type CurrentFilterUnitType = Type::ALL;
  Job CurrentFilterJob = Job::ALL;
  Camp LockedCamp = Camp::ALL;  // of a mode that admits one label only

  template <class O, class F>
  void Subscribe(O* owner, F action) {
    _event_changeFilter.Add(owner, std::move(action));
  }
  void ResetEventListener() { _event_changeFilter.Clear(); }
  void SetCampFilter(Camp camp);
  void SetUnitTypeFilter(Type type);
  void SetJobFilter(Job job);
  void LockCampFilter(Camp lockedCamp) { LockedCamp = CurrentFilterCamp = lockedCamp; }
  bool UseFilter() const {
    return CurrentFilterCamp != Camp::ALL || CurrentFilterUnitType != Type::ALL ||
           CurrentFilterJob != Job::ALL;
  }
  void ResetAll();

  // Lent idols come first.
  List GetUserUnitListAfterFiltering(bool isAddSampleArcana, bool isAddSampleAll) const;
  List GetUserUnitListAfterFiltering(List userUnitList) const;
  std::vector<const MstUnit*> GetMstUnitListAfterFiltering() const;  // all that players can have by now

 private:
  Engine::Event<> _event_changeFilter;
};

class GlobalUnitFilterCache {  // forgotten at the title
 public:
  static GlobalUnitFilterCache& Inst();
  std::shared_ptr<UnitFilter> GetFilter(const std::string& keyName, bool createWhenNotIncluded);
  std::shared_ptr<UnitFilter> CreateFilter(const std::string& keyName);  // with nothing selected
  void Clear() { _filterDict.clear(); }

 private:
  Engine::Map<std::string, std::shared_ptr<UnitFilter>> _filterDict;
};
