// Where a battle finds the state-effect masters that were loaded for it; none where there is no such master.
#pragma once
#include "Scripts/Const/UnitConst.h"

class StateEffectMaster;

class BattleMasters {
 public:
  virtual ~BattleMasters() = default;
  virtual const StateEffectMaster* Unit(int /*unitId*/) const { return nullptr; }
  virtual const StateEffectMaster* Common(int /*unitId*/) const {
    return nullptr;
  }  // shared by all of a kind
  virtual const StateEffectMaster* Job(UnitConst::Job) const { return nullptr; }
  virtual const StateEffectMaster* JobExtra(UnitConst::Job, int /*skillId*/) const { return nullptr; }
  virtual const StateEffectMaster* Artifact(int /*artifactId*/) const { return nullptr; }
  virtual const StateEffectMaster* Catalyst(int /*group*/) const { return nullptr; }
  virtual const StateEffectMaster* StageGimmick(int /*group*/) const { return nullptr; }
};
