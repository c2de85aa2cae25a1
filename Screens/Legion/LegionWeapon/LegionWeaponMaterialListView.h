// The six slots of a core's present level, and the energy that the player has to fill them.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"

class CurrencyView;
class LegionWeaponMaterialItemView;

class LegionWeaponMaterialListView : public Engine::Component {
 public:
  HAS_FIELDS
  using Job = AppConstData::Unit::Job;
  void Set(Job job);
  const std::vector<Engine::Ptr<LegionWeaponMaterialItemView>>& MaterialItemViewList() const {
    return _materialItemViewList;
  }

  Engine::Event<Job, int> OnSetMaterial, OnCreateMaterial;  // with the slot, from 1

 private:
  Engine::Ptr<CurrencyView> _energyCurrencyView;
  std::vector<Engine::Ptr<LegionWeaponMaterialItemView>> _materialItemViewList;
};
