// The skills of one battle: for each unit, job, charm, ability and stage rule a small library of its own, so
// that a content server can deliver and change any of them alone.
#pragma once
#include "Screens/Battle/BattleAssets.h"

class StateEffectLibrary;

class BattleSkills : public BattleMasters {
 public:
  // What the catalogue doesn't have is no skill. Any other failure is passed on: a battle without the skills
  // that it should have would be reported as if it had them.
  static Engine::Task<std::shared_ptr<const BattleSkills>> LoadAsync(
      Engine::Ptr<BattleAssetAdapter> loaders, BattleAssets::StartRecords start,
      std::shared_ptr<const BattleAssets> tuning);

  const StateEffectMaster* Find(const MasterKey& key) const override;

 private:
  std::map<MasterKey, std::shared_ptr<StateEffectLibrary>> _libraries;
};
