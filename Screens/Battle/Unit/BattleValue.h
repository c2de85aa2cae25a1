// The numbers that a unit fights with: an initial figure and the totals that buffs and debuffs have added.
// An effect is undone by handing back its amount negated.
#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "Screens/Battle/StateEffect/StateEffectConst.h"
#include "Scripts/Const/UnitConst.h"

class BattleUnitStatus;
template <class T>
struct BattleUnitParamBuffSettings;
template <class T>
struct BattleUnitParamOrgBuffSettings;

namespace BattleValue {
using BuffAttachType = StateEffectConst::BuffAttachType;
using BuffControlType = StateEffectConst::BuffControlType;
using UnitType = UnitConst::UnitType;

// Shares of the excess that remain beyond the first and the second soft cap.
inline constexpr float LOWER_CAP1_RATIO_F = 0.5f, LOWER_CAP2_RATIO_F = 0.01f;
inline constexpr double LOWER_CAP1_RATIO_D = 0.5, LOWER_CAP2_RATIO_D = 0.01;

template <class T>
struct BaseRatio {
  T Buff{}, Debuff{};
};

// The amounts that hold for one action: against everybody, against kinds of units, against single units.
template <class T>
struct ActionRatio : BaseRatio<T> {
  using UnitTypes = std::array<std::pair<UnitConst::UnitType, BaseRatio<T>>, 5>;
  using Targets = std::vector<std::pair<const BattleUnitStatus*, BaseRatio<T>>>;
  std::shared_ptr<UnitTypes> UnitType;
  std::shared_ptr<Targets> Target;
};

template <class T>
class BaseBuff {
 public:
  BaseBuff(T org, T min, T max, bool hasForAction, bool hasForUnitType, bool hasForTarget);

  T Org;
  // Amounts that hold against kinds of units; NONE against all.
  void BuffDelta(T value, BuffAttachType action, UnitType unitType = UnitType::NONE);
  void DebuffDelta(T value, BuffAttachType action, UnitType unitType = UnitType::NONE);
  // Amounts that hold against one unit, where such amounts are kept; else against all.
  void BuffDelta(T value, BuffAttachType action, const BattleUnitStatus* unitStatus);
  void DebuffDelta(T value, BuffAttachType action, const BattleUnitStatus* unitStatus);
  void UpIgnoreBuff() { ++_ignoreBuffCount; }
  void DownIgnoreBuff() { --_ignoreBuffCount; }
  void UpIgnoreDebuff() { ++_ignoreDebuffCount; }
  void DownIgnoreDebuff() { --_ignoreDebuffCount; }

  // The figure for one use: an action of the unit, against a kind of unit, against one unit.
  T GetCurrent(BuffAttachType action = BuffAttachType::UNIT, UnitType unitType = UnitType::NONE,
               const BaseRatio<T>* delta = nullptr, BuffControlType controlType = BuffControlType::BOTH,
               const BattleUnitStatus* unitStatus = nullptr) const;

  // For people: all amounts, and how the latest figure came about.
  std::string ToString() const;
  std::string ToStringOneLine(bool hasDelta) const { return OneLine(hasDelta, "0.###"); }
  std::string ToStringOneLineRatio(bool hasDelta) const { return OneLine(hasDelta, "0.###%"); }

  // The shares of the latest figure, for the log.
  mutable T LastUnit{}, LastUnitType{}, LastTarget{}, LastAction{}, LastActionUnitType{}, LastActionTarget{},
      LastDelta{}, LastCurrent{};
  mutable BuffControlType LastControl{};

 protected:
  virtual void Clamp(T& a) const;
  ~BaseBuff() = default;
  void ForceAttack(const BaseBuff* attackBuff);  // turns a copy into the value for a forced attack

  T _min, _max;

 private:
  ActionRatio<T>* Find(BuffAttachType action);
  const ActionRatio<T>* Find(BuffAttachType action) const {
    return const_cast<BaseBuff*>(this)->Find(action);
  }
  void Delta(T BaseRatio<T>::* side, T value, BuffAttachType action, UnitType unitType);
  void Delta(T BaseRatio<T>::* side, T value, BuffAttachType action, const BattleUnitStatus* unitStatus);

  std::string OneLine(bool hasDelta, const char* format) const;
  std::string IgnoredText() const;

  int _ignoreBuffCount = 0, _ignoreDebuffCount = 0;
  std::vector<ActionRatio<T>> _action;  // UNIT first, then the five actions where they are kept apart
};

template <class T>
class PlainBuff final : public BaseBuff<T> {
 public:
  using BaseBuff<T>::BaseBuff;
  // The totals as they are now; the amounts against kinds and single units are shared with `attackBuff`.
  PlainBuff CreateAttackForceInstance(const BaseBuff<T>* attackBuff) const {
    PlainBuff instance = *this;
    instance.ForceAttack(attackBuff);
    return instance;
  }
};
using BuffDouble = PlainBuff<double>;
using BuffFloat = PlainBuff<float>;
using BuffInt = PlainBuff<int>;
using BuffLong = PlainBuff<int64_t>;

// With two soft caps on each side, on the whole value or on its difference from the initial one.
class BuffDoubleWithCap final : public BaseBuff<double> {
 public:
  BuffDoubleWithCap(const BattleUnitParamOrgBuffSettings<double>& settings, bool hasForAction,
                    bool hasForUnitType, bool hasForTarget, bool isOrgCap, double unitOrg = 0);
  BuffDoubleWithCap CreateAttackForceInstance(const BaseBuff<double>* attackBuff) const;
  std::string ToString() const;

 private:
  void Clamp(double& a) const override;
  bool _isLowerCap, _isUpperCap, _isOrgCap;
  double _lowerCap1, _lowerCap2, _upperCap1, _upperCap2;
};

// The factor by which a unit's time runs; always single precision.
class BuffSpeed {
 public:
  BuffSpeed(double org, const BattleUnitParamBuffSettings<float>& settings);
  double Org() const { return _org; }
  float GetCurrent() const;
  std::string ToString() const;

  float Buff = 0, Debuff = 0;

 private:
  double _org;
  float _min, _max;
  bool _isLowerCap, _isUpperCap;
  float _lowerCap1, _lowerCap2, _upperCap1, _upperCap2;
};

// The floor under a unit's HP while effects keep it up.
class BuffKeepLowLong {
 public:
  explicit BuffKeepLowLong(int64_t org) : _org(org) {}
  bool IsKeepLow() const { return _keepLowCount > 0; }
  int64_t GetValue(int64_t max) const;
  void AddValue(int64_t value);
  void RemoveValue(int64_t value);
  void AddRatio(double ratio);
  void RemoveRatio(double ratio);

 private:
  int64_t _org;
  std::vector<int64_t> _lowValueList;
  std::vector<double> _lowRatioList;
  int _keepLowCount = 0;
};

struct CountAndRatio {  // when Count units are alive, Ratio is added
  int Count = 0;
  double Ratio = 0;
  FIELDS(Count, Ratio)
};

// One buff and one debuff total; the value is worked out when one of them is written. In a reversed value (a
// time or a cost) less is better: buffs lower it.
template <class T, bool reversed>
class BaseCachedValue {
 public:
  BaseCachedValue(T org = {}, T min = {}) : _min(min), _org(org) { Update(); }
  T Org() const { return _org; }
  T Buff() const { return _buff; }
  T Debuff() const { return _debuff; }
  T Value() const { return _value; }
  void Org(T v) { _org = v, Update(); }
  void Buff(T v) { _buff = v, Update(); }
  void Debuff(T v) { _debuff = v, Update(); }
  std::string ToString() const;

 protected:
  void Update() {
    _value = reversed ? (_org - _buff) + _debuff : (_org - _debuff) + _buff;
    if (_value < _min) _value = _min;
  }
  T _min, _org, _value{}, _buff{}, _debuff{};
};
using CachedValueInt = BaseCachedValue<int, false>;
using CachedValueIntR = BaseCachedValue<int, true>;
using CachedValueLong = BaseCachedValue<int64_t, false>;
using CachedValueFloat = BaseCachedValue<float, false>;
using CachedValueFloatR = BaseCachedValue<float, true>;
using CachedValueDouble = BaseCachedValue<double, false>;

// A skill's longest cool time, on which buffs or debuffs can be switched off.
class MaxCoolTimeValue {
 public:
  MaxCoolTimeValue(float org, float min) : _min(min), _org(org) { Update(); }
  float Org() const { return _org; }
  float Buff() const { return _buff; }
  float Debuff() const { return _debuff; }
  float Value() const { return _value; }
  void Org(float v) { _org = v, Update(); }
  void Buff(float v) { _buff = v, Update(); }
  void Debuff(float v) { _debuff = v, Update(); }
  void UpIgnoreBuff() { ++_ignoreBuffCount, Update(); }
  void DownIgnoreBuff() { --_ignoreBuffCount, Update(); }
  void UpIgnoreDebuff() { ++_ignoreDebuffCount, Update(); }
  void DownIgnoreDebuff() { --_ignoreDebuffCount, Update(); }

 private:
  void Update();
  float _min, _org, _value = 0, _buff = 0, _debuff = 0;
  int _ignoreBuffCount = 0, _ignoreDebuffCount = 0;
};

extern template class BaseBuff<double>;
extern template class BaseBuff<float>;
extern template class BaseBuff<int>;
extern template class BaseBuff<int64_t>;
}  // namespace BattleValue
