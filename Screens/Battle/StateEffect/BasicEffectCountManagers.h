// What stands between a hit and the unit: shields that absorb damage, and effects that cancel or evade whole
// hits. Each manager keeps the unit's running effects of one kind by number, oldest first.
#pragma once
#include <algorithm>
#include <cstdint>
#include <map>
#include <vector>

#include "Screens/Battle/StateEffect/GlobalSefID.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"

class BaseBasicEffect;

class BasicEffectShieldManager {
 public:
  struct ShieldEntry {
    int ShieldNumber;
    BaseBasicEffect* Effect;
    StateEffectConst::BuffAttackType AttackType;
    int64_t ShieldHp;
  };
  int GetNumber() { return ++_lastShieldNumber; }
  void UpdateNumberForMultiPlay(int number) { _lastShieldNumber = std::max(_lastShieldNumber, number); }
  bool HasShield() const { return !_shieldDic.empty(); }
  void Add(int shieldNumber, BaseBasicEffect& effect, StateEffectConst::BuffAttackType attackType,
           int64_t shieldHp);
  void Remove(int shieldNumber);
  // Lowers `damage` by what the shields take; returns that by shield. Emptied shields end.
  std::map<int, int64_t> OnDamage(int64_t& damage, UnitConst::AttackType attackType);
  int64_t GetShieldHp(GlobalSefID globalSefID) const;
  const std::vector<ShieldEntry>& GetShieldHPMap() const { return _shieldDic; }
  int64_t LastTotalShieldHp = 0;

 private:
  void UpdateTotal();
  int _lastShieldNumber = 0;
  std::vector<ShieldEntry> _shieldDic;  // by number
};

class BasicEffectCountManager {
 public:
  int GetNumber() { return ++_lastNumber; }
  void Add(int number, BaseBasicEffect& effect, int count);
  void Remove(int number);
  int OnDamage();  // spends a charge of the oldest effect; its number, or 0 when there is none

 protected:
  struct Entry {
    int Number;
    BaseBasicEffect* Effect;
    int Count;
  };
  int _lastNumber = 0;
  std::vector<Entry> _dic;  // by number
};
class BasicEffectCancelDamageManager : public BasicEffectCountManager {
 public:
  void UpdateNumberForMultiPlay(int number) { _lastNumber = std::max(_lastNumber, number); }
  bool HasCancelDamage() const { return !_dic.empty(); }
};
class BasicEffectEvadeDamageManager : public BasicEffectCountManager {
 public:
  bool HasEvadeDamage() const { return !_dic.empty(); }
};
