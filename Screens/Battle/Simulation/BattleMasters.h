// Where a battle finds the state-effect masters that were loaded for it.
#pragma once
#include <compare>

class StateEffectMaster;

// What a master belongs to: a unit, all units, a job, a charm, an ability or a rule of the stage.
struct MasterKey {
  enum class Kind { UNIT, COMMON, JOB, JOB_EXTRA, ARTIFACT, CATALYST, STAGE_GIMMICK };
  Kind Of;
  int Id = 0;
  int Job = 0;  // of an extra
  auto operator<=>(const MasterKey&) const = default;
};

class BattleMasters {
 public:
  virtual ~BattleMasters() = default;
  virtual const StateEffectMaster* Find(const MasterKey&) const { return nullptr; }  // none: it has no skills
};
