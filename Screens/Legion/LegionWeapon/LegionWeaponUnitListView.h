// The player's idols of one job: those whom its core strengthens.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"

class CachedVerticalList;
struct UserUnit;

class LegionWeaponUnitListView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();
  void UpdateUnitList(AppConstData::Unit::Job job);

 private:
  Engine::Ptr<CachedVerticalList> _unitList;
  float _iconScale = 1;
};
