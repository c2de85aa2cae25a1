// Which idols a list shows: by label, type and job. Lists and panels with the same key share one selection.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"

struct MstUnit;
struct UserHotelInterior;
struct UserUnit;

// Lists of idols that a screen keeps by name, for as long as its filter panel lives.
class UserUnitCache {
 public:
  using List = std::vector<std::shared_ptr<UserUnit>>;
  void Add(std::string keyName, List list) { _unitViewCache.Set(std::move(keyName), std::move(list)); }
  const List* Get(const std::string& keyName) const { return _unitViewCache.Find(keyName); }
  bool Exists(const std::string& keyName) const { return Get(keyName); }
  void Clear() { _unitViewCache.clear(); }

 private:
  Engine::Map<std::string, List> _unitViewCache;
};

class UnitFilter {
 public:
  using Camp = AppConstData::Unit::Camp;
  using Type = AppConstData::Unit::Type;
  using Job = AppConstData::Unit::Job;
  using List = std::vector<std::shared_ptr<UserUnit>>;
  using MstList = std::vector<const MstUnit*>;
  using InteriorList = std::vector<std::shared_ptr<UserHotelInterior>>;

  Camp CurrentFilterCamp = Camp::ALL;
  Type CurrentFilterUnitType = Type::ALL;
  Job CurrentFilterJob = Job::ALL;
  Camp LockedCamp = Camp::ALL;  // of a mode that admits one label only
  ::UserUnitCache UserUnitCache;

  template <class O, class F>
  Engine::EventBase::Id Subscribe(O* owner, F action) {
    return _event_changeFilter.Add(owner, std::move(action));
  }
  void Unsubscribe(const Engine::EventBase::Id& id) { _event_changeFilter.Remove(id); }
  void ResetEventListener() { _event_changeFilter.Clear(); }
  void SetCampFilter(Camp camp);
  void SetUnitTypeFilter(Type type);
  void SetJobFilter(Job job);
  void LockCampFilter(Camp lockedCamp) { LockedCamp = CurrentFilterCamp = lockedCamp; }
  bool UseFilter() const;
  void ResetAll();

  List GetUserUnitListAfterFiltering(bool isAddSampleArcana, bool isAddSampleAll) const;  // lent idols first
  List GetUserUnitListAfterFiltering(List units) const;
  List GetUserUnitListAfterFilteringByCamp(List units) const;
  List GetUserUnitListAfterFilteringByUnitType(List units) const;
  List GetUserUnitListAfterFilteringByJob(List units) const;  // SUB_ROLE keeps those without a job

  MstList GetMstUnitListAfterFiltering() const;  // of all that players can have by now
  MstList GetMstUnitListAfterFilteringByCamp(MstList units) const;
  MstList GetMstUnitListAfterFilteringByUnitType(MstList units) const;
  MstList GetMstUnitListAfterFilteringByJob(MstList units) const;

  InteriorList GetUserHotelInteriorAfterFiltering(InteriorList interiors) const;
  InteriorList GetUserHotelInteriorListAfterFilteringByCamp(InteriorList interiors) const;
  InteriorList GetUserHotelInteriorListAfterFilteringByJob(InteriorList interiors) const;

 private:
  Engine::Event<> _event_changeFilter;
};

// The one filter of each key. They are forgotten at the title.
class GlobalUnitFilterCache {
 public:
  static GlobalUnitFilterCache& Inst();
  std::shared_ptr<UnitFilter> GetFilter(const std::string& keyName, bool createWhenNotIncluded);
  std::shared_ptr<UnitFilter> CreateFilter(const std::string& keyName);  // with nothing selected
  void Clear() { _filterDict.clear(); }

 private:
  Engine::Map<std::string, std::shared_ptr<UnitFilter>> _filterDict;
};
