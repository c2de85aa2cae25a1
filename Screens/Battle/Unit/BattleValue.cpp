#include "Screens/Battle/Unit/BattleValue.h"

#include <algorithm>

#include "Screens/Battle/Config/BattleUnitParamBuffSettings.h"
#include "Screens/Battle/StateEffect/Rounding.h"

namespace BattleValue {
using enum BuffAttachType;

template <class T>
BaseBuff<T>::BaseBuff(T org, T min, T max, bool hasForAction, bool hasForUnitType, bool hasForTarget)
    : Org(org), _min(min), _max(max), _action(hasForAction ? 6 : 1) {
  using enum UnitConst::UnitType;
  for (auto& entry : _action) {
    if (hasForUnitType)
      entry.UnitType =
          std::make_shared<typename ActionRatio<T>::UnitTypes>(typename ActionRatio<T>::UnitTypes{
              {{BOSS, {}}, {IDOL, {}}, {FAN, {}}, {NON_BOSS, {}}, {NON_IDOL, {}}}});
    if (hasForTarget) entry.Target = std::make_shared<typename ActionRatio<T>::Targets>();
  }
}

template <class T>
ActionRatio<T>* BaseBuff<T>::Find(BuffAttachType action) {
  if (action == UNIT) return &_action[0];
  size_t i = size_t(int(action) - int(NORMAL_ATTACK)) + 1;
  return i < _action.size() ? &_action[i] : nullptr;
}

template <class T>
void BaseBuff<T>::ForceAttack(const BaseBuff* attackBuff) {
  for (size_t i = 0; i < _action.size(); ++i) {
    const bool isShared = attackBuff && i < attackBuff->_action.size();
    _action[i].UnitType = isShared ? attackBuff->_action[i].UnitType : nullptr;
    _action[i].Target = isShared ? attackBuff->_action[i].Target : nullptr;
  }
}
BuffDoubleWithCap BuffDoubleWithCap::CreateAttackForceInstance(const BaseBuff<double>* attackBuff) const {
  BuffDoubleWithCap instance = *this;
  instance.ForceAttack(attackBuff);
  return instance;
}

template <class T>
void BaseBuff<T>::Delta(T BaseRatio<T>::* side, T value, BuffAttachType action, UnitType unitType) {
  auto* entry = Find(action);
  if (!entry) return;
  if (unitType == UnitType::NONE)
    entry->*side += value;
  else if (entry->UnitType)
    for (auto& [type, ratio] : *entry->UnitType)
      if (HasFlag(type, unitType)) ratio.*side += value;
}
template <class T>
void BaseBuff<T>::Delta(T BaseRatio<T>::* side, T value, BuffAttachType action,
                        const BattleUnitStatus* unit) {
  auto* entry = Find(action);
  if (!entry) return;
  if (!unit || !entry->Target) {
    entry->*side += value;
    return;
  }
  auto& targets = *entry->Target;
  auto found = std::ranges::find_if(targets, [&](auto& t) { return t.first == unit; });
  if (found == targets.end()) found = targets.insert(found, {unit, {}});
  found->second.*side += value;
}
template <class T>
void BaseBuff<T>::BuffDelta(T value, BuffAttachType action, UnitType unitType) {
  Delta(&BaseRatio<T>::Buff, value, action, unitType);
}
template <class T>
void BaseBuff<T>::DebuffDelta(T value, BuffAttachType action, UnitType unitType) {
  Delta(&BaseRatio<T>::Debuff, value, action, unitType);
}
template <class T>
void BaseBuff<T>::BuffDelta(T value, BuffAttachType action, const BattleUnitStatus* unitStatus) {
  Delta(&BaseRatio<T>::Buff, value, action, unitStatus);
}
template <class T>
void BaseBuff<T>::DebuffDelta(T value, BuffAttachType action, const BattleUnitStatus* unitStatus) {
  Delta(&BaseRatio<T>::Debuff, value, action, unitStatus);
}

namespace {
// The grouping decides the rounding: differences first in floating values, in turn in whole ones.
template <class T>
void Inc(T& a, const BaseRatio<T>& ratio, BuffControlType control) {
  if (control == BuffControlType::BOTH)
    a = std::is_floating_point_v<T> ? a + (ratio.Buff - ratio.Debuff) : (a + ratio.Buff) - ratio.Debuff;
  else if (control == BuffControlType::DEBUFF)
    a = a - ratio.Debuff;
  else if (control == BuffControlType::BUFF)
    a = a + ratio.Buff;
}
bool Matches(UnitType key, UnitType unitType) {
  return int(key) < 65536 ? (int(key) & int(unitType)) != 0 : (int(key) & int(unitType) << 16) == 0;
}
}  // namespace

template <class T>
T BaseBuff<T>::GetCurrent(BuffAttachType action, UnitType unitType, const BaseRatio<T>* delta,
                          BuffControlType controlType, const BattleUnitStatus* unitStatus) const {
  LastControl = controlType;
  int control = int(controlType);
  if (_ignoreBuffCount > 0) control &= ~int(BuffControlType::BUFF);
  if (_ignoreDebuffCount > 0) control &= ~int(BuffControlType::DEBUFF);

  // Each share is formed by itself and then added.
  T result = Org;
  auto add = [&](const ActionRatio<T>* entry, T& own, T& forType, T& forTarget) {
    own = forType = forTarget = T{};
    if (!entry) return;
    Inc<T>(own, *entry, BuffControlType(control));
    result += own;
    if (unitType != UnitType::NONE && entry->UnitType) {
      for (auto& [key, ratio] : *entry->UnitType)
        if (Matches(key, unitType)) Inc(forType, ratio, BuffControlType(control));
      result += forType;
    }
    if (unitStatus && entry->Target) {
      for (auto& [unit, ratio] : *entry->Target)
        if (unit == unitStatus) Inc(forTarget, ratio, BuffControlType(control));
      result += forTarget;
    }
  };
  add(&_action[0], LastUnit, LastUnitType, LastTarget);
  add(action == UNIT ? nullptr : Find(action), LastAction, LastActionUnitType, LastActionTarget);
  LastDelta = T{};
  if (delta) {
    Inc(LastDelta, *delta, BuffControlType(control));
    result += LastDelta;
  }
  Clamp(result);
  return LastCurrent = result;
}

template <class T>
void BaseBuff<T>::Clamp(T& a) const {
  if (a < _min)
    a = _min;
  else if (a > _max)
    a = _max;
}

template class BaseBuff<double>;
template class BaseBuff<float>;
template class BaseBuff<int>;
template class BaseBuff<int64_t>;

BuffDoubleWithCap::BuffDoubleWithCap(const ParamOrgBuffDoubleSettings& s, bool hasForAction,
                                     bool hasForUnitType, bool hasForTarget, bool isOrgCap, double unitOrg)
    : BaseBuff(s.Org + unitOrg, s.Min, s.Max, hasForAction, hasForUnitType, hasForTarget),
      _isLowerCap(s.IsLowerCap),
      _isUpperCap(s.IsUpperCap),
      _isOrgCap(isOrgCap),
      _lowerCap1(s.LowerCap1),
      _lowerCap2(s.LowerCap2),
      _upperCap1(s.UpperCap1),
      _upperCap2(s.UpperCap2) {}

void BuffDoubleWithCap::Clamp(double& a) const {
  if (!_isOrgCap) a -= Org;
  if (_isLowerCap && a < _lowerCap1) {
    a = _lowerCap1 + (_lowerCap1 - a) * -LOWER_CAP1_RATIO_D;
    if (_lowerCap1 >= _lowerCap2 && a < _lowerCap2) a = _lowerCap2 + (_lowerCap2 - a) * -LOWER_CAP2_RATIO_D;
  }
  if (_isUpperCap && a > _upperCap1) {
    a = _upperCap1 + (a - _upperCap1) * LOWER_CAP1_RATIO_D;
    if (_upperCap1 <= _upperCap2 && a > _upperCap2) a = _upperCap2 + (a - _upperCap2) * LOWER_CAP2_RATIO_D;
  }
  if (!_isOrgCap) a += Org;
  BaseBuff::Clamp(a);
}

BuffSpeed::BuffSpeed(double org, const ParamBuffFloatSettings& s)
    : _org(org),
      _min(s.Min),
      _max(s.Max),
      _isLowerCap(s.IsLowerCap),
      _isUpperCap(s.IsUpperCap),
      _lowerCap1(s.LowerCap1),
      _lowerCap2(s.LowerCap2),
      _upperCap1(s.UpperCap1),
      _upperCap2(s.UpperCap2) {}

float BuffSpeed::GetCurrent() const {
  float r = (Buff + float(_org)) - Debuff;
  if (_isLowerCap && r < _lowerCap1) {
    r = _lowerCap1 + (_lowerCap1 - r) * -LOWER_CAP1_RATIO_F;
    if (r < _lowerCap2) r = _lowerCap2 + (_lowerCap2 - r) * -LOWER_CAP2_RATIO_F;
  }
  if (_isUpperCap && r > _upperCap1) {
    r = _upperCap1 + (r - _upperCap1) * LOWER_CAP1_RATIO_F;
    if (r > _upperCap2) r = _upperCap2 + (r - _upperCap2) * LOWER_CAP2_RATIO_F;
  }
  if (r < _min) r = _min;
  if (r > _max) r = _max;
  return r;
}

int64_t BuffKeepLowLong::GetValue(int64_t max) const {
  int64_t value = _lowValueList.empty() ? _org : *std::ranges::max_element(_lowValueList);
  int64_t ratio = _lowRatioList.empty() ? _org : CeilLong(std::ranges::max(_lowRatioList) * double(max));
  return std::max(value, ratio);
}
void BuffKeepLowLong::AddValue(int64_t value) { _lowValueList.push_back(value), ++_keepLowCount; }
void BuffKeepLowLong::AddRatio(double ratio) { _lowRatioList.push_back(ratio), ++_keepLowCount; }
static void RemoveFirst(auto& list, auto value) {
  auto found = std::ranges::find(list, value);
  if (found != list.end()) list.erase(found);
}
void BuffKeepLowLong::RemoveValue(int64_t value) { RemoveFirst(_lowValueList, value), --_keepLowCount; }
void BuffKeepLowLong::RemoveRatio(double ratio) { RemoveFirst(_lowRatioList, ratio), --_keepLowCount; }

void MaxCoolTimeValue::Update() {
  float v = _org;
  if (_ignoreBuffCount <= 0) v -= _buff;
  if (_ignoreDebuffCount <= 0) v += _debuff;
  _value = v < _min ? _min : v;
}
}  // namespace BattleValue
