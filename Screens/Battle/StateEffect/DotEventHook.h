// Running effects that take part in what happens to their holder. They enter a list when they start and leave
// it when they end.
#pragma once
#include <cstdint>
#include <vector>

#include "Screens/Battle/Unit/UnitStackStatus.h"

class BattleDamageStatus;
class BattleUnit;
class StateEffect;

class DotEventListener {
 public:
  virtual void OnDamage(const StateEffect&, BattleUnit& /*fire*/, BattleUnit& /*self*/, BattleDamageStatus&) {
  }
  virtual void OnAttackDamageZero(const StateEffect&, BattleUnit&, BattleUnit&, BattleDamageStatus&) {}
  virtual void OnConsumeHp(const StateEffect&, BattleUnit&, BattleUnit&, BattleDamageStatus&) {}
  virtual void OnHeal(const StateEffect&, BattleUnit&, BattleUnit&, BattleDamageStatus&) {}
  virtual void OnDeadOther(BattleUnit& /*fire*/, BattleUnit& /*dead*/, BattleDamageStatus&) {}
  virtual void OnReviveOther(BattleUnit& /*fire*/, BattleUnit& /*revived*/, BattleDamageStatus&) {}
  virtual void OnChangeHp(int64_t /*hp*/, int64_t /*maxHp*/) {}
  virtual void OnChangeSp(int /*sp*/) {}
  virtual void OnChangeTargetPriority(double /*targetPriority*/) {}
  virtual void OnChangeStackStatus(BattleUnit& /*fire*/, BattleUnit& /*self*/, int /*prevValue*/,
                                   int /*afterValue*/, UnitStackStatus::StackType) {}

 protected:
  ~DotEventListener() = default;
};

class DotCustomDamage {  // applies effects of its own while one hit is worked out
 public:
  virtual void OnStartCustomDamage(BattleUnit& fire, BattleUnit& self, BattleDamageStatus&) = 0;
  virtual void OnEndCustomDamage() = 0;

 protected:
  ~DotCustomDamage() = default;
};
class DotCustomResultDamage {  // changes the result of a hit
 public:
  virtual int64_t OnCustomResultDamage(BattleUnit& fire, BattleUnit& self, BattleDamageStatus&) = 0;

 protected:
  ~DotCustomResultDamage() = default;
};
class DotSubstitute {  // lets another unit take a share of a hit; returns what is left
 public:
  virtual int64_t OnSubstitute(BattleUnit& fire, BattleUnit& self, BattleDamageStatus&) = 0;
  virtual void EndSubstitute() = 0;

 protected:
  ~DotSubstitute() = default;
};

struct BasicEffectDotEventHook {
  std::vector<DotEventListener*> OnDamageList, OnAttackDamageZeroList, OnConsumeHpList, OnHealList,
      OnDeadOtherList, OnReviveOtherList, OnChangeHpList, OnChangeSpList, OnChangeTargetPriorityList,
      OnChangeStackStatusList;
  DotSubstitute* OnSubstitute = nullptr;  // the latest one
  std::vector<DotCustomDamage*> OnAttackDotCustomDamage, OnDefenseDotCustomDamage;
  std::vector<DotCustomResultDamage*> OnAttackDotCustomResultDamage, OnDefenseDotCustomResultDamage;
};
